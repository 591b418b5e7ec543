/*
 * Builds the calls to the hospitals' case system and gathers them in the one object `riru`. A
 * single client supplies `post`, which adds the headers that its rules take from the state. Around
 * it, `postForList` and `postForRecord` even out answers that may be missing, `postForForms` picks
 * the forms out of a record, and `postStep` marks the lists of cases as outdated after a failure.
 * These helpers run while `riru` is being built, so as constants they must stay above it. A call
 * without a schema has an answer of no described shape.
 */
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { constants } from '@/settings/constants';
import { entriesOf } from '@/settings/helpers';
import type { FileAttachment, Identifier, Listed, Maybe } from '@/settings/records';
import { codeCall } from './codes';
import { CallFailure } from './failures';
import { accessToken, anonymousToken, beneficiary, fixed, mobileJson, role, user } from './headers';
import { type Call, listCall, makeClient, recordCall, type Schema, schemas } from './http';
import type { AadhaarInitReply, AadhaarValidateReply } from './replies/aadhaarReplies';
import type {
  AmountDetails,
  CareTeamMember,
  CasePerson,
  Diagnosis,
  ErupiVoucher,
  HospitalProfile,
  Ichi,
  Implant,
  Investigation,
  PastHistoryEntry,
  Procedure,
  ReferralLookupResult,
  SnomedTerm,
  Speciality,
  StoredRequest,
  Stratification,
  WellnessCenter,
} from './replies/caseReplies';
import type { DependentFields, DynamicForm, FormList } from './replies/formReplies';
import type {
  AgenciesReply,
  Agency,
  BeneficiarySearchRecord,
  CasesPage,
  Counts,
  PincodeEntry,
  Reasons,
} from './replies/hospitalReplies';
import type { CodeReply } from './replies/mobileReplies';
import type { Notification } from './replies/notificationReplies';

/**
 * The arrow function puts off the `import()` until `schemas` runs it, and the `import type` lines
 * above leave nothing at run time, so this file doesn't load the schemas by itself. A schema is
 * then picked by the name of its export, as in `aadhaar('aadhaarInitReply')`. If an export is
 * renamed, that text must change with it.
 */
const aadhaar = schemas(() => import('./replies/aadhaarReplies'));
const mobile = schemas(() => import('./replies/mobileReplies'));
/**
 * Several calls share a schema from here: `storedReply` serves both `getPreAuthInfo` and
 * `getClaimInfo`, and `snomedTerms` serves four lists. A stricter field in one of them affects
 * every call that uses it.
 */
const cases = schemas(() => import('./replies/caseReplies'));
const forms = schemas(() => import('./replies/formReplies'));
/**
 * `casesReply` goes to plain `post` in `listAPIv3`, so that caller gets null or a sentence as it
 * came and must deal with it. `countsReply` and `reasonsReply` go through `postForRecord` instead.
 */
const hospital = schemas(() => import('./replies/hospitalReplies'));
const notifications = schemas(() => import('./replies/notificationReplies'));

/**
 * The last rules depend on the state. `source` is sent only once a user id is known.
 * `parentEntityIDs` may be an array or a record: with `[]` the `pid` is undefined, and with `{
 * entityId: 7 }` it is 7. The check for an array must stay, because an array has no `entityId` to
 * read.
 */
const { post } = makeClient({
  base: () => constants.base_url_provider,
  rules: [
    fixed({
      ...mobileJson,
      Appname: constants.App_Name_Riru_Provider,
    }),
    anonymousToken,
    accessToken,
    user,
    ({ decryptResponse }) => (decryptResponse.userid ? { source: 'internal' } : {}),
    beneficiary((state) => state.benSelectedStateCode),
    role(({ parentEntityIDs }) => ({
      pid: Array.isArray(parentEntityIDs) ? undefined : parentEntityIDs.entityId,
      hid: '0',
    })),
  ],
});

/**
 * A call that takes a case to its next step. Even if the call fails, the case may have changed: the answer was lost, or
 * somebody else was faster. So the lists of cases load again, or they would show the old state.
 */
