import dayjs from 'dayjs';
import * as v from 'valibot';
import { followInvestigations } from '@/screens/hospital/case/follow';
import {
  diagnosisRecord,
  implantRecord,
  noTreatment,
  treatmentRecord,
} from '@/screens/hospital/case/sheets/records';
import { refuse } from '../operations';
import type { World } from '../worlds';
import { agreed, gstOf } from './agreements';
import { amountOf } from './amounts';
import { allCases, type Case, cases, hasLeft, isUndecided, processOf, type Status } from './cases';
import { DEATH, designBy, type Form, filled, formsBroughtBy, QUERY_RESPONSE } from './designs';
import { seededFile } from './files';
import { judged, judgedRow } from './judgements';
import {
  diagnosisRows,
  doctorsOf,
  ichiRows,
  implantsFor,
  investigationRow,
  investigationsFor,
  procedureBy,
  procedureRow,
  specialityRows,
  stratificationRows,
} from './offers';
import { patientNamed } from './patients';
import { reasonsFor } from './reasons';
import { lists, type StoredRequest } from './rows';

/** The requests, forms and drugs of the cases that exist from the start. */

const day = (text: string): string => text.slice(0, 'DD/MM/YYYY'.length);

interface Story {
  /** The codes of the procedures, each with a quantity if it is not the highest that is allowed. */
  readonly treatments: readonly (readonly [code: string, quantity?: string])[];
  readonly diagnosis: string;
  /** The code of the procedure that the payer refused. */
  readonly refused?: string;
  /** How many vouchers the hospital asked for, by the code of the investigation. */
  readonly vouchers?: Readonly<Record<string, string>>;
  /** How many vouchers of the first investigation were redeemed. */
  readonly redeemed?: number;
  /** What can follow the request: "R" is a resubmission, "E" an enhancement. */
  readonly next?: string;
  /**
   * How many treatments of an enhancement were approved before it. The payer has not decided on the enhancement itself.
   */
  readonly approved?: number;
  /** The code of an investigation whose file is still missing. */
  readonly unproven?: string;
  /** The name and the price that were typed for an unspecified procedure. */
  readonly typed?: readonly [name: string, amount: string];
  /** How many days ago the patient was admitted, if that is not the day of the registration. */
  readonly admitted?: number;
  /** The answer to the payer's query that the hospital has begun, by the ids of the form's fields. */
  readonly answer?: Readonly<Record<number, string>>;
  /**
   * With "prepared", the form of the discharge is saved before the patient leaves. With "death", it is the form for a
   * death.
   */
  readonly discharge?: 'prepared' | 'death';
  readonly hasPapers?: true;
  /** What can be tried with the case. */
  readonly what: string;
}

/** Cases that differ from the common ones, by the name of the patient. */
const stories: Readonly<Record<string, Story>> = {
  'Lahu Sawant': {
    treatments: [['OR017C']],
    diagnosis: 'M17.1',
    vouchers: { IMG02: '3', LAB04: '1' },
    redeemed: 2,
    next: 'RE',
    what: 'under treatment: vouchers, coded rows, and a request that can be sent again or grow',
  },
  'Mira Sawant': {
    treatments: [['GS031B']],
    diagnosis: 'K80.2',
    discharge: 'prepared',
    what: 'under treatment, with the form of the discharge saved',
  },
  'Vaibhav Mohite': {
    treatments: [['GM004A']],
    diagnosis: 'A90',
    what: 'under treatment, under a plan without coded rows, letter and vouchers',
  },
  'Namdev Phalke': {
    treatments: [['GM004A']],
    diagnosis: 'A90',
    next: 'RE',
    admitted: 1,
    what: 'under treatment since yesterday for five days: can be sent again or grow',
  },
  'Pandurang Phalke': {
    treatments: [['CA021M'], ['OR017C']],
    diagnosis: 'I10',
    next: 'E',
    unproven: 'IMG02',
    admitted: 7,
    what: 'under treatment for a week: heart and knee, with an X-ray that still lacks its file; can grow',
  },
  'Rekha Phalke': {
    treatments: [['US0U100']],
    diagnosis: 'R69',
    next: 'R',
    typed: ['Removal of a rare tumour', '32000'],
    what: 'under treatment in a way that no catalogue has: can be sent again',
  },
  'Hanmant Shirke': {
    treatments: [['GS031B'], ['OR017C']],
    diagnosis: 'I10',
    what: 'a new request that costs more than is left: the patient pays the rest',
  },
  'Gita Shirke': {
    treatments: [['GM004A'], ['GM004A', '3']],
    diagnosis: 'A90',
    approved: 1,
    what: 'an enhancement: three more days',
  },
  'Tanaji Chavan': {
    treatments: [['OR017C']],
    diagnosis: 'M17.1',
    vouchers: { IMG02: '3' },
    redeemed: 1,
    answer: { 100362: 'N' },
    what: 'vouchers, files, and an answer that was begun',
  },
  'Yashoda Barge': {
    treatments: [['OR017C'], ['GM004A', '3']],
    diagnosis: 'M17.1',
    vouchers: { IMG02: '1' },
    what: 'to be claimed: implants, three days to lower, a document that must be there',
  },
  'Amol Barge': {
    treatments: [['GM004A'], ['GS044A']],
    diagnosis: 'A91',
    refused: 'GS044A',
    discharge: 'death',
    hasPapers: true,
    what: 'to be claimed after a death: one package was refused, the papers are there',
  },
};

