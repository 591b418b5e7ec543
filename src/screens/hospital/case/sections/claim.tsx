/*
 * Builds the steps of a claim from the stored request, the rows of the case and what `at.claim`
 * holds. `Erupi` draws the e-RUPI items for two of these steps, which differ in the rows they pass
 * in, and sends each new quantity to `at.edit`. Added investigations use the helpers from
 * `./lists`, so the rights of the kind of case decide which buttons appear.
 */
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
import type { SectionProps } from '../useCase';
import { Adder, filing, removing } from './lists';

/* The steps of a claim. */

/** The approved request. Only the quantities of its e-RUPI items can be changed. */
export function TreatmentDetails({ at }: SectionProps): ReactElement {
  // The rows of the case decide whether there is anything to show, but apart from the e-RUPI items
  // the content comes from the stored request. One row in one list is enough to show all of it.
  return Object.values(at.rows).every(({ length }) => length === 0) ? (
    <EmptyRecords />
  ) : (
    <RequestLists
      {...claimLists}
      erupi={<Erupi at={at} rows={at.rows.erupi} title="Erupi Details" />}
      request={at.facts.stored ?? {}}
    />
  );
}

interface ErupiProps extends SectionProps {
  rows: CaseRows['erupi'];
  title?: string;
}

export const Erupi = ({ at, rows, title = '' }: ErupiProps): ReactElement => (
  <RowList
    kind={erupiRow}
    onQuantity={(row, quantity) => at.edit({ type: 'quantity', row, quantity })}
    rows={rows}
    title={title}
  />
);

export const NewErupi = ({ at }: SectionProps): ReactElement => (
  <Erupi at={at} rows={at.claim.erupi} />
);

export function AddedInvestigations({ at }: SectionProps): ReactElement {
  const { items, retry } = at.claim.investigations;
  // Compared as text, so 0 and '0' both count as no amount, while '0.00' or a missing amount
  // counts as one. Empty `items` give false.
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
