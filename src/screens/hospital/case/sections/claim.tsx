import type { ReactElement } from 'react';
import { EmptyRecords } from '@/components/EmptyState';
import { NotLoaded } from '@/components/NotLoaded';
import { RowList } from '@/features/caseRows/RowList';
import { constantStrings } from '@/settings/buttonLabels';
import type { CaseRows } from '../edits';
import { addedInvestigationRow, claimLists, drugRow } from '../rows/claim';
import { RequestLists } from '../rows/RequestLists';
import { erupiRow } from '../rows/rowKinds';
import { InvestigationSheet } from '../sheets/InvestigationSheet';
import type { SectionProps } from './bodies';
import { Adder, filing, removing } from './lists';

/* The steps of a claim. */

/** The request as it was granted; of its vouchers others can be asked for. */
export function TreatmentDetails({ at }: SectionProps): ReactElement {
  return Object.values(at.rows).every(({ length }) => length === 0) ? (
    <EmptyRecords />
  ) : (
    <RequestLists
      {...claimLists}
      erupi={<Vouchers at={at} rows={at.rows.erupi} title="Erupi Details" />}
      request={at.facts.stored ?? {}}
    />
  );
}

interface VoucherProps extends SectionProps {
  rows: CaseRows['erupi'];
  title?: string;
}

export const Vouchers = ({ at, rows, title = '' }: VoucherProps): ReactElement => (
  <RowList
    kind={erupiRow}
    onQuantity={(row, quantity) => at.edit({ type: 'quantity', row, quantity })}
    rows={rows}
    title={title}
  />
);

export const NewVouchers = ({ at }: SectionProps): ReactElement => (
  <Vouchers at={at} rows={at.claim.vouchers} />
);

export function AddedInvestigations({ at }: SectionProps): ReactElement {
  const { items, retry } = at.claim.investigations;
  const hasAmount = items.some(({ amount }) => String(amount) !== '0');
  return (
    <>
      {retry && <NotLoaded onRetry={retry} />}
      <Adder
        at={at}
        list="investigations"
        Sheet={InvestigationSheet}
        title={constantStrings.add_PostOperativeInvestigation}
      />
      <RowList
        kind={addedInvestigationRow(hasAmount)}
        onFile={filing(at, 'investigations')}
        onRemove={removing(at, 'investigations')}
        rows={at.rows.investigations.filter(({ origin }) => origin === 'added')}
      />
    </>
  );
}

export const Drugs = ({ at }: SectionProps): ReactElement => (
  <RowList kind={drugRow} records={at.facts.stored?.drugsandconsumables} />
);
