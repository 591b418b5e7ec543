/*
 * Takes in a hospital's request for approval of treatments, checks it against the case and the
 * request stored before it, and moves the case to "submitted". The one handler at the end drives
 * the rest. It reads the body by a strict schema, finds the case and its earlier request, and runs
 * the check functions one after another. Each check gets the parsed request, and ends the handling
 * with a message when a rule is broken. Storing the request and moving the case come last, after
 * the checks have passed.
 */
import dayjs from 'dayjs';
import * as v from 'valibot';
import { type Operations, refuse, reject, session } from '../operations';
import { done } from '../otherwise';
import type { World } from '../worlds';
import { agreed, gstOf } from './agreements';
import { amountOf, linesOf, type Packages, packages } from './amounts';
import { type Case, moveOn } from './cases';
import { formsBroughtBy, missingIn, wantedForms } from './designs';
import { attachment } from './files';
import { answerIn, savedForms } from './forms';
import { investigationRow, investigationsFor } from './offers';
import { patientBy, walletOf } from './patients';
import { caseOf, checkAdmission, common, keep, requestOf, wholeEncounter } from './requests';
import type { StoredRequest } from './rows';

const text = v.string();
const record = v.record(text, v.unknown());

const referral = v.strictObject({
  referralflag: v.optional(v.picklist(['Manual', 'e-Referral'])),
  referralnumber: text,
  hospitalname: v.nullish(text),
  dateofreferral: v.nullish(text),
  referralType: v.optional(v.picklist(['IPD Consultation', 'OPD Consultation'])),
  remarks: text,
  endorsementby: text,
  endorsementhospital: text,
  componentdetails: v.nullable(v.array(record)),
  attachments: v.nullable(attachment),
});

/**
 * The kinds of requests: a new one, a resubmission that replaces an approved one, and an enhancement that adds to it.
 */
const kinds = {
  N: { from: 'registered', type: 'New' },
  R: { from: 'approved', type: 'Resubmission' },
  E: { from: 'approved', type: 'Enhancement' },
} as const;

/**
 * The object is strict, so a field that isn't named here or in `common` fails the parsing. Empty
 * lists of diagnoses or treatments still get through, and the handler refuses them.
 */
const submission = v.strictObject({
  ...common,
  isenhancedorresubmitted: v.picklist(['N', 'R', 'E']),
  encounter: wholeEncounter,
  referraldetails: v.nullable(referral),
  ruleResponse: v.optional(v.array(v.unknown())),
  isaadhaarauthenticated: v.optional(text),
});
type Submission = v.InferOutput<typeof submission>;

/**
 * Derives the investigations that are due from the ids of the treatments, then compares in both
 * directions: nothing may be sent that isn't due, and nothing due may lack its document.
 */
function checkDocuments({ treatments, investigations, erupi }: Submission): void {
  const due = investigationsFor(treatments.map(({ procedureid }) => procedureid));
  const foreign = investigations.find(
    ({ id }) => !due.some(({ investigationid }) => investigationid === id),
  );
  if (foreign) {
    reject(`No treatment asks for the investigation "${foreign.display}"`);
  }
  for (const { investigationcode, quantity } of erupi) {
    const most = investigationRow(investigationcode).maxmultiplier;
    // The pattern comes first because `Number` alone would take '' as 0 and '1e0' as 1. With a
    // maximum of 5, "5" passes, while "6" and "+5" fail. An investigation without a maximum counts
    // as 0, so just a zero passes.
    if (!/^\d+$/.test(quantity) || Number(quantity) > (most ?? 0)) {
      reject(`A voucher can't pay "${quantity}" times for ${investigationcode}`);
    }
  }
  // An entry without an attachment, or with empty content in it, counts as missing too.
  const missing = due.find(
    ({ investigationid }) =>
      !investigations.some(
        ({ id, attachments }) => id === investigationid && attachments?.attachmentcontent,
      ),
  );
  if (missing) {
    refuse(`The document for "${missing.investigation}" is missing`);
  }
}

