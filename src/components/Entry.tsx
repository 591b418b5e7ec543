import type { ReactElement } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { colors, font, space } from '../settings/theme';

interface Props extends TextInputProps {
  onFocusChange: (focused: boolean) => void;
}

/** What is typed into, without a look of its own: the box around it shows that it is in use. */
export function Entry({ onFocusChange, style, editable, onBlur, ...rest }: Props): ReactElement {
  return (
    <TextInput
      {...rest}
      editable={editable}
      onBlur={(event) => {
        onFocusChange(false);
        onBlur?.(event);
      }}
      onFocus={() => onFocusChange(true)}
      placeholderTextColor={colors.placeholder}
      style={[styles.entry, editable === false && styles.off, style]}
    />
  );
}

const styles = StyleSheet.create({
  entry: {
    ...font.body,
    alignSelf: 'stretch',
    color: colors.text,
    flex: 1,
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingHorizontal: 0,
    paddingVertical: space.small,
  },
  off: { color: colors.disabledText },
});