const storyOf = (world: World, { cardNo }: Case): Story | undefined =>
  Object.entries(stories).find(
    ([name]) => patientNamed(world, name)[0]?.member.cardNo === cardNo,
  )?.[1];

/** All other patients have one of these two illnesses. */
const common: readonly [Story, Story] = [
  { treatments: [['GS031B']], diagnosis: 'K80.2', what: '' },
  { treatments: [['GM004A']], diagnosis: 'A90', what: '' },
];

/** Makes the request of a case, as the app would have sent it. */
function requestFor({ id, careplan, status }: Case, story: Story): StoredRequest {
  const procedures = story.treatments.map(([code]) => procedureBy(code));
  const treatments = procedures.map((one, place) => ({
    ...treatmentRecord(place + 1, {
      ...noTreatment,
      speciality: specialityRows(one.specialities)[0],
      procedure: procedureRow(one),
      ichi: ichiRows(one)[0],
      stratification: stratificationRows(one)[0],
      quantity: story.treatments[place]?.[1] ?? one.quantityallowed,
      ...(story.typed && { name: story.typed[0], amount: story.typed[1] }),
    }),
    ...(one.code === story.refused && { status: 'Reject', reasons: 'Not medically necessary' }),
  }));
  const found = diagnosisRows.find((row) => row.diagnosis_code === story.diagnosis);
  const ids = procedures.map((one) => one.id);
  const offered = investigationsFor(ids).map((row) => ({ row, form: [] }));
  const investigations = followInvestigations([], offered).map(({ record }) => {
    return record.type === story.unproven ? record : { ...record, attachments: seededFile };
  });
  const erupi = Object.entries(story.vouchers ?? {}).map(([code, quantity]) => {
    const { investigation: investigationname, eRupiFlag, ...row } = investigationRow(code);
    return { ...row, investigationname, quantity };
  });
  const rows = v.parse(v.object(lists), {
    diagnosis: [diagnosisRecord(1, found ?? {}, false)],
    treatments,
    investigations,
    implants: procedures.some((one) => one.implants)
      ? implantsFor(ids).map((row, place) => implantRecord(place + 1, row))
      : [],
    erupi,
    careteam: doctorsOf(procedures.flatMap((one) => one.specialities)).slice(0, 1),
  });
  const request = {
    requestid: `PA${id}`,
    isenhancedorresubmitted: 'N',
    ...rows,
    remarks: '',
    amount: amountOf(rows, gstOf(careplan)),
  };
  if (story.approved) {
    const { reasondesc: reasons = '', reasoncode } = reasonsFor('ENHANCEMENT')[0] ?? {};
    return {
      ...judged(request),
      isenhancedorresubmitted: 'E',
      treatments: rows.treatments.map((row, place) =>
        place < (story.approved ?? 0)
          ? judgedRow(row)
          : { ...row, reasons, reasoncode, attachments: seededFile },
      ),
    };
  }
  if (isUndecided(status)) {
    return request;
  }
  return judged(request, status === 'rejected' ? 'Reject' : 'Approve', story.next ?? 'N');
}

/** How many vouchers for an investigation are redeemed from the start. */
export const redeemedBefore = (world: World, one: Case, code: string): number => {
  const { vouchers = {}, redeemed = 0 } = storyOf(world, one) ?? {};
  return code === Object.keys(vouchers)[0] ? redeemed : 0;
};

/**
 * Checks the number of vouchers that a hospital asks for. It can't be lower than the number of redeemed vouchers, nor
 * higher than the number that can be paid.
 */
export function checkVouchers(world: World, one: Case, code: string, wanted: number): void {
  const [least, most] = [redeemedBefore(world, one, code), investigationRow(code).maxmultiplier];
  if (!(wanted >= least && wanted <= (most ?? 0))) {
    refuse(`The quantity must lie between ${least} and ${most}`);
  }
}

const drafted = 'Chhaya Salunkhe';

const hasBegun = (world: World): Case[] => {
  const [draft] = patientNamed(world, drafted);
  return allCases(world).filter(
    ({ status, cardNo }) => status !== 'registered' || cardNo === draft?.member.cardNo,
  );
};

