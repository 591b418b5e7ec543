import { queryOptions } from '@tanstack/react-query';
import { CallFailure } from '@/services/failures';
import type { AmountDetails, PackageAmountLine } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { entriesOf, recordOf } from '@/settings/helpers';
import type { Identifier, Listed, Maybe } from '@/settings/records';
import type { CaseRows } from '../edits';
import { type Lists, listsOf } from '../request';
import { silent } from './queries';

/** Of which an amount is made up. */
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
  /** From which the servers start. Not in the query's key: each answer brings others, and would ask for the next. */
  packages: () => Listed<PackageAmountLine>;
  /** An answer without any packages tells nothing. */
  needsPackages: boolean;
}

const bare = <Row extends { attachments?: unknown }>(rows: readonly Row[]): object[] =>
  rows.map(({ attachments, ...row }) => row);

/** All that a price can depend on, typed ones included, but no files. */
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

/** An amount of 0 is valid. A missing amount is not: any request would seem to fit the wallet. */
const isTotal = (amount: Maybe<Identifier>): boolean =>
  /\d/.test(String(amount)) && !Number.isNaN(Number(amount));

/** What a request costs: one query for the screen that shows it and the button that sends it. */
export function amountOf({ rows, packages, ...question }: AmountQuestion) {
  const lists = listsOf(rows);
  const charged = {
    ...lists,
    // What costs nothing is no part of the calculation, only of the request. A price of "" is nothing, a missing one may
    // be any.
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
