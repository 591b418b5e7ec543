/*
 * Finds a family by its id, hands out its cards as PDFs and records their delivery, each for a
 * signed-in user. Downloads and deliveries both turn card numbers into members through `cardsBy`,
 * which settles the family, then demand proof of an authentication, and look at the state of the
 * single cards last. Malformed or mixed requests are rejected and a missing proof is refused, but
 * a card that can't be handed out is reported inside a normal answer. A delivery writes the new
 * status on the very member objects that the lookup returned.
 */
import * as v from 'valibot';
import { acceptedBy, authentications } from '../authentications';
import { type Family, families, familyRecord, type Member } from '../families';
import { type Call, type Operations, refuse, reject, type Session, session } from '../operations';
import { done } from '../otherwise';
import { whereabouts } from '../places';
import { schemeName } from '../schemes';
import type { World } from '../worlds';

/**
 * Stays a string, since it is compared with the codes of places by `===`: "07" and "7" are
 * different codes.
 */
const code = v.pipe(v.string(), v.regex(/^\d+$/));

const searchRequest = v.strictObject({
  idtype: v.literal('fid'),
  idvalue: v.string(),
  stateCd: code,
  distCd: code,
  searchType: v.literal('F'),
  schemeCd: v.string(),
  advanceSearch: v.strictObject({ userId: v.nullable(v.string()), approveFlag: v.literal('Y') }),
  pagenumber: v.literal('0'),
  pagesize: v.literal('100'),
});

/**
 * An empty list would find no family, so the loop that checks the proof for a download would never
 * run.
 */
const cardNumbers = v.pipe(v.array(v.string()), v.minLength(1));

const downloadRequest = v.strictObject({
  beneficiaryIds: cardNumbers,
  stateCode: code,
  schemeCd: v.string(),
  appName: v.literal('KWYX20'),
  transactionId: v.string(),
});

const deliveryRequest = v.strictObject({
  programIds: cardNumbers,
  /** Base64 of a JPEG or a PNG. */
  photo: v.nullable(v.pipe(v.string(), v.regex(/^(\/9j\/|iVBOR)/))),
  schemeCd: v.string(),
  stateCd: code,
  authDtls: v.strictObject({ userProgramId: v.string(), authMode: v.string(), txn: v.string() }),
});

/** An approved member has no card number until the card is made, a day later. */
const hasNumber = ({ cardStatus, cardNo }: Member): boolean => cardStatus === 'A' && cardNo !== '';

interface Card {
  readonly family: Family;
  readonly member: Member;
}

/** Finds cards by their numbers. All must belong to one family, in the state and the scheme that the request names. */
function cardsBy(world: World, numbers: readonly string[], state: string, scheme: string): Card[] {
  // The first unknown number ends the whole request, so the result has one card for each number,
  // in the order asked. `hasNumber` also keeps an empty number from matching a member who has no
  // card yet.
  const found = numbers.map((number) => {
    for (const family of families(world)) {
      const member = family.members.find((each) => hasNumber(each) && each.cardNo === number);
      if (member) {
        return { family, member };
      }
    }
    return reject(`There is no card ${number}`);
  });
  // The families are compared as objects, not by id, so `families(world)` must hand out the same
  // objects at each call. A number that is given twice passes and is returned twice.
  const [first] = found;
  for (const { family } of found) {
    if (family !== first?.family || family.scheme !== scheme || stateOf(family) !== state) {
      reject(`The cards must be of one family, of scheme ${scheme} in state ${state}`);
    }
  }
  return found;
}

const stateOf = ({ village }: Family): string => whereabouts(village).state.code;

/**
 * Checks that a member of the family was authenticated. One authentication is enough for any number of downloads.
 * Beneficiaries who proved their identity at the login need none.
 */
function checkProof({ world, person, mode }: Call & Session, family: Family, txn: string): void {
  const isKnown = person.account.userid.startsWith('BEN') && mode !== 'Mobile_OTP';
  const proof = acceptedBy(world, txn);
  // Without a proof the left side is undefined and equals no family id, so `proof.purpose` isn't
  // read.
  const isProven = proof?.family === family.id && ['P', 'K'].includes(proof.purpose);
  // An empty `txn` is judged by the login alone, and a filled one by the authentication alone. A
  // beneficiary who needs no proof is therefore still refused when sending a `txn` that doesn't
  // hold.
  if (!(txn === '' ? isKnown : isProven)) {
    refuse('Please authenticate a member of this family first');
  }
}

/** The reason why a card can't be downloaded, if there is one. */
function lackOf({ cardNo, photo, aadhaar }: Member): string | undefined {
  // `hasNumber` accepts a number with an underscore, so such a card can be searched and found, but
  // it isn't handed out until the number has changed.
  if (cardNo === '' || cardNo.includes('_')) {
    return 'This card is still being made. Please try again tomorrow';
  }
  if (!photo) {
    return 'This card has no photo. Please do the e-KYC again';
  }
  return aadhaar ? undefined : 'This card has no Aadhaar number. Please link one first';
}