const postStep =
  <Request>(path: string): Call<Request, unknown> =>
  (request) =>
    post<Request>(path)(request).catch((error: unknown) => {
      // Offline is the one failure after which the case can't have changed, because nothing was
      // sent. A refusal with status 400 still counts as a possible change, and so does an error
      // that isn't a `CallFailure`.
      if (!(error instanceof CallFailure && error.kind === 'offline')) {
        // This runs before the error goes on, so the flag is already set when the caller handles
        // the failure. After a success nothing here touches the flag.
        store.dispatch(actions.saveRefreshDashboard(true));
      }
      // Without this the promise would resolve with undefined, and a screen would take a failed
      // step for a finished one.
      throw error;
    });

/** These make the calls whose answer is a list, or a record that may be missing. */
const postForList = <Request, Item>(path: string, schema: Schema<Listed<Item>>) =>
  listCall(post<Request, Listed<Item>>(path, schema));
/**
 * The schema lets a text through, but `Reply extends object` keeps it out of the result's own
 * type, so callers can take fields from the result at once. The fields themselves may still be
 * null.
 */
const postForRecord = <Request, Reply extends object>(
  path: string,
  schema: Schema<Maybe<Reply | string>>,
) => recordCall(post<Request, Maybe<Reply | string>>(path, schema));

/**
 * A call that gives the forms in its answer. The app reads nothing else of it. If the answer has no list of forms, not
 * even an empty one, the result is `none`.
 */
const postForForms = <None>(path: string, none: None): Call<Any, readonly DynamicForm[] | None> => {
  // The call is made once, when `riru` is built, and every later request uses it again.
  const call = postForRecord<Any, { forms?: Listed<DynamicForm> }>(path, forms('formsReply'));
  return async (request) => {
    const { forms: found } = await call(request);
    // Null and undefined both give `none`, but "" is an empty list and goes on to `entriesOf`. So
    // `{ forms: null }` gives `none` and `{ forms: '' }` gives no entries. The difference matters
    // for `getDynamicFormInfov3`, whose `none` is undefined. For `getFormDesignv2` it is an empty
    // list anyway.
    return (found ?? undefined) === undefined ? none : entriesOf(found);
  };
};

/**
 * A request whose fields aren't described. An object typed by an `interface` doesn't fit, because
 * TypeScript gives interfaces no implicit index signature, while one typed by a `type` alias does.
 */
type Any = Readonly<Record<string, unknown>>;

/** A record with these fields. Their values come from earlier answers of the servers. */
type Fields<Names extends string> = Record<Names, unknown>;

/** A claim, with the fields that its screen always sends. The screen may add others. */
type ClaimRecord = Fields<
  | 'requestid'
  | 'isenhancedorresubmitted'
  | 'encounter'
  | 'diagnosis'
  | 'careteam'
  | 'treatments'
  | 'investigations'
  | 'implants'
  | 'casenumber'
  | 'amount'
  | 'remarks'
  | 'surgerydate'
  | 'admissiondate'
  | 'admissiontype'
  | 'newBornflag'
  | 'erupi'
>;

interface CaseQuery {
  hospitalid: Maybe<Identifier>;
  /** The number of the page. The first one is 1. */
  pagenumber: number;
  /**
   * The page number has a meaning only together with this size: with 10 cases a page, page 3 holds
   * cases 21 to 30. Keep it the same while paging, or cases are skipped or shown twice.
   */
  pagesize: number;
  /**
   * The type admits exactly one criterion, and only its `value` can vary, so two statuses need two
   * calls. A `status` from the counts may be null and must be checked before it is used here.
   */
  searchcriteria: [{ key: 'status'; value: Identifier; operation: 'Equal' }];
}

/**
 * RIRU is the system of the hospitals' cases, from the registration of a patient to the claim. A call has types for its
 * request and its answer as soon as a screen needs it.
 */
