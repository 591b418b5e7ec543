/*
 * Checks when the member in the form can join the family, and that a refusal gives undefined and
 * not a family without them.
 */
import { type Described, nobody } from '@/features/demographicMatch/rules';
import { type AddedMember, completed, noFamily, withTyped } from './family';

/**
 * Differs from the number of `person`, so no case in the table is refused for being the senior
 * citizen.
 */
const own = '100520001854';
const person = {
  name: 'Shantabai Bhosale',
  gender: 'F',
  birth: new Date(1950, 2, 5),
  aadhaar: '179470351601',
} as const;
const proof = { txn: 't-1', code: 'c-1' };
const wife = { relationname: 'WIFE', relationcode: 'REL02' };
const verified: Described = { person, relation: wife, verdict: { about: person, proof } };
const shantabai: AddedMember = { ...person, ...proof, relation: wife };

test.each<[string, Described, AddedMember[] | undefined]>([
  ['nobody', nobody, []],
  ['somebody verified', verified, [shantabai]],
  ['somebody without a relation', { ...verified, relation: undefined }, undefined],
  ['somebody not verified', { person, relation: wife }, undefined],
  ['a name alone', { ...nobody, person: { ...nobody.person, name: 'Shantabai' } }, undefined],
  ['a refused name', { ...nobody, person: { ...nobody.person, name: 'Ram & Sita' } }, undefined],
])('a family with %s in the form is completed with the members %j', (_, typed, members) => {
  // If `members` is undefined, so is the expected family. An empty array is truthy, so the case
  // with nobody still expects a completed family.
  expect(completed({ ...noFamily, typed }, own)).toEqual(
    members && { members, typed: nobody, isComplete: true },
  );
});

test('nobody can join a family twice, and neither can the senior citizen', () => {
  // Here the person in the form has the senior citizen's own number. Below, they are a member
  // already.
  expect(withTyped({ ...noFamily, typed: verified }, person.aadhaar)).toBeUndefined();
  expect(withTyped({ ...noFamily, typed: verified, members: [shantabai] }, own)).toBeUndefined();
});
