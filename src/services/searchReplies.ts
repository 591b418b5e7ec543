/*
 * Declares with valibot what the replies to searches must look like, and derives the exported
 * types from the same schemas, so a changed field changes both. The basic fields come from
 * `./replyFields`. Where a list is wrapped in `v.nullish`, null or a missing value passes too, so
 * whoever reads it must expect null and undefined as well as an empty array.
 */
import * as v from 'valibot';
import { identifier, maybeIdentifier, picture, text } from './replyFields';

const scheme = v.object({ schemecode: text, schemename: text });
export type Scheme = v.InferOutput<typeof scheme>;
export const schemeList = v.nullish(v.array(scheme));

/** A true `nextlevel`: it is searched by one of the schemes below it. */
const masterScheme = v.object({
  schemecode: text,
  schemename: text,
  nextlevel: v.nullish(v.union([v.number(), v.boolean(), v.string()])),
});
/**
 * `nextlevel` may be a number, a boolean or a string. A reader can't rely on plain truthiness,
 * since a text such as "false" counts as true in JavaScript.
 */
export type MasterScheme = v.InferOutput<typeof masterScheme>;
export const masterSchemeList = v.nullish(v.array(masterScheme));

const searchType = v.object({ id: text, value: text });
export type SearchType = v.InferOutput<typeof searchType>;
export const searchTypeList = v.nullish(v.array(searchType));

/** From the names of the states to their codes. */
export const stateList = v.object({
  StateList: v.nullish(v.record(v.string(), v.union([v.string(), v.number()]))),
});

/**
 * The outer record is required, and only the list inside it may be missing. `placeList` below is a
 * bare list that may itself be null.
 */
export const entityList = v.object({
  StateEntityList: v.nullish(v.array(v.object({ entityId: maybeIdentifier, entityName: text }))),
});

export const placeList = v.nullish(v.array(v.object({ lgdname: text, lgdcode: maybeIdentifier })));

/** "Y" allows what a tab of the action view does. */
export const activeTabs = v.object({
  ENROLLMENT: text,
  REDO_EKYC: text,
  ADD_MEMBER: text,
  LINK_AADHAAR: text,
});
export type ActiveTabs = v.InferOutput<typeof activeTabs>;

export const searchCaptcha = v.object({ captcha: picture, transactionid: identifier });
export type SearchCaptcha = v.InferOutput<typeof searchCaptcha>;

/** `attachmentname` has no ending. */
export const downloadedList = v.object({ attachmentname: text, attachmentcontent: picture });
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
 * Null passes for the whole list and for `familyMember`, but not for a single family or member
 * within a list. `totalFamilies` stands in each family and not beside the list, so an empty list
 * carries no total.
 */
export const familyList = v.nullish(
  v.array(
    v.object({
      familyId: maybeIdentifier,
      stateCd: maybeIdentifier,
      sourceType: text,
      address: text,
      familyMember: v.nullish(v.array(member)),
      totalFamilies: maybeIdentifier,
    }),
  ),
);