/**
 * Checks that no form is missing. The forms of the scheme are needed only for the first request, those of the
 * treatments for every request.
 */
function checkForms(world: World, { casenumber, treatments }: Submission, isFirst: boolean): void {
  const brought = formsBroughtBy(treatments.map(({ procedurecode }) => procedurecode));
  const ids = savedForms(world, casenumber).map(({ formid }) => formid);
  // The forms of the scheme stand before those of the treatments, and `find` stops at the first
  // gap, so the message names one form at a time.
  const missing = [...(isFirst ? wantedForms(34) : []), ...brought].find(
    (form) => missingIn(form) && !ids.includes(form.formid),
  );
  if (missing) {
    refuse(`The form "${missing.formdesc}" is missing`);
  }
}

/**
 * Turns 05/03/2024 into 20240305, so that comparing texts compares dates. This needs days and
 * months of two digits. A null date becomes an empty text, which sorts before every date.
 */
const sortable = (date: string | null): string => (date ?? '').split('/').reverse().join('');

/** Checks that the surgery isn't before the admission, and that the admission of a new request isn't too long ago. */
function checkDays({ admissiondate, surgerydate }: Submission, plan: string, isFirst: boolean) {
  // Surgery on the day of admission passes, and a request without a surgery date skips this check.
  if (surgerydate && sortable(surgerydate) < sortable(admissiondate)) {
    reject('The surgery lies before the admission');
  }
  // With 5 agreed days and today being 10/03/2024, the earliest day is 05/03/2024, and an
  // admission on that very day still passes.
  const earliest = dayjs().subtract(Number(agreed(plan, 'BackDatedDays')), 'day');
  if (isFirst && sortable(admissiondate) < earliest.format('YYYYMMDD')) {
    refuse(`The admission can't lie before ${earliest.format('DD/MM/YYYY')}`);
  }
}

/**
 * Calculates the total anew from the rows, so the total that the app sends is just compared, then
 * holds it against the family's wallet.
 */
function checkAmount(
  world: World,
  sent: Submission,
  { careplan, cardNo }: Case,
  approved: Packages | undefined,
): void {
  const { totalamount } = amountOf(sent, gstOf(careplan), linesOf(sent, approved));
  // The comparison converts nothing: a total that is written differently is rejected even if its
  // value is equal.
  if (sent.amount.totalamount !== totalamount) {
    reject(`These rows cost ${totalamount}, not ${sent.amount.totalamount}`);
  }
  const wallet = walletOf(world, patientBy(world, cardNo).family.id);
  // A new request may exceed the wallet if the care plan lets the patient pay the rest.
  // Resubmissions and enhancements are held to the balance. A total equal to the balance passes,
  // and without a wallet there is no limit.
  const isLiable =
    sent.isenhancedorresubmitted === 'N' && agreed(careplan, 'PatientLiabilityFlag') === 'Y';
  if (!isLiable && wallet && Number(totalamount) > Number(wallet.balance)) {
    refuse(`The request exceeds the wallet's balance of ${wallet.balance}`);
  }
}

/** Checks the answer to a query. It must be of the same kind as the request that was queried. */
function checkAnswer(world: World, sent: Submission, stored: StoredRequest): void {
  const { isenhancedorresubmitted: kind } = stored;
  if (sent.isenhancedorresubmitted !== kind) {
    reject(`The query is on a request of the kind ${kind}, not ${sent.isenhancedorresubmitted}`);
  }
  if (!answerIn(world, sent.casenumber)) {
    refuse('The Query Response has not been saved');
  }
}

type Treatment = Submission['treatments'][number];

/** Makes two fields comparable. The app may send an id back as a text or as a number, and leave out an empty field. */
const asText = (field: unknown): string => JSON.stringify(field ?? '').replaceAll('"', '');

