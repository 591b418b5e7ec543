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

/** The text input inside a field. It has no border of its own, because the box around it shows the focus. */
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
    // Each input is a form of its own. Otherwise a browser would check all fields for autofill at each keystroke.
    <View role="form" style={[styles.place, { minHeight: font.body.lineHeight * fontScale }]}>
      <TextInput
        {...rest}
        editable={editable}
        onBlur={(event) => {
          onFocusChange(false);
          onBlur?.(event);
        }}
        onFocus={() => onFocusChange(true)}
        // This handler is always set. Without it, the return key would send the form in a browser.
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
  // An absolute position, because a browser would otherwise lay out the whole form again at each keystroke.
  line: StyleSheet.absoluteFill,
  lines: { flexGrow: 1, paddingVertical: space.small, textAlignVertical: 'top' },
  off: { color: colors.disabledText },
});
