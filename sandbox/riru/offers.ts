/*
 * Turns the tables of treatments into the rows that answer questions about diagnoses,
 * specialities, procedures, implants, investigations and doctors. For implants and investigations,
 * proceduresBy first finds the procedures that were asked for, then their lists of codes are
 * merged without duplicates, and each code is looked up in its own table. The ids of diagnoses,
 * implants and investigations come from a position in a table, so an entry inserted in the middle
 * changes the ids of those after it. No function here changes a table or keeps state between
 * calls.
 */
import { reject } from '../operations';
import {
  diagnoses,
  doctors,
  implants,
  investigations,
  type Procedure,
  procedures,
  specialities,
} from './treatments';

/** This file turns the tables of treatments.ts into the rows that the app receives. */

const flag = (is: unknown): 'Y' | 'N' => (is ? 'Y' : 'N');
/**
 * A Set keeps the order of first insertion, so the codes A, B, A become A, B.
 */
const unique = <Item>(items: readonly Item[]): Item[] => [...new Set(items)];

/**
 * Ids count from 3001 in table order, so the fourth diagnosis gets 3004. preAuth.test.ts sends
 * that id for K80.2.
 */
export const diagnosisRows = diagnoses.map(([code, name], place) => ({
  diagnosis_id: String(3001 + place),
  diagnosis_code: code,
  diagnosis_desc: name,
  status: '1',
  created_by: 'ADMIN',
  created_dt: '01/04/2022',
  updated_by: null,
  updated_dt: null,
}));

export const specialityRows = (codes: readonly string[]) =>
  specialities
    .filter(([, code]) => codes.includes(code))
    .map(([specialityid, specialitycode, speciality]) => {
      return { specialityid, specialitycode, speciality };
    });

export const procedureBy = (code: string): Procedure =>
  procedures.find((each) => each.code === code) ?? reject(`There is no procedure ${code}`);

/** An empty list of ids means all procedures, as on the real servers. */
export const proceduresBy = (ids: readonly string[]): readonly Procedure[] =>
  procedures.filter(({ id }) => ids.length === 0 || ids.includes(id));

/**
 * flag only tests for truth: an empty list of stratifications would still give Y, and N needs the
 * list to be absent.
 */
export const procedureRow = (each: Procedure) => ({
  procedureid: each.id,
  procedurecode: each.code,
  procedurename: each.name,
  ismedicalorsurgery: each.kind,
  amount: each.amount,
  los: each.los,
  quantityallowed: each.quantityallowed,
  isstratificationapplicable: flag(each.stratifications),
  isenhancementapplicable: flag(each.kind === 'Medical'),
  rateflag: 'P',
  isdaycare: flag(each.isDayCare),
});

export const ichiRows = ({ ichi }: Procedure) =>
  ichi.map(([ichicode, ichidesc]) => ({ ichicode, ichidesc }));

export const stratificationRows = ({ stratifications = [] }: Procedure) =>
  stratifications.map(([stratificationcode, stratificationname, amount]) => {
    return { stratificationcode, stratificationname, amount };
  });

/** The id that RIRU gives to a row of a table. */
const idIn = (table: object, code: string): string =>
  String(7001 + Object.keys(table).indexOf(code));

export const implantsFor = (ids: readonly string[]) =>
  unique(proceduresBy(ids).flatMap((each) => each.implants ?? [])).map((code) => {
    const [name, amount, maximplantsallowed] = implants[code] ?? [];
    const implantsid = idIn(implants, code);
    return { implantsid, implantscode: code, implants: name, amount, maximplantsallowed };
  });

export function investigationRow(code: string) {
  // A code that is not in the table still gives a row, with an empty name and the amount 0.
  // Without vouchers, eRupiFlag is N and maxmultiplier is null.
  const [investigation = '', amount = '0', vouchers] = investigations[code] ?? [];
  return {
    investigationid: idIn(investigations, code),
    investigationcode: code,
    investigation,
    amount,
    eRupiFlag: flag(vouchers),
    maxmultiplier: vouchers ?? null,
  };
}

export const investigationsFor = (ids: readonly string[]) =>
  unique(proceduresBy(ids).flatMap((each) => each.investigations)).map(investigationRow);

/** Investigations whose files can prove a claim, after the patient has left the hospital. */
export const laterInvestigationsFor = (ids: readonly string[]) =>
  unique(proceduresBy(ids).flatMap(({ afterwards = [] }) => afterwards)).map(investigationRow);

/**
 * sno is counted after the filter, so the doctors that remain are numbered 1, 2, 3 without gaps,
 * in table order.
 */
export const doctorsOf = (codes: readonly string[]) =>
  doctors
    .filter(([, , , , code]) => codes.includes(code))
    .map(([docname, docregnum, docqualification, doccontactnumber], place) => ({
      sno: place + 1,
      docid: docregnum.slice(-5),
      docname,
      docregnum,
      docqualification,
      doccontactnumber,
    }));
