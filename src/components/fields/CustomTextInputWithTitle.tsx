import { memo, type ReactElement, type ReactNode, useState } from 'react';
import {
  type KeyboardTypeOptions,
  type ReturnKeyTypeOptions,
  StyleSheet,
  type TextInputProps,
  View,
} from 'react-native';
import { AppText } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import { maskValue } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { space, touch } from '@/settings/theme';
import { Entry } from './Entry';
import { Field, type FieldProps, useBoxStyle } from './Field';
import { sameValues, useSteadyCallbacks } from './steady';
import { hasForeignLetters, judge, keepUp, type TextRules, typedOf } from './typedText';

interface Props extends FieldProps, TextRules {
  text: Maybe<Identifier>;
  /** Gets each typed text, or an empty one if the pattern refuses it. */
  setText?: ((text: string) => void) | undefined;
  /**
   * A text that the pattern has refused before. The field shows it when it is drawn for the first time, so that a form
   * that was closed can show everything again.
   */
  refused?: string | undefined;
  /** Gets each text that the pattern refuses, or an empty one if it accepts the text. */
  setRefused?: ((text: string) => void) | undefined;
  /** Count this up to empty the field. After a refused text, `text` is empty already and can't do that. */
  resets?: number | undefined;
  /** An error that the parent component decides on. It replaces the field's own message, even while it is not shown. */
  generalError?: string | undefined;
  showGeneralError?: boolean | undefined;
  maxCharaterAllowed?: number | undefined;
  hideCharCount?: boolean | undefined;
  keyBoardType?: KeyboardTypeOptions | undefined;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  autoComplete?: TextInputProps['autoComplete'];
  /** The placeholder asks for English letters, and others show an error, because the servers don't accept them. */
  inEnglish?: boolean | undefined;
  /** Opens the keyboard as soon as the field shows. */
  autoFocus?: boolean | undefined;
  secureTextEntry?: boolean | undefined;
  isMultiLine?: boolean | undefined;
  /** The least height of the box. */
  textInputHeight?: number | undefined;
  disableEditing?: boolean | undefined;
  /** Shows all but the last four characters as "X". The text can't be changed then. */
  isMaskingEnabled?: boolean | undefined;
  hasAccessoryView?: boolean | undefined;
  /** Shown inside the box, at its end. It can be pressed even while the field is locked. */
  AccessoryView?: ReactNode;
  returnKeyType?: ReturnKeyTypeOptions | undefined;
  returnKeyAction?: (() => void) | undefined;
  /** Called each time the person leaves the field, not only after the return key. */
  handleOnReturnKey?: (() => void) | undefined;
  placeholder?: string | undefined;
  /** For screen readers, if there is no title. */
  label?: string | undefined;
}

interface Manner {
  /** Undoes a typed text at once if the parent component doesn't keep it. */
  strict?: boolean;
  /** Shows no error, because the parent component says what is wrong. */
  silent?: boolean;
}

function TextField(props: Props & Manner): ReactElement {
  const { isMaskingEnabled, isMultiLine, maxCharaterAllowed: most } = props;
  const text = String(props.text ?? '');
  const [typed, type] = useTyped(text, props);
  const [focused, setFocused] = useState(false);
  const { onlyEnglishLetters } = useStrings();
  const isForeign = props.inEnglish && hasForeignLetters(typed.shown);
  const error = isForeign ? onlyEnglishLetters : errorOf(props, typed.message);
  const off = Boolean(props.disableEditing || isMaskingEnabled);
  const box = useBoxStyle({ focused, off, wrong: error !== '' });
  return (
    <Field
      {...props}
      count={most && !props.hideCharCount ? `${text.length}/${most}` : undefined}
      error={error}
    >
      <View
        style={[box, isMultiLine && styles.tall, { minHeight: props.textInputHeight ?? touch }]}
      >
        {isMaskingEnabled ? (
          <AppText style={styles.masked} tone="off">
            {maskValue(text, 4)}
          </AppText>
        ) : (
          <TextEntry {...props} onFocusChange={setFocused} type={type} typed={typed.shown} />
        )}
        {props.hasAccessoryView && props.AccessoryView}
      </View>
    </Field>
  );
}

function errorOf({ generalError, showGeneralError, silent }: Props & Manner, own: string): string {
  if (silent || (generalError && !showGeneralError)) {
    return '';
  }
  return generalError || own;
}

/** The typed text with its error, and the function that takes each new text. */
function useTyped(text: string, props: Props & Manner) {
  const { resets = 0, strict = false, refused = '' } = props;
  const [last, setLast] = useState(() => ({
    ...typedOf(text, resets),
    ...(text === '' && refused !== '' && { shown: refused, ...judge(refused, props) }),
  }));
  const typed = keepUp(last, text, resets, strict);
  if (typed !== last) {
    setLast(typed);
  }
  const type = (shown: string): void => {
    const { handed, message } = judge(shown, props);
    setLast({ ...typed, shown, handed, message });
    props.setText?.(handed);
    props.setRefused?.(handed === shown ? '' : shown);
  };
  return [typed, type] as const;
}

interface EntryProps extends Props {
  typed: string;
  type: (text: string) => void;
  onFocusChange: (focused: boolean) => void;
}

function TextEntry({ typed, type, onFocusChange, ...props }: EntryProps): ReactElement {
  const strings = useStrings();
  const hint = props.inEnglish ? strings.inEnglishLetters : strings.typeHere;
  const { placeholder = hint, returnKeyType } = props;
  return (
    <Entry
      accessibilityLabel={props.title || props.label || placeholder}
      autoCapitalize={props.secureTextEntry ? 'none' : props.autoCapitalize}
      autoComplete={props.autoComplete}
      autoFocus={props.autoFocus}
      editable={!props.disableEditing}
      keyboardType={props.keyBoardType}
      maxLength={props.maxCharaterAllowed}
      multiline={props.isMultiLine}
      onBlur={() => props.handleOnReturnKey?.()}
      onChangeText={type}
      onFocusChange={onFocusChange}
      onSubmitEditing={() => returnKeyType && props.returnKeyAction?.()}
      placeholder={placeholder}
      returnKeyType={returnKeyType}
      secureTextEntry={props.secureTextEntry}
      value={typed}
    />
  );
}

const Drawn = memo(TextField, sameValues);
const AnyTextField = (props: Props & Manner): ReactElement => (
  <Drawn {...useSteadyCallbacks(props)} />
);

/** The text field of nearly all forms. */
export const CustomTextInputWithTitle: (props: Props) => ReactElement = AnyTextField;

export const HorizontalTextInputWithTitle = (props: Props): ReactElement => (
  <AnyTextField {...props} inRow />
);

/** A field for several lines of text. No pattern checks them. */
export const CustomMultilineTextInputWithTitle = (
  props: Omit<Props, keyof TextRules>,
): ReactElement => <AnyTextField isMultiLine textInputHeight={150} {...props} />;

export const CustomTextInputWithoutTitle = (props: Props): ReactElement => (
  <AnyTextField hideCharCount strict {...props} />
);

/** A small square for a few digits. */
export const CustomQuantityTextInput = (props: Props): ReactElement => (
  <AnyTextField hideCharCount placeholder="" silent strict style={styles.square} {...props} />
);

const styles = StyleSheet.create({
  tall: { alignItems: 'flex-start' },
  masked: { flex: 1 },
  square: { width: touch + space.large },
});
