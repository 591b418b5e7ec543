import { constants } from '../settings/constants';
import type { AadhaarInitReply, AadhaarValidateReply } from './aadhaarReplies';
import { accessToken, anonymousToken, beneficiary, fixed, role, user } from './headers';
import { makeClient, schemas } from './http';
import type { MobileCheckReply } from './mobileReplies';
import type { Notification } from './notificationReplies';

const aadhaar = schemas(() => import('./aadhaarReplies'));
const mobile = schemas(() => import('./mobileReplies'));
const notifications = schemas(() => import('./notificationReplies'));

const { post, get, send } = makeClient({
  base: () => constants.base_url_provider,
  rules: [
    fixed({
      Accept: 'application/json, text/plain, */*',
      'Content-Type': 'application/json; charset=UTF-8',
      'Request-Agent': 'mobile',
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

/** A record with these fields; the case screens fill them from what the servers sent. */
type Fields<Names extends string> = Record<Names, unknown>;
type Any = Record<string, unknown>;

type RuleCheck = Fields<
  | 'kovaeid'
  | 'bentype'
  | 'careplanid'
  | 'benid'
  | 'newbornflag'
  | 'providerid'
  | 'procedureids'
  | 'providerruleapplicable'
  | 'providername'
  | 'admissiondate'
  | 'surgerydate'
  | 'dischargedate'
  | 'parententityid'
  | 'gender'
>;
type Registration = Fields<
  | 'name'
  | 'bentype'
  | 'walletamount'
  | 'careplan'
  | 'image'
  | 'programid'
  | 'authentication'
  | 'householdid'
  | 'dateofbirth'
  | 'gender'
  | 'aadhaar'
  | 'ipop'
  | 'permanentaddress'
  | 'communicationaddress'
  | 'sameAsPermanentAddress'
  | 'permanentcontact'
  | 'communicationcontact'
  | 'updateaddress'
  | 'hhid'
  | 'newborn'
  | 'newborndetails'
  | 'newbornadditionaldocuments'
  | 'hospitalid'
  | 'hospitalname'
  | 'registrationdate'
  | 'createdby'
  | 'attendant'
>;
type CaseRecord = Fields<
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
type ClaimAnnexure = Fields<
  | 'stateId'
  | 'cardNo'
  | 'hospName'
  | 'hospId'
  | 'disName'
  | 'stateName'
  | 'refId'
  | 'referralDt'
  | 'admDt'
  | 'disDt'
  | 'caseNo'
  | 'moduleType'
  | 'admType'
  | 'procId'
  | 'ipOp'
  | 'pckgAmt'
  | 'ipOpNo'
  | 'claimInitAmount'
  | 'signature'
  | 'cpdAprAmt'
  | 'acoAprAmt'
  | 'shaAmt'
  | 'tdsAmount'
  | 'recoveryAmt'
  | 'transactionAmount'
  | 'shaapvdt'
  | 'adddate'
  | 'patientname'
  | 'clInitamt'
  | 'totPckAmt'
  | 'totClaimAmt'
  | 'claimAmtInWord'
  | 'year'
  | 'claimSubmitDate'
  | 'recAmt'
  | 'recRemarks'
  | 'proc'
>;
type Amount = Fields<
  | 'registrationid'
  | 'gstapplicable'
  | 'gstpercentage'
  | 'careplanid'
  | 'hospitalid'
  | 'treatments'
  | 'investigations'
  | 'implants'
  | 'drugsandconsumables'
  | 'processtype'
  | 'calculatedamount'
>;

/** The transaction system: what hospitals do with a patient, from the registration to the claim. */
export const riru = {
  countApi: post<Fields<'hospitalid'>>('/provider/provider/V2/beneficiary/count'),
  listApi: post<Any>('/provider/provider/V3/beneficiary/list'),
  listAPIv3: post<Fields<'hospitalid' | 'pagenumber' | 'pagesize' | 'searchcriteria'>>(
    '/provider/provider/V3/beneficiary/list',
  ),
  participantListApi: post<Fields<'participanttype'>>('/provider/provider/participant/fetch'),
  reasonsListAPI:
    post<Fields<'careplanid' | 'process' | 'action' | 'userrole'>>('/payer/hbp/reasonslist'),
  cancelRegistrationAPI: post<Fields<'cancelrequest'>>('/provider/provider/V2/cancel/registration'),
  cancelPreauthAPI: post<Fields<'casenumber' | 'remarks' | 'process' | 'reasoncodes'>>(
    '/provider/provider/claim/process_request',
  ),
  getBeneficiaryData: post<Fields<'participantcode' | 'participantname' | 'id'>>(
    '/provider/provider/V2/verify/beneficiary',
  ),
  checkRulev2: post<RuleCheck>('/provider/provider/V2/checkRule'),
  getFormList: post<Fields<'careplanid' | 'status'>>('/payer/form/ui/form/list'),
  getFormDesignv2: post<Fields<'careplanid' | 'forms' | 'statusid'>>(
    '/payer/form/ui/form/list/design/V2',
  ),
  saveDynamicForms: post<Fields<'registrationid' | 'process' | 'statusid' | 'forms'>>(
    '/provider/provider/V2/ui/dynamicform/save',
  ),
  registerBeneficiary: post<Registration>('/provider/provider/V2/register/beneficiary'),
  getDataFromPincode: post<Fields<'pincode'>>('/payer/hbp/pincode'),
  beneficiaryInfo: post<Fields<'registrationid'>>('/provider/provider/V3/beneficiary/info'),
  attachmentDownload: post<string>('/provider/provider/V2/attachment/download'),
  getActivityLog: get('/provider/provider/activity/log?registrationid=1000007733'),
  getDiagnosisList: post<Fields<'diagnosisdesc'>>('/payer/hbp/get/diagnosis/listby'),
  getSpecialities: post<
    Fields<'careplanid' | 'hospitalid' | 'procedureid' | 'diagnosis' | 'renewalid' | 'bentype'>
  >('/payer/hbp/specialities/v2'),
  getProcedures: post<
    Fields<'bentype' | 'careplanid' | 'hospitalid' | 'specialityid' | 'diagnosis' | 'renewalid'>
  >('/payer/hbp/procedures/v2'),
  getProcedureICHIMaping: post<Fields<'procedurecode'>>('/payer/hbp/get/procedureIchiMpg'),
  getStratifications: post<Fields<'careplanid' | 'hospitalid' | 'procedureid'>>(
    '/payer/hbp/stratifications',
  ),
  getImplants: post<Fields<'careplanid' | 'hospitalid' | 'procedureid'>>('/payer/hbp/implants'),
  getDoctors: post<Fields<'hospitalid' | 'specialities'>>('/payer/hbp/doctors'),
  getHospitalProfileDetails: post<Fields<'careplanid' | 'hospitalid'>>(
    '/payer/hbp/hospital/profile/details',
  ),
  getPreAuthInfo: post<Fields<'registrationid'>>('/provider/provider/preauth/info'),
  getClaimInfo: post<Fields<'registrationid'>>('/provider/provider/claim/info'),
  getInvestigations: post<Fields<'careplanid' | 'hospitalid' | 'process' | 'procedureid'>>(
    '/payer/hbp/investigations',
  ),
  calculateAmount: post<Amount>('/provider/provider/V2/calculate/amount'),
  calculateClaimAmount: post<Omit<Amount, 'processtype'>>(
    '/provider/provider/V2/calculateclaimamount',
  ),
  getDynamicFormInfov3: post<Fields<'registrationid' | 'referenceid' | 'view'>>(
    '/provider/provider/V3/ui/dynamicform/info',
  ),
  getPatientHistory: (benId: string): Promise<unknown> =>
    send('GET', `/provider/provider/patientHistory?benId=${encodeURIComponent(benId)}`),
  getPatientHistoryData: post<Fields<'benid' | 'hospitalid' | 'consent'>>(
    '/provider/provider/V2/patienthistory',
  ),
  fetchDependentconfig: post<
    Fields<'careplanid' | 'statusid' | 'formid' | 'groupId' | 'fieldid' | 'value'>
  >('/payer/form/V1/fetch/dependentconfig'),
  preauthSubmit: post<
    CaseRecord & Fields<'referraldetails' | 'ruleResponse' | 'isaadhaarauthenticated'>
  >('/provider/provider/V3/preauth/submit'),
  dischargeSubmit: post<
    Fields<
      | 'registrationid'
      | 'status_description'
      | 'deathdate'
      | 'dischargedate'
      | 'dischargesubtype'
      | 'stage'
      | 'dischargetype'
      | 'drugsandconsumables'
    >
  >('/provider/provider/discharge'),
  getDiagnostics: post<string>('/payer/hbp/get/snomed/diagnostics'),
  getDrugs: post<string>('/payer/hbp/get/snomed/drugs'),
  getFormulation: post<string | number>('/payer/hbp/get/snomed/formulation'),
  getSnomedImplants: post<string>('/payer/hbp/get/snomed/implants'),
  getConsumables: post<string>('/payer/hbp/get/snomed/consumables'),
  saveDRGForms: post<Any[]>('/provider/drg/api/saveDrgTransactionDtls'),
  submitClaim: post<CaseRecord>('/provider/provider/claim/submit'),
  generatePatra: post<
    Fields<'name' | 'programid' | 'packagecode' | 'hospitalid' | 'hospitalname' | 'action'>
  >('/provider/provider/generate/patra'),
  getGstdetails: post<Fields<'policyid' | 'hospitalid'>>('/payer/hbp/gstdetails'),
  getShaannexureIPDF: post<ClaimAnnexure>('/payer/payer/pdf/shaannexureI'),
  getNotificationMessages: post<
    Fields<'pagenumber' | 'pagesize' | 'application' | 'userid' | 'role' | 'status' | 'entityid'>,
    Notification[]
  >('/provider/notification/getmessages', notifications('notifications')),
  updatemessages: post<
    Fields<'updatestatus' | 'currentstatus' | 'application' | 'userid' | 'role' | 'messages'>
  >('/provider/notification/updatemessages'),
  preauthDraftSave: post<CaseRecord>('/provider/provider/preauth/draft'),
  getRefferralDetails: post<Fields<'referral_Id'>>('/provider/referral/api/getRefferralDetails'),
  getWellnessCenterDtls: post<Fields<'city'>>('/provider/referral/api/getWellnessCenterDtls'),
  getErupiTransaction: post<Fields<'caseNo'>>('/payer/erupi/getErupiTransaction'),
  updateDetails: post<
    Fields<
      | 'investigationname'
      | 'investigationid'
      | 'investigationcode'
      | 'amount'
      | 'maxmultiplier'
      | 'quantity'
      | 'patientid'
    >
  >('/provider/payer/erupi/updateDetails'),
  getCaseno: post<Fields<'registrationId' | 'careplanId' | 'providerid'>>('/payer/payer/getCaseno'),
  storeLoginLogoutDetailsProvider: post<Any>(
    '/kwyx/authService/kwyx/auth/audit/storeLoginLogoutDetails',
  ),
  mobileCheckRiru: post<
    Fields<'transactionid' | 'mobileNumber' | 'forgotPasswordflag'>,
    MobileCheckReply
  >('/kwyx/drux/drux/mobile/checkvexo', mobile('mobileCheckReply')),
  verifyNewMobile: post<Fields<'mobileotp' | 'transactionid'>>(
    '/kwyx/drux/drux/mobile/verifyNewMobileNumbervexo',
  ),
  getlistOfLGD: post<Any>('/kwyx/configkwyx/kwyx/v1/getlistOfLGD'),
  aadhaarAuthInit: post<Fields<'aadhaarNumber' | 'authType' | 'authMode'>, AadhaarInitReply>(
    '/kwyx/authService/v4/auth/aadhaar/init',
    aadhaar('aadhaarInitReply'),
  ),
  aadhaarAuthValidate: post<
    Fields<'txn' | 'aadhaarNumber' | 'token' | 'authType' | 'authMode' | 'captcha'>,
    AadhaarValidateReply
  >('/kwyx/authService/v4/auth/aadhaar/validate', aadhaar('aadhaarValidateReply')),
};
