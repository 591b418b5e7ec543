/*
 * Checks what the rows of a case say and how lists of them react to touch. The first tests flatten
 * the lines of a row kind into plain text, without rendering anything. The later ones render
 * `RowList`, either with bare records or with rows that carry a key and an origin, then press
 * buttons or type and look at the screen or at the arguments of the handlers.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactElement, useState } from 'react';
import { pastCaseRow } from '@/features/caseRows/pastCaseRow';
import { RowList } from '@/features/caseRows/RowList';
import type { CaseRow, RowKind } from '@/features/caseRows/rowKind';
import { storedAmount } from '@/features/caseRows/texts';
import * as alerts from '@/services/alerts';
import type { TreatmentItem } from '@/services/replies/caseReplies';
import { show } from '../../../../../test/show';
import {
  claimLogRow,
  erupiRow,
  filedCost,
  implantRow,
  investigationRow,
  logRow,
  packageRow,
  queriedLogRow,
  treatmentRow,
} from './rowKinds';

/**
 * A kind can put `false` in place of a line that it leaves out, so these go first. `join` writes
 * undefined as nothing, so the word "undefined" can only appear in the result if a kind has put it
 * into a text itself.
 */
const textOf = <Record,>({ lines }: RowKind<Record>, record: Record): string =>
  lines(record)
    .filter((line) => line !== false)
    .map((line) => line.join(''))
    .join('\n');

const treatment = { amount: '0', dummyamount: '900', reasons: 'Worse', status: 'Approved' };
/**
 * Each fixture adds one more source for the amount. Here only the unit price is usable, so the row
 * shows ₹8,500.00; with the stratification of `chosen` it shows ₹95,000.00 instead.
 */
const listed = { stratamount: '0', unitprice: '8500', amount: null };
const chosen = { ...listed, stratamount: 95_000 };
/**
 * `filedCost` treats a stored amount differently from the default: 0 appears as ₹0.00, with the
 * currency sign, and a `dummyamount` of 80000 goes before the unit price of 8500.
 */
const filed = (one: TreatmentItem) => textOf(treatmentRow({ amount: filedCost }), one);
const line = { stratificationcost: '0', percentageguidelines: 50 };

// The columns are the name, the text of the row, a part that it must contain and a part that it
// must not. The texts are built while the table is read, so a kind that throws stops the whole
// file, not just its own case.
test.each([
  ['an amount of "0" is none', textOf(treatmentRow(), treatment), 'Amount: 0.00', 'Reason: '],
  ['an empty treatment', textOf(treatmentRow(), {}), 'Amount: 0.00', 'Status: '],
  ['a new treatment', textOf(treatmentRow(), listed), 'Amount: ₹8,500.00', 'undefined'],
  ['a chosen stratification', textOf(treatmentRow(), chosen), 'Amount: ₹95,000.00', '8,500'],
  ['calculated as free', textOf(treatmentRow(), { ...chosen, amount: '0' }), 'Amount: 0.00', '₹'],
  [
    'a reason and a status',
    textOf(treatmentRow({ isExplained: true, hasStatus: true }), treatment),
    'Reason: Worse\nStatus: Approved',
    'Attachment',
  ],
  ['stored without an amount', filed({ ...chosen, amount: '' }), 'Amount: ₹95,000.00', '8,500'],
  ['stored with a known price', filed({ ...listed, dummyamount: '80000' }), '₹80,000.00', '8,500'],
  ['stored as free', filed({ ...chosen, amount: 0 }), 'Amount: ₹0.00', '95'],
  ['stored as "NA"', filed({ ...chosen, amount: 'NA' }), 'Amount: 0.00', '₹'],
  ['stored as 0', textOf(implantRow(storedAmount), { amount: 0 }), 'Amount: ₹0.00', 'undefined'],
  [
    'stored as "0"',
    textOf(implantRow(storedAmount), { amount: '0' }),
    'Amount: ₹0.00',
    'undefined',
  ],
  ['an amount of "NA"', textOf(pastCaseRow, { submissionamount: 'NA' }), 'Amount: 0.00', '₹'],
  ['nothing approved of a request', textOf(queriedLogRow, { amount: '0' }), 'amount: 0.00', '₹'],
  ['nothing approved of a claim', textOf(claimLogRow, { amount: '0' }), 'amount: ₹0.00', 'Type'],
  ['free of charge', textOf(investigationRow(false), { amount: '0' }), '', 'Amount'],
  [
    'no stratification',
    textOf(packageRow({ hasGst: false, noStratification: 'NA' }), line),
    'Stratification Cost: NA',
    'GST',
  ],
  ['no GST known', textOf(packageRow({ hasGst: true }), line), 'GST Percentage: NA', 'Status'],
])('%s', (_, text, shown, hidden) => {
  expect(text).toContain(shown);
  expect(text).not.toContain(hidden);
});

