import { memo, type ReactElement, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import type { Maybe } from '@/settings/records';
import { border, colors, touch } from '@/settings/theme';
import { Entry } from './Entry';
import { Field, type FieldProps, useBoxStyle } from './Field';
import { Refresh, VerifiedMark } from './fieldActions';
import { sameValues, useSteadyCallbacks } from './steady';

interface Props extends Pick<FieldProps, 'inRow' | 'style'> {
  /** A JPEG picture in Base64, without the "data:" prefix. Empty if the picture could not be loaded. */
  picture: Maybe<string>;
  text: string;
  setText: (text: string) => void;
  /** Asks for another picture. */
  refresh: () => void;
  /** The captcha was accepted and can't be changed any more. */
  isDone?: boolean;
}

function Captcha({
  picture,
  text,
  setText,
  refresh,
  isDone = false,
  ...place
}: Props): ReactElement {
  const strings = useStrings();
  const [focused, setFocused] = useState(false);
  const box = useBoxStyle({ focused, off: isDone });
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
          <View style={styles.words}>
            {/* The placeholder of a text input is cut off if it is too long. This text wraps instead. */}
            <AppText
              aria-hidden
              color={colors.placeholder}
              importantForAccessibility="no"
              style={text !== '' && styles.hidden}
            >
              {strings.enterTheTextAbove}
            </AppText>
            <View style={styles.entry}>
              <Entry
                accessibilityLabel={strings.enterTheTextAbove}
                autoCapitalize="none"
                autoComplete="off"
                autoCorrect={false}
                editable={!isDone}
                onChangeText={setText}
                onFocusChange={setFocused}
                value={text}
              />
            </View>
          </View>
          {isDone ? <VerifiedMark /> : <Refresh onPress={refresh} title={strings.captcha} />}
        </View>
      </View>
    </Field>
  );
}

const Drawn = memo(Captcha, sameValues);

/** Shows a picture of letters, and a field in which a person types them. */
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
  words: { flex: 1 },
  hidden: { opacity: 0 },
  entry: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
});
