/*
 * Turns two values of the app state into a page of service tiles and acts on a press. `tilesOf`
 * picks the tiles from the current user and the selected app. A pressed tile either starts the SOS
 * dial or names the route to open.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyRecords } from '@/components/EmptyState';
import { TopContainerWithTitle } from '@/components/HeaderBand';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { ServiceTiles } from '@/screens/services/ServiceTiles';
import { useSosDial } from '@/screens/services/useSosDial';
import { colors, space } from '@/settings/theme';
import { tilesOf } from './tiles';

/** The home page of people who work for a hospital or a payer. */
export function OtherServicesUsers(): ReactElement {
  const navigation = useNavigation();
  const dial = useSosDial();
  const currentUser = useAppState('currentUser');
  const selectedCurrentApp = useAppState('selectedCurrentApp');
  // Both values decide together: "WEXLA" gets seven tiles under "RIRU-Provider", four under
  // "RIRU-Payer" and none under another app, in which case the empty state shows.
  const tiles = tilesOf({ currentUser, selectedCurrentApp });
  return (
    <View style={styles.page}>
      <TopContainerWithTitle title={useStrings().moreServices} />
      {tiles.length === 0 && (
        <View style={styles.nothing}>
          <EmptyRecords />
        </View>
      )}
      <ServiceTiles
        onPress={({ opens }) => (opens === 'the dialler' ? dial() : navigation.navigate(opens))}
        tiles={tiles}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  nothing: { padding: space.medium },
});
