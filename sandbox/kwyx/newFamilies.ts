/*
 * Enrols a family that is in no list yet, in three requests that build on each other. The first
 * hands out a captcha, the second checks it and remembers the head as eligible, and the third
 * saves the family. Saving relies on work done before: the e-KYC of the head, and a match of
 * details for each member, both found by their transaction ids. It first checks all this, then
 * looks for an Aadhaar number that is repeated or has a card, and adds the family last, so a
 * failed request stores none.
 */
import dayjs from 'dayjs';
import * as v from 'valibot';
import { documents, identityDocuments, relations } from '../additions';
import { captchaText } from '../captcha';
import { newId } from '../codes';
import { compareNames, ekycBy, villageIn } from '../enrolments';
import { addFamily, families, hasCard } from '../families';
import { type Call, type Operations, refuse, reject, type Session, session } from '../operations';
import type { Person } from '../people';
import { schemesOf, tribalScheme } from '../schemes';
import { remembered, type World } from '../worlds';
import { matchedBy } from './demographics';

/** The category of the tribal scheme must be the second one: the app finds it by its position. */
const categories = [
  { categoryname: 'Listed by the census', categorycode: 'SECC' },
  { categoryname: 'Tribal group', categorycode: tribalScheme },
  { categoryname: 'Building worker', categorycode: 'BOCW' },
];

const text = v.string();
const filled = v.pipe(text, v.nonEmpty());
const gender = v.picklist(['M', 'F', 'O']);
const year = v.pipe(text, v.regex(/^\d{4}$/));
/**
 * Requests send codes both as numbers and as digits in a string, so they are converted with
 * `String` or `Number` before they are compared.
 */
const code = v.union([v.number(), v.pipe(text, v.regex(/^\d+$/))]);

/** Fields that the app always sends as null. */
const nothing = <const Names extends readonly string[]>(...names: Names) =>
  v.entriesFromList(names, v.null());

/**
 * The form is strict: a field that is missing or unknown fails the request. The key `categroy` has
 * to keep this spelling to match what is sent.
 */
const question = v.strictObject({
  transactionid: text,
  captcha: text,
  idType: filled,
  idNumber: filled,
  name: filled,
  fatherName: filled,
  age: v.number(),
  stateCode: code,
  gender,
  yearOfBirth: year,
  categroy: v.picklist(categories.map(({ categorycode }) => categorycode)),
  schemeCode: filled,
  ...nothing('familyId', 'distCode', 'blockId', 'villageId', 'ruralUrbanFlag', 'benMobileNo'),
  ...nothing('benEmailId', 'dateOfBirth', 'houseNo', 'street', 'city', 'pinCode', 'address'),
});

/** The text of the latest captcha, by the transaction id of the login. */
const captchas = remembered(() => new Map<string, string>());

/** The people who were found eligible, as `described` writes them. */
const eligible = remembered(() => new Set<string>());
/**
 * Serves as the key both for remembering who is eligible and for finding people in the lists. "
 * Lata Kamble " of 1975 becomes "LATA KAMBLE 1975". Another spelling is another key, so the save
 * must repeat the name that was checked.
 */
const described = ({ name, yearOfBirth }: { name: string; yearOfBirth: string }): string =>
  `${name.trim().toUpperCase()} ${yearOfBirth}`;

/** A person who is in a list already can't be enrolled with a new family. */
const isListed = (world: World, who: string): boolean =>
  families(world).some(({ members }) => members.some((member) => described(member) === who));

/**
 * Two things must hold: the state is among those of the user's account, and it offers the scheme.
 * `state` is compared as a string, so a numeric code must be converted by the caller.
 */
function checkScheme({ person }: Session, state: string, scheme: string): void {
  const isOwn = person.account.entities.some(({ stateCode }) => stateCode === state);
  if (!(isOwn && schemesOf(state).some(({ schemecode }) => schemecode === scheme))) {
    reject(`${person.name} can't enrol anybody in state ${state} for "${scheme}"`);
  }
}

