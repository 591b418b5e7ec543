import type { ReactElement } from 'react';
import {
  StyleSheet,
  TextInput,
  type TextInputProps,
  useWindowDimensions,
  View,
} from 'react-native';
import { colors, font, space } from '@/settings/theme';
import { useFirstFocus } from './useFirstFocus';

interface Props extends TextInputProps {
  onFocusChange: (focused: boolean) => void;
}

/** What is typed into, without a look of its own: the box around it shows that it is in use. */
export function Entry({
  onFocusChange,
  editable,
  onBlur,
  onSubmitEditing,
  autoFocus = false,
  ...rest
}: Props): ReactElement {
  const entry = useFirstFocus(autoFocus);
  const { fontScale } = useWindowDimensions();
  const lines = rest.multiline ?? false;
  return (
    // A browser looks through all fields of a form at each keystroke, for something to fill in: each is its own form.
    <View role="form" style={[styles.place, { minHeight: font.body.lineHeight * fontScale }]}>
      <TextInput
        {...rest}
        editable={editable}
        onBlur={(event) => {
          onFocusChange(false);
          onBlur?.(event);
        }}
        onFocus={() => onFocusChange(true)}
        // Always there, or a browser would send the form by the return key.
        onSubmitEditing={(event) => onSubmitEditing?.(event)}
        placeholderTextColor={colors.placeholder}
        ref={entry}
        style={[styles.entry, lines ? styles.lines : styles.line, editable === false && styles.off]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'stretch', flex: 1, minWidth: 0 },
  entry: {
    ...font.body,
    color: colors.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
  },
  // Out of the flow: otherwise a browser lays out the whole form anew at each keystroke.
  line: StyleSheet.absoluteFill,
  lines: { flexGrow: 1, paddingVertical: space.small, textAlignVertical: 'top' },
  off: { color: colors.disabledText },
});
