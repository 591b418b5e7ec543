import { useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { EmptyRecords } from '@/components/EmptyState';
import { NotLoaded } from '@/components/NotLoaded';
import { RowList } from '@/features/caseRows/RowList';
import { chargedAmount } from '@/features/caseRows/texts';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { once } from '@/services/queries';
import { constantStrings } from '@/settings/buttonLabels';
import { erupiUpdates } from '../erupi/useErupi';
import { requestModes } from '../requestModes';
import { investigationRow, treatmentRow, updatedErupiRow, voucherRow } from '../rows/rowKinds';
import { treatedTotals } from '../rows/Totals';
import type { SectionProps } from '../useCase';
import { StoredAmount } from './StoredAmount';

/* The steps that look different while a patient is under treatment: they show the approved request. */

export const Treatments = ({ at }: SectionProps): ReactElement => (
  <RowList kind={approvedTreatment} rows={at.rows.treatments} />
);

const approvedTreatment = treatmentRow({
  amount: ({ amount }) => chargedAmount(amount),
  hasCode: true,
  hasStay: false,
  hasStatus: true,
});

export function Investigations({ at }: SectionProps): ReactElement {
  const rows = [...at.rows.investigations, ...at.erupi.joined];
  const hasAmount = rows.some(({ record }) => String(record.amount) !== '0');
  return rows.length === 0 ? (
    <EmptyRecords />
  ) : (
    <RowList kind={investigationRow(hasAmount, settledLook)} rows={rows} />
  );
}

const settledLook = { free: '₹ 0.00', file: 'Attachmnet(s)' };

/**
 * The lowest quantity depends on the number of redeemed vouchers, so a retry is offered if the vouchers can't be
 * loaded.
 */
export const Erupi = ({ at }: SectionProps): ReactElement => (
  <>
    {at.facts.askForVouchers && <NotLoaded onRetry={at.facts.askForVouchers} />}
    <RowList
      kind={updatedErupiRow(at.erupi.floor)}
      onQuantity={at.erupi.setQuantity}
      rows={at.rows.erupi}
    />
  </>
);

export const Vouchers = ({ at }: SectionProps): ReactElement => (
  <RowList kind={voucherRow} onFile={at.erupi.attach} rows={at.erupi.vouchers} />
);

export const Amount = ({ at }: SectionProps): ReactElement => (
  <StoredAmount at={at} noStratification="Not Available" totals={treatedTotals} />
);

/** A treated patient always has a stored request, so an empty answer is a server fault and a retry is offered. */
export const NoRequest = ({ at }: SectionProps): ReactElement => (
  <NotLoaded onRetry={() => void at.facts.readAgain()} text={useStrings().formNotLoaded} />
);

/**
 * The buttons for a resubmission and an enhancement. Each is shown only if the payer allows it. Both screens read the
 * stored request, so they open when no quantity of a voucher is on its way to the server any more.
 */
export function Exits({ at }: SectionProps): ReactElement {
  const navigation = useNavigation();
  const offered = at.facts.stored?.isenhancedorresubmitted ?? '';
  const { mutate } = useMutation({
    scope: erupiUpdates(at.facts.registrationid),
    mutationFn: () => Promise.resolve(),
  });
  const open = once((name: 'Resubmission' | 'Enhancement') =>
    mutate(undefined, {
      onSuccess: () => {
        store.dispatch(actions.saveSelectedBenData(at.record));
        navigation.navigate(name);
      },
    }),
  );
  return (
    <>
      {offered.includes(requestModes.resubmission) && (
        <Button
          kind="outline"
          onPress={() => open('Resubmission')}
          title={constantStrings.resubmission}
        />
      )}
      {offered.includes(requestModes.enhancement) && (
        <Button
          kind="outline"
          onPress={() => open('Enhancement')}
          title={constantStrings.enhancement}
        />
      )}
    </>
  );
}