/**
 * The last dot demands at least one character of content after the prefix.
 */
const attached = v.pipe(text, v.regex(/^data:(image\/(jpeg|png)|application\/pdf);base64,./));
const documentOf = v.strictObject({ docid: code, docName: filled, doccontent: attached });
const relation = v.picklist(relations.map(({ relationcode }) => relationcode));
/**
 * Tests the shape only. Whether the day is right shows when `relativeOf` compares it with the
 * register.
 */
const day = v.pipe(text, v.regex(/^\d\d-\d\d-\d{4}$/));

const head = v.strictObject({
  memberIdHod: v.null(),
  nameHod: filled,
  genderHod: gender,
  yearOfBirthHod: v.number(),
  dateOfBirthHod: day,
  relationHod: relation,
  familyIdHod: v.null(),
  aadharVaultHod: filled,
  demoAuthTxnHod: filled,
  demoAuthCodeHod: filled,
  pinCodeHod: v.pipe(text, v.regex(/^\d{6}$/)),
});

/**
 * The year and the date of birth end in `Hod` here too, unlike their neighbours, so `relativesOf`
 * reads `dateOfBirthHod` for every member.
 */
const other = v.strictObject({
  memberIdOth: v.null(),
  nameOth: filled,
  genderOth: gender,
  yearOfBirthHod: v.number(),
  dateOfBirthHod: day,
  relationOth: relation,
  aadharVaultOth: filled,
  demoAuthTxnOth: filled,
  demoAuthCodeOth: filled,
});

const source = v.strictObject({
  nameSrc: text,
  yearOfBirthSrc: year,
  genderSrc: gender,
  fatherNameSrc: text,
  addressline1Src: filled,
  districtSrc: text,
  stateSrc: text,
  pincodeSrc: text,
  ...nothing('spouseSrc', 'mothernameSrc', 'addressline2Src', 'citySrc', 'adharStatusSrc'),
});

/**
 * `dateOfBirth` holds just a year, like `yearOfBirth`; the full day is in the details of the
 * members. `documentDtls` takes exactly two documents, whose order matters to `checkRequest`.
 */
const request = v.strictObject({
  stateCode: code,
  distCode: code,
  blockId: v.optional(code),
  villageId: v.optional(code),
  ruralUrbanFlag: v.picklist(['R', 'U']),
  address: filled,
  schemeCode: filled,
  name: filled,
  fatherName: filled,
  age: v.number(),
  gender,
  yearOfBirth: year,
  dateOfBirth: year,
  pinCode: v.pipe(text, v.regex(/^\d{6}$/)),
  aadharVault: v.strictObject({ aadharNumber: filled }),
  payerId: code,
  authMode: filled,
  enrollFor: relation,
  primaryAuthMode: filled,
  /** Base64 of a JPEG. */
  photo: v.pipe(text, v.startsWith('/9j/')),
  familyMemberDtls: v.strictObject({
    hodMemberDtls: head,
    otherMemberDtls: v.array(other),
    documentDtls: v.strictTuple([documentOf, documentOf]),
    additionalDetails: v.strictTuple([v.strictObject(nothing('fieldName', 'fieldValue'))]),
  }),
  benEkycDtls: v.strictObject({}),
  familySourceDtlsVo: source,
  authObj: v.strictObject({ authMode: filled, txn: filled, ekycDate: filled }),
  requestType: v.literal('F'),
  status: v.literal(true),
  ...nothing('benId', 'familyId', 'houseNo', 'street', 'city', 'benMobileNo', 'benEmailId'),
  ...nothing('enrlStatus', 'zazizId', 'tpaIsaId', 'sourceType', 'memberFlag', 'matchScoreFlag'),
  ...nothing('matchScore', 'message', 'memberId'),
});
type Request = v.InferOutput<typeof request>;