test('only one entry of a log is open, at first the first one', () => {
  const log = ['Registration', 'Claim'].map((process, at) => ({
    sno: at + 1,
    process,
    type: process,
  }));
  show(<RowList kind={logRow} records={log} />);
  // The label is the first child of the line and the value sits in an element after it, hence the
  // second child. `queryAllByText` gives an empty list when no entry is open, where `getAllByText`
  // would throw.
  const open = (): string[] =>
    screen.queryAllByText(/^Type: /).map((element) => element.props.children[1].props.children);
  expect(open()).toEqual(['Registration']);
  fireEvent.press(screen.getByText('2. Claim'));
  expect(open()).toEqual(['Claim']);
  fireEvent.press(screen.getByText('2. Claim'));
  expect(open()).toEqual([]);
});

test('an e-RUPI item accepts whole numbers up to its maximum, and refuses an empty box on leaving', async () => {
  // The alert is answered at once, so no dialog has to be closed in the test.
  const alert = jest.spyOn(alerts, 'showAlert').mockResolvedValue(0);
  const row: CaseRow<object> = {
    key: 'a',
    origin: 'stored',
    record: { maxmultiplier: '3', quantity: null },
  };
  const asked = jest.fn();
  show(<RowList kind={erupiRow} onQuantity={(_, quantity) => asked(quantity)} rows={[row]} />);
  const box = screen.getByLabelText('Quantity');
  expect(box.props.value).toBe('0');
  fireEvent.changeText(box, '2');
  // A valid number reaches the handler while it is being typed, without waiting for the box to
  // lose focus.
  expect(asked.mock.calls).toEqual([['2']]);
  fireEvent.changeText(box, '');
  expect(alert).not.toHaveBeenCalled();
  // The box may be empty while the clerk is typing, so the alert comes only on leaving it.
  // Awaiting `act` lets the work after the answered alert finish; then the handler gets the
  // maximum, '3'.
  await act(() => fireEvent(box, 'blur'));
  expect(alert.mock.calls[0]?.[1]).toBe("shouldn't exceed the maxmultiplier 3");
  expect(asked).toHaveBeenLastCalledWith('3');
});

test('a row has a button only if the list has a handler for it', () => {
  const records = [{ sno: 2, display: 'Stent', attachments: '' as const }];
  // A server may send null in place of an entry.
  show(<RowList kind={implantRow()} records={[null, ...records]} title="Implants" />);
  expect(screen.queryAllByRole('button')).toEqual([]);
  const removed = jest.fn();
  const rows = [{ key: 'stent', origin: 'added', record: records[0] ?? {} }] as const;
  show(<RowList kind={implantRow()} onRemove={removed} rows={rows} />);
  // The label ends with the record's own `sno`, 2, although the row is first in its list.
  fireEvent.press(screen.getByLabelText(/2. Stent$/));
  // The handler gets the row with its key and origin, not just the record, so that a list can find
  // the row by its key.
  expect(removed).toHaveBeenCalledWith(rows[0]);
});

/**
 * Keeps its rows in state, so that a press really removes one and the next row moves up, as on a
 * screen. The names serve as keys and must differ within a list.
 */
function Implants({ names }: { names: string[] }): ReactElement {
  const [rows, setRows] = useState(
    names.map(
      (display, at) => ({ key: display, origin: 'added', record: { sno: at, display } }) as const,
    ),
  );
  return (
    <RowList
      kind={implantRow()}
      onRemove={({ key }) => setRows((now) => now.filter((row) => row.key !== key))}
      rows={rows}
    />
  );
}

test('a quick second tap on a remove button removes no other row, in any list', () => {
  // The test sets the time itself, so the limit can be checked to the millisecond.
  const clock = jest.spyOn(performance, 'now').mockReturnValue(0);
  show(
    <>
      <Implants names={['Stent', 'Plate']} />
      <Implants names={['Screw']} />
    </>,
  );
  const remove = (name: string) =>
    fireEvent.press(screen.getByLabelText(new RegExp(`^Remove.*${name}`)));
  remove('Stent');
  // At 499 ms, presses in the same list and in the other one are both ignored, so the lists share
  // one waiting time. Of three rows, Plate and Screw remain.
  clock.mockReturnValue(499);
  remove('Plate');
  remove('Screw');
  expect(screen.getAllByRole('button')).toHaveLength(2);
  // The wait counts from the removal at 0, not from the ignored presses at 499; otherwise this
  // press would come 1 ms after them and be ignored too.
  clock.mockReturnValue(500);
  remove('Screw');
  expect(screen.queryByText(/Screw/)).toBeNull();
  expect(screen.getByText(/Plate/)).toBeTruthy();
});