/**
 * Goes through the fields of the approved row, so a field that only the sent row has makes no
 * difference. 7 equals "7", and null, an empty text and a missing field are all equal.
 */
const isSame = (approved: Treatment, sent: Treatment): boolean =>
  Object.entries(approved).every(([name, value]) => asText(value) === asText(sent[name]));

/** Checks an enhancement. The approved treatments must be unchanged, and each added treatment needs a reason. */
function checkGrowth({ treatments }: Submission, stored: StoredRequest): void {
  // Rows are matched by content and not by position, so the app may send them in another order.
  const changed = stored.treatments.find((row) => !treatments.some((sent) => isSame(row, sent)));
  if (changed) {
    reject(`The approved treatment "${changed.procedurename}" is changed or missing`);
  }
  // An added treatment is one that equals no stored row. It needs reasons, and its status must be
  // empty because nobody has decided on it yet.
  const unexplained = treatments
    .filter((sent) => !stored.treatments.some((row) => isSame(row, sent)))
    .find(({ status, reasons }) => status || !reasons);
  if (unexplained) {
    reject(`"${unexplained.procedurename}" was added without a reason, or as if it were approved`);
  }
}

function checkFollowing(sent: Submission, stored: StoredRequest): void {
  const { isenhancedorresubmitted: kind, isaadhaarauthenticated, treatments } = sent;
  // The stored value is searched for the sent letter: "RE" would let both kinds follow, "N"
  // neither of them.
  if (!stored.isenhancedorresubmitted.includes(kind)) {
    refuse(`No ${kinds[kind].type} can follow this request`);
  }
  if (isaadhaarauthenticated !== stored.isaadhaarauthenticated) {
    reject(`isaadhaarauthenticated must go back as "${stored.isaadhaarauthenticated}"`);
  }
  if (kind === 'E') {
    checkGrowth(sent, stored);
  } else if (treatments.some(({ status }) => status !== null)) {
    // Only null passes here; an empty text counts as a status.
    reject('A resubmission is decided anew: no treatment keeps its status');
  }
}

export const submissions: Operations = {
  'POST /provider/provider/V3/preauth/submit': session(({ world, read }) => {
    const sent = read(submission);
    const { from, type } = kinds[sent.isenhancedorresubmitted];
    // Each kind has one status from which it starts, and any kind may also answer a query.
    const one = caseOf(world, sent, [from, 'queried'], 'submitted');
    const stored = requestOf(world, one.id);
    const isAnswer = one.status === 'queried';
    const isFirst = one.status === 'registered';
    for (const name of ['diagnosis', 'treatments'] as const) {
      if (sent[name].length === 0) {
        refuse(`The request has no ${name}`);
      }
    }
    // An answer is compared with the queried request, not checked as a follower of it. A first
    // request has nothing to be compared with.
    if (stored && isAnswer) {
      checkAnswer(world, sent, stored);
    } else if (stored && !isFirst) {
      checkFollowing(sent, stored);
    }
    if (sent.referraldetails && agreed(one.careplan, 'Referral Applicable') !== 'Y') {
      reject('This hospital has no referrals, so referraldetails must be null');
    }
    checkDocuments(sent);
    checkForms(world, sent, isFirst);
    checkAdmission(world, sent);
    checkDays(sent, one.careplan, isFirst);
    const isGrowing = sent.isenhancedorresubmitted === 'E' && !isAnswer;
    // An enhancement is priced with the packages calculated for the stored request. `v.parse`
    // throws if that calculation is absent or malformed.
    const before = isGrowing ? v.parse(packages, stored?.amount.calculatedamount) : undefined;
    checkAmount(world, sent, one, before);
    // Both steps stand after every check, so a request that fails leaves the case in its old
    // status.
    keep(world, one, sent);
    moveOn(one, 'submitted', {
      amount: sent.amount.totalamount ?? '',
      type: isAnswer ? 'Query Response' : type,
    });
    return done();
  }),
};
