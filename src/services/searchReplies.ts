import * as v from 'valibot';
import { maybeIdentifier, text } from './replyFields';

const scheme = v.looseObject({ schemecode: text, schemename: text });
export type Scheme = v.InferOutput<typeof scheme>;
export const schemeList = v.nullish(v.array(scheme));

/** A true `nextlevel`: it is searched by one of the schemes below it. */
const masterScheme = v.looseObject({
  schemecode: text,
  schemename: text,
  nextlevel: v.nullish(v.union([v.number(), v.boolean(), v.string()])),
});
export type MasterScheme = v.InferOutput<typeof masterScheme>;
export const masterSchemeList = v.nullish(v.array(masterScheme));

const searchType = v.looseObject({ id: text, value: text });
export type SearchType = v.InferOutput<typeof searchType>;
export const searchTypeList = v.nullish(v.array(searchType));

/** From the names of the states to their codes. */
export const stateList = v.looseObject({
  StateList: v.nullish(v.record(v.string(), v.union([v.string(), v.number()]))),
});

export const entityList = v.looseObject({
  StateEntityList: v.nullish(
    v.array(v.looseObject({ entityId: maybeIdentifier, entityName: text })),
  ),
});

export const placeList = v.nullish(
  v.array(v.looseObject({ lgdname: text, lgdcode: maybeIdentifier })),
);

/** "Y" allows what a tab of the action view does. */
export const activeTabs = v.looseObject({
  ENROLLMENT: text,
  REDO_EKYC: text,
  ADD_MEMBER: text,
  LINK_AADHAAR: text,
});
export type ActiveTabs = v.InferOutput<typeof activeTabs>;

export const searchCaptcha = v.looseObject({ captcha: text, transactionid: maybeIdentifier });
export type SearchCaptcha = v.InferOutput<typeof searchCaptcha>;

const member = v.looseObject({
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

export const familyList = v.nullish(
  v.array(
    v.looseObject({
      familyId: maybeIdentifier,
      sourceType: text,
      address: text,
      familyMember: v.nullish(v.array(member)),
      totalFamilies: maybeIdentifier,
    }),
  ),
);
