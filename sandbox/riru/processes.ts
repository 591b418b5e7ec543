/*
 * Handles what a hospital does to a case outside the normal course: cancelling it, claiming again
 * after a refusal and claiming money still owed. Each request is first checked against a schema,
 * then caseBy looks up the case with the statuses from which the step is allowed, and only after
 * that is the case changed. Cancelling takes the case out of the shared list, the other steps move
 * it on with a new status. The reasons to choose from are served here too.
 */
import * as v from 'valibot';
import { type Operations, refuse, reject, session } from '../operations';
import { done } from '../otherwise';
import type { World } from '../worlds';
import { caseBy, cases, moveOn, type Status } from './cases';
import { paymentOf } from './claims';
import { reasonsFor } from './reasons';

const text = v.string();

const reasonsQuestion = v.object({
  careplanid: text,
  process: text,
  action: text,
  userrole: text,
});

const remarks = v.pipe(text, v.maxLength(100));

/**
 * The tuple admits exactly one entry, and registrationids is used as the id of a single case.
 */
const registrations = v.object({
  cancelrequest: v.tuple([
    v.object({
      registrationids: text,
      remarksandreasons: v.object({ remarks, reasoncodes: text }),
    }),
  ]),
});

/**
 * Unlike a cancellation, a renewed claim needs remarks with at least one visible character, and a
 * code such as R1 or E2, as reasonsFor builds them.
 */
const ofClaim = {
  casenumber: text,
  remarks: v.pipe(text, v.regex(/\S/)),
  reasoncodes: v.pipe(text, v.regex(/^[RE]\d$/)),
};

/**
 * The value of process selects the schema. Strict objects refuse unknown keys, so
 * erroneousclaimamount is accepted only with ERRONEOUS.
 */
const processRequest = v.variant('process', [
  v.strictObject({
    casenumber: text,
    remarks,
    process: v.literal('PREAUTH'),
    reasoncodes: text,
  }),
  v.strictObject({ ...ofClaim, process: v.literal('REPROCESS') }),
  v.strictObject({
    ...ofClaim,
    process: v.literal('ERRONEOUS'),
    erroneousclaimamount: v.union([text, v.number()]),
  }),
]);
type ProcessRequest = v.InferOutput<typeof processRequest>;

/** Removes a cancelled case from the worklists. */
function cancel(world: World, id: string, from: readonly Status[]): void {
  // splice works on the live list, and caseBy must return the very object in it: an index of -1
  // would remove the last case.
  const list = cases(world);
  list.splice(list.indexOf(caseBy(world, id, from, 'cancelled')), 1);
}

function claimAgain(world: World, sent: ProcessRequest): void {
  const one = caseBy(world, sent.casenumber, ['claim rejected'], 'reprocessed');
  // The amount is carried over from the latest log entry, so the hospital can't change it when it
  // claims again.
  const amount = one.log.at(-1)?.amount ?? '';
  moveOn(one, 'claimed', { type: 'Reprocess', remarks: sent.remarks, amount });
}

/** Claims money that is still owed for a paid case. The payer then looks at the claim again. */
function claimRest(world: World, id: string, wanted: number, why: string): void {
  const one = caseBy(world, id, ['paid'], 'claimed as erroneous');
  const { claimedamount, claimamountapproved } = paymentOf(world, one);
  const owed = Number(claimedamount) - Number(claimamountapproved);
  // Written as a negation so that NaN, from a text that is no number, is refused too. Rounding
  // removes binary residue: 0.3 - 0.1 gives 0.19999999999999998, yet 0.20 may be claimed.
  if (!(wanted > 0 && wanted <= Number(owed.toFixed(2)))) {
    refuse(`The erroneous claim must lie between 0 and ${owed.toFixed(2)}`);
  }
  const amount = wanted.toFixed(2);
  moveOn(one, 'claim under review', { type: 'Erroneous', remarks: why, amount });
}

export const processes: Operations = {
  'POST /payer/hbp/reasonslist': session(({ read }) => {
    const { process, action } = read(reasonsQuestion);
    const reasonslist = reasonsFor(action, process);
    return reasonslist.length > 0
      ? { process, reasonslist }
      : reject(`Nobody needs a reason for ${process} ${action}`);
  }),

  'POST /provider/provider/V2/cancel/registration': session(({ world, read }) => {
    const [{ registrationids }] = read(registrations).cancelrequest;
    cancel(world, registrationids, ['registered']);
    return done();
  }),

  'POST /provider/provider/claim/process_request': session(({ world, read }) => {
    const sent = read(processRequest);
    if (sent.process === 'PREAUTH') {
      cancel(world, sent.casenumber, ['submitted', 'approved', 'enhanced']);
    } else if (sent.process === 'REPROCESS') {
      claimAgain(world, sent);
    } else {
      claimRest(world, sent.casenumber, Number(sent.erroneousclaimamount), sent.remarks);
    }
    return done();
  }),
};
