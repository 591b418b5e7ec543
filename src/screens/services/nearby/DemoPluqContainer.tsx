/*
 * Offers three buttons that only navigate. Nothing is looked up here: each target screen calls
 * `useNearby` itself, so the search for a position starts when that screen opens.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { Button } from '@/components/Button';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { colors, space } from '@/settings/theme';

/** The page that leads to the searches around the phone. */
export const DemoPluqContainer = ({
  navigation,
}: ScreenProps<'DemoPluqContainer'>): ReactElement => (
  <View style={styles.screen}>
    <HeaderBarSmall navigation={navigation} title="PLUQ" />
    <View style={styles.content}>
      <Button onPress={() => navigation.navigate('DemoDoctorSearch')} title="Doctor Search" />
      <Button onPress={() => navigation.navigate('DemoSos')} title="Sos Button" />
      <Button onPress={() => navigation.navigate('DemoHmMap')} title="Hospital Search" />
    </View>
  </View>
);

/**
 * `flex: 1` stretches the ground colour over the whole screen, although the buttons fill only its
 * top.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  content: { gap: space.medium, padding: space.medium },
});