/**
 * The requests of the cases that exist from the start, by the id of the case. The last case was paid in one sum, so its
 * amount has no rows.
 */
export const seededRequests = (world: World): [string, StoredRequest][] =>
  hasBegun(world).map((one, place, { length }) => {
    const request = requestFor(one, storyOf(world, one) ?? common[place % 2 === 0 ? 0 : 1]);
    const { totalamount } = request.amount;
    return [one.id, place === length - 1 ? { ...request, amount: { totalamount } } : request];
  });

/** The saved form of the discharge, if the case has one. */
function dischargeForm(one: Case, { discharge }: Partial<Story>): Form[] {
  const left = day(one.log.find(({ status }) => status === 'Discharged')?.updateddate ?? '');
  if (discharge === 'death') {
    const when = { 100098: left, 100011: 'Later' };
    const why = { 100344: 'Dengue shock', 100345: 'death summary.pdf' };
    return [filled(designBy(DEATH), { ...when, ...why })];
  }
  return hasLeft(one) || discharge === 'prepared'
    ? [
        filled(designBy(100005), {
          ...{ 100012: left || day(one.registered), 101799: 'Recovered', 100341: 'N' },
          ...{ 100343: 'discharge summary.pdf', 100097: 'photo.pdf' },
        }),
      ]
    : [];
}

/** The form with the documents that support a claim. */
const papers = (one: Case, { hasPapers }: Partial<Story>): Form[] =>
  hasPapers || processOf(one.status) === 'Claim'
    ? [filled(designBy(100022), { 103012: `B-${one.id.slice(-4)}`, 100351: 'bill.pdf' })]
    : [];

const procedureForms = ({ treatments }: Partial<Story>): Form[] =>
  formsBroughtBy((treatments ?? []).map(([code]) => code)).map((one) =>
    filled(one, { 100321: 'Y', 100322: '3' }),
  );

const admissionOf = ({ registered }: Case, { admitted }: Partial<Story>): string =>
  admitted ? dayjs().subtract(admitted, 'day').format('DD/MM/YYYY') : day(registered);

export const seededForms = (world: World): [string, Form[]][] =>
  hasBegun(world).map((one) => {
    const story: Partial<Story> = storyOf(world, one) ?? {};
    return [
      one.id,
      [
        filled(designBy(100020), { 100075: admissionOf(one, story), 100073: 'Planned' }),
        filled(designBy(100008), {
          ...{ 100019: '98', 100020: '76', 100305: '124/82', 100021: '158' },
          ...{ 100022: '56', 100023: '22.43' },
        }),
        ...dischargeForm(one, story),
        ...papers(one, story),
        ...procedureForms(story),
        ...(story.answer ? [filled(designBy(QUERY_RESPONSE), story.answer)] : []),
      ],
    ];
  });

/** What the discharged patients received, for care plans whose payer asks for it. */
export const seededDrugs = (world: World) =>
  allCases(world)
    .filter((one) => hasLeft(one) && agreed(one.careplan, 'DRG Enabled') === 'Y')
    .map(
      ({ id }): [string, { display: string; type: string; quantity: string; amount: string }[]] => [
        id,
        [
          { display: 'Paracetamol', type: 'Drugs', quantity: '12', amount: '30.00' },
          { display: 'Surgical gloves', type: 'Consumables', quantity: '4', amount: '72.00' },
        ],
      ],
    );

/** Cases that wait for a request, and what can be tried with each. */
export const openable = (world: World): [id: string, what: string][] =>
  told(world, 'registered', {
    'Ashok Mohite': 'new, under a plan without extras: a coronary stent costs more than is left',
    'Baban Salunkhe': 'new, with two past cases, under a plan with GST, referral and liability',
    [drafted]: 'with a draft and two saved forms',
    'Ila Nikam': 'a child: the payer objects to a cataract surgery',
  });

/** Cases that are approved, discharged or queried, and what can be tried with each. */
export const treated = (world: World): [id: string, what: string][] => {
  const what = Object.entries(stories).map(([name, story]) => [name, story.what]);
  return (['approved', 'discharged', 'queried', 'claim queried'] as const).flatMap((status) =>
    told(world, status, Object.fromEntries(what)),
  );
};

const told = (
  world: World,
  wanted: Status,
  patients: Readonly<Record<string, string>>,
): [id: string, what: string][] =>
  Object.entries(patients).flatMap(([name, what]) => {
    const [patient] = patientNamed(world, name);
    const own = cases(world).filter(
      ({ cardNo, status }) => cardNo === patient?.member.cardNo && status === wanted,
    );
    return own.map(({ id }): [string, string] => [id, `${name}, ${what}`]);
  });
