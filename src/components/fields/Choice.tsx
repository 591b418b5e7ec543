import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { space, touch } from '@/settings/theme';
import { Toggle } from './Toggle';

interface Props {
  role: 'radio' | 'checkbox';
  checked: boolean;
  words: string;
  /** The subject, for a screen reader: it reads the words alone, and a "Yes" means nothing without its question. */
  about?: string | undefined;
  onPress: () => void;
  disabled: boolean;
  /** The ring or box before the words. */
  children: ReactNode;
  style?: ViewStyle;
}

/** A mark with words beside it, pressed as one. */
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
