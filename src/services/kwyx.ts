import type { DecryptResponse } from '../Store/records';
import { constants } from '../settings/constants';
import type { BenFamilyRecord, Identifier, LgdEntry, Maybe } from '../settings/records';
import type { AadhaarInitReply, AadhaarValidateReply, ReuseReply } from './aadhaarReplies';
import type { CardsReply, DeliveryReply } from './cardReplies';
import type { DocumentType, EnrolmentReply, FamilyLimitReply, Relation } from './enrolmentReplies';
import { accessToken, anonymousToken, beneficiary, fixed, onPath, role, user } from './headers';
import { type Call, makeClient, type Schema, schemas } from './http';
import type { CheckReply, InitReply } from './loginReplies';
import type { ActiveTabs, MasterScheme, Scheme, SearchCaptcha, SearchType } from './searchReplies';
import { trace } from './trace';

const client = makeClient({
  base: () => constants.base_url,
  rules: [
    fixed({
      Accept: 'application/json, text/plain, */*',
      'Content-Type': 'application/json; charset=UTF-8',
      'Request-Agent': 'mobile',
      appname: constants.App_Name,
    }),
    onPath('/userauth/auth/omed/poiu/2.5', () => ({}), anonymousToken),
    accessToken,
    user,
    beneficiary((state) => state.benSelectedStateCode),
    role(),
    // The audit counts a login for the system that was chosen, not for this app.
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
): Call<Request, Reply> => client.post(inProduction('/prodkwyx') + path, schema);
const get = <Reply = unknown>(path: string, schema?: Schema<Reply>): (() => Promise<Reply>) =>
  client.get(inProduction('/prodkwyx') + path, schema);

const login = schemas(() => import('./loginReplies'));
const aadhaar = schemas(() => import('./aadhaarReplies'));
const search = schemas(() => import('./searchReplies'));
const enrolment = schemas(() => import('./enrolmentReplies'));
const cards = schemas(() => import('./cardReplies'));

/** A record whose fields are all texts. */
type Texts<Names extends string> = Record<Names, string>;
type Any = Record<string, unknown>;

const property = post<Texts<'key' | 'statecode' | 'schemeCode'>>(
  '/configkwyx/kwyx/get/config/properties',
);
const appProperty = (key: string) => () => property({ key, statecode: '0', schemeCode: 'APP' });

/** Districts of a state, sub-districts or towns of a district, villages or wards of these. */
export interface PlacesRequest {
  lgdtype: 'ST' | `${'DT' | 'SD'}-${'R' | 'U'}`;
  state: string;
  grandparentcd?: string;
  parentcd: string;
}

/** Where the search will be made that a captcha is for. */
export interface CaptchaSubject {
  stateCode: string | null;
  schemeCode: string | undefined;
}

export interface FamilySearch {
  stateCd: string | null;
  districtCd: string;
  /** Missing where a scheme below the chosen one is still to be chosen. */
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
  /** Of the authentication that allows it. */
  transactionId: Identifier;
}

export interface DeliveryRequest {
  /** The numbers of the cards. */
  programIds: Maybe<Identifier>[];
  /** In Base64, of the receiver with the cards. */
  photo: string | null;
  schemeCd: string;
  stateCd: string;
  authDtls: { userProgramId: Maybe<Identifier>; authMode: string | undefined; txn: Identifier };
}

type DemographicRecord = Texts<
  | 'aadhaar'
  | 'dob'
  | 'mobile'
  | 'gender'
  | 'name'
  | 'email'
  | 'guardian'
  | 'pincode'
  | 'appName'
  | 'pi'
  | 'pa'
  | 'pfa'
>;

/** Whom a list has, to be compared with the person whose e-KYC `txnId` names. */
export interface MatchRequest {
  statecode: Maybe<Identifier>;
  nameby: string;
  /** In whole years; 0 where it is not known. */
  ageby: number;
  genderby: string;
  fnameby: string;
  doccontent: '';
  txnId: Identifier;
  ekycDate: Identifier;
  familyId: Identifier;
}

/** Whether a mobile number may serve one more member of a family. */
export interface FamilyLimit {
  familyid: Maybe<Identifier>;
  statecd: string;
  mobileno: string;
  schemecd: Maybe<string>;
}

interface DocumentsRequest {
  state_code: Maybe<Identifier>;
  scheme_code: Maybe<string>;
  process: 'add member';
}

type HealthProfile = Texts<
  | 'benId'
  | 'family_id'
  | 'member_id'
  | 'scheme_code'
  | 'state_cd'
  | 'ben_email_id'
  | 'weight'
  | 'height'
  | 'blood_group'
> & { other_json_obj: Any };

/** The identification system: who is who, and whose cards are whose. */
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
    Texts<
      'transactionid' | 'txn' | 'aadhaarNumber' | 'token' | 'authType' | 'authMode' | 'captcha'
    >,
    AadhaarValidateReply
  >('/authService/v2/auth/aadhaar/validate', aadhaar('aadhaarValidateReply')),
  getConfigProperties: appProperty('mobileAppVersion'),
  getIsAppActive: appProperty('isAppActive'),
  checkEnrollEligibility: property,
  getSchemeV3list: post<Any>('/configkwyx/kwyx/get/schemes/mob/list'),
  getSchemelist: post<{ statecode: string; scheme?: string }, Maybe<Scheme[]>>(
    '/configkwyx/kwyx/get/schemes/list/mob',
    search('schemeList'),
  ),
  getMasterSchemelist: post<Record<string, never>, Maybe<MasterScheme[]>>(
    '/configkwyx/kwyx/V5/get/schemes/master/list',
    search('masterSchemeList'),
  ),
  getlistOfLGD: post<PlacesRequest, Maybe<LgdEntry[]>>(
    '/configkwyx/kwyx/mob/getlistOfLGD',
    search('placeList'),
  ),
  getRelationList: get<Maybe<Relation[]>>(
    '/configkwyx/kwyx/getRelations/mob?req=1',
    enrolment('relationList'),
  ),
  getActiveStateList: get('/configkwyx/kwyx/get/activeStates/details/mob', search('stateList')),
  getSearchByList: post<Texts<'schemeCd' | 'stateCd'>, Maybe<SearchType[]>>(
    '/configkwyx/kwyx/get/search/params/mob',
    search('searchTypeList'),
  ),
  getActiveTabs: post<Texts<'stateCd' | 'sourceId' | 'role'>, ActiveTabs>(
    '/configkwyx/kwyx/v2/get/source/config/properties',
    search('activeTabs'),
  ),
  getEnrollScheme: post<Texts<'statecode'>>('/configkwyx/kwyx/get/schemes/enroll/list/mob'),
  getMatchScoreLimit: post<Texts<'dist_cd' | 'schemeCode' | 'statecode'>>(
    '/configkwyx/kwyx/get/matchscorelimit',
  ),
  getStatecodeDetails: post<string>('/configkwyx/kwyx/get/statecode/details'),
  getSearchResult: post<Any>('/sourcekwyxsearch/ben/source/nameSearch/mob2'),
  getSearchResultV1: post<FamilySearch, Maybe<BenFamilyRecord[]>>(
    '/sourcekwyxsearch/ben/source/nameSearch/mob',
    search('familyList'),
  ),
  /** The captcha's own id is missing where its picture could not be had. */
  getSearchResultV2: post<
    FamilySearch & { captcha: string; transactionid: Identifier | undefined },
    Maybe<BenFamilyRecord[]>
  >('/sourcekwyxsearch/ben/source/nameSearch/mob1', search('familyList')),
  generateCaptcha: post<CaptchaSubject & Texts<'role' | 'transactionid'>, SearchCaptcha>(
    '/sourcekwyxsearch/ben/source/generateCaptcha_mob',
    search('searchCaptcha'),
  ),
  benSourceSearch: post<Any>('/sourcekwyxsearch/ben/source/search/mob'),
  fileDownload: post<FamilySearch & { excelPdfFlag: string }>(
    '/sourcekwyxsearch/excel/download/nameSearch/mob',
  ),
  benSourceCheckAadhaar: post<string, ReuseReply>(
    '/sourcekwyxsearch/ben/source/check/aadhaar/mob',
    aadhaar('reuseReply'),
  ),
  checkUserExist: post<string>('/sourcekwyxsearch/ben/source/mob/check/aadhaar'),
  globalCheckAadhaar: post<unknown>('/sourcekwyxsearch/ben/source/global/check/aadhaar'),
  getBeneficiaryData: post<Texts<'family_id' | 'member_id' | 'scheme_code' | 'state_cd'>>(
    '/sourcekwyxsearch/beneficiaryData/mob',
  ),
  addBeneficiaryData: post<HealthProfile>('/sourcekwyxsearch/addBeneficiary/mob'),
  BeneficiaryDataUpdate: post<HealthProfile>('/sourcekwyxsearch/update/mob'),
  getSenvoriaNameSearch: post<string>('/sourcekwyxsearch/ben/source/nameSearch/yexa/v2'),
  cardSearch: post<CardSearch, Maybe<BenFamilyRecord[]>>(
    '/searchkwyx/ben/mob/card/search',
    search('familyList'),
  ),
  checkMobileFamilies: post<FamilyLimit, FamilyLimitReply>(
    '/searchkwyx/ben/checkMobileFamilies/mob',
    enrolment('familyLimitReply'),
  ),
  compareNfsaDetails: post<Any>('/enrolmentkwyx/kwyx/compare/nfsa/dtls/mob'),
  fuzzyMatch: post<MatchRequest, Identifier>(
    '/enrolmentkwyx/kwyx/mob/fuzzy/match',
    enrolment('matchReply'),
  ),
  fuzzyMatchYexa: post<MatchRequest>('/enrolmentkwyx/kwyx/Yexa/fuzzy/match'),
  saveEnrolmentDetails: post<Any>('/enrolmentkwyx/kwyx/save/enrolmentDetails/mob'),
  saveEnrolmentDetailsV1: post<Any>('/enrolmentkwyx/kwyx/save/enrolmentDetails/mob1'),
  saveEnrolmentDetailsV2: post<Any, EnrolmentReply>(
    '/enrolmentkwyx/kwyx/save/mob/enrolmentDetails',
    enrolment('enrolmentReply'),
  ),
  saveEnrolmentDetailsV3: post<Any, EnrolmentReply>(
    '/enrolmentkwyx/kwyx/save/cnv/enrolmentDetails/mob2',
    enrolment('enrolmentReply'),
  ),
  getCategoryList: get('/enrolmentkwyx/kwyx/getCategorys/mob'),
  getCategorys: get('/enrolmentkwyx/kwyx/getCategorys'),
  saveEligibility: post<Any>('/enrolmentkwyx/kwyx/family/eligibility/mob'),
  getCaptchaForNewMember: post<Texts<'role' | 'schemeCode' | 'stateCode' | 'transactionid'>>(
    '/enrolmentkwyx/kwyx/family/getCaptcha/mob',
  ),
  saveNewEnrolForms: post<Any>('/enrolmentkwyx/kwyx/save/family/enrolmentDetails/mob'),
  checkVsEligibility: post<
    Texts<'aadhaarnbr' | 'ekycDate' | 'familyId' | 'stateCode' | 'transactionid'>
  >('/enrolmentkwyx/kwyx/checkVsEligibility'),
  saveYexaEnrolmentDetails: post<string>('/enrolmentkwyx/kwyx/save/family/v3/enrolmentDetails'),
  cardsDownload: post<CardsRequest, CardsReply>(
    '/downloadcard/cards/download/mob',
    cards('cardsReply'),
  ),
  cardsDownloadYexa: post<string>('/downloadcard/v2/cards/download'),
  updateCardDelivery: post<DeliveryRequest, DeliveryReply>(
    '/carddeliverykwyx/api/kwyx/search/update/delivery/mob',
    cards('deliveryReply'),
  ),
  getDocumentsByStateCode: post<DocumentsRequest, Maybe<DocumentType[]>>(
    '/doclist/documentsByStateCode_mob',
    enrolment('documentTypeList'),
  ),
  newFaceMatchingAPI: client.post<Any>('/facematchkwyx/kwyx/facematch/api'),
  aadharValidateMatch: post<DemographicRecord>('/userauth/auth/omed/poiu/2.5'),
  DemoAuth: post<DemographicRecord>('/userauth/auth/omed/poiu/2.5'),
  // A route of the user-management system, reached through this client.
  getSchemesByEntity: client.post<Any>(`${inProduction('/proddrux')}/hbp/get/schemes/by/entity`),
};