export const riru = {
  countApi: postForRecord<{ hospitalid: Maybe<Identifier> }, Counts>(
    '/provider/provider/V2/beneficiary/count',
    hospital('countsReply'),
  ),
  listApi: post('/provider/provider/V3/beneficiary/list'),
  listAPIv3: post<CaseQuery, Maybe<CasesPage | string>>(
    '/provider/provider/V3/beneficiary/list',
    hospital('casesReply'),
  ),
  participantListApi: post<{ participanttype: 'PAYER' }, AgenciesReply>(
    '/provider/provider/participant/fetch',
    hospital('agenciesReply'),
  ),
  reasonsListAPI: postForRecord<Fields<'careplanid' | 'process' | 'action' | 'userrole'>, Reasons>(
    '/payer/hbp/reasonslist',
    hospital('reasonsReply'),
  ),
  cancelRegistrationAPI: postStep<Fields<'cancelrequest'>>(
    '/provider/provider/V2/cancel/registration',
  ),
  cancelPreauthAPI: postStep<Fields<'casenumber' | 'remarks' | 'process' | 'reasoncodes'> & Any>(
    '/provider/provider/claim/process_request',
  ),
  getBeneficiaryData: postForList<Partial<Agency> & { id: string }, BeneficiarySearchRecord>(
    '/provider/provider/V2/verify/beneficiary',
    hospital('beneficiaries'),
  ),
  checkRulev2: post<Any, Maybe<{ message?: Maybe<string> }>[]>(
    '/provider/provider/V2/checkRule',
    hospital('ruleResults'),
  ),
  getFormList: postForRecord<{ careplanid: Maybe<Identifier>; status: number }, FormList>(
    '/payer/form/ui/form/list',
    forms('formListReply'),
  ),
  getFormDesignv2: postForForms('/payer/form/ui/form/list/design/V2', []),
  saveDynamicForms: post<
    { registrationid: Maybe<Identifier>; process: '' | 'FORM'; statusid: number } & {
      forms: readonly DynamicForm[];
    }
  >('/provider/provider/V2/ui/dynamicform/save'),
  registerBeneficiary: postStep<Any>('/provider/provider/V2/register/beneficiary'),
  getDataFromPincode: postForList<{ pincode: string }, PincodeEntry>(
    '/payer/hbp/pincode',
    hospital('pincodeEntries'),
  ),
  beneficiaryInfo: postForRecord<{ registrationid: Maybe<Identifier> }, CasePerson>(
    '/provider/provider/V3/beneficiary/info',
    cases('personReply'),
  ),
  attachmentDownload: postForRecord<unknown, FileAttachment>(
    '/provider/provider/V2/attachment/download',
    cases('attachmentReply'),
  ),
  getDiagnosisList: postForRecord<
    { diagnosisdesc: string },
    { results?: Listed<Diagnosis> | string }
  >('/payer/hbp/get/diagnosis/listby', cases('diagnosesReply')),
  getSpecialities: postForList<Any, Speciality>(
    '/payer/hbp/specialities/v2',
    cases('specialities'),
  ),
  getProcedures: postForList<Any, Procedure>('/payer/hbp/procedures/v2', cases('procedures')),
  getProcedureICHIMaping: postForList<Any, Ichi>(
    '/payer/hbp/get/procedureIchiMpg',
    cases('ichiCodes'),
  ),
  getStratifications: postForList<Any, Stratification>(
    '/payer/hbp/stratifications',
    cases('stratifications'),
  ),
  getImplants: postForList<Any, Implant>('/payer/hbp/implants', cases('implants')),
  getDoctors: postForList<Any, CareTeamMember>('/payer/hbp/doctors', cases('doctors')),
  getHospitalProfileDetails: postForRecord<Any, HospitalProfile>(
    '/payer/hbp/hospital/profile/details',
    cases('hospitalReply'),
  ),
  getPreAuthInfo: postForRecord<{ registrationid: Maybe<Identifier> }, StoredRequest>(
    '/provider/provider/preauth/info',
    cases('storedReply'),
  ),
  getClaimInfo: postForRecord<{ registrationid: Maybe<Identifier> }, StoredRequest>(
    '/provider/provider/claim/info',
    cases('storedReply'),
  ),
  getInvestigations: postForList<Any, Investigation>(
    '/payer/hbp/investigations',
    cases('investigations'),
  ),
  calculateAmount: postForRecord<Any, AmountDetails>(
    '/provider/provider/V2/calculate/amount',
    cases('amountReply'),
  ),
  calculateClaimAmount: postForRecord<Any, AmountDetails>(
    '/provider/provider/V2/calculateclaimamount',
    cases('amountReply'),
  ),
  getDynamicFormInfov3: postForForms('/provider/provider/V3/ui/dynamicform/info', undefined),
  getPatientHistoryData: postForList<Any, PastHistoryEntry>(
    '/provider/provider/V2/patienthistory',
    cases('pastCases'),
  ),
  fetchDependentconfig: postForRecord<Any, { configurations?: Listed<DependentFields> }>(
    '/payer/form/V1/fetch/dependentconfig',
    forms('dependentReply'),
  ),
  preauthSubmit: postStep<Any>('/provider/provider/V3/preauth/submit'),
  dischargeSubmit: postStep<Any>('/provider/provider/discharge'),
  getDiagnostics: postForList<string, SnomedTerm>(
    '/payer/hbp/get/snomed/diagnostics',
    cases('snomedTerms'),
  ),
  getDrugs: postForList<string, SnomedTerm>('/payer/hbp/get/snomed/drugs', cases('snomedTerms')),
  getFormulation: postForList<string, Identifier>(
    '/payer/hbp/get/snomed/formulation',
    cases('formulations'),
  ),
  getSnomedImplants: postForList<string, SnomedTerm>(
    '/payer/hbp/get/snomed/implants',
    cases('snomedTerms'),
  ),
  getConsumables: postForList<string, SnomedTerm>(
    '/payer/hbp/get/snomed/consumables',
    cases('snomedTerms'),
  ),
  saveDRGForms: post<readonly object[]>('/provider/drg/api/saveDrgTransactionDtls'),
  submitClaim: postStep<ClaimRecord>('/provider/provider/claim/submit'),
  generatePatra: postForRecord<Any, FileAttachment>(
    '/provider/provider/generate/patra',
    cases('attachmentReply'),
  ),
  getGstdetails: postForList<Any, { gstpercentage?: Maybe<Identifier> }>(
    '/payer/hbp/gstdetails',
    cases('gstRows'),
  ),
  getShaannexureIPDF: post('/payer/payer/pdf/shaannexureI'),
  getNotificationMessages: postForList<
    Fields<'pagenumber' | 'pagesize' | 'application' | 'userid' | 'role' | 'status' | 'entityid'>,
    Notification
  >('/provider/notification/getmessages', notifications('notifications')),
  updatemessages: post<
    Fields<'updatestatus' | 'currentstatus' | 'application' | 'userid' | 'role' | 'messages'>
  >('/provider/notification/updatemessages'),
  preauthDraftSave: post<Any>('/provider/provider/preauth/draft'),
  getRefferralDetails: postForRecord<{ referral_Id: string }, ReferralLookupResult>(
    '/provider/referral/api/getRefferralDetails',
    cases('referralReply'),
  ),
  getWellnessCenterDtls: postForList<{ city: null }, WellnessCenter>(
    '/provider/referral/api/getWellnessCenterDtls',
    cases('wellnessCenters'),
  ),
  getErupiTransaction: postForList<{ caseNo: Identifier }, ErupiVoucher>(
    '/payer/erupi/getErupiTransaction',
    cases('erupiVouchers'),
  ),
  updateDetails: post<Any>('/provider/payer/erupi/updateDetails'),
  getCaseno: postForRecord<
    Fields<'registrationId' | 'careplanId' | 'providerid'>,
    { caseno?: Maybe<Identifier> }
  >('/payer/payer/getCaseno', cases('caseNumber')),
  storeLoginLogoutDetailsProvider: post(
    '/kwyx/authService/kwyx/auth/audit/storeLoginLogoutDetails',
  ),
  mobileCheckRiru: codeCall(
    post<
      Fields<'transactionid' | 'mobileNumber' | 'forgotPasswordflag'>,
      Maybe<CodeReply | string>
    >('/kwyx/drux/drux/mobile/checkvexo', mobile('maybeCode')),
  ),
  verifyNewMobile: post<Fields<'mobileotp' | 'transactionid'>>(
    '/kwyx/drux/drux/mobile/verifyNewMobileNumbervexo',
  ),
  getlistOfLGD: post('/kwyx/configkwyx/kwyx/v1/getlistOfLGD'),
  aadhaarAuthInit: post<Fields<'aadhaarNumber' | 'authType' | 'authMode'>, AadhaarInitReply>(
    '/kwyx/authService/v4/auth/aadhaar/init',
    aadhaar('aadhaarInitReply'),
  ),
  aadhaarAuthValidate: post<
    Fields<'txn' | 'aadhaarNumber' | 'token' | 'authType' | 'authMode' | 'captcha'>,
    AadhaarValidateReply
  >('/kwyx/authService/v4/auth/aadhaar/validate', aadhaar('aadhaarValidateReply')),
};
