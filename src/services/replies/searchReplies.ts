/*
 * Describes the answers that a search for a family's cards needs: the lists to choose from, the
 * captcha, the families found and the list to download. Each schema is built from the shared
 * fields of `replyFields`, and its type is inferred from it, so the two can't drift apart. Most
 * fields may be missing or null, so readers must check them before use. The captcha and the
 * downloaded content are strict, and an answer without them fails.
 */
import * as v from 'valibot';
import { list, maybeIdentifier, maybeRecord, neededId, neededText, text } from './replyFields';

const scheme = v.object({ schemecode: text, schemename: text });
export type Scheme = v.InferOutput<typeof scheme>;
export const schemeList = list(scheme);

/** If `nextlevel` is true, a search needs one of the scheme's sub-schemes. */
const masterScheme = v.object({
  schemecode: text,
  schemename: text,
  nextlevel: v.nullish(v.union([v.number(), v.boolean(), v.string()])),
});
/**
 * `nextlevel` may be a number, a boolean or a text, so the text "false" is truthy. Compare its
 * value instead of testing it directly.
 */
export type MasterScheme = v.InferOutput<typeof masterScheme>;
export const masterSchemeList = list(masterScheme);

const searchType = v.object({ id: text, value: text });
export type SearchType = v.InferOutput<typeof searchType>;
export const searchTypeList = list(searchType);

/** The codes of the states by their names. */
const states = v.object({ StateList: maybeRecord(v.record(v.string(), maybeIdentifier)) });
export type States = v.InferOutput<typeof states>;
export const stateList = maybeRecord(states);

const entities = v.object({
  StateEntityList: list(v.object({ entityId: maybeIdentifier, entityName: text })),
});
export type Entities = v.InferOutput<typeof entities>;
export const entityList = maybeRecord(entities);

export const placeList = list(v.object({ lgdname: text, lgdcode: maybeIdentifier }));

/** The actions of the action view. "Y" means that an action is allowed. */
const tabs = v.object({
  ENROLLMENT: text,
  REDO_EKYC: text,
  ADD_MEMBER: text,
  LINK_AADHAAR: text,
});
export type ActiveTabs = v.InferOutput<typeof tabs>;
export const activeTabs = maybeRecord(tabs);

/**
 * An empty `transactionid` fails, while "17", 17 and even 0 pass.
 */
export const searchCaptcha = v.object({ captcha: neededText, transactionid: neededId });
export type SearchCaptcha = v.InferOutput<typeof searchCaptcha>;

/** `attachmentname` is a file name without an ending such as ".pdf". */
export const downloadedList = v.object({ attachmentname: text, attachmentcontent: neededText });
export type DownloadedList = v.InferOutput<typeof downloadedList>;

const member = v.object({
  familyId: maybeIdentifier,
  memberId: maybeIdentifier,
  uId: maybeIdentifier,
  name: text,
  gender: text,
  dob: maybeIdentifier,
  relation: text,
  mobileNumber: maybeIdentifier,
  photo: text,
  stateCode: maybeIdentifier,
  districtCode: maybeIdentifier,
  sourceType: text,
  aadharId: text,
  aadharStatus: text,
  cardNo: maybeIdentifier,
  cardStatus: text,
});

/**
 * One family or member that doesn't fit makes the whole list unreadable: a `dob` of 1980 passes as
 * a number, but a `gender` of 1 fails, because `text` takes no numbers.
 */
export const familyList = list(
  v.object({
    familyId: maybeIdentifier,
    stateCd: maybeIdentifier,
    sourceType: text,
    address: text,
    familyMember: list(member),
    totalFamilies: maybeIdentifier,
  }),
);
