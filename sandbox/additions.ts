/*
 * Holds the relations and papers used for enrolment, and turns a request for a new family member
 * into a `Member`. The request is read against a schema whose picklists come from the same lists,
 * so both change together. Then the authentication of the vouching member is looked up and
 * compared with the request, and only after that is the new member built. It is returned without
 * being added to the family.
 */
import * as v from 'valibot';
import { authentications } from './authentications';
import type { Family, Member } from './families';
import { type Call, refuse, reject } from './operations';

/**
 * Codes follow the position: SELF is REL01 and GRANDDAUGHTER REL12. Inserting a relation before
 * others changes their codes.
 */
export const relations = [
  'SELF',
  'WIFE',
  'HUSBAND',
  'SON',
  'DAUGHTER',
  'FATHER',
  'MOTHER',
  'BROTHER',
  'SISTER',
  'DAUGHTER-IN-LAW',
  'GRANDSON',
  'GRANDDAUGHTER',
].map((relationname, index) => ({
  relationname,
  relationcode: `REL${String(index + 1).padStart(2, '0')}`,
}));

/**
 * The ids count from 1 before any slicing, so a paper keeps its id in each selection: the slice
 * from 2 to 6 holds the ids 3 to 6.
 */
const papers = [
  'Birth Certificate',
  'Marriage Certificate',
  'Ration Card',
  'Voter ID Card',
  'Driving Licence',
  'Passport',
  'Tribal Group Certificate',
  'Pension Book',
].map((doc_name, index) => ({ doc_id: index + 1, doc_name }));

/** Documents that can prove that a person belongs to a family. */
export const documents = papers.slice(0, 4);

/** Documents that can prove the identity of the first member of a new family. */
export const identityDocuments = (scheme: string) =>
  scheme === 'REVOZ-S' ? papers.slice(2, 6) : papers;

/** The fields that only the request for a new member has. */
const addition = v.looseObject({
  benId: v.null(),
  name: v.string(),
  gender: v.picklist(['M', 'F', 'O']),
  yearOfBirth: v.string(),
  enrollFor: v.picklist(relations.map(({ relationcode }) => relationcode)),
  enrlStatus: v.null(),
  adharStatus: v.null(),
  memberFlag: v.literal('Y'),
  autoApprovalFlag: v.literal('N'),
  benOtherDtls: v.looseObject({
    aadharNumber: v.strictTuple([
      v.strictObject({
        docid: v.picklist(documents.map(({ doc_id }) => doc_id)),
        docName: v.pipe(v.string(), v.minLength(1)),
        doccontent: v.pipe(
          v.string(),
          v.regex(/^data:(image\/(jpeg|png)|application\/pdf);base64,./),
        ),
      }),
    ]),
  }),
  primaryAuthObj: v.strictObject({ authMode: v.string(), id: v.string(), txn: v.string() }),
});

/** Makes a new member of a family. An approved member of the family must have vouched for them. */
export function newcomer({ world, read }: Call, family: Family, vouching: Member): Member {
  const { name, gender, yearOfBirth, enrollFor, primaryAuthObj } = read(addition);
  const { authMode, id, txn } = primaryAuthObj;
  const proof = authentications(world).get(txn);
  // The map is keyed by the id of the start, and `proof.txn` is set only once the authentication
  // has succeeded. Purpose A also allows EKYC, so the type is checked separately.
  if (!proof?.txn || proof.authType !== 'AUTHENTICATION' || proof.purpose !== 'A') {
    return refuse('An approved member of the family must vouch for a new one');
  }
  if (proof.member !== vouching.id || proof.mode !== authMode || id !== vouching.cardNo) {
    return reject('primaryAuthObj must name the card of the approved member, and their mode');
  }
  const relation = relations.find(({ relationcode }) => relationcode === enrollFor);
  // The id continues the family's numbering: with three members, the new one ends in 04. It
  // repeats until `family.members` grows.
  return {
    id: `${family.id}${String(family.members.length + 1).padStart(2, '0')}`,
    name: name.toUpperCase(),
    gender,
    yearOfBirth,
    relation: relation?.relationname ?? '',
    father: vouching.name,
    source: family.source,
    pincode: vouching.pincode,
    mobile: '',
    aadhaar: '',
    aadharStatus: '',
    cardStatus: '',
    cardNo: '',
    cardPrintStatus: '',
    photo: '',
  };
}
