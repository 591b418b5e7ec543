import type { DecryptResponse } from '@/Store/records';
import { constants } from '@/settings/constants';
import type { BenFamilyRecord, Identifier, LgdEntry, Listed, Maybe } from '@/settings/records';
import {
  accessToken,
  anonymousToken,
  beneficiary,
  fixed,
  mobileJson,
  onPath,
  role,
  user,
} from './headers';
import {
  type Call,
  type CallOptions,
  listCall,
  makeClient,
  recordCall,
  type Schema,
  schemas,
} from './http';
import type {
  AadhaarInitReply,
  AadhaarValidateReply,
  CardHolder,
  ReuseReply,
} from './replies/aadhaarReplies';
import type { CardsReply, DeliveryReply } from './replies/cardReplies';
import type {
  CaptchaText,
  Category,
  DemographicReply,
  DocumentType,
  EnrolmentReply,
  FamilyEligibilityReply,
  FamilyLimitReply,
  Relation,
  SeniorEligibilityResult,
  SeniorEnrolmentReply,
  StateCodeDetails,
} from './replies/enrolmentReplies';
import type { CheckReply, InitReply } from './replies/loginReplies';
import type { HealthProfile } from './replies/profileReplies';
import type {
  ActiveTabs,
  DownloadedList,
  MasterScheme,
  Scheme,
  SearchCaptcha,
  SearchType,
  States,
} from './replies/searchReplies';
import { opened, openedByLogin, openedList, sealed, sealedFields } from './sealed';
import { trace } from './trace';

const client = makeClient({
  base: () => constants.base_url,
  rules: [
    fixed({
      ...mobileJson,
      appname: constants.App_Name,
    }),
    onPath('/userauth/auth/omed/poiu/2.5', () => ({}), anonymousToken),
    accessToken,
    user,
    beneficiary((state) => state.benSelectedStateCode),
    role(),
    // The audit counts a login for the system that the user has chosen, which may not be KWYX.
    onPath('/auth/audit/storeLoginLogoutDetails', (state) => ({
      appName: state.selectedCurrentApp,
    })),
  ],
  trace: constants.appMode === 'TEST' ? trace : undefined,
});

const inProduction = (prefix: string): string => (constants.appMode === 'PROD' ? prefix : '');

const post = <Request, Reply = unknown>(
  path: string,
  schema?: Schema<Reply>,
  options?: CallOptions,
): Call<Request, Reply> => client.post(inProduction('/prodkwyx') + path, schema, options);
const get = <Reply = unknown>(path: string, schema?: Schema<Reply>): (() => Promise<Reply>) =>
  client.get(inProduction('/prodkwyx') + path, schema);

/** These make the calls whose answer is a list, or a record that may be missing. */
const postForList = <Request, Item>(
  path: string,
  schema: Schema<Listed<Item>>,
  options?: CallOptions,
) => listCall(post<Request, Listed<Item>>(path, schema, options));
const getList = <Item>(path: string, schema: Schema<Listed<Item>>) => listCall(get(path, schema));
const postForRecord = <Request, Reply extends object>(
  path: string,
  schema: Schema<Maybe<Reply | string>>,
  options?: CallOptions,
) => recordCall(post<Request, Maybe<Reply | string>>(path, schema, options));

const login = schemas(() => import('./replies/loginReplies'));
const aadhaar = schemas(() => import('./replies/aadhaarReplies'));
const search = schemas(() => import('./replies/searchReplies'));
const enrolment = schemas(() => import('./replies/enrolmentReplies'));
const cards = schemas(() => import('./replies/cardReplies'));
const profiles = schemas(() => import('./replies/profileReplies'));

/** A record whose fields are all texts. */
type Texts<Names extends string> = Record<Names, string>;
type Any = Record<string, unknown>;

const property = post<Texts<'key' | 'statecode' | 'schemeCode'>>(
  '/configkwyx/kwyx/get/config/properties',
);
const appProperty = (key: string) => () => property({ key, statecode: '0', schemeCode: 'APP' });

/** The table below has this call under two names. */
const demographicMatch = post<DemographicRequest, DemographicReply>(
  '/userauth/auth/omed/poiu/2.5',
  enrolment('demographicReply'),
);

