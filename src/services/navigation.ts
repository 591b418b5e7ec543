import { createNavigationContainerRef } from '@react-navigation/native';
import type { Routes } from '../app/routes';

/** The app's one stack, for what ends a session from outside a screen. */
export const navigation = createNavigationContainerRef<Routes>();

/** Drops every screen and starts again at one: no way leads back. */
export function startAgainAt(name: 'SplashScreen' | 'LoginView' | 'DashboardScreen'): void {
  if (navigation.isReady()) {
    navigation.resetRoot({ index: 0, routes: [{ name }] });
  }
}
