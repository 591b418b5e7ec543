import { Component, type ReactElement, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { HeaderBand } from '@/components/HeaderBand';
import { Icon } from '@/components/Icon';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { startAgainAt } from '@/services/navigation';
import { queryClient } from '@/services/queries';
import { endSession } from '@/services/session';
import { colors, iconSize, space } from '@/settings/theme';

interface Props {
  /** Undefined on the lowest screen, because no screen lies below it. */
  onBack: (() => void) | undefined;
  children: ReactNode;
}

/**
 * Catches an error that is thrown while a screen is drawn. The screens below it stay, with everything that was typed
 * there.
 */
export class ScreenBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = (): { hasFailed: boolean } => ({ hasFailed: true });

  private readonly retry = (): void => {
    // The answer that caused the error would break the screen again, so it is removed. Answers that other screens show
    // stay.
    queryClient.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
    this.setState({ hasFailed: false });
  };

  override render(): ReactNode {
    return this.state.hasFailed ? (
      <FailedScreen onBack={this.props.onBack} onRetry={this.retry} />
    ) : (
      this.props.children
    );
  }
}

const goToStart = (): void =>
  startAgainAt(store.getState().isLogin ? 'DashboardScreen' : 'SplashScreen');

function FailedScreen({
  onBack,
  onRetry,
}: Pick<Props, 'onBack'> & { onRetry: () => void }): ReactElement {
  const { screenFailed, screenFailedHint, tryAgain, toStart, logInAgain } = useStrings();
  return (
    <View style={styles.screen}>
      <HeaderBand onBack={onBack} />
      <ScrollView contentContainerStyle={styles.page}>
        <Card style={styles.card}>
          <Icon color={colors.error} name="error-outline" size={iconSize.large} />
          <AppText accessibilityLiveRegion="polite" align="center" strong tone="error">
            {screenFailed}
          </AppText>
          <AppText align="center">{screenFailedHint}</AppText>
          <Button icon="refresh" onPress={onRetry} title={tryAgain} />
          {onBack ? (
            <Button kind="outline" onPress={goToStart} title={toStart} />
          ) : (
            // The error may come from the stored session. Only a new login helps then.
            <Button kind="outline" onPress={() => void endSession()} title={logInAgain} />
          )}
        </Card>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { padding: space.medium },
  card: { alignItems: 'center', padding: space.large },
});
