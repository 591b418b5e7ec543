/*
 * Runs the hook together with the real edits reducer, so that a quantity set through the hook
 * comes back to it in the rows of the next render. The tests cover the order and undoing of
 * quantity calls, the floor that redeemed vouchers set, and the files that bring vouchers into the
 * list of investigations. The first test replaces the server call and the dialog.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useReducer } from 'react';
import * as dialog from '@/platform/dialog';
import { CallFailure } from '@/services/failures';
import { riru } from '@/services/riru';
import { recordOf } from '@/settings/helpers';
import { Ground } from '../../../../../test/show';
import { nothing, reduce } from '../edits';
import { updatedErupiRow } from '../rows/rowKinds';
import type { VoucherRow } from './erupi';
import { useErupi } from './useErupi';

const REDEEMED = 'Voucher Redeemed on time';
const voucher = (investcode: string, voucherstatus: string, investid: string | null = null) => ({
  ...{ investcode, voucherstatus, investid, investname: investcode },
});
/**
 * The first and third count as redeemed: the second is only issued, and no item has the code of
 * the last. The first two are twins, since they share an `investid`.
 */
const vouchers = [
  voucher('CT', REDEEMED, '7'),
  voucher('CT', 'Voucher Issued', '7'),
  voucher('MRI', REDEEMED),
  voucher('Other', REDEEMED),
];
const item = (investigationcode: string, maxmultiplier: number) => ({
  ...{ investigationcode, maxmultiplier, quantity: '3', amount: 0 },
});
const stored = { requestid: 1, erupi: [item('CT', 5), item('MRI', 1), item('CT', 4)] };

const start = () => {
  const { result } = renderHook(
    () => {
      const [edits, edit] = useReducer(reduce, reduce(nothing, { type: 'restore', stored }));
      const { erupi } = edits.rows;
      return { erupi, at: useErupi({ registrationid: '1000', vouchers }, erupi, edit) };
    },
    { wrapper: Ground },
  );
  // These are functions because every render makes a new result, so a value kept from an earlier
  // one would be stale.
  return {
    at: () => result.current.at,
    ask: (quantity: string) => {
      const [row] = result.current.erupi;
      return act(async () => row && result.current.at.setQuantity(row, quantity));
    },
    shown: () => result.current.erupi[0]?.record.quantity,
  };
};

afterEach(() => jest.restoreAllMocks());

test('quantities reach the server in the order of typing; an alert tells of a failed one, which is undone', async () => {
  const alert = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  // Each call stays pending until the test settles it through its entry here.
  const answers: { pass: () => void; fail: () => void }[] = [];
  const update = jest.spyOn(riru, 'updateDetails').mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        answers.push({ pass: () => resolve('ok'), fail: () => reject(CallFailure.offline()) });
      }),
  );
  const sent = () => update.mock.calls.map(([{ quantity }]) => quantity);
  const { ask, shown } = start();
  await ask('1');
  await ask('4');
  // The calls share a scope, so 4 waits for the first call to settle, though the list shows it at
  // once.
  expect([sent(), shown()]).toEqual([['1'], '4']);
  expect(update.mock.calls[0]?.[0]).toMatchObject({ amount: null, patientid: '1000' });

  // The failed wish for 1 is no longer the last one for its row, so nothing is undone.
  await act(async () => answers[0]?.fail());
  await waitFor(() => expect(sent()).toEqual(['1', '4']));
  expect(alert).toHaveBeenCalledTimes(1);
  expect(shown()).toBe('4');
  await act(async () => answers[1]?.pass());

  // The server holds 4 since the second call, so this failure brings back 4 and not the stored 3.
  await ask('5');
  await act(async () => answers[2]?.fail());
  await waitFor(() => expect(shown()).toBe('4'));
  expect(alert).toHaveBeenCalledTimes(2);
});

test('no quantity can be less than the redeemed vouchers, unless its item allows only fewer', () => {
  const { at } = start();
  expect(at().floor).toBe(2);
  const bounds = ({ quantity }: ReturnType<typeof updatedErupiRow>, most: number) =>
    quantity?.({ maxmultiplier: most });
  expect(bounds(updatedErupiRow(2), 5)).toEqual({
    ...{ value: '0', least: 2, most: 5, instead: 2 },
    refusal: "Value should be equal or greater than 2 and shouldn't exceed the maxmultiplier 5",
  });
  expect(bounds(updatedErupiRow(2), 1)).toMatchObject({ least: 1, most: 1, instead: 1 });
  expect(bounds(updatedErupiRow(0), 5)).toMatchObject({
    instead: 0,
    refusal: "Value shouldn't exceed the maxmultiplier 5",
  });
});

test('the list of investigations shows a voucher with a file, once for each investigation', () => {
  const { at } = start();
  const attach = (place: number, attachmentname: string | null): void => {
    const row = at().vouchers[place];
    if (row) {
      act(() => at().attach(row, { attachmentname, attachmentcontent: attachmentname }));
    }
  };
  const nameOf = (row: VoucherRow | undefined) => recordOf(row?.record.attachments).attachmentname;
  const joined = () => at().joined.map(nameOf);
  // Voucher 1 keeps its file but adds no row, because its twin, voucher 0, is already listed.
  // Voucher 2 has no `investid` and is matched by its key, so d replaces c.
  attach(0, 'a');
  attach(1, 'b');
  attach(2, 'c');
  attach(2, 'd');
  expect(joined()).toEqual(['a', 'd']);
  // Clearing voucher 1 also takes its twin out of the list, yet voucher 0 keeps its file.
  attach(1, null);
  attach(2, null);
  expect(joined()).toEqual([]);
  expect(nameOf(at().vouchers[0])).toBe('a');
});
