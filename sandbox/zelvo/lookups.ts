import { anybody, type Operations, reject, session } from '../operations';

/** A row of the lists in the grievance form. With each choice, the app asks for the next list. */
interface Row {
  /** The id of the row in its list. The app uses it to ask for the next list. */
  readonly labelId: number;
  /** The id of the value. The app has rules for some of these ids. */
  readonly labelUId: number;
  readonly labelCd: string;
  readonly labelValue: string;
}

const row = (labelId: number, value: number, labelValue: string, labelCd = ''): Row => ({
  labelId,
  labelUId: 100_000 + value,
  labelCd: labelCd || `GRV${labelId}`,
  labelValue,
});

/** The people and hospitals that can raise a grievance, by their master scheme. */
const schemes: Readonly<Record<string, readonly Row[]>> = {
  REVOZ: [
    row(11, 1, 'Beneficiary with an approved card'),
    row(12, 3, 'Beneficiary without a card'),
    row(13, 7, 'Empanelled hospital'),
  ],
  CAPF: [
    row(21, 12, 'Border Guard Force (BGF)'),
    row(22, 13, 'Reserve Police Force (RPF)'),
    row(23, 7, 'Empanelled hospital'),
  ],
};

/** The master scheme as a row, which the grievance form is opened with. */
export const schemeRow = (code: 'REVOZ' | 'CAPF'): Row => row(1, 1, code, code);

const rowsOf = (scheme: string): readonly Row[] =>
  schemes[scheme] ?? reject(`There is no scheme "${scheme}"`);

/** The app adds this to the name of the scheme if the grievance is about a hysterectomy. */
const hysterectomy = /-HYSTERECTOMY$/;

/** The kinds of people and offices that a grievance can be against. The app knows them by these numbers. */
const accused = {
  1: 'State Health Agency',
  2: 'Implementation Support Agency or TPA',
  3: 'Common Service Centre',
  4: 'Hospital',
  5: 'Call Centre',
  8: 'Insurance Company',
} as const;

type SubType = readonly [value: number, name: string, against: keyof typeof accused];

/**
 * The types of grievances with their sub-types. The ids of both, and of the accused, decide which further fields the
 * form shows.
 */
const types: readonly (readonly [value: number, name: string, subTypes: readonly SubType[]])[] = [
  [
    1,
    'Card and enrolment',
    [
      [1, 'Registration is not answered', 1],
      [2, 'An earlier grievance is not answered', 1],
      [3, 'e-KYC is delayed', 3],
      [4, 'A grievance was closed without a solution', 2],
      [6, 'e-KYC was refused', 3],
      [7, 'The name on the card is wrong', 2],
      [8, 'The card was not handed over', 3],
      [9, 'The card is not accepted', 4],
      [21, 'Charge money for printing Miravel card', 3],
    ],
  ],
  [
    2,
    'Treatment in a hospital',
    [
      [22, 'Demanding money for the services which are available for free in the scheme', 4],
      [23, 'Food and cleanliness', 4],
      [26, 'Treatment was stopped', 4],
      [27, 'The call centre did not help', 5],
    ],
  ],
  [
    9,
    'IT services',
    [
      [31, 'The app or the portal does not work', 1],
      [32, "The hospital's system does not work", 4],
    ],
  ],
  [
    11,
    'Claims',
    [
      [41, 'The hospital has not sent the claim', 4],
      [42, 'The insurer has not settled the claim', 8],
    ],
  ],
  [
    18,
    'Reimbursement',
    [
      [51, 'The hospital has not paid back', 4],
      [52, 'The insurer has not paid back', 8],
    ],
  ],
];

const subTypeId = (type: number, subType: number): number => type * 1000 + subType;

const categories: Readonly<Record<string, readonly string[]>> = {
  Category_of_Enquiry: ['Eligibility Related', 'Card Related', 'Hospital Related'],
  CALL_CENTRE: ['National Call Centre', 'State Call Centre, Pune'],
  '(ISA)/TPA Name': ['Sahyadri Health TPA', 'Deccan Support Agency'],
  'Number of living Children': ['None', 'One', 'Two', 'More than two'],
  'Socio economic status': ['Below poverty line', 'Above poverty line'],
  Education: ['None', 'Primary school', 'Secondary school', 'Graduate'],
  'Distance from hospital': ['Up to 5 km', '5 to 20 km', 'More than 20 km'],
};

/** The app knows only this code of the lists above. If it is chosen, the form asks for the exact number. */
const codes: Readonly<Record<string, string>> = { 'More than two': 'NOLCMTHN5' };

/** The list of the master schemes whose members can raise a grievance. Pensioners and fishing crews can't raise any. */
const schemeCategory = 'SELECT_SCHEME_FOR_GRIEVANCE_REGISTRATION';
const schemeList = anybody(() => [schemeRow('REVOZ'), schemeRow('CAPF')]);

export const lookups: Operations = {
  'GET /zelvo/zelvo/getLookupValues': session(
    ({ part }) => {
      const names = categories[part('category')] ?? reject(`No list "${part('category')}"`);
      return names.map((name, place) => row(900 + place, 900 + place, name, codes[name]));
    },
    { instead: ({ category }) => (category === schemeCategory ? schemeList : undefined) },
  ),

  'GET /zelvo/zelvo/getGrievByLookupValues': session(({ part }) => rowsOf(part('selectedScheme'))),

  'GET /zelvo/zelvo/getSchemeGrievByMpgIdV2': session(({ part }) => {
    const scheme = part('selectedScheme');
    const by = part('grievanceBy');
    const found = rowsOf(scheme.replace(hysterectomy, '')).find((each) => each.labelValue === by);
    const { labelId, ...petitioner } = found ?? reject(`${scheme} has no petitioner "${by}"`);
    return { ...petitioner, labelId: labelId + (hysterectomy.test(scheme) ? 500 : 0) };
  }),

  'GET /zelvo/zelvo/getGrievanceTypesofGB': session(({ part }) => {
    const id = Number(part('schemegrievByMpgId')) % 500;
    return Object.values(schemes)
      .flat()
      .some(({ labelId }) => labelId === id)
      ? types.map(([value, name]) => row(value, value, name))
      : reject(`There is no petitioner type ${id}`);
  }),

  'GET /zelvo/zelvo/getGrievanceSubTypes': session(({ part }) => {
    const id = Number(part('grievanceTypeId'));
    const [, , subTypes] = types.find(([value]) => value === id) ?? reject(`No type ${id}`);
    return subTypes.map(([value, name]) => row(subTypeId(id, value), value, name));
  }),

  'GET /zelvo/zelvo/getGrievanceAgainstValue': session(({ part }) => {
    const id = Number(part('gtgstMpgId'));
    const found = types.flatMap(([type, , subTypes]) =>
      subTypes.filter(([value]) => subTypeId(type, value) === id),
    );
    const [, , against] = found[0] ?? reject(`There is no sub-type ${id}`);
    return { ...row(id, against, accused[against]), workflowCode: `WF${against}` };
  }),
};
