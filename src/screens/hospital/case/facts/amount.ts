import { queryOptions } from '@tanstack/react-query';
import { CallFailure } from '@/services/failures';
import type { AmountDetails, PackageAmountLine } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { entriesOf, recordOf } from '@/settings/helpers';
import type { Identifier, Listed, Maybe } from '@/settings/records';
import type { CaseRows } from '../edits';
import { type Lists, listsOf } from '../request';
import { silent } from './queries';

/** The packages that make up an amount. */
export const packagesIn = (amount: Maybe<AmountDetails | ''>): readonly PackageAmountLine[] =>
  entriesOf(recordOf(amount).calculatedamount);

export interface AmountQuestion {
  registrationid: Maybe<Identifier>;
  gstapplicable: 'Y' | 'N';
  gstpercentage: Maybe<Identifier>;
  careplanid: Maybe<Identifier>;
  hospitalid: Maybe<Identifier>;
  processtype: string;
  rows: CaseRows;
  /**
   * The packages that the calculation starts from. They are not in the query's key: each answer changes them, so each
   * answer would start another query.
   */
  packages: () => Listed<PackageAmountLine>;
  /** An answer without packages counts as a failure. */
  needsPackages: boolean;
}

const bare = <Row extends { attachments?: unknown }>(rows: readonly Row[]): object[] =>
  rows.map(({ attachments, ...row }) => row);

/**
 * Everything that a price can depend on, for the key of a query. Files are left out, since they would make the key too
 * long.
 */
export const priced = ({
  treatments,
  investigations,
  implants,
}: {
  readonly [Name in 'treatments' | 'investigations' | 'implants']: Readonly<Lists[Name]>;
}): object => ({
  treatments: bare(treatments),
  investigations: bare(investigations),
  implants: bare(implants),
});

/** An amount of 0 is valid. A missing amount is not, because any request would then seem to fit the wallet. */
const isTotal = (amount: Maybe<Identifier>): boolean =>
  /\d/.test(String(amount)) && !Number.isNaN(Number(amount));

/** The amount of a request. The step that shows it and the button that opens the preview use the same query. */
export function amountOf({ rows, packages, ...question }: AmountQuestion) {
  const lists = listsOf(rows);
  const charged = {
    ...lists,
    // Investigations that cost nothing are sent with the request, but are not part of the calculation. The amount ""
    // means that an investigation costs nothing. If the amount is missing, the price isn't known, so the investigation
    // stays in.
    investigations: lists.investigations.filter(({ amount }) => Number(amount ?? Number.NaN) !== 0),
  };
  return queryOptions({
    queryKey: ['amount', question, priced(charged)],
    queryFn: async () => {
      const { registrationid, gstapplicable, gstpercentage, careplanid, hospitalid } = question;
      const { treatments, investigations, implants } = charged;
      const amount = await riru.calculateAmount({
        ...{ registrationid, gstapplicable, gstpercentage, careplanid, hospitalid },
        ...{ treatments, investigations, implants },
        drugsandconsumables: null,
        processtype: question.processtype,
        calculatedamount: packages(),
      });
      const isPriced = !question.needsPackages || packagesIn(amount).length > 0;
      if (!(isTotal(amount.totalamount) && isPriced)) {
        throw CallFailure.unreadable(amount);
      }
      return amount;
    },
    meta: silent,
  });
}
