/*
 * Pins the bar's colours on both sides of some steps, such as 0.2 against 0.21, and the cutting of
 * paise without rounding.
 */
import { barColor, rupees } from './WalletBar';

test.each([
  [0, '#D10200'],
  [0.2, '#D10200'],
  [0.21, '#FA8F11'],
  [0.6, '#FFD20E'],
  [0.8, '#CFF108'],
  [0.81, '#09D800'],
  [1.5, '#09D800'],
  [-0.1, '#09D800'],
  [Number.NaN, '#09D800'],
])('a share of %d is drawn in %s', (share, color) => {
  expect(barColor(share)).toBe(color);
});

test('an amount is shown in whole rupees', () => {
  expect(rupees('145000.99')).toBe('₹1,45,000.00');
});
