/*
 * Loads the claim of the case chosen in the route and hands the query to `PastCase`, which deals
 * with waiting, failure and retry. No log or forms are passed, so at most the request and the
 * amount have steps.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import type { ScreenProps } from '@/app/routes';
import { coverDetails } from '@/features/patient/coverDetails';
import { MemberPatient } from '@/features/patient/MemberPatient';
import { wallet } from '@/services/wallet';
import { PastCase } from './PastCase';

/** An earlier case of a beneficiary's family, as the payer has it. */
export function PastHistoryDetails({
  navigation,
  route,
}: ScreenProps<'PastHistoryDetails'>): ReactElement {
  const { BeninfoItem, selectedPastHistoryDetail } = route.params;
  const { caseid } = selectedPastHistoryDetail;
  // The id is part of the key, so each case has its own cache entry and one case can't show the
  // answer of another.
  const claim = useQuery({
    queryKey: ['treatment details', caseid],
    queryFn: () => wallet.claimView({ caseid }),
    meta: { expired: 'splash', offline: 'Oops!, ', rejected: { button: 'Ok' } },
  });
  return (
    <PastCase
      caseid={caseid}
      claim={claim}
      head={<MemberPatient details={coverDetails} member={BeninfoItem} />}
      navigation={navigation}
      title="Treatment Details"
    />
  );
}
