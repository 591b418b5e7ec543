import type { Gap } from '@/components/fields/MissingInfo';
import { areaTitles } from '@/features/area/areaTitles';
import type { Area, Place } from '@/features/area/useAreaLists';
import { withChoice } from '@/features/area/withChoice';
import type { genders } from '@/features/member/genders';
import type { CaptchaSubject, FamilySearch } from '@/services/kwyx';
import type { MasterScheme, Scheme, SearchType } from '@/services/replies/searchReplies';
import type { StringTable } from '@/settings/AppString';
import type { BenFamilyRecord } from '@/settings/records';
import { type ChosenCodes, everywhere, traitsOf } from '@/settings/schemes';

export interface Choices {
  master?: MasterScheme | undefined;
  state?: Place | undefined;
  /** A sub-scheme of the state, or an armed force. */
  scheme?: Scheme | undefined;
  type?: SearchType | undefined;
  district?: Place | undefined;
  block?: Place | undefined;
  village?: Place | undefined;
}

/** What the user has chosen and typed to search for families. */
export interface Criteria extends Readonly<Choices> {
  /** The number or the name that is searched for. */
  readonly value: string;
  readonly gender?: (typeof genders)[number] | undefined;
}

export const noCriteria: Criteria = { value: '' };

/** The choices in the order of the form. A new choice empties all choices after it. */
const order = ['master', 'state', 'scheme', 'type', 'district', 'block', 'village'] as const;

export const choose = <Level extends keyof Choices>(
  criteria: Criteria,
  level: Level,
  choice: Choices[Level],
): Criteria => ({ ...withChoice<Choices, Level>(order, criteria, level, choice), value: '' });

/** Whether families are searched state by state. Until a master scheme is chosen, the form looks as if they were. */
export const isByState = ({ master }: Criteria): boolean =>
  master === undefined || traitsOf(master.schemecode).isByState;

/**
 * The codes that authentications, card downloads and enrolments read from the session. If no state is chosen, the
 * session keeps the former one.
 */
export const codesOf = ({ master, state, scheme }: Criteria): Partial<ChosenCodes> => ({
  selectedMasterSchemeCode: master?.schemecode ?? '',
  selectedSchemeCode: scheme?.schemecode ?? '',
  ...(state && { benSelectedStateCode: state.code }),
});

/** The code of the state to search. Null while no state is chosen. */
const searchedStateCode = (criteria: Criteria): string | null =>
  isByState(criteria) ? (criteria.state?.code ?? null) : everywhere;

const hasNextLevel = ({ master }: Criteria): boolean =>
  master?.nextlevel === 'true' || Number(master?.nextlevel) > 0;

/** Whether the form asks for an armed force. Schemes for all states have no other sub-schemes to choose from. */
export const hasForces = ({ master }: Criteria): boolean => traitsOf(master?.schemecode).hasForces;

const searchedSchemeCode = (criteria: Criteria): string | undefined => {
  const chosen = criteria.scheme?.schemecode ?? undefined;
  if (isByState(criteria)) {
    return chosen ?? '';
  }
  return hasNextLevel(criteria) ? chosen : (criteria.master?.schemecode ?? undefined);
};

/** The request for the schemes to choose from: those of a state, or those below the master scheme. */
export function schemesRequest(
  criteria: Criteria,
): { statecode: string; scheme?: string } | undefined {
  const { master, state } = criteria;
  if (isByState(criteria)) {
    return state && { statecode: state.code };
  }
  return hasNextLevel(criteria)
    ? { statecode: everywhere, scheme: master?.schemecode ?? '' }
    : undefined;
}

/**
 * The request for the types of search that a scheme offers. If a force is chosen, its own types count, not those of the
 * master scheme.
 */
export function searchTypesRequest(
  criteria: Criteria,
): { schemeCd: string; stateCd: string } | undefined {
  const stateCd = searchedStateCode(criteria);
  const code = criteria.scheme?.schemecode;
  const schemeCd = isByState(criteria) ? code : (code ?? criteria.master?.schemecode);
  return stateCd && schemeCd ? { schemeCd, stateCd } : undefined;
}

/**
 * Whether a scheme can be searched at all. If a scheme for all states can't be, the servers answer with one type of
 * search that only says so.
 */
export const isSearchable = (stateCode: string, types: readonly SearchType[]): boolean =>
  stateCode !== everywhere || types.length !== 1 || types[0]?.id !== 'KWYX00';

