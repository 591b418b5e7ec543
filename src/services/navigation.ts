import { createNavigationContainerRef } from '@react-navigation/native';

/**
 * The stack of all screens. With it, code outside the screens can open and close them, for example at the end of a
 * session.
 */
export const navigation = createNavigationContainerRef();

/** Closes all screens and opens this one, so that no way leads back. */
export function startAgainAt(name: 'SplashScreen' | 'LoginView' | 'DashboardScreen'): void {
  if (navigation.isReady()) {
    navigation.resetRoot({ index: 0, routes: [{ name }] });
  }
}

/**
 * Goes back. If an address of the sandbox has opened the screen, no screen lies below it, and the dashboard opens
 * instead.
 */
export const goBackOrHome = (): void =>
  navigation.canGoBack() ? navigation.goBack() : startAgainAt('DashboardScreen');