/** Asks for the districts of a state, for the sub-districts or towns of a district, or for their villages or wards. */
export interface PlacesRequest {
  lgdtype: 'ST' | `${'DT' | 'SD'}-${'R' | 'U'}`;
  state: string;
  grandparentcd?: string;
  parentcd: string;
}

/** The search or the enrolment that a captcha protects. The captcha is only valid for this state and this scheme. */
export interface CaptchaSubject {
  stateCode: string | null;
  schemeCode: string | undefined;
}

export interface FamilySearch {
  stateCd: string | null;
  districtCd: string;
  /** Undefined while a sub-scheme must still be chosen. */
  scheme: string | undefined;
  searchType: string;
  value: string;
  name: string;
  gender: string;
  fatherName: string;
  lgd: Texts<'mandalOrMuncipal' | 'ruralOrUrban' | 'villageCd' | 'mandalCd' | 'block'>;
  pagenumber: string | number;
  pagesize: string | number;
}

/** A search by Aadhaar number in the lists of the scheme for senior citizens. */
export interface SeniorSearchRequest {
  /** "9" for all states. */
  stateCd: string;
  districtCd: '';
  scheme: 'YEXA';
  searchType: 'fid' | null;
  /** The id of the family, if it is known. */
  value: string | null;
  searchTypeUid: 'uid';
  /** The Aadhaar number. Like `captcha`, it is enciphered with the transaction id of the login as the pass phrase. */
  valueUid: string;
  name: '';
  gender: null;
  fatherName: null;
  lgd: {
    mandalOrMuncipal: '';
    ruralOrUrban: null;
    villageCd: null;
    mandalCd: null;
    block: 'T' | '';
  };
  pageNumber: 0;
  pageSize: 3;
  /** The id of the captcha, if the server gave one. */
  transactionId: Identifier | undefined;
  captcha: string;
}

interface CardSearch {
  idtype: 'fid';
  idvalue: Maybe<Identifier>;
  stateCd: Maybe<Identifier>;
  distCd: Maybe<Identifier>;
  searchType: 'F';
  schemeCd: string;
  advanceSearch: { userId: string | null; approveFlag: 'Y' };
  pagenumber: string;
  pagesize: string;
}

export interface CardsRequest {
  /** The numbers of the cards. */
  beneficiaryIds: Maybe<Identifier>[];
  stateCode: Maybe<Identifier>;
  schemeCd: string;
  appName: string;
  /** The id of the authentication that allows the download. */
  transactionId: Identifier;
}

interface SeniorCardsRequest {
  /** The holder's Aadhaar number. It is not enciphered by itself, because the whole request is. */
  beneficiaryIds: string[];
  stateCode: Maybe<Identifier>;
  schemeCd: 'YEXA';
  appName: 'KWYX20';
}

export interface DeliveryRequest {
  /** The numbers of the cards. */
  programIds: Maybe<Identifier>[];
  /** A photo of the receiver with the cards, in Base64. */
  photo: string | null;
  schemeCd: string;
  stateCd: string;
  authDtls: { userProgramId: Maybe<Identifier>; authMode: string | undefined; txn: Identifier };
}

/** A person from a list of families. The server compares this person with the one whose e-KYC has the id `txnId`. */
export interface MatchRequest {
  statecode: Maybe<Identifier>;
  nameby: string;
  /** The age in whole years, or 0 if it isn't known. */
  ageby: number;
  genderby: string;
  fnameby: string;
  doccontent: '';
  txnId: Identifier;
  ekycDate: Identifier;
  familyId: Identifier;
}

/** Asks whether one more member of a family may use this mobile number. */
export interface FamilyLimit {
  familyid: Maybe<Identifier>;
  statecd: string;
  mobileno: string;
  schemecd: Maybe<string>;
}

/**
 * The details that a person gives about themselves. The identity authority compares them with its record of the Aadhaar
 * number.
 */
export type DemographicRequest = Texts<
  | 'aadhaar'
  | 'dob'
  | 'mobile'
  | 'name'
  | 'email'
  | 'guardian'
  | 'pincode'
  | 'appName'
  | 'pi'
  | 'pa'
  | 'pfa'
