import type { ReactElement, ReactNode } from 'react';
import { Pressable, StyleSheet, type ViewStyle } from 'react-native';
import { space, touch } from '../settings/theme';
import { AppText } from './AppText';

interface Props {
  role: 'radio' | 'checkbox';
  checked: boolean;
  words: string;
  onPress: () => void;
  disabled: boolean;
  /** The ring or box before the words. */
  children: ReactNode;
  /** They are only spoken, where what stands around shows them. */
  hideWords?: boolean;
  style?: ViewStyle;
}

/** A mark with words beside it, pressed as one. */
export function Choice({
  role,
  checked,
  words,
  onPress,
  disabled,
  children,
  hideWords = false,
  style,
}: Props): ReactElement {
  // Browsers press only buttons by the space bar; phones press everything.
  const spaceBar = {
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key === ' ' && !disabled) {
        event.preventDefault();
        onPress();
      }
    },
  };
  return (
    <Pressable
      {...spaceBar}
      accessibilityLabel={words}
      aria-checked={checked}
      disabled={disabled}
      onPress={onPress}
      role={role}
      style={[styles.choice, style]}
    >
      {children}
      {!hideWords && <AppText style={styles.words}>{words}</AppText>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The mark stands beside the first of several lines.
  choice: {
    alignItems: 'flex-start',
    flexDirection: 'row',
    gap: space.small,
    minHeight: touch,
    paddingVertical: space.medium,
  },
  words: { flexShrink: 1 },
});
