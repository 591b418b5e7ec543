import { createNavigationContainerRef } from '@react-navigation/native';

/** The app's one stack, for what ends a session from outside a screen. */
export const navigation = createNavigationContainerRef();

/** Drops every screen and starts again at one: no way leads back. */
export function startAgainAt(name: 'SplashScreen' | 'LoginView' | 'DashboardScreen'): void {
  if (navigation.isReady()) {
    navigation.resetRoot({ index: 0, routes: [{ name }] });
  }
}

/** An address of the sandbox opens a screen with nothing below it. */
export const goBackOrHome = (): void =>
  navigation.canGoBack() ? navigation.goBack() : startAgainAt('DashboardScreen');
