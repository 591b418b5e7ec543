import { useMutation } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { NotLoaded } from '@/components/NotLoaded';
import { ProblemList } from '@/components/ProblemList';
import { useStrings } from '@/Store/useStrings';
import { once, staysOpen } from '@/services/queries';
import { riru } from '@/services/riru';
import { SentSheet } from '../../SentSheet';
import { answeredClaim } from '../claim/claimRequest';
import { claim } from '../preview/previewKinds';
import type { SectionProps } from '../useCase';
import { unfinishedIn } from '../view';

/** A queried claim is always stored, so an empty answer is a server fault and a retry is offered. */
export const NoClaim = ({ at }: SectionProps): ReactElement => (
  <NotLoaded onRetry={() => void at.facts.readAgain()} text={useStrings().claimNotLoaded} />
);

/**
 * A button that sends the claim back with the answer to the payer's query, without a preview. If the answer lacks
 * something, the problems are listed instead.
 */
export function AnswerFoot({ at }: SectionProps): ReactElement {
  const { stored } = at.facts;
  const { problems, setProblems } = at.claim;
  const { mutate, data: isSent = false } = useMutation({
    mutationFn: async (): Promise<boolean> => {
      const missing = unfinishedIn(at.forms.filter(at.mayFill));
      setProblems(missing);
      if (missing.length > 0 || !stored) {
        return false;
      }
      await at.saveForms();
      await riru.submitClaim(answeredClaim(at.request(), stored));
      at.unsent.clear();
      return true;
    },
    meta: staysOpen,
  });
  if (!stored?.requestid) {
    return <NoClaim at={at} />;
  }
  // The button waits for the forms: an answer can't be sent without them. If they failed, the screen says so above.
  return (
    <>
      <ProblemList problems={problems} />
      <Button disabled={!at.facts.forms} onPress={once(() => mutate())} title={at.kind.exit} />
      <SentSheet message={claim.sent} open={isSent} />
    </>
  );
}
