/*
 * Checks a first claim and leads to its preview. A press settles the investigations, then checks
 * the claimed amount, the collected problems and the GST rate, in this order. The first check that
 * fails ends the attempt, so forms are saved and the preview opens only after all have passed.
 */
import { useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { NotLoaded } from '@/components/NotLoaded';
import { type Problem, ProblemList } from '@/components/ProblemList';
import { useStrings } from '@/Store/useStrings';
import { once } from '@/services/queries';
import { hasFile } from '@/settings/helpers';
import { told } from '../facts/queries';
import { requestModes } from '../requestModes';
import { CLAIMED } from '../sections/ClaimAmount';
import type { SectionProps } from '../useCase';
import { newlyOffered, unfilled } from '../view';
import { amountFault } from './claimAmount';
import { firstClaim } from './claimRequest';
import { investigations } from './claimSteps';

const rateIsNew = 'The GST rate could not be loaded before. Please check the new amount';

/** A button that opens the claim's preview, or lists what the claim still lacks. */
export function ClaimFoot({ at }: SectionProps): ReactElement {
  const navigation = useNavigation();
  const { claimNotLoaded } = useStrings();
  const { claim, facts, rows } = at;
  const { amount, claimed, claimedamount, isCurrent } = claim.amount;
  // Documents are needed only if the property is 'Y'. Then one added investigation with a file is
  // enough; those of another origin don't count.
  const isBacked =
    facts.property('Mandatory Documents') !== 'Y' ||
    rows.investigations.some(
      ({ origin, record }) => origin === 'added' && hasFile(record.attachments),
    );
  const investigationProblems = async (): Promise<Problem[]> => {
    const { key, title } = investigations;
    const news = newlyOffered(key, title, await claim.settleInvestigations());
    // Investigations that were just settled count too. If a needed document is lacking, that one
    // problem replaces the news about them.
    const hasAny = claim.hasInvestigations || news.length > 0;
    return hasAny && !isBacked ? [unfilled(title, key)] : news;
  };
  const { mutate } = useMutation({
    mutationFn: async () => {
      const problems = await investigationProblems();
      // Next to other problems, the amount's fault joins their list. On its own it clears the list
      // and is pointed out at its box.
      if (claimedamount === undefined) {
        const isAlone = problems.length === 0;
        claim.setProblems(isAlone ? [] : [...problems, { text: CLAIMED + amountFault(claimed) }]);
        // The box itself says what is wrong with its amount, so the page only has to move there.
        claim.amount.pointOut(isAlone ? {} : undefined);
        return;
      }
      claim.setProblems(problems);
      if (problems.length > 0 || !facts.stored) {
        return;
      }
      // A rate that differs from the one in the facts changes the amount, so the clerk has to see
      // the new one before the claim goes on.
      if ((await facts.settleRate()) !== facts.gstpercentage) {
        claim.setProblems([{ text: rateIsNew, step: 'amount' }]);
        return;
      }
      // Incomplete forms are saved too: their input would be lost otherwise, and a claim can be sent without them.
      await at.saveForms();
      // The preview gets the forms of all steps, both inside the request and as a list of their
      // own.
      const forms = at.forms.flatMap(({ open }) => open.forms());
      navigation.navigate('PreviewClaim', {
        ...at.previewed,
        previewDetails: {
          preAuthPayload: firstClaim(
            { ...at.request(), amount, claimedamount },
            facts.stored,
            forms,
          ),
          dynamicForms: { forms },
        },
        isenhancedorresubmitted: requestModes.new,
      });
    },
    meta: told,
  });
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!facts.stored?.requestid) {
    return <NotLoaded onRetry={() => void facts.readAgain()} text={claimNotLoaded} />;
  }
  return (
    <>
      <ProblemList problems={claim.problems} />
      <Button
        disabled={!isCurrent || claim.isWaiting}
        onPress={once(() => mutate())}
        title={at.kind.exit}
      />
    </>
  );
}
