import { mobileNumber } from './patterns';

test.each([
  ['9822014821', true],
  ['6000000000', true],
  ['5822014821', false],
  ['982201482', false],
  ['9999999999', false],
  ['9898989898', false],
])('%s is a mobile number: %s', (number, expected) => {
  expect(mobileNumber.test(number)).toBe(expected);
});
