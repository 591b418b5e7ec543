import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider, useIsFetching, useIsMutating } from '@tanstack/react-query';
import { type ComponentProps, type ReactElement, useEffect, useState } from 'react';
import { LogBox, StyleSheet } from 'react-native';
import { AboveKeyboard } from '@/components/AboveKeyboard';
import { LoadingModal } from '@/components/LoadingModal';
import { TouchPause } from '@/components/TouchPause';
import { whenRouteAsked } from '@/platform/askedRoute';
import { useAlertOpen } from '@/services/alerts';
import { navigation } from '@/services/navigation';
import { queryClient } from '@/services/queries';
import { refreshTken } from '@/services/tokens';
import { constants } from '@/settings/constants';
import { themeColors } from '@/settings/theme';
import type { RouteName, Routes } from './routes';
import { ScreenBoundary } from './ScreenBoundary';
import { screens } from './screens';
import { tellIfClosed } from './tellIfClosed';

const REFRESH = 40_000;

const Stack = createNativeStackNavigator<Routes>();

/**
 * These screens are dark, and so is the screen before each of them. Only hospitals and payers have a light dashboard.
 * Without a dark colour, white would flash between two dark screens while the code of the second one is loaded.
 */
const darkScreens: ReadonlySet<RouteName> = new Set([
  'LandingScreen',
  'LoginView',
  'DashboardScreen',
  'SearchView',
]);

/**
 * If a screen's back button is pressed twice, the second press comes when the screen is already gone. It must not close
 * the screen below too.
 */
const closesItself: NonNullable<ComponentProps<typeof Stack.Navigator>['UNSTABLE_router']> = (
  router,
) => ({
  getStateForAction: (state, action, options) =>
    (action.type === 'GO_BACK' || action.type === 'POP') &&
    'source' in action &&
    action.source !== undefined &&
    !state.routes.some(({ key }) => key === action.source)
      ? state
      : router.getStateForAction(state, action, options),
});

const waits = ({ meta }: { meta: { overlay?: boolean } | undefined }): boolean =>
  meta?.overlay !== false;

/**
 * One overlay for all calls. It shows while a call runs and a little longer, so that it doesn't flicker between the
 * calls of a chain.
 */
function Busy(): ReactElement {
  const running = useIsFetching({ predicate: waits }) + useIsMutating({ predicate: waits }) > 0;
  const isAlertOpen = useAlertOpen();
  const [show, setShow] = useState(false);
  useEffect(() => {
    if (running) {
      setShow(true);
      return;
    }
    const timer = setTimeout(() => setShow(false), constants.loaderTimeout);
    return () => clearTimeout(timer);
  }, [running]);
  // While an alert is open, the app waits for the person. So the overlay must not ask the person to wait.
  return <LoadingModal show={(show || running) && !isAlertOpen} />;
}

/** The stack with all screens, and everything that works on each of them, such as the overlay. */
export function App(): ReactElement {
  useEffect(() => {
    // Phones show no boxes with warnings over the app. The terminal still has every warning.
    LogBox.ignoreAllLogs();
    void tellIfClosed();
    const timer = setInterval(() => void refreshTken(), REFRESH);
    return () => clearInterval(timer);
  }, []);
  useEffect(
    () =>
      whenRouteAsked(({ name, params }) =>
        navigation.navigate(name as 'LandingScreen', params as undefined),
      ),
    [],
  );
  return (
    <QueryClientProvider client={queryClient}>
      <AboveKeyboard style={styles.fill}>
        <TouchPause>
          <NavigationContainer documentTitle={{ enabled: false }} ref={navigation}>
            <Stack.Navigator
              UNSTABLE_router={closesItself}
              screenLayout={({ children, navigation: { getState, goBack }, route }) => (
                <ScreenBoundary
                  onBack={getState().routes[0]?.key === route.key ? undefined : goBack}
                >
                  {children}
                </ScreenBoundary>
              )}
              screenOptions={{ animation: 'none', headerShown: false }}
            >
              {screens.map(([name, component]) => (
                <Stack.Screen
                  component={component}
                  key={name}
                  name={name}
                  options={darkScreens.has(name) ? { contentStyle: styles.dark } : {}}
                />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </TouchPause>
      </AboveKeyboard>
      <Busy />
    </QueryClientProvider>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dark: { backgroundColor: themeColors.color1 },
});
