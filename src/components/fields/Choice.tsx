import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { space, touch } from '@/settings/theme';
import { Toggle } from './Toggle';

interface Props {
  role: 'radio' | 'checkbox';
  checked: boolean;
  words: string;
  /** The question, for screen readers. Without it, they would read only the words, such as "Yes". */
  about?: string | undefined;
  onPress: () => void;
  disabled: boolean;
  /** The ring or box before the words. */
  children: ReactNode;
  style?: ViewStyle;
}

/** A ring or a box with words beside it. A press on either changes it. */
export function Choice({ words, about, children, style, ...rest }: Props): ReactElement {
  return (
    <Toggle {...rest} label={about ? `${about}, ${words}` : words} style={[styles.choice, style]}>
      {children}
      <AppText style={styles.words} tone={rest.disabled ? 'off' : 'normal'}>
        {words}
      </AppText>
    </Toggle>
  );
}

const styles = StyleSheet.create({
  // If there are several lines of words, the ring or box is beside the first one.
  choice: {
    alignItems: 'flex-start',
    flexDirection: 'row',
    gap: space.small,
    minHeight: touch,
    paddingVertical: space.medium,
  },
  words: { flexShrink: 1 },
});
