import * as v from 'valibot';
import { type Operations, refuse, session } from '../operations';
import { remembered, type World } from '../worlds';

/** The system's numbers for how far a case is. */
const registered = 15;
const submitted = 14;
const approved = 11;

/** By case number. A cancelled case is gone. */
const cases = remembered(
  () =>
    new Map([
      ['1000007701', registered],
      ['1000007702', submitted],
      ['1000007703', approved],
    ]),
);

const reasons = {
  REGISTRATION: ['Patient not willing for treatment', 'Registered twice', 'Wrong patient'],
  PREAUTH: ['Patient left against advice', 'Treatment no longer needed', 'Wrong package booked'],
};

const question = v.object({
  careplanid: v.string(),
  process: v.picklist(['REGISTRATION', 'PREAUTH']),
  action: v.literal('Cancel'),
  userrole: v.string(),
});

const remarks = v.pipe(v.string(), v.maxLength(100));

const registrations = v.object({
  cancelrequest: v.tuple([
    v.object({
      registrationids: v.string(),
      remarksandreasons: v.object({ remarks, reasoncodes: v.string() }),
    }),
  ]),
});

const preAuth = v.object({
  casenumber: v.string(),
  remarks,
  process: v.literal('PREAUTH'),
  reasoncodes: v.string(),
});

function cancel(world: World, id: string, from: readonly number[]): object {
  if (!from.includes(cases(world).get(id) ?? 0)) {
    refuse(`Case ${id} can't be cancelled any more`);
  }
  cases(world).delete(id);
  return { message: 'success' };
}

export const hospitalCases: Operations = {
  'POST /payer/hbp/reasonslist': session(({ read }) => {
    const { process } = read(question);
    const reasonslist = reasons[process].map((reasondesc, index) => {
      return { reasoncode: `${process.slice(0, 1)}${index + 1}`, reasondesc };
    });
    return { process, reasonslist };
  }),

  'POST /provider/provider/V2/cancel/registration': session(({ world, read }) => {
    const [{ registrationids }] = read(registrations).cancelrequest;
    return cancel(world, registrationids, [registered]);
  }),

  'POST /provider/provider/claim/process_request': session(({ world, read }) =>
    cancel(world, read(preAuth).casenumber, [submitted, approved]),
  ),
};
