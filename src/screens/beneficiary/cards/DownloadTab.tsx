/*
 * Picks one of two ways to the same card view by who is signed in. For a beneficiary the approved
 * members are searched and all their cards are shown, with the transaction of the authentication
 * kept in the session. For an operator the cards appear only after a member has authenticated on
 * this tab, with the transaction of that exchange.
 */
import type { ReactElement } from 'react';
import { EmptyState } from '@/components/EmptyState';
import { NotLoaded } from '@/components/NotLoaded';
import { useAppState } from '@/Store/store';
import { useChosenCodes } from '@/Store/useChosenCodes';
import { useStrings } from '@/Store/useStrings';
import type { TabProps } from '@/screens/beneficiary/OperatorActionView/tabProps';
import { sessionSchemeCode, traitsOf } from '@/settings/schemes';
import { useApprovedMembers } from './approvedMembers';
import { CardFamilyView } from './CardFamilyView';
import { FetchedCards } from './FetchedCards';
import { useCardFamily } from './useCardFamily';

/**
 * The tab that downloads cards. A beneficiary gets all cards of the family at once, because they have already proven
 * that the family is theirs. An operator ticks the cards.
 */
export const DownloadTab = (props: TabProps): ReactElement =>
  useAppState('isBenUser') ? <OwnCards {...props} /> : <TickedCards {...props} />;

function OwnCards({ member }: TabProps): ReactElement | null {
  const strings = useStrings();
  const schemeCode = sessionSchemeCode(useChosenCodes());
  const { txn } = useAppState('primaryMemberAadharAuth');
  const { members, search, isSearching, hasFailed } = useApprovedMembers(member, { schemeCode });
  // Checked before the search state, so members already found stay on the screen while a search is
  // running.
  if (members.length > 0) {
    return (
      <FetchedCards
        holders={members}
        members={members}
        stateCode={member.stateCode}
        transactionId={String(txn ?? '')}
      />
    );
  }
  // Shows nothing yet, since an empty list means "no card" only once the search has ended.
  if (isSearching) {
    return null;
  }
  // A failed search can be tried again, while one that found nobody just says so.
  return hasFailed ? (
    <NotLoaded onRetry={search} text={strings.cardNotDownloaded} />
  ) : (
    <EmptyState text={strings.noCardFound} />
  );
}

function TickedCards({ member, tab, showTab }: TabProps): ReactElement {
  const chosen = useChosenCodes();
  const family = useCardFamily(member, {
    schemeCode: sessionSchemeCode(chosen),
    purpose: 'P',
  });
  const { members, ticked, person, exchange } = family;
  // Where the master scheme doesn't deliver cards, no handler is passed, so there is no way from
  // here to the delivery tab.
  const canDeliver = traitsOf(chosen.selectedMasterSchemeCode).deliversCards;
  return (
    <CardFamilyView family={family} tab={tab}>
      <FetchedCards
        holders={ticked}
        members={members}
        onDeliver={canDeliver ? () => showTab('Card Delivery') : undefined}
        stateCode={person?.stateCode}
        transactionId={exchange.state.identity?.reply.txn ?? ''}
      />
    </CardFamilyView>
  );
}
