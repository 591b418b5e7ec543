import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useStrings } from '@/Store/useStrings';
import { colors, iconSize, space } from '@/settings/theme';
import { AppText } from './AppText';
import { Button } from './Button';
import { Card } from './Card';
import { Icon } from './Icon';

interface Props {
  /** Says what could not be loaded. Without it, the text speaks of a list. */
  text?: string;
  onRetry: () => void;
  /** What else the person can do. It is shown below the button. */
  children?: ReactNode;
}

/** Shown instead of something that could not be loaded, with a button to try again. */
export function NotLoaded({ text, onRetry, children }: Props): ReactElement {
  const { listNotLoaded, tryAgain } = useStrings();
  return (
    <Card style={styles.card}>
      <Icon color={colors.error} name="cloud-off" size={iconSize.large} />
      <AppText accessibilityLiveRegion="polite" align="center" strong tone="error">
        {text ?? listNotLoaded}
      </AppText>
      <Button icon="refresh" kind="outline" onPress={onRetry} title={tryAgain} />
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'center', padding: space.large } });
