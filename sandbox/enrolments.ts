import * as v from 'valibot';
import { newcomer } from './additions';
import { type Authentication, authentications } from './authentications';
import { decipher } from './ciphers';
import { newId } from './codes';
import { cardNumber, families, hasCard, type Member } from './families';
import { type Call, refuse, reject, type Session } from './operations';
import type { Person } from './people';
import { placesIn } from './places';
import { remembered, type World } from './worlds';

/** Mobile numbers that were proven by the code that was sent to them. */
export const provenNumbers = remembered(() => new Set<string>());

/** The number of the village's phone shop. Too many people have given it as their own, so it is refused. */
export const sharedNumber = '9800098001';

/** Finds a successful e-KYC by the `txn` of its answer. */
export const ekycBy = (world: World, txn: string): Authentication =>
  [...authentications(world).values()].find(
    (each) => each.txn === txn && each.authType === 'EKYC',
  ) ?? refuse('This e-KYC is not known. Please do it again');

/** Compares a word with the words of a name: 1 if one of them is the same, 0.5 if one begins alike, otherwise 0.2. */
function nearness(word: string, name: readonly string[]): number {
  if (name.includes(word)) {
    return 1;
  }
  return name.some((other) => other.slice(0, 4) === word.slice(0, 4)) ? 0.5 : 0.2;
}

/** Compares the name of an Aadhaar holder with the name in a list. Gives "NA" if they have no word in common. */
export function compareNames(holder: string, listed: string): number | 'NA' {
  const [own, other] = [holder, listed].map((name) => name.toUpperCase().split(' '));
  const words = (own ?? []).map((word) => nearness(word, other ?? []));
  return words.includes(1) ? words.reduce((sum, each) => sum + each, 0) / words.length : 'NA';
}

/** Gives a member their card. If `isApproved` is false, the card waits until somebody approves it. */
export const giveCard = (
  member: Member,
  { aadhaar }: Person,
  { benMobileNo, photo }: { benMobileNo: string; photo: string },
  isApproved: boolean,
): void =>
  void Object.assign(member, {
    aadhaar,
    aadharStatus: 'V',
    cardStatus: isApproved ? 'A' : 'P',
    cardNo: cardNumber(aadhaar),
    mobile: benMobileNo || member.mobile,
    photo,
  } satisfies Partial<Member>);

const text = v.string();
const code = v.pipe(v.string(), v.regex(/^\d+$/));
const flag = v.picklist(['Y', 'N']);
export const additionalDetails = v.array(
  v.strictObject({ fieldName: text, fieldValue: v.nullable(text) }),
);

const request = v.looseObject({
  familyId: text,
  memberId: text,
  name: text,
  age: v.number(),
  stateCode: code,
  distCode: code,
  blockId: v.optional(code),
  villageId: v.optional(code),
  ruralUrbanFlag: v.picklist(['R', 'U']),
  benMobileNo: v.pipe(v.string(), v.regex(/^(\d{10})?$/)),
  yearOfBirth: v.pipe(v.string(), v.regex(/^\d{4}$/)),
  pinCode: v.pipe(v.string(), v.regex(/^\d{6}$/)),
  benOtherDtls: v.looseObject({ additionalDetails }),
  aadharVault: v.strictObject({ aadharNumber: text }),
  authObj: v.strictObject({ authMode: text, txn: text, ekycDate: text }),
  enrollFor: text,
  /** Base64 of a JPEG. */
  photo: v.pipe(v.string(), v.startsWith('/9j/')),
  autoApprovalFlag: flag,
  matchScore: v.pipe(v.string(), v.regex(/^[01]\.\d\d$/)),
  schemeCode: text,
  requestType: v.picklist(['N', 'R', 'L', 'A']),
});
type Request = v.InferOutput<typeof request>;

/** Finds the member for whom the e-KYC was made. The request must name the same member. */
function findMember(world: World, { familyId, memberId }: Request, ekyc: Authentication) {
  const family = families(world).find(({ id }) => id === familyId);
  const member = family?.members.find(({ id }) => id === memberId);
  if (!(family && member) || ekyc.family !== familyId || ekyc.member !== memberId) {
    return reject(`This e-KYC was made for ${ekyc.member}, not for ${memberId}`);
  }
  return { family, member };
}

