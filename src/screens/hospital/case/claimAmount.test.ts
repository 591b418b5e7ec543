/*
 * Checks the rules for typed numbers: which quantity a text asks for, which texts fit as an
 * amount, and whether an amount stays within the calculated total.
 */
import { claimableAmount, isClaimable, requestedQuantity } from './claimAmount';

// A refused text falls back to the approved 2, while an empty one asks for "0" and is not refused.
test.each([
  ['1', '1', false],
  ['2', '2', false],
  ['1.5', '1.5', false],
  ['', '0', false],
  ['3', 2, true],
  ['many', 2, true],
  ['-1', 2, true],
])('of two that were approved, "%s" asks for %p', (typed, quantity, isRefused) => {
  expect(requestedQuantity(typed, { approvedquantity: 2 })).toEqual({ quantity, isRefused });
});

test.each([
  ...['0', '0.5', '.25', '7', '1234567.89', '12.'].map((typed) => [typed, true]),
  ...['', '007', '12345678', '1.234', '-1', 'ten'].map((typed) => [typed, false]),
])('"%s" can be the amount of a bill: %p', (typed, fits) => {
  expect(claimableAmount.test(String(typed))).toBe(fits);
});

// A text such as ".5.5" or a missing total becomes NaN, and no comparison with NaN is true.
test.each([
  ['1500.00', '1500.00', true],
  ['1500.01', '1500.00', false],
  ['.5.5', '1500.00', false],
  ['1', undefined, false],
  ['', undefined, true],
])('%p of %p can be claimed: %p', (typed, totalamount, isAllowed) => {
  expect(isClaimable(typed, { totalamount })).toBe(isAllowed);
});
