/**
 * The tables of what a hospital can ask the payer for. offers.ts turns them into what the app receives. To add an
 * entry, add a line.
 */

/** Each speciality has an id, a code and a name. */
export const specialities = [
  ['11', 'GM', 'General Medicine'],
  ['12', 'GS', 'General Surgery'],
  ['13', 'OR', 'Orthopaedics'],
  ['14', 'CA', 'Cardiology'],
  ['15', 'OP', 'Ophthalmology'],
  ['16', 'PS', 'Plastic Surgery'],
  ['17', 'US', 'Unspecified Surgical Package'],
] as const;
export type SpecialityCode = (typeof specialities)[number][1];

export interface Procedure {
  readonly id: string;
  readonly code: string;
  readonly name: string;
  /** A procedure with two specialities comes twice in the unfiltered list. */
  readonly specialities: readonly SpecialityCode[];
  readonly kind: 'Medical' | 'Surgical';
  readonly amount: string;
  /** How many days a patient usually stays. */
  readonly los: string;
  readonly quantityallowed: number;
  readonly isDayCare?: true;
  /** The WHO's codes and words for this treatment. The hospital chooses one of them. */
  readonly ichi: readonly (readonly [code: string, name: string])[];
  readonly stratifications?: readonly (readonly [code: string, name: string, amount: string])[];
  readonly implants?: readonly string[];
  readonly investigations: readonly string[];
  /** The codes of investigations whose files can prove the claim. */
  readonly afterwards?: readonly string[];
  /** The payer objects to this procedure for patients below this age. */
  readonly fromAge?: number;
  /** What can be tried with this procedure. */
  readonly story: string;
}

export const procedures: readonly Procedure[] = [
  {
    id: '5101',
    code: 'GM004A',
    name: 'Dengue fever',
    specialities: ['GM'],
    kind: 'Medical',
    amount: '2100',
    los: '5',
    quantityallowed: 5,
    ichi: [['DTB.AA.ZZ', 'Management of a febrile illness']],
    stratifications: [
      ['ST01', 'Routine ward', '2100'],
      ['ST02', 'High dependency unit', '3800'],
      ['ST03', 'Intensive care without ventilator', '8500'],
    ],
    investigations: ['LAB01', 'LAB02'],
    story: 'days to type, and a ward to choose that decides the price',
  },
  {
    id: '5201',
    code: 'GS031B',
    name: 'Gall bladder removal, laparoscopic',
    specialities: ['GS'],
    kind: 'Surgical',
    amount: '22800',
    los: '3',
    quantityallowed: 1,
    ichi: [
      ['KCF.JK.AB', 'Laparoscopic cholecystectomy'],
      ['KCF.JK.AA', 'Laparoscopic cholecystectomy converted to open'],
    ],
    investigations: ['IMG01', 'LAB02'],
    afterwards: ['DOC03', 'LAB05'],
    story: 'two ICHI codes, one unit, a form of its own, two documents',
  },
  {
    id: '5301',
    code: 'OR017C',
    name: 'Total knee replacement',
    specialities: ['OR'],
    kind: 'Surgical',
    amount: '80000',
    los: '6',
    quantityallowed: 1,
    ichi: [['MGA.LI.AA', 'Total replacement of the knee joint']],
    stratifications: [
      ['ST11', 'Left knee', '80000'],
      ['ST12', 'Right knee', '80000'],
    ],
    implants: ['IMP01', 'IMP02'],
    investigations: ['IMG02', 'DOC01'],
    afterwards: ['DOC03', 'IMG04', 'LAB04'],
    story: 'implants, a side to choose, and X-rays that vouchers pay, up to five',
  },
  {
    id: '5401',
    code: 'CA009A',
    name: 'Coronary stent, one vessel',
    specialities: ['CA'],
    kind: 'Surgical',
    amount: '84500',
    los: '3',
    quantityallowed: 1,
    ichi: [['HIA.LH.AF', 'Percutaneous coronary angioplasty with stent']],
    implants: ['IMP03'],
    investigations: ['IMG03', 'LAB03'],
    afterwards: ['DOC03'],
    story: 'investigations that cost something',
  },
  {
    id: '5402',
    code: 'CA021M',
    name: 'Heart failure, treated without an operation',
    specialities: ['CA'],
    kind: 'Medical',
    amount: '0',
    los: '3',
    quantityallowed: 3,
    ichi: [['HTB.AA.ZZ', 'Management of heart failure']],
    stratifications: [
      ['ST01', 'Routine ward', '2100'],
      ['ST02', 'High dependency unit', '3800'],
    ],
    investigations: ['LAB02'],
    story: 'a price that the ward alone decides; nobody enhances with it during another stay',
  },
  {
    id: '5501',
    code: 'OP002A',
    name: 'Cataract surgery with a foldable lens',
    specialities: ['OP'],
    kind: 'Surgical',
    amount: '8500',
    los: '1',
    quantityallowed: 1,
    isDayCare: true,
    ichi: [['BDA.JJ.AA', 'Phacoemulsification with lens implant']],
    investigations: [],
    fromAge: 18,
    story: 'day care without investigations',
  },
  {
    id: '5601',
    code: 'GS044A',
    name: 'Wound repair under anaesthesia',
    specialities: ['GS', 'PS'],
    kind: 'Surgical',
    amount: '6000',
    los: '2',
    quantityallowed: 2,
    ichi: [['LZZ.ML.AA', 'Suture of skin and subcutaneous tissue']],
    investigations: ['DOC01'],
    story: 'offered by two specialities',
  },
  {
    id: '5901',
    code: 'US0U100',
    name: 'Unspecified surgical package',
    specialities: ['US'],
    kind: 'Surgical',
    amount: '0',
    los: '5',
    quantityallowed: 1,
    ichi: [['ZZZ.ZZ.ZZ', 'Intervention not classified elsewhere']],
    investigations: ['DOC02'],
    story: 'a name and an amount to type; nothing can follow it',
  },
];

