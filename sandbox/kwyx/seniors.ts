/*
 * Serves what KWYX does for senior citizens alone, from the search for a person to the download of
 * the card. An e-KYC made beforehand links the steps in between: its txn leads to the holder,
 * whose age, personal data and name are then judged or compared, so these steps can't come before
 * it. The search and the card read the families of the world instead. Operations wrapped in sealed
 * have their answers enciphered, and the others answer through session directly.
 */
import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import * as v from 'valibot';
import { decipher, encipherPayload } from '../ciphers';
import { spendCaptcha } from '../codes';
import { compareNames, ekycBy } from '../enrolments';
import { type Family, families, familyRecord } from '../families';
import {
  type Call,
  type Operation,
  type Operations,
  Refusal,
  refuse,
  reject,
  type Session,
  session,
} from '../operations';
import type { Person } from '../people';
import { placeBy, whereabouts } from '../places';
import { digestScheme, seniorScheme } from '../schemes';
import { enrolSenior } from '../seniorEnrolments';
import { slowlyFound } from '../seniors';
import { settings } from '../settings';
import { remembered, type World } from '../worlds';
import { download } from './cards';

// Without this plugin dayjs ignores the pattern DD-MM-YYYY in verdictOn, and could take 05-03-1950
// for a day in May.
dayjs.extend(customParseFormat);

type Signed = Call & Session;

/** Makes an operation whose answers are enciphered as a whole, refusals too. */
const sealed = (
  answer: (call: Signed) => unknown,
  passPhrase: (call: Signed) => string = () => settings.jumble2,
): Operation =>
  session(async (call) => {
    const seal = (body: unknown) => encipherPayload(passPhrase(call), JSON.stringify(body));
    try {
      // An answer without a body is sent as null, because undefined can't be enciphered.
      return seal(call.worded(await answer(call)) ?? null);
    } catch (error) {
      // A refusal without a status is sealed like an ordinary answer. One with a status goes on to
      // session, together with unexpected errors, and isn't enciphered here.
      if (error instanceof Refusal && error.status === undefined) {
        return seal({ error: { code: error.code, message: error.message } });
      }
      throw error;
    }
  });

const text = v.string();
const code = v.pipe(text, v.regex(/^\d+$/));
const empty = v.literal('');

/**
 * Literals fix the paging and the fields that this search doesn't use, so a request that fills
 * them doesn't fit. A missing transactionId becomes empty.
 */
const search = v.strictObject({
  stateCd: code,
  districtCd: empty,
  scheme: v.literal(seniorScheme),
  searchType: v.nullable(v.literal('fid')),
  value: v.nullable(text),
  searchTypeUid: v.literal('uid'),
  valueUid: text,
  name: empty,
  gender: v.null(),
  fatherName: v.null(),
  lgd: v.strictObject({
    mandalOrMuncipal: empty,
    ruralOrUrban: v.null(),
    villageCd: v.null(),
    mandalCd: v.null(),
    block: v.picklist(['T', '']),
  }),
  pageNumber: v.literal(0),
  pageSize: v.literal(3),
  transactionId: v.optional(text, ''),
  captcha: text,
});

/** Finds families by the Aadhaar number of a member, in all lists except the one that holds only digests. */
function find(call: Signed): object[] {
  const { world, transaction } = call;
  const asked = call.opened(search);
  const clear = (value: string): string =>
    decipher(transaction, value) ?? reject('valueUid and captcha go under the id of the login');
  // Comes before the check of the block, so a search that is refused there has used up its
  // captcha.
  spendCaptcha(world, asked.transactionId, clear(asked.captcha));
  const byFamily = asked.searchType === 'fid';
  // Refuses when both sides are equal: with 'fid' and 'T' both are true, and with no type and an
  // empty block both are false.
  if (byFamily === (asked.lgd.block === 'T')) {
    reject('block must be "T" without the id of a family, and empty with it');
  }
  const number = clear(asked.valueUid);
  // With the id of a family the state must fit too. A null value equals no id, so it finds
  // nothing.
  const isAsked = ({ id, village }: Family): boolean =>
    id === asked.value?.trim().toUpperCase() && whereabouts(village).state.code === asked.stateCd;
  return families(world)
    .filter(({ scheme }) => scheme !== digestScheme)
    .filter(({ members }) => members.some(({ aadhaar }) => aadhaar === number))
    .filter((family) => !byFamily || isAsked(family))
    .map((family) => familyRecord(family, transaction));
}

/** The scheme is for people of this age and more. */
const seniority = 70;

/** The Aadhaar numbers about which the register was asked before. */
const known = remembered(() => new Set<string>());

/**
 * The verdict is the text 'true' or 'false', or null while the register has no answer yet.
 */
