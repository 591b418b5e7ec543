import { memo, type ReactElement, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { Icon } from '@/components/Icon';
import { useStrings } from '@/Store/useStrings';
import type { Maybe } from '@/settings/records';
import { border, colors, space, themeColors, touch } from '@/settings/theme';
import { Entry } from './Entry';
import { Field, type FieldProps, useBoxStyle } from './Field';
import { sameValues, useSteadyCallbacks } from './steady';

/** Every captcha of the back ends has so many characters. */
export const CAPTCHA_LENGTH = 6;

interface Props extends Pick<FieldProps, 'inRow' | 'style'> {
  /** A JPEG picture in Base64, without the data address in front; none where it could not be had. */
  picture: Maybe<string>;
  text: string;
  setText: (text: string) => void;
  /** Asks for another picture. */
  refresh: () => void;
}

function Captcha({ picture, text, setText, refresh, ...place }: Props): ReactElement {
  const strings = useStrings();
  const [focused, setFocused] = useState(false);
  const box = useBoxStyle({ focused });
  return (
    <Field {...place} mandatory title={strings.captcha}>
      <View style={[box, styles.box]}>
        <Image
          accessibilityLabel={strings.captcha}
          resizeMode="contain"
          source={picture ? { uri: `data:image/jpeg;base64,${picture}` } : images.Failure}
          style={styles.picture}
        />
        <View style={styles.line}>
          <Entry
            accessibilityLabel={strings.enterTheTextAbove}
            autoCapitalize="none"
            autoComplete="off"
            autoCorrect={false}
            maxLength={CAPTCHA_LENGTH}
            onChangeText={setText}
            onFocusChange={setFocused}
            placeholder={strings.enterTheTextAbove}
            value={text}
          />
          <Pressable
            accessibilityLabel={`${strings.captcha}: ${strings.reset}`}
            accessibilityRole="button"
            onPress={refresh}
            style={styles.refresh}
          >
            <Icon color={themeColors.color2} name="refresh" />
          </Pressable>
        </View>
      </View>
    </Field>
  );
}

const Drawn = memo(Captcha, sameValues);

/** The letters of a picture, to be typed by a person. */
export const CaptchaField = (props: Props): ReactElement => (
  <Drawn {...useSteadyCallbacks(props)} />
);

const styles = StyleSheet.create({
  box: { alignItems: 'stretch', flexDirection: 'column', gap: 0 },
  picture: { height: touch, width: '100%' },
  line: {
    alignItems: 'center',
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    flexDirection: 'row',
    minHeight: touch - 2 * border.focus,
  },
  refresh: {
    alignItems: 'center',
    alignSelf: 'stretch',
    justifyContent: 'center',
    marginHorizontal: -space.small,
    width: touch,
  },
});
