/*
 * Answers two calls of the app: one turns a pincode into the places that it serves, the other
 * registers a beneficiary with a hospital. A registration is first parsed as a whole by a strict
 * schema, then held against the state in `world`: the patient, the hospitals of the signed-in
 * person, the admissions, the proven mobile numbers and the proof of identity. These checks stand
 * before `keepFiles` and `register`, and new ones belong there too, so that a request that fails
 * has not yet been registered.
 */
import * as v from 'valibot';
import { type Operations, refuse, reject, session } from '../operations';
import { done } from '../otherwise';
import { whereabouts } from '../places';
import type { World } from '../worlds';
import { takeProof } from './aadhaar';
import { isAdmitted, register } from './cases';
import { keepFiles } from './files';
import { savedForms } from './forms';
import { provenContacts } from './mobile';
import { patientBy } from './patients';

/** The villages and wards that each pincode serves. The first one serves places in two districts. */
const pincodes: Readonly<Record<string, readonly string[]>> = {
  '412206': ['Nasrapur', 'Bhuinj'],
  '412803': ['Gangapuri'],
  '415001': ['Godoli'],
  '415525': ['Pimpode'],
  '591302': ['Nandgad'],
};

const text = v.string();
const flag = v.picklist(['Y', 'N']);
/**
 * Inside a strict object, such a field may be null or left out altogether.
 */
const maybeText = v.nullish(text);
/** What the app has looked up by the pincode is a list, with an entry for each place that the pincode serves. */
const lookedUp = v.union([text, v.array(text)]);

/**
 * The texts other than the pincode may be empty, but an empty pincode fails, and so does an empty
 * list of them. The form tells how the address came about: '415001' was typed, ['415001'] was
 * looked up.
 */
const typedAddress = v.strictObject({
  sno: v.literal(''),
  type: v.literal(''),
  state: lookedUp,
  statecode: lookedUp,
  district: lookedUp,
  districtcode: lookedUp,
  city: text,
  addressline1: text,
  addressline2: text,
  /** A text if the pincode was only typed, a list if it was looked up. */
  pincode: v.union([v.pipe(text, v.nonEmpty()), v.pipe(v.array(text), v.nonEmpty())]),
});
/**
 * Loose, because it is applied to the same body that `registration` has already checked in full.
 * Only the address matters in this second reading.
 */
const withTypedAddress = v.looseObject({ communicationaddress: typedAddress });
const record = v.looseObject({});

/**
 * A field that is not listed here makes the whole body fail, so a new field of the app must be
 * added first. The attendant's number is ten digits or empty, and the registration date has the
 * form "05/03/2031 | 14:07:09".
 */
const registration = v.strictObject({
  name: text,
  bentype: text,
  walletamount: v.literal(''),
  careplan: v.optional(v.looseObject({ careplanid: text })),
  image: v.optional(record),
  programid: text,
  authentication: v.strictObject({
    isauthenticated: flag,
    authenticationtype: text,
    authenticationvalue: text,
  }),
  householdid: text,
  dateofbirth: text,
  gender: text,
  aadhaar: maybeText,
  ipop: v.literal('I'),
  permanentaddress: record,
  /** If this is not the address of the card, it must be a `typedAddress`. */
  communicationaddress: record,
  sameAsPermanentAddress: flag,
  permanentcontact: record,
  communicationcontact: record,
  updateaddress: flag,
  hhid: text,
  newborn: flag,
  newborndetails: v.strictObject({
    name: maybeText,
    dob: v.nullable(v.pipe(text, v.isoTimestamp())),
    gender: v.nullable(v.picklist(['MALE', 'FEMALE'])),
  }),
  newbornadditionaldocuments: v.nullable(
    v.strictObject({ attachmentname: text, attachmentcontent: text }),
  ),
  hospitalid: text,
  hospitalname: text,
  registrationdate: v.pipe(text, v.regex(/^\d\d\/\d\d\/\d{4} \| \d\d:\d\d:\d\d$/)),
  createdby: text,
  attendant: v.strictObject({
    name: text,
    relation: text,
    contact: v.strictObject({
      sno: v.literal(1),
      type: v.literal('Mobile'),
      contactof: v.literal('SELF'),
      contactnumber: v.pipe(text, v.regex(/^(\d{10})?$/)),
    }),
    otherrelation: text,
  }),
});
type Registration = v.InferOutput<typeof registration>;

/**
 * Accepts either of two proofs: a saved form if there was no Aadhaar authentication, or else the
 * proof that `takeProof` looks for under the card and the type of authentication.
 */
function checkIdentity(world: World, { programid, authentication }: Registration): void {
  if (authentication.isauthenticated === 'N') {
    // The forms are looked up by `programid`, because the case gets its own id only later, in
    // `register`.
    if (savedForms(world, programid).length === 0) {
      refuse('Without an Aadhaar authentication the signed consent is needed');
    }
    return;
  }
  takeProof(world, programid, authentication.authenticationtype);
}

export const patientRegistration: Operations = {
  'POST /payer/hbp/pincode': session(({ text: read }) =>
    (pincodes[read('pincode', '')] ?? []).map((village) => {
      // A pincode with several places gives one row for each, in the order of the table: 412206
      // yields a row for Nasrapur and one for Bhuinj. A pincode that is not in the table gives an
      // empty list, not an error.
      const { district, state } = whereabouts(village);
      return {
        statename: state.name,
        statecode: state.code,
        districtname: district.name,
        districtcode: district.code,
        pincode: read('pincode'),
      };
    }),
  ),

  'POST /provider/provider/V2/register/beneficiary': session(({ world, read, person }) => {
    const sent = read(registration);
    const { programid, newborn, newborndetails, attendant, hospitalid } = sent;
    const patient = patientBy(world, programid);
    // The schema above takes any record as the address, since one copied from the card has other
    // fields. Only an address that differs from the card is read again with the strict form.
    if (sent.sameAsPermanentAddress === 'N') {
      read(withTypedAddress);
    }
    if (!person.account.entities.some(({ entityId }) => entityId === hospitalid)) {
      reject(`${person.name} does not work for ${hospitalid}`);
    }
    // Both sides must agree: "Y" needs a name and a certificate together, so "Y" with a name alone
    // is rejected.
    if ((newborn === 'Y') !== Boolean(newborndetails.name && sent.newbornadditionaldocuments)) {
      reject('A new-born comes with its details and its birth certificate, nobody else does');
    }
    // A new-born is registered on the card of the patient found above, so an admission on that
    // card must not stand in the way.
    if (newborn === 'N' && isAdmitted(world, programid)) {
      refuse('The beneficiary is admitted to a hospital already');
    }
    const { contactnumber } = attendant.contact;
    // The number is optional: an empty text skips the check, while a number that is given must be
    // among the proven ones.
    if (contactnumber && !provenContacts(world).has(contactnumber)) {
      refuse("The attendant's mobile number is not verified");
    }
    checkIdentity(world, sent);
    const documents = keepFiles(world, sent.newbornadditionaldocuments);
    const child = documents && { details: newborndetails, documents };
    // `child` is only built if there are documents. The `??` turns a null into undefined, so
    // `register` gets either the whole record or nothing.
    const { id } = register(world, patient, hospitalid, child ?? undefined);
    return done({ message: 'success', registrationid: id });
  }),
};
