import type { Person } from './people';

const pincodes = { Pimpode: '415525', Bavdhan: '412803', Bhuinj: '415530', Satara: '415001' };

type Row = readonly [
  aadhaar: string,
  name: string,
  gender: Person['gender'],
  born: string,
  mobile: string,
  house: string,
  village: keyof typeof pincodes,
];

/** The register's entries for those who never sign in: a line each. */
const rows: readonly Row[] = [
  ['100120000370', 'Aarav Jadhav', 'Male', '21-07-2009', '9000000001', '4', 'Pimpode'],
  ['100220000744', 'Lata Kamble', 'Female', '12-02-1975', '9000000021', '9', 'Pimpode'],
  ['100320001113', 'Imran Mulla', 'Male', '30-10-1990', '9000000022', '17', 'Bhuinj'],
  ['100420001482', 'Zubeda Inamdar', 'Female', '05-06-1948', '9000000023', '3', 'Satara'],
  ['100520001854', 'Ganpat Bhosale', 'Male', '01-01-1944', '9000000024', '26', 'Bavdhan'],
];

export const villagers = (): Person[] =>
  rows.map(([aadhaar, name, gender, born, mobile, house, village]) => {
    return { aadhaar, name, gender, born, mobile, house, village, pincode: pincodes[village] };
  });
