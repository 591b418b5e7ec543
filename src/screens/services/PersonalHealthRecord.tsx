/*
 * Shows a member's details and past cases, which load one after the other. The member comes from
 * the route, its record is looked up first, and the history is requested only when that record is
 * there. `Answer` then hands the cases to the list, and opening one passes the case and the member
 * on to the details screen.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { Answer } from '@/components/Answer';
import { EmptyRecords } from '@/components/EmptyState';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { pastCaseRow } from '@/features/caseRows/pastCaseRow';
import { RowList } from '@/features/caseRows/RowList';
import { coverDetails } from '@/features/patient/coverDetails';
import { MemberPatient } from '@/features/patient/MemberPatient';
import { useMemberRecord } from '@/features/patient/memberRecord';
import { staysOpen } from '@/services/queries';
import { wallet } from '@/services/wallet';
import { colors, space } from '@/settings/theme';

/** A member's cover, and the stays in hospitals that were paid from it. */
export function PersonalHealthRecord({
  navigation,
  route,
}: ScreenProps<'PersonalHealthRecord'>): ReactElement {
  const { bottom } = useSafeAreaInsets();
  const { BeninfoItem } = route.params;
  const benId = BeninfoItem.cardNo;
  const record = useMemberRecord(BeninfoItem);
  // A failed lookup that is being repeated doesn't count as failed, so the area for the cases
  // returns while the new try runs.
  const hasFailed = record.isError && !record.isFetching;
  // The card number is part of the key, so one member's cases are not shown for another. A record
  // that is null keeps the query off, just like one that is still loading.
  const history = useQuery({
    queryKey: ['member history', benId],
    queryFn: () => wallet.patientHistory({ benId }),
    // The payer needs to know the member's agency, which the app finds together with the record.
    enabled: Boolean(record.data),
    meta: { ...staysOpen, button: 'Ok', overlay: false },
  });
  // Only null, a lookup that found nothing, gives the empty state. While `record.data` is
  // undefined, no lookup has succeeded yet.
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title="Personal Health Record" />
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + space.large }]}>
        <MemberPatient details={coverDetails} member={BeninfoItem} />
        {record.data === null && <EmptyRecords />}
        {record.data !== null && !hasFailed && (
          <Answer query={history}>
            {(cases) => (
              <RowList
                kind={pastCaseRow}
                onOpen={(selectedPastHistoryDetail) =>
                  navigation.navigate('PastHistoryDetails', {
                    selectedPastHistoryDetail,
                    BeninfoItem,
                  })
                }
                records={cases}
              />
            )}
          </Answer>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});
