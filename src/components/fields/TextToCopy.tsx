import { type ReactElement, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Complaint } from '@/components/NextStep';
import { useStrings } from '@/Store/useStrings';
import { colors, radius, space } from '@/settings/theme';
import { CustomTextInputWithTitle } from './CustomTextInputWithTitle';
import { Refresh } from './fieldActions';

interface Props {
  /** The text that the person has to copy. */
  original: string;
  text: string;
  setText: (text: string) => void;
  /** Asks for another text. Left out if there is no other text. */
  refresh?: () => void;
  autoFocus?: boolean;
  maxCharaterAllowed?: number;
}

/** A captcha that is sent as text, not as a picture. */
export function TextToCopy({ original, refresh, ...entry }: Props): ReactElement {
  const strings = useStrings();
  const { text } = entry;
  // A longer text counts too, because nobody sees the blank that a keyboard may have added.
  const isMiscopied = original !== '' && text.length >= original.length && text !== original;
  const mistake = useMemo(() => (isMiscopied ? { text } : undefined), [isMiscopied, text]);
  return (
    <View style={styles.copy}>
      <AppText align="center" kind="figure" selectable={false} strong style={styles.original}>
        {original}
      </AppText>
      <Complaint about={mistake}>
        <CustomTextInputWithTitle
          {...entry}
          AccessoryView={refresh && <Refresh onPress={refresh} title={strings.captcha} />}
          autoCapitalize="none"
          generalError={strings.copyExactly}
          hasAccessoryView
          hideCharCount
          mandatory
          placeholder={strings.enterTheTextAbove}
          showGeneralError={isMiscopied}
          title={strings.captcha}
        />
      </Complaint>
    </View>
  );
}

const styles = StyleSheet.create({
  copy: { gap: space.small },
  original: {
    backgroundColor: colors.ground,
    borderRadius: radius.field,
    letterSpacing: 4,
    padding: space.small,
  },
});
