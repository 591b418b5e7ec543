import dayjs from 'dayjs';
import { refuse, reject } from '../operations';
import { wardSurnames } from '../wards';
import { remembered, type World } from '../worlds';
import { type Patient, patientNamed } from './patients';

/**
 * The statuses of a case, each with RIRU's number and words for it. The hospital's counts have the same order. Add a new
 * status at the end: the cases get their numbers in this order, and tests know the cases by their numbers.
 */
export const statuses = {
  registered: [15, 'Registered'],
  submitted: [14, 'Preauthorization Submitted'],
  queried: [12, 'Preauthorization Queried'],
  approved: [11, 'Preauthorization Approved'],
  rejected: [29, 'Preauthorization Rejected'],
  enhanced: [47, 'Enhancement Submitted'],
  discharged: [19, 'Discharged'],
  claimed: [16, 'Claim Submitted'],
  'claim queried': [21, 'Claim Queried'],
  'claim rejected': [22, 'Claim Rejected'],
  'claim approved': [37, 'Claim Approved'],
  'claim recommended': [32, 'Claim Recommended'],
  'claim under review': [40, 'Claim Under Review'],
  'payment initiated': [43, 'Payment Initiated'],
  paid: [42, 'Payment Accomplished'],
  /** The app doesn't know this status. */
  audited: [58, 'Under Medical Audit'],
} as const satisfies Record<string, readonly [number, string]>;
export type Status = keyof typeof statuses;

/** The statuses in which the patient is in a hospital, or will be soon. */
const onTheWard: readonly Status[] = ['registered', 'submitted', 'queried', 'approved', 'enhanced'];

const timed = (moment: dayjs.Dayjs): string => moment.format('DD/MM/YYYY HH:mm:ss');

/** A row of a case's history, in the form that the app receives. */
export interface LogEntry {
  readonly sno: number;
  readonly process: 'Registration' | 'Preauthorisation' | 'Discharge' | 'Claim';
  readonly raiseddate: string;
  readonly updateddate: string;
  readonly type: string;
  readonly status: string;
  readonly amount: string;
  readonly remarks: string;
}

/** One stay of a patient in a hospital. */
export interface Case {
  readonly id: string;
  /** The number of the patient's card. */
  readonly cardNo: string;
  readonly careplan: string;
  readonly hospital: string;
  readonly registered: string;
  status: Status;
  readonly log: LogEntry[];
  /** The new-born child that is treated under a parent's card, as the registration described it. */
  readonly newborn?: { readonly details: object; readonly documents: object };
}

const processes: Partial<Record<Status, LogEntry['process']>> = {
  registered: 'Registration',
  submitted: 'Preauthorisation',
  queried: 'Preauthorisation',
  approved: 'Preauthorisation',
  rejected: 'Preauthorisation',
  enhanced: 'Preauthorisation',
  discharged: 'Discharge',
};

/** Whether the payer has not approved or rejected the request yet. */
export const isUndecided = (status: Status): boolean =>
  ['registered', 'submitted', 'queried'].includes(status);

export const processOf = (status: Status): LogEntry['process'] => processes[status] ?? 'Claim';

/** Whether the patient has left the hospital. Only then there is something to claim. */
export const hasLeft = ({ status }: Case): boolean =>
  ['Discharge', 'Claim'].includes(processOf(status));

/** The payer's remarks, by the status that the case gets. */
const said: Partial<Record<Status, string>> = {
  queried: 'Please attach the treating doctor’s notes',
  'claim queried': 'Please attach the bill of the implants',
  'claim rejected': 'The discharge summary is of another patient',
};

/** Gives a case its next status, and writes that into its log. */
export function moveOn(
  one: Case,
  status: Status,
  { amount = '', remarks = said[status] ?? '', type = 'New', at = dayjs() } = {},
): void {
  one.status = status;
  one.log.push({
    sno: one.log.length + 1,
    process: processOf(status),
    raiseddate: one.log.at(-1)?.updateddate ?? timed(at),
    updateddate: timed(at),
    type,
    status: statuses[status][1],
    amount,
    remarks,
  });
}

const hospital = '61007';

/**
 * The status of the patients' cases, and how many patients in a row have it. The patients are in the order of wards.ts.
 */
const seeds: readonly (readonly [Status, number])[] = [
  ['registered', 1],
  ['submitted', 1],
  ['approved', 1],
  ['registered', 11],
  ['approved', 11],
  ['discharged', 12],
  ['submitted', 1],
  ...Object.keys(statuses)
    .filter((status) => !/^(registered|submitted|approved|discharged)$/.test(status))
    .map((status) => [status as Status, 1] as const),
];

