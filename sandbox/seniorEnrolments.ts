/*
 * Enrols a senior citizen for a card, either as a member of a known family or as the head of a new
 * one. `enrolSenior` opens the request, ties it to an earlier e-KYC and checks what both ways have
 * in common. It then hands over to `enrolListed` or `enrolNew`, which meet again in
 * `giveSeniorCard`. The answer is a message that says whether the card is approved, waits for
 * approval or is rejected. The e-KYC, and a demographic match for each relative, must exist before
 * this call.
 */
import * as v from 'valibot';
import { relations } from './additions';
import type { Authentication } from './authentications';
import { decipher } from './ciphers';
import {
  additionalDetails,
  checkProofs,
  compareNames,
  ekycBy,
  giveCard,
  villageIn,
} from './enrolments';
import { type Family, families, hasCard, type Member, memberOf } from './families';
import { matchedBy } from './kwyx/demographics';
import { type Call, refuse, reject, type Session } from './operations';
import type { Person } from './people';
import { seniorScheme } from './schemes';
import type { World } from './worlds';

const text = v.string();
const some = v.pipe(text, v.minLength(1));
const code = v.pipe(text, v.regex(/^\d+$/));
const year = v.pipe(text, v.regex(/^\d{4}$/));
const gender = v.picklist(['M', 'F', 'O']);
const flag = v.picklist(['Y', 'N']);

/**
 * Here the relation is sent by its name, while `enrollFor` in the request takes the code.
 */
const otherMember = v.strictObject({
  memberIdOth: v.null(),
  name: some,
  gender,
  fatherName: v.literal(''),
  pinCode: v.literal(''),
  yearOfBirth: year,
  dateOfBirth: text,
  relation: v.picklist(relations.map(({ relationname }) => relationname)),
  aadharVault: text,
  demoAuthTxn: text,
  demoAuthCode: text,
});

/**
 * Unknown fields pass at the top and in `familyMemberDtls`, but not in the strict objects within.
 * The mobile number may be empty, and the list of documents must be.
 */
const request = v.looseObject({
  familyId: v.nullable(text),
  memberId: v.nullable(text),
  stateCode: code,
  stateCodeYexa: code,
  distCode: code,
  blockId: v.optional(code),
  villageId: v.optional(code),
  schemeCode: v.literal(seniorScheme),
  name: some,
  /** A number if the app has it from a list, otherwise a text. */
  age: v.union([v.number(), code]),
  gender,
  yearOfBirth: year,
  ruralUrbanFlag: v.picklist(['R', 'U']),
  pinCode: v.pipe(text, v.regex(/^\d{6}$/)),
  benMobileNo: v.pipe(text, v.regex(/^(\d{10})?$/)),
  category: some,
  aadharVault: v.strictObject({ aadharNumber: text }),
  enrollFor: v.picklist(relations.map(({ relationcode }) => relationcode)),
  /** Base64 of a JPEG. */
  photo: v.pipe(text, v.startsWith('/9j/')),
  memberFlag: flag,
  matchScoreFlag: flag,
  matchScore: v.pipe(text, v.regex(/^[01]\.\d\d$/)),
  familyMemberDtls: v.looseObject({
    otherMemberDtls: v.array(otherMember),
    documentDtls: v.strictTuple([]),
    additionalDetails,
  }),
  authObj: v.strictObject({ authMode: text, txn: text, ekycDate: some }),
  requestType: v.picklist(['N', 'F']),
  status: v.literal(true),
});
type Request = v.InferOutput<typeof request>;

/** The messages that answer a request. The app recognises the first two by their words. */
const approved = 'e-KYC is completed. Please download the Miravel card after sometime';
const pending = 'e-KYC is completed and record is sent for approval';
/**
 * This is an ordinary answer with a message, unlike `reject`, which fails the call.
 */
const rejected = (reason: string): string => `The request is rejected: ${reason}`;

function giveSeniorCard(
  member: Member,
  holder: Person,
  sent: Request,
  isApproved: boolean,
): string {
  // The member's source changes even if the card still waits for approval.
  Object.assign(member, { source: seniorScheme });
  giveCard(member, holder, sent, isApproved);
  return isApproved ? approved : pending;
}

/**
 * Enrols a person who is in a list. If the names are only alike, somebody has to approve the card. If they have no word
 * in common, the request is rejected.
 */
