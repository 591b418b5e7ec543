import { useQuery } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import { NextStep } from '@/components/NextStep';
import { NotLoaded } from '@/components/NotLoaded';
import { CardList } from '@/features/cards/CardList';
import { hasCome, whyMissing } from '@/features/cards/cardFiles';
import { useChosenCodes } from '@/Store/useChosenCodes';
import { useStrings } from '@/Store/useStrings';
import { kwyx } from '@/services/kwyx';
import { entriesOf } from '@/settings/helpers';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';
import { sessionSchemeCode } from '@/settings/schemes';

interface Props {
  /** The members of the family. Their names are shown with the cards. */
  members: readonly BenMemberRecord[];
  /** The members whose cards are downloaded. */
  holders: readonly BenMemberRecord[];
  stateCode: Maybe<Identifier>;
  /** The id of the authentication that allows the download. It can be used for any number of downloads. */
  transactionId: Identifier;
  onDeliver?: (() => void) | undefined;
}

/**
 * Downloads the cards as soon as it is shown. Later a button downloads them, if other cards are chosen or some did not
 * come.
 */
export function FetchedCards({
  members,
  holders,
  stateCode,
  transactionId,
  onDeliver,
}: Props): ReactElement {
  const strings = useStrings();
  const schemeCd = sessionSchemeCode(useChosenCodes());
  const wanted = holders.map(({ cardNo }) => cardNo);
  const [beneficiaryIds, ask] = useState(wanted);
  const request = { beneficiaryIds, stateCode, schemeCd, appName: 'KWYX20', transactionId };
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['cards', request],
    queryFn: () => kwyx.cardsDownload(request),
    enabled: beneficiaryIds.length > 0,
  });
  const cards = entriesOf(data?.cards);
  // If the server says why it has no card, another try would not bring that card either.
  const isDone = cards.length > 0 && cards.every((card) => hasCome(card) || whyMissing(card));
  const isSame = String(wanted) === String(beneficiaryIds);
  const hasFailed = isError && isSame && !isFetching;
  return (
    <>
      {cards.length > 0 && (
        <NextStep>
          <Card title={strings.cardView}>
            <CardList cards={cards} members={members} onDeliver={onDeliver} />
          </Card>
        </NextStep>
      )}
      {hasFailed && (
        <NextStep>
          <NotLoaded onRetry={() => void refetch()} text={strings.cardNotDownloaded} />
        </NextStep>
      )}
      {data && !hasFailed && cards.length === 0 && <EmptyState text={strings.noCardFound} />}
      {!(isFetching || hasFailed || (isSame && isDone)) && (
        <Button
          disabled={wanted.length === 0}
          icon="file-download"
          onPress={() => (isSame ? void refetch() : ask(wanted))}
          title={strings.downloadCard}
        />
      )}
    </>
  );
}
