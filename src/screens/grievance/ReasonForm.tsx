import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomMultilineTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useStrings } from '@/Store/useStrings';
import { once } from '@/services/queries';
import { constantStrings } from '@/settings/buttonLabels';
import { space } from '@/settings/theme';

const SHORTEST = 30;

/** Says what is wrong with a text for the officers. Blanks around the text don't count. */
export function reasonProblem(text: string, tooShort: string): string {
  if (text === '') {
    return '';
  }
  if (!/^[\w\s.,/#()-]*$/.test(text)) {
    return 'only .,_-/#() special charecters are allowed';
  }
  return text.trim().length < SHORTEST ? tooShort : '';
}

interface Props {
  title: string;
  /** The title of the text field. */
  label: string;
  text: string;
  setText: (text: string) => void;
  /** The title of the button that sends the form. */
  button: string;
  onSend: () => void;
  onClose: () => void;
  /** The text is kept when the sheet closes, so the person may also close it by its handle. */
  isKept?: boolean;
  /** What the sheet asks for above the text field. */
  children?: ReactNode;
}

/** A sheet on which a person explains something to the officers. */
export function ReasonForm({
  title,
  label,
  text,
  setText,
  button,
  onSend,
  onClose,
  isKept = false,
  children,
}: Props): ReactElement {
  const strings = useStrings();
  const problem = reasonProblem(text, strings.TextInputError);
  return (
    <PrimaryModal
      childView={
        <View style={styles.form}>
          {children}
          <CustomMultilineTextInputWithTitle
            generalError={problem}
            hideCharCount
            inEnglish
            mandatory
            setText={setText}
            showGeneralError
            text={text}
            textInputHeight={120}
            title={label}
          />
        </View>
      }
      footer={
        <View style={styles.ways}>
          <Button
            kind="outline"
            onPress={onClose}
            style={styles.way}
            title={constantStrings.back}
          />
          <Button
            disabled={text === '' || problem !== ''}
            onPress={once(onSend)}
            style={styles.way}
            title={button}
          />
        </View>
      }
      hideCloseButton={!isKept}
      open
      setOpen={onClose}
      title={title}
    />
  );
}

const styles = StyleSheet.create({
  form: { gap: space.medium },
  ways: { flexDirection: 'row', gap: space.medium },
  way: { flex: 1 },
});
