import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { TopContainerNew } from '@/components/HeaderBand';
import { colors, space } from '@/settings/theme';
import { AccountPage } from './AccountPage';
import { IdentityPage } from './IdentityPage';
import type { Newcomer } from './useIdentity';

/** Creates an account in DRUX for a new user, who proves their identity by Aadhaar. No login is needed. */
export function SignUpScreen({ navigation }: ScreenProps<'SignUpScreen'>): ReactElement {
  const { bottom } = useSafeAreaInsets();
  const [newcomer, setNewcomer] = useState<Newcomer>();
  return (
    <View style={styles.screen}>
      <TopContainerNew />
      <ScrollView
        contentContainerStyle={[styles.page, { paddingBottom: bottom + space.large }]}
        // The key changes with the page, so that the second page is shown from its top.
        key={newcomer ? 'account' : 'identity'}
        keyboardShouldPersistTaps="handled"
      >
        {newcomer ? (
          <AccountPage {...newcomer} onCreated={() => navigation.replace('SplashScreen')} />
        ) : (
          <IdentityPage onLogin={() => navigation.navigate('LoginView')} onProven={setNewcomer} />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { flexGrow: 1, gap: space.large, padding: space.large },
});
