/*
 * Looks for doctors as soon as the screen opens, so that the number is ready before the button is
 * pressed. The button appears only once a number is found; until then the screen shows a retry
 * after a failure, or a text if no doctor can be called.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { NotLoaded } from '@/components/NotLoaded';
import { openExternal } from '@/services/openExternal';
import { colors, space } from '@/settings/theme';
import { firstNumber } from './lookUp';
import { useNearby } from './useNearby';

/**
 * Asks for 10 doctors instead of the default 30, and gives the phone 20 seconds to find its
 * position.
 */
const search = { size: 10, patience: 20_000 };

/** A button that calls the first doctor nearby who has a phone number. */
export function DemoSos({ navigation }: ScreenProps<'DemoSos'>): ReactElement {
  const { found, retry } = useNearby('searchdoctordetails', search);
  // Undefined both before the answer and when no doctor has a number, so the empty text below also
  // checks `found`. From "NA", "-" and "12345" it picks "12345".
  const number = firstNumber(found?.map(({ mobileNumber }) => mobileNumber) ?? []);
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title="SOS" />
      <View style={styles.content}>
        {retry && <NotLoaded onRetry={retry} />}
        {found && number === undefined && <EmptyState text="No Doctors " />}
        {number !== undefined && (
          <Card>
            <Button icon="call" onPress={() => void openExternal(`tel:${number}`)} title="SOS" />
          </Card>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  content: { padding: space.medium },
});
