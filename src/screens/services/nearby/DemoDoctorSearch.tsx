/*
 * Lists nearby doctors and narrows the list while the person types. `useNearby` fetches the
 * doctors once for the screen, and `doctorsMatching` then filters them in memory, so typing sends
 * no request. Each remaining doctor becomes a card of four rows.
 */
import { type ReactElement, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { EmptyState } from '@/components/EmptyState';
import { SearchBox } from '@/components/fields/SearchBox';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { NotLoaded } from '@/components/NotLoaded';
import { RecordCards } from '@/components/RecordCards';
import { useStrings } from '@/Store/useStrings';
import type { Doctor } from '@/services/replies/placeReplies';
import { colors, space } from '@/settings/theme';
import { doctorsMatching, specializationOf } from './doctors';
import { useNearby } from './useNearby';

/** The doctors of the scheme's hospitals around the phone. */
export function DemoDoctorSearch({ navigation }: ScreenProps<'DemoDoctorSearch'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  // Without options the request asks for 30 doctors. While both values are undefined the search is
  // still running, and the empty list shows neither the retry nor the text that nothing was found.
  const { found, retry } = useNearby('searchdoctordetails');
  // An empty text is contained in every name, so the whole list shows until something is typed.
  const [typed, type] = useState('');
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title="Doctor Search" />
      <View style={styles.search}>
        <SearchBox onChange={type} placeholder={strings.Searchdoctor} text={typed} />
      </View>
      <FlatList
        contentContainerStyle={[styles.list, { paddingBottom: bottom + space.large }]}
        data={doctorsMatching(found ?? [], typed)}
        initialNumToRender={4}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(_, index) => String(index)}
        ListEmptyComponent={
          <>
            {retry && <NotLoaded onRetry={retry} />}
            {found && <EmptyState text={strings.Nodoctorsfound} />}
          </>
        }
        renderItem={({ item }) => <DemoDocotCard doctor={item} />}
      />
    </View>
  );
}

function DemoDocotCard({ doctor }: { doctor: Doctor }): ReactElement {
  const strings = useStrings();
  // Each `path` names a field of the record given to RecordCards below, so it must match a key of
  // that object.
  const rows = [
    { label: strings.Name, path: 'name' },
    { label: strings.Experience, path: 'experience' },
    { label: strings.HighestQualification, path: 'highestQualification' },
    { label: strings.Specialization, path: 'specialization' },
  ];
  // The copy replaces the raw specialization with its first label and leaves the doctor itself
  // unchanged, because the search reads the raw text. A doctor with "Cardiology" and "Medicine"
  // shows only "Cardiology", yet typing "medicine" finds the card too.
  return (
    <RecordCards
      cards={[{ rows }]}
      nothing="NA"
      record={{ ...doctor, specialization: specializationOf(doctor) }}
    />
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  search: { padding: space.medium },
  list: { gap: space.medium, paddingHorizontal: space.medium },
});
