/*
 * Shows a case that can't be changed, so nothing here calls `at.edit`. The lists and the amount
 * come from the stored request in `at.facts`, and only the forms have a query of their own, by
 * registration id.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { Answer } from '@/components/Answer';
import { storedAmount } from '@/features/caseRows/texts';
import { filledForms } from '../facts/queries';
import { ReadOnlyForms } from '../forms/ReadOnlyForms';
import { RequestLists } from '../rows/RequestLists';
import { filedCost, treatmentRow } from '../rows/rowKinds';
import { processedTotals } from '../rows/Totals';
import type { SectionProps } from '../useCase';
import { StoredAmount } from './StoredAmount';

/* The steps of a read-only case. They show the request or claim that the servers have stored. */

export const Lists = ({ at }: SectionProps): ReactElement => (
  <RequestLists
    amount={storedAmount}
    request={at.facts.stored ?? {}}
    treatments={[{ title: 'Treatment Plan', kind: filedTreatment }]}
  />
);

/**
 * `Lists` reads this only when it renders, so it may stand below it. Built once here, it stays the
 * same object from one render to the next.
 */
const filedTreatment = treatmentRow({ amount: filedCost });

export const Forms = ({ at }: SectionProps): ReactElement => (
  <Answer query={useQuery(filledForms(at.facts.registrationid))}>
    {(forms) => <ReadOnlyForms forms={forms} />}
  </Answer>
);

export const Amount = ({ at }: SectionProps): ReactElement => (
  <StoredAmount at={at} totals={processedTotals} />
);
