import * as v from 'valibot';
import { newId } from '../codes';
import { hasCard } from '../families';
import { type Operations, refuse, session } from '../operations';
import { type Person, personByAadhaar } from '../people';
import { remembered, type World } from '../worlds';

const empty = v.literal('');

const question = v.strictObject({
  aadhaar: v.pipe(v.string(), v.regex(/^\d{12}$/)),
  dob: v.pipe(v.string(), v.isoDate()),
  name: v.string(),
  /** If the gender is left out, it isn't compared. */
  gender: v.optional(v.picklist(['M', 'F', 'O'])),
  appName: v.literal('KWYX'),
  ...v.entriesFromList(['mobile', 'email', 'guardian', 'pincode', 'pi', 'pa', 'pfa'], empty),
});
type Question = v.InferOutput<typeof question>;

const isAbout = ({ name, born, gender }: Person, asked: Question): boolean =>
  name.toUpperCase() === asked.name.trim().toUpperCase() &&
  born === asked.dob.split('-').reverse().join('-') &&
  [undefined, gender.charAt(0)].includes(asked.gender);

/** The people whose details were right, by the `txn` of the answer. */
const matches = remembered(() => new Map<string, Person>());

/** Finds the person whose details were right. An enrolment may add them to a family without an e-KYC. */
export const matchedBy = (world: World, txn: string): Person =>
  matches(world).get(txn) ?? refuse('The details of a family member are not verified');

export const demographics: Operations = {
  /** This is the only operation of KWYX that refuses the anonymous token. */
  'POST /userauth/auth/omed/poiu/2.5': session(
    ({ world, read }) => {
      const asked = read(question);
      const holder = personByAadhaar(world, asked.aadhaar);
      const [txn, code] = [newId(), newId()];
      if (hasCard(world, asked.aadhaar)) {
        return { status: 'NO' };
      }
      if (!(holder && isAbout(holder, asked))) {
        return { status: 'false', txn, code };
      }
      matches(world).set(txn, holder);
      return { status: 'true', txn, code };
    },
    { withoutToken: true },
  ),
};
