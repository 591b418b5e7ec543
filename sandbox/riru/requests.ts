/*
 * Keeps one treatment request for each case and defines the checks that a request must pass before
 * it is kept. A draft is parsed by a strict schema, `caseOf` matches its encounter with the case,
 * and `keep` stores it under the id of the case, where `requestOf` and `approve` find it. The
 * schemas are built from shared groups of fields, so a change to `common` or `encounter` also
 * changes whatever else is built on them.
 */
import dayjs from 'dayjs';
import * as v from 'valibot';
import { type Operations, reject, session } from '../operations';
import { done } from '../otherwise';
import { remembered, type World } from '../worlds';
import { careplanid } from './agreements';
import { type Case, caseBy, type Status } from './cases';
import { fieldsOf } from './designs';
import { keepFiles } from './files';
import { savedForms } from './forms';
import { judged } from './judgements';
import { amount, lists, type StoredRequest } from './rows';
import { seededRequests } from './stories';

const text = v.string();
const flag = v.picklist(['Y', 'N']);
const record = v.record(text, v.unknown());

/**
 * Starts with the seeded requests. Reading and writing both go through `kept(world)`, so the same
 * world must get the same map back each time, or a stored request would be lost.
 */
const kept = remembered((world) => new Map<string, StoredRequest>(seededRequests(world)));

export const requestOf = (world: World, id: string): StoredRequest | undefined =>
  kept(world).get(id);

/**
 * Replaces the stored request by its judged form. A case without a request is left as it is.
 */
export function approve(world: World, { id }: Case): void {
  const request = requestOf(world, id);
  if (request) {
    kept(world).set(id, judged(request));
  }
}

/**
 * Worked out anew on each call, so that the check of `visitdt` moves on at midnight while the
 * program keeps running.
 */
const today = (): string => dayjs().format('DD/MM/YYYY');

/**
 * A plain group of fields, not a schema, so that it can be spread into the strict objects for a
 * draft and for a whole encounter.
 */
export const encounter = {
  patientnumber: text,
  benid: text,
  patientname: text,
  patientdob: text,
  patientgender: text,
  patientcontacts: v.tuple([record]),
  patientaddress: v.tuple([record]),
  providerid: text,
  providername: text,
  providercontactnumber: v.pipe(text, v.regex(/^\d{10}$/)),
  payerid: text,
  careplanid,
  careplancode: text,
  visitdt: v.pipe(
    text,
    v.check((day) => day === today(), 'visitdt must be today'),
  ),
  householdid: text,
  membertype: v.picklist(['N', 'S']),
};

/**
 * Null, an empty text or a date such as "05/03/2031". Null and the empty text count as the same in
 * `checkAdmission`.
 */
const day = v.nullable(v.pipe(text, v.regex(/^(\d\d\/\d\d\/\d{4})?$/)));

/**
 * Only a first request passes, as `isenhancedorresubmitted` must be "N". The `requestid` must be a
 * UUID, though `keep` stores the request under an id of its own making.
 */
export const common = {
  requestid: v.pipe(text, v.uuid()),
  isenhancedorresubmitted: v.literal('N'),
  ...lists,
  casenumber: text,
  amount,
  remarks: v.optional(v.union([text, record])),
  surgerydate: day,
  admissiondate: day,
  admissiontype: v.pipe(text, v.maxLength(1)),
  newBornflag: flag,
};

const draft = v.strictObject({ ...common, encounter: v.strictObject(encounter) });

/** The encounter of a request or claim that is submitted. It has more fields than that of a draft. */
export const wholeEncounter = v.strictObject({
  ...encounter,
  payername: text,
  newborndetails: v.nullish(record),
  newBornflag: flag,
  newbornadditionaldocuments: v.nullish(record),
});

type Sent = v.InferOutput<typeof draft>;

/** Finds the case of a request, and checks that the encounter in the request belongs to it. */
export function caseOf(
  world: World,
  sent: Pick<Sent, 'casenumber' | 'encounter'>,
  from: readonly Status[],
  done: string,
): Case {
  const one = caseBy(world, sent.casenumber, from, done);
  const { patientnumber, benid, careplanid: plan, providerid, membertype } = sent.encounter;
  // The order must be that of `told` below, because the two lists are compared as joined texts.
  // `patientnumber` has to carry the id of the case, `benid` the number of the card. For a
  // new-born the last entry is "N", otherwise "S".
  const expected = [one.id, one.cardNo, one.careplan, one.hospital, one.newborn ? 'N' : 'S'];
  const told = [patientnumber, benid, plan, providerid, membertype];
  if (String(told) !== String(expected)) {
    reject(`The encounter must be of ${expected.join(', ')}, but is of ${told.join(', ')}`);
  }
  return one;
}

/**
 * Picks the fields to store one by one, so the encounter, the case number and the dates are
 * dropped. The id is made from the case: case 123 would get "PA123". Keeping another request for
 * the same case overwrites the first.
 */
export function keep(world: World, { id }: Case, sent: Omit<StoredRequest, 'requestid'>): void {
  const { diagnosis, careteam, treatments, investigations, implants, erupi } = sent;
  const { isenhancedorresubmitted, remarks, amount: calculated } = sent;
  const request = {
    requestid: `PA${id}`,
    isenhancedorresubmitted,
    ...{ diagnosis, careteam, treatments, investigations, implants, erupi },
    remarks,
    amount: calculated,
  };
  kept(world).set(id, keepFiles(world, request));
}

type Admission = Pick<Sent, 'casenumber' | 'admissiondate' | 'surgerydate' | 'admissiontype'>;

/** Checks that the request says the same about the admission as the saved form. */
export function checkAdmission(world: World, sent: Admission): void {
  const { casenumber, admissiondate, surgerydate, admissiontype } = sent;
  const fields = savedForms(world, casenumber).flatMap(fieldsOf);
  // The order of the ids fixes the meaning of the entries: day of admission, day of surgery, kind
  // of admission. A field that no form holds becomes an empty text.
  const saved = [100075, 100074, 100073].map((id) =>
    String(fields.find(({ fieldid }) => fieldid === id)?.value ?? ''),
  );
  const [admitted = '', operated = '', kind = ''] = saved;
  const told = [admissiondate ?? '', surgerydate ?? '', admissiontype];
  // The form has the kind as a word, the request only its first letter: "Planned" is compared as
  // "P". A date that is null in the request matches a field that is empty in the form.
  if (String(told) !== String([admitted, operated, kind.slice(0, 1)])) {
    reject(`The saved form tells of the admission ${saved}, the request ${told}`);
  }
}

export const requests: Operations = {
  'POST /provider/provider/preauth/draft': session(({ world, read }) => {
    const sent = read(draft);
    // `caseOf` runs before `keep`, so the encounter is compared before anything is stored. The
    // admission is not compared with the saved form at this point.
    keep(world, caseOf(world, sent, ['registered'], 'drafted'), sent);
    return done();
  }),
};
