import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Complaint } from '@/components/NextStep';
import { ProblemBox } from '@/components/ProblemBox';
import { CustomTextTag } from '@/components/ReadOnlyTag';
import { constantStrings } from '@/settings/buttonLabels';
import { constants } from '@/settings/constants';
import { parseStrintToINR, recordOf } from '@/settings/helpers';
import type { SectionProps } from '../useCase';
import { keptIn, useKept } from '../useKept';
import {
  amountRules,
  entered,
  nothingAsked,
  takenBack,
  unpaidOf,
  untouched,
} from './erroneousAmount';
import { ProcessFoot, type ProcessKind } from './ProcessFoot';

const erroneous: ProcessKind = {
  process: 'ERRONEOUS',
  hasReasonSearch: false,
  button: constantStrings.raise_erroneous_claim,
  sent: 'Erroneous Claim request has been submitted successfully',
};

/** The name under which the typed amount waits. */
const AMOUNT = 'erroneous amount';

/** Claims the amount that the payer has left out of a payment by mistake. */
export function ErroneousClaim({ at }: SectionProps): ReactElement {
  const claimed = recordOf(at.facts.basis?.amount);
  const most = unpaidOf(claimed);
  const [entry, change] = useKept(at.unsent, AMOUNT, untouched);
  useEffect(
    () => () => {
      // A refused amount has become 0, which can't be sent. If it waited, nobody would know that more can be claimed.
      if (keptIn(at.unsent, AMOUNT, untouched).message !== '') {
        at.unsent.delete(AMOUNT);
      }
    },
    [at.unsent],
  );
  const { amount = most, message, isOver, resets } = entry;
  /** Set by the button only: the page scrolls to its complaint, but must not move while the clerk is typing. */
  const [complaint, complain] = useState<object>();
  const takeBack = useEffectEvent(() => change(takenBack(entry)));
  useEffect(() => {
    // An amount that is too high is reset after a while, unless something else is typed first.
    const timer = entry.isOver ? setTimeout(takeBack, constants.loaderTimeout) : undefined;
    return () => clearTimeout(timer);
  }, [entry]);
  const more = (): object | undefined => {
    if (isOver) {
      return undefined;
    }
    if (Number(amount) > most) {
      // The amount was typed before the payer has paid more.
      change(entered(String(amount), most));
      complain({});
      return undefined;
    }
    if (Number(amount) > 0) {
      return { erroneousclaimamount: amount };
    }
    change(nothingAsked(most));
    complain({});
    return undefined;
  };
  return (
    <ProcessFoot at={at} kind={erroneous} more={more}>
      {message !== '' && (
        <Complaint about={complaint}>
          <ProblemBox text={message} />
        </Complaint>
      )}
      <CustomTextTag text={parseStrintToINR(claimed.claimedamount)} title="Claim Raised Amount: " />
      <CustomTextTag
        text={parseStrintToINR(claimed.claimamountapproved)}
        title="Claim Paid Amount: "
      />
      <CustomTextInputWithTitle
        {...amountRules}
        keyBoardType="decimal-pad"
        resets={resets}
        setText={(text) => change(entered(text, most))}
        text={amount}
        title="Erroneous Claim Amount:"
      />
    </ProcessFoot>
  );
}
