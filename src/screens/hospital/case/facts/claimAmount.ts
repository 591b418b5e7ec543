import { queryOptions } from '@tanstack/react-query';
import { CallFailure } from '@/services/failures';
import type { StoredRequest } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { entriesOf } from '@/settings/helpers';
import type { Packages } from '../claim/claimAmount';
import { packagesIn, priced } from './amount';
import { type Id, silent } from './queries';

interface Question {
  registrationid: Id;
  gstapplicable: string;
  gstpercentage: Id;
  careplanid: Id;
  hospitalid: Id;
}

/**
 * The calculated amount of a claim. The quantities that the person typed are sent within the packages; the lists are
 * those of the stored claim.
 */
export function claimAmountOf(
  question: Question,
  claim: StoredRequest,
  packages: Readonly<Packages>,
) {
  const lists = {
    treatments: entriesOf(claim.treatments),
    investigations: entriesOf(claim.investigations),
    implants: entriesOf(claim.implants),
  };
  const drugsandconsumables = entriesOf(claim.drugsandconsumables);
  return queryOptions({
    queryKey: ['claim amount', question, priced(lists), drugsandconsumables, packages],
    queryFn: async () => {
      const amount = await riru.calculateClaimAmount({
        ...question,
        ...lists,
        drugsandconsumables,
        calculatedamount: packages,
      });
      const lines = packagesIn(amount);
      if (lines.length === 0) {
        throw CallFailure.unreadable(amount);
      }
      // The servers have a field for what is wrong with a package. It goes back empty, because the app doesn't accept a
      // wrong quantity.
      return { ...amount, calculatedamount: lines.map((each) => ({ ...each, errorMsg: '' })) };
    },
    meta: silent,
  });
}
