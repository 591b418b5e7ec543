/*
 * Finds beneficiaries for the app and tells what stands against treating them. The search has two
 * ways in: an account with a login searches by card, mobile or health number, one without a login
 * asks for a single card in a chosen state. Both end in `patientRecord`, which gives the answer
 * its shape. The rule check likewise splits in two, by a flag in the body, and returns a list of
 * messages that is empty if there is no objection.
 */
import * as v from 'valibot';
import { encipher } from '../ciphers';
import { type Operations, reject, session } from '../operations';
import { agency, people } from '../people';
import { stateAgencies, whereabouts } from '../places';
import type { World } from '../worlds';
import { isAdmitted } from './cases';
import { objectionsToTreatment, treatmentRules } from './objections';
import { healthNumbers, type Patient, patientBy, patients, walletOf } from './patients';

/**
 * The list is both the answer to the fetch of participants and the source of the codes that
 * `search` accepts. A code must be "SHA" followed by the code of the state, because the search
 * compares it in that form.
 */
const agencies = [
  { participantname: 'Karnataka Health Assurance Trust', participantcode: 'SHA29' },
  { participantname: agency, participantcode: 'SHA27' },
];

const search = v.strictObject({
  participantcode: v.optional(v.picklist(agencies.map((each) => each.participantcode))),
  participantname: v.optional(v.string()),
  id: v.string(),
});

/** A beneficiary's app looks for one member, by the number of the card and the agency of the chosen state. */
const memberSearch = v.strictObject({
  participantcode: v.picklist(stateAgencies.map(({ entityId }) => entityId)),
  participantname: v.picklist(stateAgencies.map(({ entityName }) => entityName)),
  id: v.string(),
});

type MemberSearch = v.InferOutput<typeof memberSearch>;

/**
 * Finds the member with exactly this card number, and only if the family lives in the state of the
 * agency. No match gives an empty list.
 */
function memberBy(world: World, { participantcode, participantname, id }: MemberSearch): object[] {
  const asked = stateAgencies.find(({ entityId }) => entityId === participantcode);
  // The schema checks code and name separately, so the code of one agency could come with the name
  // of another. This makes sure that they are a pair.
  if (asked?.entityName !== participantname) {
    reject(`${participantcode} is not "${participantname}"`);
  }
  return patients(world)
    .filter(({ member }) => member.cardNo === id)
    .filter(({ family }) => whereabouts(family.village).state.code === asked?.stateCode)
    .map((patient) => patientRecord(world, patient));
}

/** A patient in the form that the app receives. The Aadhaar number is enciphered with the id of the family. */
export function patientRecord(world: World, { member, family, careplan }: Patient): object {
  const { area, district, state } = whereabouts(family.village);
  const { mobile, aadhaar, photo } = member;
  // Needed only for the pincode, which is taken from the person with the same Aadhaar number.
  // Without such a person the pincode is empty.
  const person = people(world).find((each) => each.aadhaar === aadhaar);
  const contact = { type: 'Mobile', contactnumber: mobile || 'na' };
  // Missing values take different forms: an unknown mobile number is "na", a health number that
  // does not exist is an empty text, and the `image` key is left out without a photo. The care
  // plan is a list of one or none. `dateofbirth` carries just the year.
  return {
    name: member.name,
    gender: member.gender === 'M' ? 'Male' : 'Female',
    dateofbirth: member.yearOfBirth,
    miravelid: member.cardNo,
    kovaeid: healthNumbers(world).get(member.cardNo) ?? '',
    aadhaar: aadhaar && encipher(family.id, aadhaar),
    hhid: family.id,
    sourcefamilyid: family.id,
    enrollstatus: member.cardPrintStatus === 'PRINTING' ? 'Suspended' : 'Active',
    bentype: family.scheme,
    ...(photo && { image: { attachmentname: 'photo.png', attachmentcontent: photo } }),
    careplan: careplan ? [careplan] : [],
    permanentaddress: {
      addressline1: `House ${family.house}, ${family.village}`,
      addressline2: area.name,
      district: district.name,
      state: state.name,
      statecode: state.code,
      pincode: person?.pincode ?? '',
    },
    permanentcontact: contact,
    communicationcontact: contact,
  };
}

/**
 * The provider's rules are asked before any procedure is chosen, so `procedureids` must be an
 * empty list.
 */
const rules = v.object({
  kovaeid: v.optional(v.string()),
  bentype: v.string(),
  careplanid: v.string(),
  benid: v.string(),
  newbornflag: v.picklist(['Y', 'N']),
  providerid: v.string(),
  procedureids: v.strictTuple([]),
  providerruleapplicable: v.literal('Y'),
  providername: v.string(),
});

/**
 * Reads nothing but the flag and ignores the other fields, so the right full schema can be chosen
 * afterwards.
 */
const ruleSet = v.object({ providerruleapplicable: v.picklist(['Y', 'N']) });

/** The reasons why a patient can't be admitted now. */
function objections(world: World, cardNo: string, isNewBorn: boolean): string[] {
  const { family } = patientBy(world, cardNo);
  const found: string[] = [];
  // The admission found under this card does not count against a new-born, just as in the
  // registration.
  if (!isNewBorn && isAdmitted(world, cardNo)) {
    found.push('The beneficiary is admitted to a hospital already');
  }
  // A family without a wallet counts as having 1 left, so it raises no objection. `Number` lets a
  // balance of "0.00" count as 0.
  if (Number(walletOf(world, family.id)?.balance ?? 1) === 0) {
    found.push("The family's cover is used up");
  }
  return found;
}

export const patientSearch: Operations = {
  'POST /provider/provider/participant/fetch': session(({ read }) => {
    // Read only for the check: the body must name the payers, but nothing from it is used.
    read(v.strictObject({ participanttype: v.literal('PAYER') }));
    return { participantdetails: agencies };
  }),

  'POST /provider/provider/V2/verify/beneficiary': session(({ world, read, person }) => {
    // This must come before the body is read, as the two kinds of account send different fields.
    if (!person.account.login) {
      return memberBy(world, read(memberSearch));
    }
    const { participantcode, id } = read(search);
    // Spaces around the input and lower-case letters don't matter, so " ab12 " finds the card
    // AB12. All three numbers are compared as a whole, not in part.
    const wanted = id.trim().toUpperCase();
    return patients(world)
      .filter(({ member: { cardNo, mobile } }) =>
        [cardNo, mobile, healthNumbers(world).get(cardNo)].includes(wanted),
      )
      .filter(({ family }) => {
        // Without a code, patients of every state are found. With "SHA27", only families whose
        // village lies in the state with code 27 remain.
        const { state } = whereabouts(family.village);
        return participantcode === undefined || participantcode === `SHA${state.code}`;
      })
      .map((patient) => patientRecord(world, patient));
  }),

  'POST /provider/provider/V2/checkRule': session(({ world, read }) => {
    // The provider's rules decide on an admission, those of the payer on a treatment.
    if (read(ruleSet).providerruleapplicable === 'N') {
      // The same body is read a second time, now in full, with the schema that belongs to
      // treatments.
      return objectionsToTreatment(world, read(treatmentRules)).map((message) => ({ message }));
    }
    const { benid, newbornflag } = read(rules);
    return objections(world, benid, newbornflag === 'Y').map((message) => ({ message }));
  }),
};