> & { gender: string | undefined };

export interface DocumentsRequest {
  state_code: Maybe<Identifier>;
  scheme_code: Maybe<string>;
  process: 'add member' | 'new enrolment';
}

/** The first member of a family that is in no list yet. None of these fields is enciphered. */
export interface FamilyEligibilityRequest
  extends Texts<'transactionid' | 'captcha' | 'idNumber' | 'name' | 'fatherName' | 'yearOfBirth'>,
    Record<
      | 'familyId'
      | 'distCode'
      | 'blockId'
      | 'villageId'
      | 'ruralUrbanFlag'
      | 'benMobileNo'
      | 'benEmailId'
      | 'dateOfBirth'
      | 'houseNo'
      | 'street'
      | 'city'
      | 'pinCode'
      | 'address',
      null
    > {
  /** The name of the chosen kind of document. */
  idType: Maybe<string>;
  age: number;
  stateCode: Maybe<Identifier>;
  gender: string;
  categroy: Maybe<Identifier>;
  schemeCode: Maybe<string>;
}

/** The person that a health profile belongs to. */
export interface ProfileOwner {
  family_id: Maybe<Identifier>;
  member_id: Maybe<Identifier>;
  scheme_code: string;
  state_cd: Maybe<Identifier>;
}

/** All values of a profile are saved each time, and an empty text deletes its value. */
export interface ProfileEntry
  extends ProfileOwner,
    Texts<'ben_email_id' | 'weight' | 'height' | 'blood_group'> {
  benId: Maybe<Identifier>;
  other_json_obj: '';
}

