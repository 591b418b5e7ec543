/*
 * Checks nextStepOf against a table of members that vary one base card.
 */
import { nextStepOf } from './nextStep';

const card = { sourceType: 'YEXA', cardStatus: 'A', aadharId: 'enciphered' };

// The last row differs from the first 'P' row only in sourceType, which shows that 'P' stops the
// enrolment for 'YEXA' alone.
test.each([
  ['card', card],
  ['card', { ...card, cardNo: 'P27288706' }],
  ['in production', { ...card, cardNo: 'P27_288706' }],
  ['enrol', { ...card, aadharId: '' }],
  ['enrol', { ...card, cardStatus: 'D' }],
  ['enrol', { ...card, cardStatus: null }],
  [undefined, { ...card, cardStatus: 'P' }],
  [undefined, { ...card, cardStatus: 'R' }],
  [undefined, { ...card, cardStatus: 'E' }],
  ['enrol', { ...card, cardStatus: 'P', sourceType: 'REVOZ' }],
])('the next step is %s for %j', (step, member) => {
  expect(nextStepOf(member)).toBe(step);
});