/**
 * `name` is the spelling of the register, not the one in the request, and `relation` is the name
 * of the relation, not its code.
 */
interface Relative {
  readonly person: Person;
  readonly name: string;
  readonly relation: string;
}

/** Finds a member of the new family. The request must repeat the details that were matched before. */
function relativeOf(
  world: World,
  told: { name: string; born: string; aadhaar: string; txn: string; relation: string },
): Relative {
  const person = matchedBy(world, told.txn);
  const { name, born, aadhaar } = person;
  // Case and outer spaces of the name don't matter, but the date must be equal to the character.
  const isSame = name.toUpperCase() === told.name.trim().toUpperCase() && born === told.born;
  if (!isSame || aadhaar !== told.aadhaar) {
    reject(`What was matched were the details of ${name}, not those of ${told.name}`);
  }
  // The form admits only codes from this same list, so one is found and the fallback merely
  // satisfies the types.
  const { relationname = '' } =
    relations.find(({ relationcode }) => relationcode === told.relation) ?? {};
  return { person, name, relation: relationname };
}

/**
 * The head comes first, and the return type promises at least that one, which lets `save` take it
 * without a test.
 */
function relativesOf(world: World, { familyMemberDtls }: Request): [Relative, ...Relative[]] {
  const { hodMemberDtls: first, otherMemberDtls: others } = familyMemberDtls;
  return [
    relativeOf(world, {
      ...{ name: first.nameHod, born: first.dateOfBirthHod, aadhaar: first.aadharVaultHod },
      ...{ txn: first.demoAuthTxnHod, relation: first.relationHod },
    }),
    ...others.map((each) =>
      relativeOf(world, {
        ...{ name: each.nameOth, born: each.dateOfBirthHod, aadhaar: each.aadharVaultOth },
        ...{ txn: each.demoAuthTxnOth, relation: each.relationOth },
      }),
    ),
  ];
}

function checkRequest({ world }: Call, sent: Request): Person {
  const { authObj, authMode, schemeCode, familyMemberDtls, aadharVault } = sent;
  if (!eligible(world).has(described(sent))) {
    refuse('Please check first whether this family is eligible');
  }
  const ekyc = ekycBy(world, authObj.txn);
  // A set keeps equal modes once, so its size is 1 if the four agree and at least 2 if one
  // differs.
  const modes = new Set([ekyc.mode, authMode, sent.primaryAuthMode, authObj.authMode]);
  if (ekyc.purpose !== 'F' || modes.size > 1) {
    reject('The e-KYC must be that of the head of a family, and the mode its own');
  }
  if (aadharVault.aadharNumber !== familyMemberDtls.hodMemberDtls.aadharVaultHod) {
    reject('aadharVault must hold the number of the head');
  }
  // The first document must be in the identity list of the scheme and the second in the general
  // one. Two valid documents in the wrong order are rejected unless each is in the other list as
  // well.
  const [identity, ofFamily] = familyMemberDtls.documentDtls;
  const isKnown = (list: readonly { doc_id: number }[], { docid }: typeof identity): boolean =>
    list.some(({ doc_id }) => doc_id === Number(docid));
  if (!(isKnown(identityDocuments(schemeCode), identity) && isKnown(documents, ofFamily))) {
    reject('documentDtls must name a document of each list');
  }
  return ekyc.holder;
}

/** The reason why a family can't be enrolled, if there is one. */
function objectionTo(world: World, relatives: readonly Relative[]): string | undefined {
  // The numbers come from the register. For Lata, Imran and Imran the set has 2 entries against 3
  // numbers, so the family is turned down.
  const numbers = relatives.map(({ person }) => person.aadhaar);
  if (new Set(numbers).size < numbers.length) {
    return 'One Aadhaar number was given for two members of the family';
  }
  // Names just the first member who has a card, even if there are several.
  const holder = relatives.find(({ person }) => hasCard(world, person.aadhaar));
  return holder && `${holder.name} has a card already`;
}

