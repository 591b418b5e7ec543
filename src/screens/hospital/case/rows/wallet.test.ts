/*
 * Checks the wallet notice against totals and balances given as strings, numbers or nothing.
 */
import { walletNotice } from './wallet';

// In floating point 150.1 - 100 is 50.099999999999994, so the second row fails if the difference
// isn't rounded.
test.each([
  ['150.5', '100.00', true, 'The amount exceeds Rs. 100.00. Patient is liable to pay Rs. 50.5'],
  [150.1, 100, true, 'The amount exceeds Rs. 100. Patient is liable to pay Rs. 50.1'],
  ['150.5', '100.00', false, 'The amount cannot exceed the wallet Balance 100.00'],
  [5, null, false, 'The amount cannot exceed the wallet Balance 0'],
  ['100', '100.00', true, undefined],
  [undefined, '100.00', true, undefined],
  [100, undefined, true, undefined],
])('a total of %s with %s left', (total, wallet, patientPays, notice) => {
  expect(walletNotice(total, wallet, patientPays)).toBe(notice);
});