function verdictOn(world: World, { aadhaar, born }: Person): string | null {
  // Must be worked out before the number is added to known, or the first request would count as a
  // repeated one and the null would never come.
  const isLate = aadhaar === slowlyFound && !known(world).has(aadhaar);
  known(world).add(aadhaar);
  // Counts full years up to today: the day before the 70th birthday gives 69 and so 'false', the
  // birthday itself gives 70 and 'true'.
  const age = dayjs().diff(dayjs(born, 'DD-MM-YYYY'), 'year');
  return isLate ? null : String(age >= seniority);
}

/**
 * The data of an e-KYC. It must name a guardian, but the sandbox knows one only for some members of a family. For all
 * others it makes up a name.
 */
function ekycOf(world: World, person: Person): object {
  const { name, gender, born, house, pincode, mobile, photo = null } = person;
  const { village, area, district, state } = whereabouts(person.village);
  const listed = families(world)
    .flatMap(({ members }) => members)
    .find(({ aadhaar }) => aadhaar === person.aadhaar);
  // With || an empty father is replaced as well as a missing one. For the name Ganpat Bhosale the
  // result is VISHWANATH BHOSALE.
  const guardian = listed?.father || `VISHWANATH ${name.split(' ').at(-1)?.toUpperCase()}`;
  return {
    name,
    gender: gender.charAt(0),
    fatherName: `${gender === 'Male' ? 'S/O' : 'C/O'} ${guardian}`,
    yearOfBirth: born,
    addressline1: `House ${house}, ${village.name}, ${area.name}`,
    district: district.name,
    state: state.name,
    pincode,
    mobileNumber: mobile,
    photo,
  };
}

function judge({ world, transaction, deciphered }: Signed): object {
  // The field names must stand in the same order as the variables, because the values are matched
  // by position.
  const [txn, number, family, day, state] = [
    'transactionid',
    'aadhaarnbr',
    'familyId',
    'ekycDate',
    'stateCode',
  ].map((field) => deciphered(transaction, field));
  const { holder, ...ekyc } = ekycBy(world, txn ?? '');
  // The family must equal that of the e-KYC even when there is none, so a person outside the lists
  // is judged with an empty familyId.
  if (ekyc.purpose !== 'F' || number !== holder.aadhaar || family !== ekyc.family || !day) {
    reject('The number, the family and the day must be those of an e-KYC for the purpose F');
  }
  if (!placeBy(state ?? '')) {
    reject(`There is no state ${state}`);
  }
  return { status: verdictOn(world, holder), benEkycDtlsVo: ekycOf(world, holder) };
}

const cards = v.strictObject({
  beneficiaryIds: v.strictTuple([text]),
  stateCode: code,
  schemeCd: v.literal(seniorScheme),
  appName: v.literal('KWYX20'),
});

async function fetchCard({ world, opened }: Call): Promise<object> {
  const { beneficiaryIds, stateCode } = opened(cards);
  for (const family of families(world)) {
    const member = family.members.find(
      ({ source, aadhaar, cardStatus }) =>
        source === seniorScheme && aadhaar === beneficiaryIds[0] && cardStatus === 'A',
    );
    // The state is checked after a member was found, and a wrong one lets the loop go on to the
    // next family.
    if (member && whereabouts(family.village).state.code === stateCode) {
      return { cards: [await download({ family, member })] };
    }
  }
  // Unlike reject, refuse sets no status, so sealed turns this into an enciphered error that the
  // caller can open like a card.
  return refuse('There is no card for this Aadhaar number');
}

/** The operations that only the scheme for senior citizens has. */
export const seniors: Operations = {
  'POST /sourcekwyxsearch/ben/source/nameSearch/yexa/v2': sealed(find),

  'POST /enrolmentkwyx/kwyx/checkVsEligibility': sealed(judge, ({ transaction }) => transaction),

  'POST /enrolmentkwyx/kwyx/Yexa/fuzzy/match': session(({ world, text: field }) => {
    // One of the two names comes from the e-KYC, so the request supplies just the name to compare
    // it with.
    const { holder } = ekycBy(world, field('txnId'));
    return compareNames(holder.name, field('nameby'));
  }),

  'GET /enrolmentkwyx/kwyx/getCategorys': session(() =>
    ['General', 'Other Backward Class', 'Scheduled Caste', 'Scheduled Tribe'].map(
      (categoryname, index) => ({ categoryname, categorycode: `CAT0${index + 1}` }),
    ),
  ),

  'POST /enrolmentkwyx/kwyx/save/family/v3/enrolmentDetails': session(enrolSenior),

  'POST /downloadcard/v2/cards/download': sealed(fetchCard),
};
