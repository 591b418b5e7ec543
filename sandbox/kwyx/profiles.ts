import * as v from 'valibot';
import { families } from '../families';
import { type Operations, refuse, reject, session } from '../operations';
import { whereabouts } from '../places';
import { remembered, type World } from '../worlds';

const owner = v.strictObject({
  family_id: v.string(),
  member_id: v.string(),
  scheme_code: v.string(),
  state_cd: v.string(),
});

const orNothing = (form: RegExp) => v.pipe(v.string(), v.regex(new RegExp(`^(${form.source})?$`)));

const profile = v.strictObject({
  benId: v.string(),
  ...owner.entries,
  ben_email_id: orNothing(/[^@\s]+@[^@\s]+/),
  weight: orNothing(/\d+(\.\d)?/),
  height: orNothing(/\d+/),
  blood_group: orNothing(/(A|B|AB|O)[+-]/),
  other_json_obj: v.literal(''),
});

type Owner = v.InferOutput<typeof owner>;
type Profile = v.InferOutput<typeof profile>;

const ofRamesh: Profile = {
  benId: 'S27041188321401',
  family_id: '270411883214',
  member_id: '27041188321401',
  scheme_code: 'REVOZ-G',
  state_cd: '27',
  ben_email_id: 'ramesh.jadhav@example.in',
  weight: '64.5',
  height: '168',
  blood_group: 'B+',
  other_json_obj: '',
};

/** The saved profiles, by the member's id. At the start only Ramesh has one. */
const written = remembered(() => new Map([[ofRamesh.member_id, ofRamesh]]));

/** Checks the member whom a request is about, and gives their id. */
function ownerIn(world: World, { family_id, member_id, ...place }: Owner): string {
  const family = families(world).find(({ id }) => id === family_id);
  if (!family?.members.some(({ id }) => id === member_id)) {
    return reject(`There is no member ${member_id} of a family ${family_id}`);
  }
  // Only the families of the master scheme REVOZ belong to a state. All others have the code 99.
  const state = family.master === 'REVOZ' ? whereabouts(family.village).state.code : '99';
  // A screen that was opened by its address has no search before it, so it doesn't know the scheme.
  const isUnknown = place.scheme_code === '';
  return isUnknown || (place.scheme_code === family.scheme && place.state_cd === state)
    ? member_id
    : reject(`The family is of scheme ${family.scheme} in state ${state}`);
}

export const profiles: Operations = {
  'POST /sourcekwyxsearch/beneficiaryData/mob': session(
    ({ world, read }) =>
      written(world).get(ownerIn(world, read(owner))) ??
      // This refusal has an error status, unlike the other refusals of KWYX.
      reject('No data found for this beneficiary'),
  ),

  'POST /sourcekwyxsearch/addBeneficiary/mob': session(({ world, read }) => {
    const entry = read(profile);
    const member = ownerIn(world, entry);
    if (written(world).has(member)) {
      refuse('This beneficiary has a profile already');
    }
    written(world).set(member, entry);
    return entry;
  }),

  'POST /sourcekwyxsearch/update/mob': session(({ world, read }) => {
    const entry = read(profile);
    const member = ownerIn(world, entry);
    if (!written(world).has(member)) {
      refuse('This beneficiary has no profile yet');
    }
    written(world).set(member, entry);
    return 'Success';
  }),
};
