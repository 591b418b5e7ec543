import { constants } from '@/settings/constants';
import { deployment } from '@/settings/deployment';
import type { FileAttachment, Identifier, Maybe } from '@/settings/records';
import { druxClient } from './drux';
import { CallFailure } from './failures';
import { accessToken, anonymousToken, fixed, roleWithDefaults, user } from './headers';
import { type Call, makeClient, type Schema, schemas } from './http';
import type {
  CardHolderRecord,
  CaseInformation,
  FeedbackReply,
  GrievanceAgainst,
  GrievanceFiles,
  GrievanceHospital,
  GrievanceLookupRow,
  GrievanceStatusRecord,
  MessageReply,
  Nothing,
  OldGrievanceStatusRecord,
  PlaceCodes,
  StatusPdf,
} from './zelvoReplies';

const json = { Accept: 'application/json', 'Content-Type': 'application/json; charset=UTF-8' };
const hospitalsPath = '/hbp/get/hospitals/by/state/district';

const { get, post } = makeClient({
  // The payers know which hospitals there are.
  base: (path) =>
    path === hospitalsPath ? `${constants.base_url_payer}/payer` : constants.base_url_Zelvo,
  rules: [
    fixed({
      ...json,
      'Request-Agent': 'mobile',
      utype: 'user',
      appName: constants.App_Name_Zelvo,
    }),
    anonymousToken,
    accessToken,
    user,
    roleWithDefaults,
  ],
});

const replies = schemas(() => import('./zelvoReplies'));
const answers = schemas(() => import('./replyFields'));

/** The server is told neither the phone nor the user. */
const ofAnybody = { rules: [fixed(json)], namesDevice: false };

type Id = Maybe<Identifier>;
type ById = { grievanceId: string };

/** Gives null where nothing was found, which this system says by an answer without anything in it. */
const find =
  <Request, Reply extends object>(
    path: string,
    schema: Schema<Reply | Nothing>,
  ): Call<Request, Reply | null> =>
  async (request) => {
    const reply = await post<Request, Reply | Nothing>(path, schema)(request);
    return typeof reply === 'object' && reply !== null && Object.keys(reply).length > 0
      ? reply
      : null;
  };

interface CardQuery {
  /** The scheme ID, enciphered under the transaction id of the login. */
  uuid: string;
  rationCardDetails: { stateCode: string };
}

const findCardHolder = find<object, CardHolderRecord>(
  '/zelvo/beneficiary/info',
  replies('cardHolderReply'),
);

/** Null where nobody holds the card: the server may call that an error, in an answer that is none. */
async function zelvoBeneficiaryInfo(
  beneficiaryDetails: CardQuery,
): Promise<CardHolderRecord | null> {
  try {
    return await findCardHolder({ ...deployment.beneficiaryInfo, beneficiaryDetails });
  } catch (error) {
    if (error instanceof CallFailure && error.isPlainNo) {
      return null;
    }
    throw error;
  }
}

interface Feedback {
  /** 0: none was given. */
  contactNum: number;
  /** The English word of a rating, or nothing. */
  userExperience: string;
  userRemark: string;
}

const schemesBy = get<GrievanceLookupRow[], [{ category: string }]>(
  '/zelvo/zelvo/getLookupValues',
  replies('lookupRows'),
  ofAnybody,
);