/** The statuses that a case had before, by its present process. */
const behind: Readonly<Record<LogEntry['process'], readonly Status[]>> = {
  Registration: [],
  Preauthorisation: ['submitted'],
  Discharge: ['submitted', 'approved'],
  Claim: ['submitted', 'approved', 'discharged', 'claimed'],
};

/** The cases of the worklists. The one that was registered last comes first. */
export const cases = remembered((world): Case[] => {
  const list: Case[] = [];
  const ward = wardSurnames.flatMap((surname) => patientNamed(world, surname));
  const admit = (patient: Patient | undefined, status: Status): void => {
    const at = dayjs().subtract(list.length * 7 + 3, 'hour');
    if (patient) {
      const one = newCase(list.length, patient, hospital, at);
      list.push(one);
      const steps = new Set([...behind[processOf(status)], status]);
      steps.delete('registered');
      for (const [place, step] of [...steps].entries()) {
        moveOn(one, step, { at: at.add(place + 2, 'hour') });
      }
    }
  };
  for (const [status, count] of seeds) {
    for (let left = count; left > 0; left -= 1) {
      admit(ward[list.length], status);
    }
  }
  // This young mother is in the hospital, so that her new-born child can be registered under her card.
  admit(patientNamed(world, 'Anjali Shelar')[0], 'approved');
  // This patient can't be registered again for two reasons: she is in a hospital, and her family's cover is used up.
  admit(patientNamed(world, 'Radha Kadam')[0], 'submitted');
  admit(patientNamed(world, 'Hanmant Shirke')[0], 'queried');
  admit(patientNamed(world, 'Gita Shirke')[0], 'queried');
  return list;
});

function newCase(
  place: number,
  patient: Patient,
  at: string,
  when = dayjs(),
  newborn?: Case['newborn'],
): Case {
  const one: Case = {
    id: String(1_000_007_701 + place),
    cardNo: patient.member.cardNo,
    careplan: patient.careplan?.careplanid ?? '',
    hospital: at,
    registered: timed(when),
    status: 'registered',
    log: [],
    ...(newborn && { newborn }),
  };
  moveOn(one, 'registered', { at: when });
  return one;
}

/** Cases of another hospital that ended long ago. They can be found only through the patient's history. */
const formerCases = remembered((world) =>
  patientNamed(world, 'Baban Salunkhe').flatMap((patient) =>
    [400, 130].map((days, place) => {
      const at = dayjs().subtract(days, 'day');
      const one = newCase(place - 1300, patient, '61022', at);
      moveOn(one, 'submitted', { at: at.add(3, 'hour') });
      moveOn(one, 'approved', { at: at.add(1, 'day') });
      moveOn(one, 'discharged', { at: at.add(4, 'day') });
      moveOn(one, 'claimed', { at: at.add(6, 'day') });
      moveOn(one, 'paid', { at: at.add(30, 'day') });
      return one;
    }),
  ),
);

/** The cases of the worklists and the former cases. */
export const allCases = (world: World): Case[] => [...cases(world), ...formerCases(world)];

export const caseNumbered = (world: World, id: string): Case =>
  allCases(world).find((one) => one.id === id) ?? reject(`There is no case ${id}`);

export const pastCases = (world: World, cardNo: string): Case[] =>
  allCases(world).filter((one) => one.cardNo === cardNo && !onTheWard.includes(one.status));

/**
 * The number of cases that were ever registered. It includes cancelled ones, so that no new case gets the id of an old
 * one.
 */
const registrationsSoFar = remembered((world) => ({ count: cases(world).length }));

export function register(
  world: World,
  patient: Patient,
  at: string,
  newborn?: Case['newborn'],
): Case {
  const one = newCase(registrationsSoFar(world).count, patient, at, dayjs(), newborn);
  registrationsSoFar(world).count += 1;
  cases(world).unshift(one);
  return one;
}

export const isAdmitted = (world: World, cardNo: string): boolean =>
  cases(world).some((one) => one.cardNo === cardNo && onTheWard.includes(one.status));

/**
 * Finds a case that has one of the statuses in `from`. In any other status, the operation is refused. `done` is the
 * verb in the message, for instance "submitted".
 */
export function caseBy(world: World, id: string, from: readonly Status[], done: string): Case {
  const found = cases(world).find((one) => one.id === id && from.includes(one.status));
  return found ?? refuse(`Case ${id} can't be ${done} any more`);
}