/** KWYX is the system that knows who is insured: families, e-KYC, enrolments and cards. */
export const kwyx = {
  capturedCaptcha: post('/authService/kwyx/auth/generateCaptcha', login('captchaReply')),
  benAuthCheck: post<Texts<'role' | 'loginid' | 'captcha' | 'captchaId'>, CheckReply>(
    '/authService/kwyx/auth/V3/check',
    login('checkReply'),
  ),
  benAuthInit: post<
    Texts<'role' | 'authmode' | 'usertype'> & { userid: Maybe<Identifier> },
    InitReply
  >('/authService/kwyx/auth/V3/init', login('initReply')),
  benAuthValidate: post('/authService/kwyx/auth/V3/validate', login('validateReply')),
  benAuthDecrypt: post<Texts<'transactionid' | 'authtoken'> & { role?: 'user' }, DecryptResponse>(
    '/authService/kwyx/auth/decrypt',
    login('decryptReply'),
  ),
  storeLoginLogoutDetailsKwyx: post<
    Texts<
      | 'userrole'
      | 'userid'
      | 'transactionid'
      | 'location'
      | 'action'
      | 'browserName'
      | 'applicationName'
      | 'operatingSystem'
    >
  >('/authService/kwyx/auth/audit/storeLoginLogoutDetails'),
  aadhaarAuthInit: post<Texts<'aadhaarNumber' | 'authType' | 'authMode'>, AadhaarInitReply>(
    '/authService/v2/auth/aadhaar/init',
    aadhaar('aadhaarInitReply'),
  ),
  aadhaarAuthValidate: post<
    Texts<'txn' | 'aadhaarNumber' | 'token' | 'authType' | 'authMode' | 'captcha'> & {
      transactionid?: string;
    },
    AadhaarValidateReply
  >('/authService/v2/auth/aadhaar/validate', aadhaar('aadhaarValidateReply')),
  getConfigProperties: appProperty('mobileAppVersion'),
  getIsAppActive: appProperty('isAppActive'),
  checkEnrollEligibility: property,
  getSchemeV3list: post('/configkwyx/kwyx/get/schemes/mob/list'),
  getSchemelist: postForList<{ statecode: string; scheme?: string }, Scheme>(
    '/configkwyx/kwyx/get/schemes/list/mob',
    search('schemeList'),
  ),
  getMasterSchemelist: postForList<Record<string, never>, MasterScheme>(
    '/configkwyx/kwyx/V5/get/schemes/master/list',
    search('masterSchemeList'),
  ),
  getlistOfLGD: postForList<PlacesRequest, LgdEntry>(
    '/configkwyx/kwyx/mob/getlistOfLGD',
    search('placeList'),
  ),
  getRelationList: getList<Relation>(
    '/configkwyx/kwyx/getRelations/mob?req=1',
    enrolment('relationList'),
  ),
  getActiveStateList: recordCall(
    get<Maybe<States | string>>(
      '/configkwyx/kwyx/get/activeStates/details/mob',
      search('stateList'),
    ),
  ),
  getSearchByList: postForList<Texts<'schemeCd' | 'stateCd'>, SearchType>(
    '/configkwyx/kwyx/get/search/params/mob',
    search('searchTypeList'),
  ),
  getActiveTabs: postForRecord<Texts<'stateCd' | 'sourceId' | 'role'>, ActiveTabs>(
    '/configkwyx/kwyx/v2/get/source/config/properties',
    search('activeTabs'),
  ),
  getEnrollScheme: postForList<{ statecode: string }, Scheme>(
    '/configkwyx/kwyx/get/schemes/enroll/list/mob',
    search('schemeList'),
  ),
  getMatchScoreLimit: post('/configkwyx/kwyx/get/matchscorelimit'),
  /** Finds the code of a state by the name of the state. */
  getStatecodeDetails: postForRecord<string, StateCodeDetails>(
    '/configkwyx/kwyx/get/statecode/details',
    enrolment('stateCodeDetails'),
  ),
  getSearchResult: post('/sourcekwyxsearch/ben/source/nameSearch/mob2'),
  getSearchResultV1: postForList<FamilySearch, BenFamilyRecord>(
    '/sourcekwyxsearch/ben/source/nameSearch/mob',
    search('familyList'),
  ),
  getSearchResultV2: postForList<
    FamilySearch & { captcha: string; transactionid: Identifier | undefined },
    BenFamilyRecord
  >('/sourcekwyxsearch/ben/source/nameSearch/mob1', search('familyList')),
  generateCaptcha: post<CaptchaSubject & Texts<'role' | 'transactionid'>, SearchCaptcha>(
    '/sourcekwyxsearch/ben/source/generateCaptcha_mob',
    search('searchCaptcha'),
  ),
  benSourceSearch: post('/sourcekwyxsearch/ben/source/search/mob'),
  /** Gives all families that a search finds, as a spreadsheet or a PDF in Base64. */
  fileDownload: post<FamilySearch & { excelPdfFlag: 'ex' | 'Pdf' }, DownloadedList>(
    '/sourcekwyxsearch/excel/download/nameSearch/mob',
    search('downloadedList'),
  ),
  benSourceCheckAadhaar: postForRecord<string, ReuseReply>(
    '/sourcekwyxsearch/ben/source/check/aadhaar/mob',
    aadhaar('reuseReply'),
  ),
  /** Finds the people who have a card with this Aadhaar number. */
  checkUserExist: postForList<string, CardHolder>(
    '/sourcekwyxsearch/ben/source/mob/check/aadhaar',
    aadhaar('cardHolders'),
  ),
  globalCheckAadhaar: post('/sourcekwyxsearch/ben/source/global/check/aadhaar'),
  /** The health profile of a member. It has no fields if there is none. */
  getBeneficiaryData: postForRecord<ProfileOwner, HealthProfile>(
    '/sourcekwyxsearch/beneficiaryData/mob',
    profiles('healthProfile'),
  ),
  addBeneficiaryData: post<ProfileEntry>(
    '/sourcekwyxsearch/addBeneficiary/mob',
    profiles('additionReply'),
  ),
  BeneficiaryDataUpdate: post<ProfileEntry>(
    '/sourcekwyxsearch/update/mob',
    profiles('updateReply'),
  ),
  getSenvoriaNameSearch: sealed<SeniorSearchRequest, readonly BenFamilyRecord[]>(
    postForList(
      '/sourcekwyxsearch/ben/source/nameSearch/yexa/v2',
      search('familyList'),
      openedList,
    ),
  ),
  cardSearch: postForList<CardSearch, BenFamilyRecord>(
    '/searchkwyx/ben/mob/card/search',
    search('familyList'),
  ),
  checkMobileFamilies: postForRecord<FamilyLimit, FamilyLimitReply>(
    '/searchkwyx/ben/checkMobileFamilies/mob',
    enrolment('familyLimitReply'),
  ),
  compareNfsaDetails: post('/enrolmentkwyx/kwyx/compare/nfsa/dtls/mob'),
  fuzzyMatch: post<MatchRequest, Maybe<Identifier>>(
    '/enrolmentkwyx/kwyx/mob/fuzzy/match',
    enrolment('matchReply'),
  ),
  fuzzyMatchYexa: post<MatchRequest, Maybe<Identifier>>(
    '/enrolmentkwyx/kwyx/Yexa/fuzzy/match',
    enrolment('matchReply'),
  ),
  saveEnrolmentDetails: post('/enrolmentkwyx/kwyx/save/enrolmentDetails/mob'),
  saveEnrolmentDetailsV1: post('/enrolmentkwyx/kwyx/save/enrolmentDetails/mob1'),
  saveEnrolmentDetailsV2: postForRecord<Any, EnrolmentReply>(
    '/enrolmentkwyx/kwyx/save/mob/enrolmentDetails',
    enrolment('enrolmentReply'),
  ),
  saveEnrolmentDetailsV3: postForRecord<Any, EnrolmentReply>(
    '/enrolmentkwyx/kwyx/save/cnv/enrolmentDetails/mob2',
    enrolment('enrolmentReply'),
  ),
  getCategoryList: getList<Category>(
    '/enrolmentkwyx/kwyx/getCategorys/mob',
    enrolment('categoryList'),
  ),
  getCategorys: getList<Category>('/enrolmentkwyx/kwyx/getCategorys', enrolment('categoryList')),
  saveEligibility: postForRecord<FamilyEligibilityRequest, FamilyEligibilityReply>(
    '/enrolmentkwyx/kwyx/family/eligibility/mob',
    enrolment('familyEligibilityReply'),
  ),
  getCaptchaForNewMember: post<
    CaptchaSubject & { role: 'user'; transactionid: string },
    CaptchaText
  >('/enrolmentkwyx/kwyx/family/getCaptcha/mob', enrolment('captchaText')),
  saveNewEnrolForms: postForRecord<Any, EnrolmentReply>(
    '/enrolmentkwyx/kwyx/save/family/enrolmentDetails/mob',
    enrolment('enrolmentReply'),
  ),
  checkVsEligibility: sealedFields<
    'aadhaarnbr' | 'ekycDate' | 'familyId' | 'stateCode' | 'transactionid',
    SeniorEligibilityResult
  >(post('/enrolmentkwyx/kwyx/checkVsEligibility', enrolment('eligibilityReply'), openedByLogin)),
  saveYexaEnrolmentDetails: sealed<Any, SeniorEnrolmentReply>(
    postForRecord(
      '/enrolmentkwyx/kwyx/save/family/v3/enrolmentDetails',
      enrolment('seniorEnrolmentReply'),
    ),
  ),
  cardsDownload: postForRecord<CardsRequest, CardsReply>(
    '/downloadcard/cards/download/mob',
    cards('cardsReply'),
  ),
  cardsDownloadYexa: sealed<SeniorCardsRequest, CardsReply>(
    postForRecord('/downloadcard/v2/cards/download', cards('cardsReply'), opened),
  ),
  updateCardDelivery: postForRecord<DeliveryRequest, DeliveryReply>(
    '/carddeliverykwyx/api/kwyx/search/update/delivery/mob',
    cards('deliveryReply'),
  ),
  getDocumentsByStateCode: postForList<DocumentsRequest, DocumentType>(
    '/doclist/documentsByStateCode_mob',
    enrolment('documentTypeList'),
  ),
  newFaceMatchingAPI: client.post('/facematchkwyx/kwyx/facematch/api'),
  aadharValidateMatch: demographicMatch,
  DemoAuth: demographicMatch,
  // This call belongs to DRUX, but it needs the address and the headers of this client.
  getSchemesByEntity: client.post(`${inProduction('/proddrux')}/hbp/get/schemes/by/entity`),
};