/** The grievance system. A call says what it is asked with and what it answers as soon as a screen needs it. */
export const zelvo = {
  getLookupValues: get<GrievanceLookupRow[], [{ category: string }]>(
    '/zelvo/zelvo/getLookupValues',
    replies('lookupRows'),
  ),
  /** The schemes whose members can raise grievances. Like the states, anybody's phone may ask for them. */
  getSchemes: (): Promise<GrievanceLookupRow[]> =>
    schemesBy({ category: 'SELECT_SCHEME_FOR_GRIEVANCE_REGISTRATION' }),
  getGrievByLookupValues: get<GrievanceLookupRow[], [{ selectedScheme: Maybe<string> }]>(
    '/zelvo/zelvo/getGrievByLookupValues',
    replies('lookupRows'),
  ),
  getSchemeGrievByMpgIdV2: get<
    GrievanceLookupRow,
    [Record<'selectedScheme' | 'grievanceBy', Maybe<string>>]
  >('/zelvo/zelvo/getSchemeGrievByMpgIdV2', replies('petitionerType')),
  getGrievanceTypesofGB: get<GrievanceLookupRow[], [{ schemegrievByMpgId: Id }]>(
    '/zelvo/zelvo/getGrievanceTypesofGB',
    replies('lookupRows'),
  ),
  getGrievanceSubTypes: get<GrievanceLookupRow[], [{ grievanceTypeId: Id }]>(
    '/zelvo/zelvo/getGrievanceSubTypes',
    replies('lookupRows'),
  ),
  getGrievanceAgainstValue: get<GrievanceAgainst, [{ gtgstMpgId: Id }]>(
    '/zelvo/zelvo/getGrievanceAgainstValue',
    replies('grievanceAgainst'),
  ),
  /** Anybody's phone may ask. */
  getStateList: druxClient.get<{ StateList: PlaceCodes }>(
    '/drux/drux/fetch/statelist',
    replies('stateListReply'),
    ofAnybody,
  ),
  getDistrictCodeList: druxClient.post<{ stateCode: string }, PlaceCodes>(
    '/drux/drux/state/getDistrictCodeList',
    replies('placeCodes'),
  ),
  getHospitalsByStateDistrict: post<
    Record<'statecode' | 'districtcode', string>,
    GrievanceHospital[]
  >(hospitalsPath, replies('grievanceHospitals')),
  getCasestatusInfo: find<Record<'programid' | 'statecode', string>, CaseInformation>(
    '/zelvo/casestatus/info',
    replies('caseInformationReply'),
  ),
  zelvoBeneficiaryInfo,
  registerGrievance: post<object, MessageReply>(
    '/zelvo/zelvo/RegisterGrievanceV2',
    replies('messageReply'),
  ),
  getGrivience: find<ById, GrievanceStatusRecord>(
    '/zelvo/zelvo/grievanceStatusV2',
    replies('grievanceReply'),
  ),
  getGrivienceold: find<{ grievId: string }, OldGrievanceStatusRecord>(
    '/zelvo/zelvo/grievanceStatusV1',
    replies('oldGrievanceReply'),
  ),
  downloadPdf: post<ById, StatusPdf>(
    '/zelvo/zelvo/download/grievanceStatuspdf',
    replies('statusPdf'),
  ),
  downloadOldPdf: post<ById, StatusPdf>(
    '/zelvo/zelvo/downloadOldPdfStatusUgn',
    replies('statusPdf'),
  ),
  downloadFilesV2: post<ById & { path?: string }, GrievanceFiles>(
    '/zelvo/zelvo/downloadFilesV2',
    replies('grievanceFiles'),
  ),
  getMnumberById: get<{ mobileNumber?: Id }, [ById]>(
    '/zelvo/zelvo/getMnumberById',
    replies('filerReply'),
  ),
  Withdrawapi: post<ById & { withdrawreason: string; applicantContactNo?: Id }>(
    '/zelvo/zelvo/withdraw',
    answers('doneReply'),
  ),
  UploadDocument: post<ById & { supportedDoc: [FileAttachment]; remarks: string }, MessageReply>(
    '/zelvo/zelvo/provideInfoV2',
    replies('messageReply'),
  ),
  saveUserFeedback: post<Feedback, FeedbackReply>(
    '/zelvo/zelvo/saveUserFeedback',
    replies('feedbackReply'),
  ),

  getNatureOfGrievanceLookupValues: get<unknown, [{ grievanceAgainstId: Id }]>(
    '/zelvo/zelvo/getNatureOfGrievanceLookupValues',
  ),
  getGrievAgainstLookupValues: get<unknown, [{ grievanceById: Id }]>(
    '/zelvo/zelvo/getGrievAgainstLookupValues',
  ),
  getGrievanceTypes: get<unknown, [{ grievanceAgainstId: Id }]>('/zelvo/zelvo/getGrievanceTypes'),
  resendOTP: druxClient.post('/drux/auth/resend'),
  getClusterDistrict: post('/hbp/get/cluster/district'),
  getGrievanceStatus: post('/zelvo/zelvo/grievanceStatus'),
  updateRemark: post('/zelvo/zelvo/updateremark'),
  withdrawGrievance: post('/zelvo/zelvo/withdraw'),
  getWorklistData: post('/zelvo/zelvo/getWorklistData'),
  movetoWorklist: post('/zelvo/zelvo/movetoWorklist'),
  getForwardWorklistData: post('/zelvo/zelvo/getForwardWorklistData'),
  getMappedTags: post('/zelvo/zelvo/getMappedTags'),
  tagGrievance: post('/zelvo/zelvo/tagGrievance'),
  removeTags: post('/zelvo/zelvo/removeTags'),
  getWorkflowHistory: post('/zelvo/zelvo/workflowHistory'),
  reOpenGrievance: post('/zelvo/zelvo/reOpenGrievance'),
  Updateworkflow: post('/zelvo/zelvo/workflow'),
  DetailReport: post('/zelvo/zelvo/DetailReport'),
  AgewiseReport: post('/zelvo/zelvo/AgewiseReport'),
  FeedbackReport: post('/zelvo/zelvo/FeedbackReport'),
  getTopNature: post('/zelvo/zelvo/topnature'),
  getTopHospital: post('/zelvo/zelvo/tophospital'),
  getRaisedByHospital: post('/zelvo/zelvo/raisedByHospital'),
  getTatsEscaltionRtats: post('/zelvo/zelvo/tatsescaltionrtats'),
  getOnlineVsOffline: post('/zelvo/zelvo/onlineVsoffline'),
  getNotification: post('/zelvo/zelvo/notification'),
  getNotificationList: post('/zelvo/zelvo/getNotificationList'),
  storeLoginLogoutDetails: post('/zelvo/zelvo/storeLoginLogoutDetails'),
  getNormalvsSos: post('/zelvo/zelvo/normalvssos'),
  getGrievanceByAgainst: post('/zelvo/zelvo/grievancebyagainst'),
  getDashboardCount: post('/zelvo/zelvo/dashboardcount'),
  getAgewiseCount: post('/zelvo/zelvo/agewisecount'),
  getLoginLogoutDetails: post('/zelvo/zelvo/getLoginLogoutDetails'),
};
