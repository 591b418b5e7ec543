/*
 * Checks the limits on typed quantities and amounts: what is refused, what replaces it and what is
 * sent.
 */
import { claimedAmount, isClaimable, requestedQuantity } from './claimAmount';

test.each([
  ['1', '1', false],
  ['2', '2', false],
  ['1.5', '1.5', false],
  ['', '0', false],
  ['3', 2, true],
  ['many', 2, true],
  ['-1', 2, true],
])('if the approved quantity is 2, typing "%s" asks for %p', (typed, quantity, isRefused) => {
  expect(requestedQuantity(typed, { approvedquantity: 2 })).toEqual({ quantity, isRefused });
});

// '15,50' passes although it is no valid amount, because this check leaves such texts to the box.
// A total of 0 is a real limit, unlike a missing one or 'NA'.
test.each([
  ['1500.00', '1500.00', true],
  ['1500.01', '1500.00', false],
  ['1,500', '1500.00', true],
  ['1,501', '1500.00', false],
  ['15,50', '1500.00', true],
  ['9999999', undefined, true],
  ['9999999', 'NA', true],
  ['1', 0, false],
  ['', undefined, true],
])('%p of %p can be claimed: %p', (typed, totalamount, isAllowed) => {
  expect(isClaimable(typed, { totalamount })).toBe(isAllowed);
});

// Deleting a proposed 900 claims an empty amount, but an empty box without a proposal is not
// valid.
test.each([
  [undefined, '900', '900'],
  ['', '900', ''],
  ['1,200', '900', '1200'],
  ['12,50', '900', undefined],
  [undefined, '', undefined],
  ['', '', undefined],
  ['1,200', '', '1200'],
  ['0', '', '0'],
])('%p typed over a proposed "%s" claims %p', (typed, proposed, claimed) => {
  expect(claimedAmount(typed, proposed)).toBe(claimed);
});
