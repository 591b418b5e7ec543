/*
 * Shows one stored record in two ways: as the total lines that the caller picks, and as a list of
 * its `calculatedamount` entries. The case decides about GST in that list, and the caller's other
 * props set the rest of its look.
 */
import type { ReactElement } from 'react';
import { RowList } from '@/features/caseRows/RowList';
import { recordOf } from '@/settings/helpers';
import { type PackageLook, packageRow } from '../rows/rowKinds';
import { type Total, Totals } from '../rows/Totals';
import type { SectionProps } from '../useCase';

interface Props extends SectionProps, Omit<PackageLook, 'hasGst'> {
  totals: readonly Total[];
}

/** The amount in the stored request, which is not calculated again. */
export const StoredAmount = ({ at, totals, ...look }: Props): ReactElement => {
  const amount = recordOf(at.facts.stored?.amount);
  return (
    <>
      <Totals amount={amount} lines={totals} />
      <RowList
        kind={packageRow({ hasGst: at.isGstApplicable, ...look })}
        records={amount.calculatedamount}
      />
    </>
  );
};