function enrolListed(world: World, sent: Request, { holder, ...ekyc }: Authentication): string {
  // The family and member come from the e-KYC, and the ids in the request must equal them.
  // Otherwise the proof of one person could serve for another.
  const family = families(world).find(({ id }) => id === ekyc.family);
  const member = family?.members.find(({ id }) => id === ekyc.member);
  if (!member || sent.familyId !== ekyc.family || sent.memberId !== ekyc.member) {
    return reject(`This e-KYC was made for ${ekyc.member}, not for ${sent.memberId}`);
  }
  const score = compareNames(holder.name, member.name);
  // 'NA' must be handled before the score is compared as a number.
  if (score === 'NA') {
    return rejected(`${holder.name} is not ${member.name}`);
  }
  // The app claims a match by "Y", and the score calculated here must bear it out: 0.71 passes,
  // 0.7 doesn't. With "N" the card waits for approval, however high the score is.
  const isApproved = sent.matchScoreFlag === 'Y';
  if (isApproved && score <= 0.7) {
    reject(`The names match by ${score}, not by ${sent.matchScore}`);
  }
  return giveSeniorCard(member, holder, sent, isApproved);
}

/**
 * Enrols a person who is in no list, together with their family. If they give up another scheme, somebody has to
 * approve the card.
 */
function enrolNew({ world, transaction }: Call & Session, sent: Request, holder: Person): string {
  const { otherMemberDtls, additionalDetails: details } = sent.familyMemberDtls;
  if (sent.familyId !== null || sent.memberId !== null || details.length !== 9) {
    reject('Somebody new has no family yet, and declares which other scheme they have');
  }
  // Each relative needs a demographic match of their own, and the deciphered number must be that
  // of the matched person.
  const others = otherMemberDtls.map(({ name, relation, aadharVault, demoAuthTxn }) => {
    const person = matchedBy(world, demoAuthTxn);
    return person.aadhaar === decipher(transaction, aadharVault)
      ? { person, relation }
      : reject(`${name} must be sent with the number that was matched`);
  });
  const joining = [{ person: holder, relation: 'SELF' }, ...others];
  // The set compares the `Person` objects themselves. The holder is among them, so a relative who
  // is the holder again is found too.
  if (new Set(joining.map(({ person }) => person)).size < joining.length) {
    return rejected('an Aadhaar number stands twice in this family');
  }
  // The count is read before the new family is added. With 12 families the id is 270499000012, its
  // first member is 27049900001201, and the state id is RC9000012.
  const id = `270499${String(families(world).length).padStart(6, '0')}`;
  const members = joining.map(
    ({ person, relation }, place): Member => ({
      ...memberOf(person, { aadharStatus: 'V' }),
      source: seniorScheme,
      id: `${id}${String(place + 1).padStart(2, '0')}`,
      name: person.name.toUpperCase(),
      relation,
      father: place === 0 ? '' : holder.name.toUpperCase(),
    }),
  );
  const family: Family = {
    id,
    stateId: `RC${id.slice(-7)}`,
    master: 'REVOZ',
    scheme: seniorScheme,
    source: seniorScheme,
    house: holder.house,
    village: villageIn(sent) ?? holder.village,
    members,
  };
  // The family is stored even if its card still has to be approved.
  families(world).push(family);
  // The holder stands first in `joining`, so there is at least one member, and the first is the
  // senior.
  const [senior] = members as [Member];
  // The last of the nine declarations decides: only "None of the above" gives the card at once.
  return giveSeniorCard(senior, holder, sent, details.at(-1)?.fieldName === 'None of the above');
}

/** Handles the request for a senior citizen's card. The next search shows the result. */
export function enrolSenior(call: Call & Session): { message: string } {
  const { world, transaction } = call;
  const sent = call.opened(request);
  const ekyc = ekycBy(world, sent.authObj.txn);
  const { aadhaar } = ekyc.holder;
  if (ekyc.purpose !== 'F' || ekyc.mode !== sent.authObj.authMode) {
    reject('The e-KYC must be one for the purpose F, made by the same mode');
  }
  if (decipher(transaction, sent.aadharVault.aadharNumber) !== aadhaar) {
    reject('aadharVault must hold the number that the e-KYC proved');
  }
  // This stands before both ways of enrolling, so that no member or family is changed for somebody
  // who has a card.
  if (hasCard(world, aadhaar)) {
    refuse('This Aadhaar number has a card already');
  }
  villageIn(sent);
  checkProofs(world, sent.benMobileNo, sent.familyMemberDtls.additionalDetails);
  const isListed = sent.requestType === 'N';
  // The letters mean different things in the two fields. N with N is a listed member and F with Y
  // is somebody new; the other two pairs are rejected.
  if (isListed !== (sent.memberFlag === 'N')) {
    reject('memberFlag and requestType must tell the same: a member of a list, or somebody new');
  }
  const message = isListed ? enrolListed(world, sent, ekyc) : enrolNew(call, sent, ekyc.holder);
  return { message };
}