/** The state and scheme for which the captcha is requested. Undefined until the scheme is chosen. */
export const captchaSubject = (criteria: Criteria): CaptchaSubject | undefined =>
  criteria.scheme || !(isByState(criteria) || hasNextLevel(criteria))
    ? { stateCode: searchedStateCode(criteria), schemeCode: searchedSchemeCode(criteria) }
    : undefined;

/** The chosen type of search. A type without a label counts as none. */
export const typeOf = ({ type }: Criteria): string => (type?.value && type.id) || '';

const kinds: Readonly<Record<string, Area['kind']>> = { 'lgd-r': 'R', 'lgd-u': 'U' };

export const areaOf = (criteria: Criteria): Area => ({
  ...criteria,
  kind: kinds[typeOf(criteria)],
});

/** Whether the search takes a typed number or name. */
export const takesValue = (criteria: Criteria): boolean =>
  typeOf(criteria) !== '' && areaOf(criteria).kind === undefined;

const isByArea = (criteria: Criteria): boolean =>
  isByState(criteria) && areaOf(criteria).kind !== undefined;

const needsValue = (criteria: Criteria): boolean =>
  isByState(criteria) ? takesValue(criteria) : /^(fid|uid)$/.test(typeOf(criteria));

const isWholeValue = (criteria: Criteria): boolean =>
  criteria.value.length >= (typeOf(criteria) === 'uid' ? 12 : 1);

/** The titles of the form's fields. Some of them depend on what was chosen. */
export function titlesOf(criteria: Criteria, strings: StringTable) {
  const { master } = criteria;
  const families: Record<string, string> = { PB: strings.benID, CAPF: strings.forceId };
  const values: Record<string, string> = {
    fid: families[master?.schemecode ?? ''] ?? strings.familyID,
    uid: strings.aadhaarNumber,
    sid: strings.stateID,
    name: strings.name,
  };
  return {
    ...areaTitles(areaOf(criteria), strings),
    master: strings.scheme,
    scheme: isByState(criteria) ? strings.subScheme : strings.force,
    type: strings.searchBy,
    value: values[typeOf(criteria)] ?? strings.IdNum,
    gender: strings.gender,
    captcha: strings.captcha,
  };
}

type FormField = keyof ReturnType<typeof titlesOf>;

/** The fields that must be filled in before a search can start. Only a search by state asks for all of them. */
export const searchGaps: readonly Gap<Criteria & { captcha: string }, FormField>[] = [
  ['master', ({ master }) => !master],
  ['state', (form) => isByState(form) && !form.state],
  ['scheme', (form) => (isByState(form) || hasForces(form)) && !form.scheme],
  ['type', (form) => typeOf(form) === ''],
  ['district', (form) => isByState(form) && !form.district],
  ['block', (form) => isByArea(form) && !form.block],
  ['village', (form) => isByArea(form) && !form.village],
  ['value', (form) => needsValue(form) && !isWholeValue(form)],
  ['gender', (form) => isByState(form) && typeOf(form) === 'name' && !form.gender],
  ['captcha', ({ captcha }) => captcha.trim() === ''],
];

/** The request for one page of a search. The first page is 1. An Aadhaar number is not enciphered yet. */
export function searchRequest(criteria: Criteria, page: number, size: number): FamilySearch {
  const type = typeOf(criteria);
  const { kind = '', block, village } = areaOf(criteria);
  return {
    stateCd: searchedStateCode(criteria),
    districtCd: criteria.district?.code ?? '',
    scheme: searchedSchemeCode(criteria),
    searchType: type,
    value: type === 'name' ? '' : criteria.value,
    name: type === 'name' ? criteria.value : '',
    gender: criteria.gender?.value ?? '',
    fatherName: '',
    lgd: {
      mandalOrMuncipal: '',
      ruralOrUrban: kind,
      villageCd: village?.code ?? '',
      mandalCd: block?.code ?? '',
      block: '',
    },
    pagenumber: page - 1,
    pagesize: size,
  };
}

/** Whether a type of search, by name or by area, finds so many families that they come in pages. */
export const isBroad = ({ id }: SearchType): boolean => /^(name|lgd-r|lgd-u)$/.test(id ?? '');

/** The number of families on all pages. The first family of an answer has it, if the answer comes in pages. */
export const totalOf = (families: readonly BenFamilyRecord[]): number =>
  Number(families[0]?.totalFamilies || families.length);

/** The number of families that a search has found. Searches without pages find only the families in the answer. */
export const countFound = (criteria: Criteria, families: readonly BenFamilyRecord[]): number =>
  isBroad({ id: typeOf(criteria) }) ? totalOf(families) : families.length;