function checkEkyc(
  { world, transaction }: Call & Session,
  { requestType, authObj, aadharVault }: Request,
  { purpose, mode, holder: { aadhaar } }: Authentication,
): void {
  if (purpose !== requestType || mode !== authObj.authMode) {
    reject('The kind of the request and the mode must be those of the e-KYC');
  }
  if (decipher(transaction, aadharVault.aadharNumber) !== aadhaar) {
    reject('aadharVault must hold the number that the e-KYC proved');
  }
  if (requestType !== 'R' && hasCard(world, aadhaar)) {
    refuse('This Aadhaar number has a card already');
  }
}

interface Address {
  readonly stateCode: string | number;
  readonly distCode: string | number;
  readonly blockId?: string | number | undefined;
  readonly villageId?: string | number | undefined;
  readonly ruralUrbanFlag: 'R' | 'U';
}

/**
 * Checks that an address names a place at each level, as long as the directory has places there. Gives the name of the
 * village or ward, if there is one.
 */
export function villageIn(address: Address): string | undefined {
  const { stateCode, distCode, blockId, villageId, ruralUrbanFlag: kind } = address;
  const ways = [
    [stateCode, 'ST', distCode],
    [distCode, `DT-${kind}`, blockId],
    [blockId, `SD-${kind}`, villageId],
  ] as const;
  let last: string | undefined;
  for (const [above, list, code] of ways) {
    const known = placesIn(String(above), list);
    last = known.find((place) => place.code === String(code))?.name;
    if (last === undefined && (known.length > 0 || code !== undefined)) {
      reject(`${code} doesn't lie in ${above}`);
    }
  }
  return last;
}

/**
 * Checks the consent and the mobile number of a request. Gives a function that reads its additional details by name.
 */
export function checkProofs(
  world: World,
  mobile: string,
  details: v.InferOutput<typeof additionalDetails>,
): (name: string) => string {
  const detail = (name: string): string =>
    details.find(({ fieldName }) => fieldName === name)?.fieldValue ?? '';
  if (detail('aadhaar_consent') !== 'Y') {
    refuse('An e-KYC can be used only with the consent of the beneficiary');
  }
  if (detail('mobileVerifyExemp') !== 'Y' && !provenNumbers(world).has(mobile)) {
    refuse('Please verify the mobile number');
  }
  return detail;
}

/**
 * Handles the request for a member's card. The card is approved at once if the names match well enough. The next search
 * for the family shows the new status of the member.
 */
export function enrol(call: Call & Session, isRevoz: boolean): object {
  const { world, read } = call;
  const sent = read(request);
  const ekyc = ekycBy(world, sent.authObj.txn);
  const { family, member } = findMember(world, sent, ekyc);
  const isNew = sent.requestType === 'A';
  if (family.scheme !== sent.schemeCode || (isNew || family.master === 'REVOZ') !== isRevoz) {
    reject(`${family.id} belongs to ${family.scheme} of ${family.master}`);
  }
  checkEkyc(call, sent, ekyc);
  villageIn(sent);
  const detail = checkProofs(world, sent.benMobileNo, sent.benOtherDtls.additionalDetails);
  const vouching = authentications(world).get(detail('BenPrimaryTnx'));
  if (vouching && vouching.family !== family.id) {
    reject(`BenPrimaryTnx belongs to the family ${vouching.family}`);
  }
  const listed = isNew ? newcomer(call, family, member) : member;
  const score = compareNames(ekyc.holder.name, sent.name);
  if (score === 'NA') {
    return { referenceId: null, message: `${ekyc.holder.name} is not ${sent.name}` };
  }
  const isApproved = score >= 0.8 && sent.autoApprovalFlag === 'Y';
  giveCard(listed, ekyc.holder, sent, isApproved);
  if (isNew) {
    family.members.push(listed);
  }
  return {
    referenceId: newId(),
    autoApproved: isApproved ? 'Y' : 'N',
    message: isApproved
      ? 'e-KYC is completed. The card can be downloaded now'
      : 'e-KYC is completed and the record is sent for approval',
  };
}
