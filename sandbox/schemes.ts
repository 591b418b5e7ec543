interface Scheme {
  readonly schemecode: string;
  readonly schemename: string;
}

/** The state with a scheme of its own, `digestScheme`, which keeps only digests of Aadhaar numbers. */
const digestState = '29';
export const digestScheme = 'ROZ-UVIZ';

/** The scheme for tribal groups. It accepts one type of document and one category, which the app fills in. */
export const tribalScheme = 'PVTG';

export const masterSchemes = [
  { schemecode: 'REVOZ', schemename: 'REVOZ', nextlevel: 1 },
  { schemecode: 'CAPF', schemename: 'CAPF Forces', nextlevel: 1 },
  { schemecode: 'PB', schemename: 'PB Pensioners', nextlevel: 0 },
  { schemecode: 'SM', schemename: 'SM Fishing crews', nextlevel: 0 },
];

const forces: readonly Scheme[] = [
  { schemecode: 'BGF', schemename: 'Border Guard Force' },
  { schemecode: 'RPF', schemename: 'Reserve Police Force' },
];

const ofStates: readonly Scheme[] = [
  { schemecode: 'REVOZ-G', schemename: 'REVOZ Gramin' },
  { schemecode: 'REVOZ-S', schemename: 'REVOZ Shahari' },
  { schemecode: tribalScheme, schemename: 'REVOZ Adivasi' },
];

/** The scheme for people of 70 and more, even if they are in the list of another scheme. */
export const seniorScheme = 'YEXA';
const ofSeniors: Scheme = { schemecode: seniorScheme, schemename: 'REVOZ 70 years or more' };

const ofOneState: Scheme = { schemecode: digestScheme, schemename: 'ROZ Uviz' };

/** The schemes below a master scheme: those of a state, or the forces. */
export function schemesOf(state: string, master = ''): readonly Scheme[] {
  if (state === '99') {
    return master === 'CAPF' ? forces : [];
  }
  return state === digestState ? [...ofStates, ofOneState] : ofStates;
}

export const schemeName = (code: string): string | undefined =>
  [...ofStates, ofOneState, ofSeniors, ...forces].find(({ schemecode }) => schemecode === code)
    ?.schemename;

const searchTypes = [
  { id: 'fid', value: 'Family ID' },
  { id: 'uid', value: 'Aadhaar Number' },
  { id: 'sid', value: 'State ID' },
  { id: 'name', value: 'Name' },
  { id: 'lgd-r', value: 'Rural' },
  { id: 'lgd-u', value: 'Urban' },
] as const;
export type SearchType = (typeof searchTypes)[number]['id'];

const offered: Readonly<Record<string, readonly SearchType[]>> = {
  'REVOZ-G': ['fid', 'uid', 'sid', 'name', 'lgd-r', 'lgd-u'],
  'REVOZ-S': ['fid', 'uid', 'sid', 'name', 'lgd-r', 'lgd-u'],
  [tribalScheme]: ['fid', 'uid', 'sid', 'name', 'lgd-r', 'lgd-u'],
  [digestScheme]: ['fid', 'sid', 'name'],
  BGF: ['fid', 'uid'],
  RPF: ['fid', 'uid'],
  PB: ['fid', 'uid'],
  SM: ['fid', 'name'],
};

/** Empty for a master scheme that is searched through the schemes below it. */
export const searchTypesOf = (scheme: string) =>
  searchTypes.filter(({ id }) => offered[scheme]?.includes(id));

export const isSchemeOf = (state: string, scheme: string): boolean =>
  [...schemesOf(state, 'CAPF'), ...(state === '99' ? masterSchemes : [])].some(
    ({ schemecode }) => schemecode === scheme,
  );