/**
 * A lack gives an entry with `status: false` instead of a refusal, so the other cards of the
 * request still arrive. An error while drawing fails them all, because they are awaited together.
 */
export async function download({ family, member }: Card): Promise<object> {
  const { cardNo: beneficiaryId, name, gender, relation, yearOfBirth, photo } = member;
  const message = lackOf(member);
  if (message) {
    return { beneficiaryId, beneficiaryCard: '', status: false, message };
  }
  const { village, area, district, state } = whereabouts(family.village);
  // From the smallest place to the largest, as the address needs them after the house number.
  const places = [village, area, district, state].map((place) => place.name);
  // This module loads slowly and is seldom needed.
  const { drawCard } = await import('../cardPdf');
  const card = await drawCard({
    name,
    gender: gender === 'M' ? 'Male' : 'Female',
    born: yearOfBirth,
    relation,
    address: [`House ${family.house}`, ...places].join(', '),
    familyId: family.id,
    cardNo: beneficiaryId,
    scheme: schemeName(family.scheme) ?? family.scheme,
    photo,
  });
  const beneficiaryCard = Buffer.from(card).toString('base64');
  return { beneficiaryId, beneficiaryCard, status: true, message: 'Success' };
}

/** The reason why a card can't be delivered, if there is one. */
function obstacleTo({ name, cardPrintStatus }: Member): string | undefined {
  const reasons: Readonly<Record<string, string>> = {
    DELIVERED: `The card of ${name} was delivered before`,
    PRINTING: `The card of ${name} is still at the printer's`,
  };
  // Any other status has no entry here, and the undefined that results means that nothing stands
  // in the way.
  return reasons[cardPrintStatus];
}

export const cards: Operations = {
  'POST /searchkwyx/ben/mob/card/search': session(({ world, read, person, transaction }) => {
    const { idvalue, stateCd, distCd, schemeCd, advanceSearch } = read(searchRequest);
    if (![null, person.account.userid].includes(advanceSearch.userId)) {
      reject('userId must be that of the person who asks');
    }
    // A wrong id, scheme or place gives an empty list, not a refusal. The members are filtered in
    // a copy of the family, so those without a number stay in the stored one.
    return families(world)
      .filter(({ id, scheme, village }) => {
        const { state, district } = whereabouts(village);
        const isThere = state.code === stateCd && district.code === distCd;
        return id === idvalue && scheme === schemeCd && isThere;
      })
      .map((family) => ({ ...family, members: family.members.filter(hasNumber) }))
      .map((family) => familyRecord(family, transaction));
  }),

  'POST /downloadcard/cards/download/mob': session(async (call) => {
    const { beneficiaryIds, stateCode, schemeCd, transactionId } = call.read(downloadRequest);
    const found = cardsBy(call.world, beneficiaryIds, stateCode, schemeCd);
    for (const { family } of found) {
      checkProof(call, family, transactionId);
    }
    return { cards: await Promise.all(found.map(download)) };
  }),

  'POST /carddeliverykwyx/api/kwyx/search/update/delivery/mob': session(({ world, read }) => {
    const { programIds, photo, schemeCd, stateCd, authDtls } = read(deliveryRequest);
    const { userProgramId, authMode, txn } = authDtls;
    const found = cardsBy(world, programIds, stateCd, schemeCd);
    // Looked up apart from the cards, because the receiver's own card needn't be among those
    // delivered.
    const [receiver] = cardsBy(world, [userProgramId], stateCd, schemeCd);
    const proof = authentications(world).get(txn);
    // Finding a record under `txn` isn't enough: it must carry a `txn` itself, be made for a
    // delivery and have the mode that the request names.
    if (!proof?.txn || proof.purpose !== 'D' || proof.mode !== authMode) {
      return refuse('Please authenticate the receiver first');
    }
    // `cardsBy` has already made sure that the delivered cards share one family, so comparing with
    // the first is enough.
    if (proof.member !== receiver?.member.id || receiver.family !== found[0]?.family) {
      return reject('userProgramId must be the card of the receiver, who is of the same family');
    }
    if (photo === null && programIds.some((number) => number !== userProgramId)) {
      refuse("A photo is needed for other members' cards");
    }
    // All cards are checked before one is changed. If three are sent and the second was delivered
    // before, none is marked and the answer names the second.
    const errormessage = found.map(({ member }) => obstacleTo(member)).find(Boolean);
    if (errormessage) {
      return { success: 'Failed', errormessage };
    }
    for (const { member } of found) {
      member.cardPrintStatus = 'DELIVERED';
    }
    return done({ success: 'Success', errormessage: null });
  }),
};
