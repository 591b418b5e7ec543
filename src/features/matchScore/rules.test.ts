/*
 * Checks the rules of a match score with tables of cases: how an answer becomes a number, a
 * percentage and a sentence for the person, and which details of a member are sent to be compared.
 */
import { bandOf, matchRequest, percentOf, scoreOf } from './rules';

test.each([
  ['0.7', 0.7, '70.00 %', 'less than 80%'],
  ['0.8', 0.8, '80.00 %', 'greater than 80%'],
  [0.8567, 0.8567, '85.67 %', 'greater than 80%'],
  ['5.0E-3', 0.005, '0.50 %', 'less than 80%'],
  ['0', 0, '0 %', 'less than 80%'],
  ['NA', 0, '0 %', 'less than 80%'],
])('an answer of %s is the score %f, %s', (reply, score, percent, share) => {
  expect(scoreOf(reply)).toBe(score);
  expect(percentOf(score)).toBe(percent);
  expect(bandOf(score).text).toMatch(share);
});

// '85' is refused because a score ends at 1. The empty answer needs a check of its own in
// `scoreOf`, as `Number('')` is 0 and would pass as a score.
test.each(['<html>', '85', '-1', '', null])('an answer of "%s" is no score', (reply) => {
  expect(() => scoreOf(reply)).toThrow('could not be read');
});

test.each([
  [0.9, false, 'auto approved'],
  [0.9, true, 'sent for ISA/SHA approval'],
  [0.7, false, 'sent for ISA/SHA approval'],
])('a score of %f, where somebody always has to approve (%s), is %s', (score, needs, outcome) => {
  expect(bandOf(score, needs).text).toMatch(outcome);
});

test.each([
  ['1987', 39],
  ['17-09-1987', 39],
  ['GUEST', 0],
  [null, 0],
])('a member born in "%s" is compared as %i years old', (dob, ageby) => {
  // Ages depend on today, so the clock stands at 10 March 2026 (months count from 0). 2026 - 1987
  // is 39, also for a birthday in September that is still to come.
  jest.useFakeTimers({ now: new Date(2026, 2, 10) });
  const member = { name: 'Savita', gender: 'F', dob, familyId: 'F1', stateCode: '27' };
  expect(matchRequest(member, { txn: 't-1', txn_date: 'today' }, '99')).toEqual({
    statecode: '99',
    nameby: 'Savita',
    ageby,
    genderby: 'F',
    fnameby: '',
    doccontent: '',
    txnId: 't-1',
    ekycDate: 'today',
    familyId: 'F1',
  });
  jest.useRealTimers();
});
