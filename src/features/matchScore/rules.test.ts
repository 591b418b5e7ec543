import { bandOf, percentOf, scoreOf } from './rules';

test.each([
  ['0.7', 0.7, '70.00 %', 'less than 80%'],
  ['0.8', 0.8, '80.00 %', 'greater than 80%'],
  [0.8567, 0.8567, '85.67 %', 'greater than 80%'],
  ['NA', 0, '0 %', 'less than 80%'],
  ['<html>', 0, '0 %', 'less than 80%'],
  ['85', 0, '0 %', 'less than 80%'],
])('an answer of %s is the score %f, %s', (reply, score, percent, share) => {
  expect(scoreOf(reply)).toBe(score);
  expect(percentOf(score)).toBe(percent);
  expect(bandOf(score).text).toMatch(share);
});
