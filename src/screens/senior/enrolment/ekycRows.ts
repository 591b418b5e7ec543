/*
 * Sets the details of an e-KYC beside those of a record and marks where they agree. Both sides
 * first become display texts, with a placeholder for what is missing, and the comparison runs on
 * those texts. Two missing names therefore count as the same, 'NA' against 'NA'.
 */
import type { EkycDetails } from '@/services/replies/enrolmentReplies';
import type { StringKey } from '@/settings/AppString';
import { compare2Strings, emptyOrNullCheck } from '@/settings/helpers';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';
import { guardianOf } from './guardian';

interface EkycRow {
  label: StringKey;
  ekyc: string;
  source: string;
  isSame: boolean;
}

const shown = (value: Maybe<Identifier>, nothing = 'NA'): string =>
  String(emptyOrNullCheck(value, nothing));

/**
 * The comma depends on `addr1` alone: 'House 10, -' without a second line, '-Wai' without a first,
 * '--' without either.
 */
const addressOf = ({ addr1, addr2 }: BenMemberRecord): string =>
  [shown(addr1, '-'), addr1 ? ', ' : '', shown(addr2, '-')].join('');

/** The rows of a table that compares the details of a person's e-KYC with those of their record. */
export const ekycRows = (ekyc: EkycDetails, source: BenMemberRecord = {}): EkycRow[] => {
  // Here the record's text comes before the e-KYC's. Both are strings, so the types would not
  // catch a swap.
  const rows: [label: StringKey, source: string, ekyc: string][] = [
    ['name', shown(source.name), shown(ekyc.name)],
    [
      'fatherName',
      shown(source.fatherOrGuardianName),
      ekyc.fatherName ? guardianOf(ekyc.fatherName) : 'NA',
    ],
    ['gender', shown(source.gender), shown(ekyc.gender)],
    ['pin', shown(source.pin), shown(ekyc.pincode)],
    ['mobileNumber', shown(source.mobileNumber), shown(ekyc.mobileNumber)],
    ['yob', shown(source.dob), shown(ekyc.yearOfBirth?.split('-').at(-1))],
    ['address', addressOf(source), shown(ekyc.addressline1, '-')],
  ];
  return rows.map(([label, listed, proven]) => ({
    label,
    source: listed,
    ekyc: proven,
    isSame: compare2Strings(listed, proven),
  }));
};