/** Implants by their code. Each has a name, an amount, and the highest number that is paid. */
export const implants: Readonly<Record<string, readonly [string, string, number]>> = {
  IMP01: ['Knee prosthesis, cemented', '52500', 1],
  IMP02: ['Bone cement, 40 g', '2800', 2],
  IMP03: ['Drug-eluting stent', '30800', 1],
};

/** Investigations by their code. Each has a name, an amount and, if vouchers can pay for it, their highest number. */
export const investigations: Readonly<Record<string, readonly [string, string, number?]>> = {
  LAB01: ['Dengue NS1 antigen report', '0'],
  LAB02: ['Complete blood count', '0'],
  LAB03: ['Troponin and kidney function', '1450'],
  IMG01: ['Ultrasound of the abdomen', '0'],
  IMG02: ['X-ray of the knee', '350', 5],
  IMG03: ['Coronary angiogram', '9800'],
  DOC01: ['Clinical photograph', '0'],
  DOC02: ["Surgeon's justification", '0'],
  DOC03: ["Surgeon's notes of the operation", '0'],
  IMG04: ['X-ray after the operation', '350'],
  LAB04: ['Bone density scan', '1200', 1],
  LAB05: ['Examination of the removed tissue', '640'],
};

/**
 * Each diagnosis has a code, a name, and the specialities that treat it. If none is named, any speciality may treat it.
 */
export const diagnoses: readonly (readonly [string, string, ...SpecialityCode[]])[] = [
  ['A90', 'Dengue fever', 'GM'],
  ['A91', 'Dengue haemorrhagic fever', 'GM'],
  ['R50.9', 'Fever, unspecified'],
  ['K80.2', 'Calculus of gallbladder without cholecystitis', 'GS'],
  ['K81.0', 'Acute cholecystitis', 'GS'],
  ['M17.1', 'Primary osteoarthritis of one knee', 'OR'],
  ['I20.0', 'Unstable angina', 'CA'],
  ['I21.9', 'Acute myocardial infarction', 'CA'],
  ['H25.1', 'Age-related nuclear cataract', 'OP'],
  ['H26.0', 'Infantile and juvenile cataract', 'OP'],
  ['S81.0', 'Open wound of knee', 'GS', 'PS', 'OR'],
  ['R69', 'Unknown causes of morbidity'],
  ['E11.9', 'Type 2 diabetes mellitus without complications'],
  ['I10', 'Essential hypertension'],
];

/** Each doctor has a name, a registration number, a qualification, a mobile number and a speciality. */
export const doctors: readonly (readonly [string, string, string, string, SpecialityCode])[] = [
  ['Dr. Sunita Kulkarni', 'MMC-2004/03112', 'M.D. Medicine', '9822004411', 'GM'],
  ['Dr. Imran Shaikh', 'MMC-2011/07745', 'M.B.B.S., D.N.B.', '9822017745', 'GM'],
  ['Dr. Rajendra Bhosale', 'MMC-1998/01420', 'M.S. General Surgery', '9822011420', 'GS'],
  ['Dr. Anagha Deshmukh', 'MMC-2007/05230', 'M.S. Orthopaedics', '9822045230', 'OR'],
  ['Dr. Thomas Fernandes', 'MMC-2002/02987', 'D.M. Cardiology', '9822032987', 'CA'],
  ['Dr. Leela Iyer', 'MMC-2009/06318', 'M.S. Ophthalmology', '9822066318', 'OP'],
  ['Dr. Prakash Gaikwad', 'MMC-2013/08856', 'M.Ch. Plastic Surgery', '9822078856', 'PS'],
];
