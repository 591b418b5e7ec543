import * as v from 'valibot';

const text = v.nullish(v.string());
const identifier = v.nullish(v.union([v.string(), v.number()]));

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
  StateEntityList: v.nullish(v.array(v.looseObject({ entityId: identifier, entityName: text }))),
});

export const placeList = v.nullish(v.array(v.looseObject({ lgdname: text, lgdcode: identifier })));

/** "Y" allows what a tab of the action view does. */
export const activeTabs = v.looseObject({
  ENROLLMENT: text,
  REDO_EKYC: text,
  ADD_MEMBER: text,
  LINK_AADHAAR: text,
});
export type ActiveTabs = v.InferOutput<typeof activeTabs>;

export const searchCaptcha = v.looseObject({ captcha: text, transactionid: identifier });
export type SearchCaptcha = v.InferOutput<typeof searchCaptcha>;

const member = v.looseObject({
  familyId: identifier,
  memberId: identifier,
  uId: identifier,
  name: text,
  gender: text,
  dob: identifier,
  relation: text,
  mobileNumber: identifier,
  photo: text,
  stateCode: identifier,
  districtCode: identifier,
  sourceType: text,
  aadharId: text,
  aadharStatus: text,
  cardNo: identifier,
  cardStatus: text,
});

export const familyList = v.nullish(
  v.array(
    v.looseObject({
      familyId: identifier,
      sourceType: text,
      address: text,
      familyMember: v.nullish(v.array(member)),
      totalFamilies: identifier,
    }),
  ),
);
