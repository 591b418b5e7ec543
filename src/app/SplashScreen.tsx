/*
 * Runs the start-up as a mutation and turns its outcome into either a picture or a move to another
 * screen. An outcome with a `wait` leads away: after that pause the stored data is reset, unless
 * the session goes on, and this screen is replaced. The other outcomes stay here and are drawn
 * from the mutation's data as a modal, a page or a box with a retry button. That button calls the
 * same mutation again, so a retry goes through every check from the beginning.
 */
import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText, OnGround } from '@/components/AppText';
import { Button } from '@/components/Button';
import { PrimaryModal } from '@/components/PrimaryModal';
import { askedRoute } from '@/platform/askedRoute';
import { packageId } from '@/platform/device';
import { actions, resetAllData } from '@/Store/state';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { openExternal } from '@/services/openExternal';
import { deployment } from '@/settings/deployment';
import { colors, radius, space } from '@/settings/theme';
import { Logos } from './Logos';
import type { ScreenProps } from './routes';
import { type Outcome, startUp } from './startUp';

const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

const storePage = `${deployment.storePage}?id=${packageId}&hl=en_US`;

/** The first screen of every start. The app also returns to it when a session has ended. */
export function SplashScreen({ navigation }: ScreenProps<'SplashScreen'>): ReactElement {
  const strings = useStrings();
  const { mutate: start, data: outcome } = useMutation({
    mutationFn: startUp,
    meta: { overlay: false, alert: false },
    // The mutation awaits this callback before it publishes its data. Outcomes without `wait`
    // return at once and are then drawn through `outcome`. For the others the logos stay alone on
    // the screen until the callback has finished.
    onSuccess: async (result) => {
      if (result.kind === 'expired') {
        await showAlert('ERROR', 'Session Expired/Invalid. Please login again', ['Ok']);
      }
      if (!('wait' in result)) {
        return;
      }
      await wait(result.wait);
      // "landing" also covers a login whose token or user id is missing, so the reset clears such
      // a half-stored session as well as an expired one.
      if (result.kind !== 'dashboard') {
        store.dispatch(resetAllData());
      }
      const next = result.kind === 'dashboard' ? 'DashboardScreen' : 'LandingScreen';
      // A route from `askedRoute()` goes before `next`. Without one, `params` is undefined. The
      // casts only satisfy the compiler, because `name` can be another route at run time.
      // `replace` takes this screen off the stack, so going back doesn't lead to it.
      const { name, params } = askedRoute() ?? { name: next };
      navigation.replace(name as 'LandingScreen', params as undefined);
    },
  });

  // `mutate` keeps its identity between renders, so this runs once per mount. A language that is
  // already chosen is kept.
  useEffect(() => {
    if (store.getState().localLang === '') {
      store.dispatch(actions.saveLocalLang('ENG'));
    }
    store.dispatch(actions.saveSelectedTab('HOME'));
    start();
  }, [start]);

  if (outcome?.kind === 'maintenance') {
    return <Maintenance />;
  }
  return (
    <>
      <Logos>{outcome?.kind === 'problem' && <Problem {...outcome} onRetry={start} />}</Logos>
      <PrimaryModal
        childView={
          <View style={styles.update}>
            <AppText>
              There is a new version of the App available on the Play/App Store, please update it
              and restart the App
            </AppText>
            <Button onPress={() => void openExternal(storePage)} title={strings.update} />
          </View>
        }
        hideCloseButton
        open={outcome?.kind === 'update'}
        title={strings.updateAvailable}
      />
    </>
  );
}

function Problem({
  title,
  message,
  onRetry,
}: Extract<Outcome, { kind: 'problem' }> & { onRetry: () => void }): ReactElement {
  return (
    <OnGround ground="light">
      <View accessibilityLiveRegion="assertive" accessibilityRole="alert" style={styles.problem}>
        <AppText align="center" strong tone="error">
          {title}
        </AppText>
        <AppText align="center">{message}</AppText>
        <Button icon="refresh" onPress={onRetry} title={useStrings().tryAgain} />
      </View>
    </OnGround>
  );
}

function Maintenance(): ReactElement {
  return (
    <View style={styles.maintenance}>
      <Image resizeMode="contain" source={images.maintainanceImg} style={styles.picture} />
      <AppText accessibilityRole="header" align="center" kind="title" strong tone="accent">
        We’ll be Back Soon!
      </AppText>
      <AppText align="center">
        The App is down for scheduled maintenance. Sorry for the inconvenience. We’ll be back
        shortly!
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  update: { gap: space.wide },
  problem: {
    backgroundColor: colors.surface,
    borderRadius: radius.card,
    gap: space.medium,
    marginHorizontal: space.wide,
    padding: space.wide,
  },
  maintenance: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    flex: 1,
    gap: space.medium,
    paddingHorizontal: space.wide,
    paddingTop: 100,
  },
  picture: { height: 265, width: 300 },
});
