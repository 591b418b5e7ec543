/*
 * Answers the worklist of a hospital or payer: how many cases stand at each status, and one page
 * of the cases at a chosen status. Both endpoints first narrow the cases to those that the
 * caller's entity may see, so the counts and the lists agree.
 */
import * as v from 'valibot';
import { type Call, type Operations, reject, type Session, session } from '../operations';
import type { World } from '../worlds';
import { type Case, cases, statuses } from './cases';
import { patientBy, walletOf } from './patients';

/** A hospital sees its own cases, a payer sees the cases of all hospitals. */
function casesOf({ world, text, person: { account } }: Call & Session): Case[] {
  const id = text('hospitalid');
  // The id comes from the request, so it must be among the entities of the account that is signed
  // in.
  const entity = account.entities.find(({ entityId }) => entityId === id);
  if (!entity) {
    return reject(`${account.login} has nothing to do with the entity ${id}`);
  }
  return cases(world).filter((one) => entity.entityType !== 'HOSPITAL' || one.hospital === id);
}

/**
 * Unknown fields are ignored at the top, but the search must be exactly one criterion, an equal
 * status.
 */
const question = v.object({
  hospitalid: v.string(),
  pagenumber: v.pipe(v.number(), v.minValue(1)),
  pagesize: v.picklist([10, 20, 30]),
  searchcriteria: v.strictTuple([
    v.strictObject({
      key: v.literal('status'),
      value: v.number(),
      operation: v.literal('Equal'),
    }),
  ]),
});

function caseRecord(world: World, one: Case): object {
  const { member, family } = patientBy(world, one.cardNo);
  const wallet = walletOf(world, family.id);
  // `dateofbirth` carries just the year. A family without a wallet gets null for both amounts.
  return {
    registrationid: one.id,
    programid: one.cardNo,
    careplan: one.careplan,
    status: statuses[one.status][0],
    name: member.name,
    gender: member.gender === 'M' ? 'Male' : 'Female',
    dateofbirth: member.yearOfBirth,
    registrationdate: one.registered,
    currentwalletamount: wallet?.balance ?? null,
    totalwalletamount: wallet?.total ?? null,
  };
}

export const hospitalCases: Operations = {
  'POST /provider/provider/V2/beneficiary/count': session((call) => {
    const list = casesOf(call);
    // Goes through the table of statuses and not the cases, so a status without cases is still
    // listed, with a count of 0.
    return {
      patientcount: Object.entries(statuses).map(([name, [status, statusdescription]]) => {
        const count = list.filter((one) => one.status === name).length;
        return { status, statusdescription, count };
      }),
    };
  }),

  'POST /provider/provider/V3/beneficiary/list': session((call) => {
    const { pagenumber, pagesize, searchcriteria } = call.read(question);
    const [{ value }] = searchcriteria;
    // Cases hold the name of a status, while the app sends its number, so the table translates.
    const found = casesOf(call).filter(({ status }) => statuses[status][0] === value);
    // Pages count from 1: page 3 of 20 starts at index 40. A page past the end is empty, yet
    // `totalcount` still counts all that were found.
    const from = (pagenumber - 1) * pagesize;
    return {
      totalcount: found.length,
      cases: found.slice(from, from + pagesize).map((one) => caseRecord(call.world, one)),
    };
  }),
};