/**
 * Whatever can turn the request down comes before `addFamily`. An objection is a normal answer
 * without a reference, unlike the refusals and rejections of the checks.
 */
function save(call: Call & Session): object {
  const { world, read } = call;
  const sent = read(request);
  const holder = checkRequest(call, sent);
  const relatives = relativesOf(world, sent);
  const objection = objectionTo(world, relatives);
  if (objection) {
    return { referenceId: null, autoApproved: null, message: objection };
  }
  // Compares the name on the e-KYC with the typed one. "NA" has to be excluded before the number
  // is tested, and a score of exactly 0.8 is enough.
  const score = compareNames(holder.name, sent.name);
  const isApproved = score !== 'NA' && score >= 0.8;
  const [first, ...others] = relatives;
  // If the request leads to no village, that of the e-KYC's holder is taken. The head must stay
  // first in the list, because the photo goes to `members[0]` below.
  const { members } = addFamily(world, sent.schemeCode, villageIn(sent) ?? holder.village, [
    [first.name, first.relation, isApproved ? 'approved' : 'pending'],
    ...others.map(({ name, relation: own }) => [name, own, 'identified'] as const),
  ]);
  Object.assign(members[0] ?? {}, { photo: sent.photo });
  // A family that waits for approval is stored as well and gets a reference. Just the flag and the
  // message differ.
  return {
    referenceId: newId(),
    autoApproved: isApproved ? 'Y' : 'N',
    message: isApproved
      ? 'The family is enrolled'
      : `${holder.name} and ${sent.name} are to be compared by the agency.`,
  };
}

export const newFamilies: Operations = {
  'POST /configkwyx/kwyx/get/schemes/enroll/list/mob': session(({ text: read }) =>
    schemesOf(read('statecode')),
  ),

  'GET /enrolmentkwyx/kwyx/getCategorys/mob': session(() => categories),

  'POST /enrolmentkwyx/kwyx/family/getCaptcha/mob': session((call) => {
    const { world, text: read, transaction } = call;
    checkScheme(call, read('stateCode'), read('schemeCode'));
    if (read('role') !== 'user' || read('transactionid') !== transaction) {
      reject('A captcha is for the role "user" and the id of the login');
    }
    const captcha = captchaText();
    // Asking again replaces the text, so the earlier captcha of this login no longer counts.
    captchas(world).set(transaction, captcha);
    return { captcha };
  }),

  'POST /enrolmentkwyx/kwyx/family/eligibility/mob': session((call) => {
    const { world, read, transaction } = call;
    const sent = read(question);
    const { schemeCode, idType, yearOfBirth, age } = sent;
    checkScheme(call, String(sent.stateCode), schemeCode);
    if (!identityDocuments(schemeCode).some(({ doc_name }) => doc_name === idType)) {
      reject(`${schemeCode} has no document "${idType}"`);
    }
    // Compares calendar years and ignores the birthday: in 2026, 51 is the one age accepted for
    // 1975.
    if (dayjs().year() - Number(yearOfBirth) !== age) {
      reject(`Nobody born in ${yearOfBirth} is ${age}`);
    }
    // The id must be that of the user's own login, and the text must match exactly. Checking
    // doesn't remove the captcha, so it serves for further tries until a new one is asked for.
    if (sent.transactionid !== transaction || captchas(world).get(transaction) !== sent.captcha) {
      refuse('The captcha is wrong');
    }
    const who = described(sent);
    if (isListed(world, who)) {
      return { eligible: 'N' };
    }
    // `save` looks for this same key, so only a head who came this far can be enrolled.
    eligible(world).add(who);
    return { eligible: 'Y' };
  }),

  'POST /enrolmentkwyx/kwyx/save/family/enrolmentDetails/mob': session(save),
};
