/*
 * Loads the participants of type `PAYER` and hands them to the `SearchResult` screen, so that the
 * search form there gets its agencies from the route. The entry that matches the user's own agency
 * goes along as the preselected one. Until there is data, the button stays disabled; a failed
 * request offers a retry instead. Nothing is searched here, which is why `searchText` goes out
 * empty.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import images from '@/Assets/Images';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { NotLoaded } from '@/components/NotLoaded';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { staysOpen } from '@/services/queries';
import { riru } from '@/services/riru';
import { entriesOf } from '@/settings/helpers';
import { colors, space } from '@/settings/theme';

/**
 * The first screen of a registration. It loads the agencies among whose beneficiaries the patient can be searched for.
 */
export function SearchPatient({ navigation }: ScreenProps<'SearchPatient'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  // The name comes from the second entry of the list. It is undefined if the list is missing or
  // has fewer than two entries.
  const agency = useAppState('decryptResponse').entityapprolelist?.[1]?.parentEntityName;
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['agencies'],
    queryFn: () => riru.participantListApi({ participanttype: 'PAYER' }),
    meta: { ...staysOpen, overlay: false },
  });
  // `mode` is undefined if no participant bears exactly the agency's name; the next screen then
  // opens without a preselected agency.
  const open = (): void => {
    if (data) {
      const participantdetails = entriesOf(data.participantdetails);
      const mode = participantdetails.find(({ participantname }) => participantname === agency);
      navigation.navigate('SearchResult', { data: { searchText: '', mode, participantdetails } });
    }
  };
  // The retry and the loading text exclude each other through `isFetching`. The button looks at
  // `data` alone, so a later refetch that fails doesn't take away a list that was already loaded.
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title="Search Beneficiary" />
      <View style={[styles.body, { paddingBottom: bottom + space.large }]}>
        <View style={styles.middle}>
          <Image
            accessible={false}
            resizeMode="contain"
            source={images.Riru_Illustration_Mobile}
            style={styles.picture}
          />
        </View>
        {isError && !isFetching && <NotLoaded onRetry={() => void refetch()} />}
        {isFetching && (
          <AppText accessibilityLiveRegion="polite" align="center" tone="quiet">
            {strings.loading}
          </AppText>
        )}
        <Button disabled={!data} icon="search" onPress={open} title="SEARCH" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  body: { flex: 1, gap: space.medium, paddingHorizontal: space.medium },
  middle: { flex: 1, justifyContent: 'center' },
  picture: { height: 200, width: '100%' },
});
