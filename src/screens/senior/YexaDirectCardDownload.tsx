/*
 * Shows a member's card, fetched when the screen opens. The member comes from the route, and
 * without an aadharId no request is made. Otherwise SeniorCard runs fetchCard as a query, which
 * deciphers the number, asks for the card and passes on the first entry. The result is a document,
 * a message with a retry, or nothing while the request runs.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { NotLoaded } from '@/components/NotLoaded';
import { CardDocument } from '@/features/cards/CardDocument';
import { hasCome, whyMissing } from '@/features/cards/cardFiles';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { aesUtil } from '@/services/ciphers';
import { CallFailure } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import type { DownloadedCard } from '@/services/replies/cardReplies';
import { entriesOf } from '@/settings/helpers';
import type { BenMemberRecord } from '@/settings/records';
import { colors, space } from '@/settings/theme';

/**
 * Deciphers with the transaction id of the current login, the same key that the search enciphers
 * with. If that fails, the error is thrown before any request is sent, and the screen shows it as
 * a card that was not downloaded.
 */
async function fetchCard(
  aadharId: string,
  stateCode: BenMemberRecord['stateCode'],
): Promise<DownloadedCard | null> {
  const login = store.getState().validateResponse.transactionid ?? '';
  const aadhaar = await aesUtil.decrypt(login, aadharId).catch(() => {
    throw CallFailure.unreadable(aadharId);
  });
  const { cards } = await kwyx.cardsDownloadYexa({
    beneficiaryIds: [aadhaar],
    stateCode,
    schemeCd: 'YEXA',
    appName: 'KWYX20',
  });
  // An empty reply becomes null, because a query function must not resolve to undefined. Null then
  // leads to the words for no card found.
  return entriesOf(cards)[0] ?? null;
}

/** The card of a senior citizen, to be saved, printed or shared. */
export function YexaDirectCardDownload({
  navigation,
  route,
}: ScreenProps<'YexaDirectCardDownload'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const { aadharId, stateCode, name } = route.params.Beninfo;
  return (
    <View style={styles.page}>
      <HeaderBarSmall navigation={navigation} title={strings.downloadCard} />
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + space.medium }]}
      >
        {aadharId ? (
          <SeniorCard aadharId={aadharId} name={name} stateCode={stateCode} />
        ) : (
          // The servers find a card only by the Aadhaar number of its holder.
          <EmptyState text={strings.noAadhaarOnRecord} />
        )}
      </ScrollView>
    </View>
  );
}

interface Props extends Pick<BenMemberRecord, 'name' | 'stateCode'> {
  aadharId: string;
}

function SeniorCard({ aadharId, name, stateCode }: Props): ReactElement | null {
  const { cardNotDownloaded, noCardFound } = useStrings();
  // The key holds both arguments of fetchCard, so the cached card of one person or state can't
  // appear for another. It uses the enciphered id, not the plain number.
  const {
    data: card,
    isError,
    isFetching,
    refetch,
  } = useQuery({
    queryKey: ['senior card', aadharId, stateCode],
    queryFn: () => fetchCard(aadharId, stateCode),
  });
  // This comes before the checks for fetching and errors, so a card that has already arrived stays
  // visible during a later refetch, even if that fails. A card that hasn't come is still shown if
  // there is a reason for it.
  if (card && (hasCome(card) || whyMissing(card))) {
    return (
      <Card title={name || 'NA'}>
        <CardDocument card={card} name={name ?? ''} />
      </Card>
    );
  }
  return isFetching ? null : (
    <NotLoaded onRetry={() => void refetch()} text={isError ? cardNotDownloaded : noCardFound} />
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  content: { padding: space.medium },
});
