import { isClaimable, requestedQuantity } from './claimAmount';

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
  ['1500.00', '1500.00', true],
  ['1500.01', '1500.00', false],
  ['1,500', '1500.00', true],
  ['1,501', '1500.00', false],
  ['15,50', '1500.00', true],
  ['1', undefined, false],
  ['', undefined, true],
])('%p of %p can be claimed: %p', (typed, totalamount, isAllowed) => {
  expect(isClaimable(typed, { totalamount })).toBe(isAllowed);
});
