import { constants } from '@/settings/constants';
import { deployment } from '@/settings/deployment';
import type { FileAttachment, Identifier, Listed, Maybe } from '@/settings/records';
import { druxClient } from './drux';
import { Obstacle, orNone } from './failures';
import { accessToken, anonymousToken, fixed, roleWithDefaults, user } from './headers';
import {
  type Call,
  type CallOptions,
  listCall,
  makeClient,
  type Query,
  recordCall,
  type Schema,
  schemas,
} from './http';
import type {
  CardHolderRecord,
  CaseInformation,
  GrievanceAgainst,
  GrievanceFiler,
  GrievanceFiles,
  GrievanceHospital,
  GrievanceLookupRow,
  GrievanceStatusRecord,
  Nothing,
  OldGrievanceStatusRecord,
  PlaceCodes,
  StatusPdf,
} from './replies/zelvoReplies';

const json = { Accept: 'application/json', 'Content-Type': 'application/json; charset=UTF-8' };
const hospitalsPath = '/hbp/get/hospitals/by/state/district';

const { get, post } = makeClient({
  // The list of hospitals comes from the payers' server.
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

const replies = schemas(() => import('./replies/zelvoReplies'));

/** For calls that need no login. The server gets no headers that name the phone or the user. */
const ofAnybody = { rules: [fixed(json)], namesDevice: false };

type Id = Maybe<Identifier>;
type ById = { grievanceId: string };

/**
 * A call that looks for a record. It gives null if ZELVO sends an empty answer, because this means that nothing was
 * found.
 */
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
  /**
   * The number of the card, which the form calls scheme ID. It is enciphered with the transaction id of the login as
   * the pass phrase.
   */
  uuid: string;
  rationCardDetails: { stateCode: string };
}

/** For calls that may find nothing. ZELVO may answer them with a refusal, which becomes null here. */
const orNull =
  <Asked extends unknown[], Reply>(call: (...asked: Asked) => Promise<Reply>) =>
  (...asked: Asked): Promise<Reply | null> =>
    call(...asked).catch(orNone(null));

const findCardHolder = orNull(
  find<object, CardHolderRecord>('/zelvo/beneficiary/info', replies('cardHolderReply')),
);

/** The words in an answer, or an empty text if there are none. */
const responseIn = (answer: unknown): string => {
  const { responseMsg } = Object(answer);
  return ['string', 'number'].includes(typeof responseMsg) ? String(responseMsg) : '';
};

/** A call that changes something. It gives the sentence in the answer, or an empty text if there is none. */
const tell = <Request>(path: string): Call<Request, string> => {
  const call = post<Request>(path);
  return async (request) => responseIn(await call(request));
};

const register = post<object>('/zelvo/zelvo/RegisterGrievanceV2');

/** The number of a grievance is one word with a digit in it. Words such as "Your UGN number is" may come before it. */
const numberOfGrievance = /^(?:(?:your|grievance|ugn|id|no|number|is)\W*\s)*(\S*\d\S*)$/i;
/** These answers have no number, but they still say that the grievance was registered. An empty answer says so too. */
const registered = /^(success|registered)?$/i;

/**
 * Registers a grievance and gives its number, or an empty text if the server sent none. ZELVO may send a sentence in
 * place of the number. The sentence may be a refusal, so this fails, and the person reads the sentence.
 */
async function registerGrievance(request: object): Promise<string> {
  const answer = await register(request);
  const words = (typeof answer === 'string' ? answer : responseIn(answer)).trim();
  const number = numberOfGrievance.exec(words)?.[1];
  if (number === undefined && !registered.test(words)) {
    throw new Obstacle(' ', words);
  }
  return number ?? '';
}

type PetitionerQuery = Record<'selectedScheme' | 'grievanceBy', Id>;
const petitionerTypePath = '/zelvo/zelvo/getSchemeGrievByMpgIdV2';

const findPetitionerType = orNull(
  get<GrievanceLookupRow | Nothing, [PetitionerQuery]>(
    petitionerTypePath,
    replies('anyPetitionerType'),
  ),
);

interface Feedback {
  /** 0 if no number was given. */
  contactNum: number;
  /** The English word for a rating, or an empty text. */
  userExperience: string;
  userRemark: string;
}

const lookUp = <Asked extends Query>(path: string, options?: CallOptions) =>
  listCall(get<Listed<GrievanceLookupRow>, [Asked]>(path, replies('lookupRows'), options));

const schemesBy = lookUp<{ category: string }>('/zelvo/zelvo/getLookupValues', ofAnybody);

/**
 * ZELVO is the system of the grievances. A call has types for its request and its answer as soon as a screen needs it.
 */
export const zelvo = {
  getLookupValues: lookUp<{ category: string }>('/zelvo/zelvo/getLookupValues'),
  /** The schemes whose members can file grievances. This call needs no login. */
  getSchemes: (): Promise<readonly GrievanceLookupRow[]> =>
    schemesBy({ category: 'SELECT_SCHEME_FOR_GRIEVANCE_REGISTRATION' }),
  getGrievByLookupValues: lookUp<{ selectedScheme: Id }>('/zelvo/zelvo/getGrievByLookupValues'),
  getSchemeGrievByMpgIdV2: get<GrievanceLookupRow, [PetitionerQuery]>(
    petitionerTypePath,
    replies('petitionerType'),
  ),
  /**
   * Like `getSchemeGrievByMpgIdV2`, but for schemes that may have no such row. A row without ids counts as none,
   * because the form can't go on with it.
   */
  findPetitionerTypes: async (asked: PetitionerQuery): Promise<readonly GrievanceLookupRow[]> => {
    const row = await findPetitionerType(asked);
    return row && typeof row === 'object' && row.labelId && row.labelUId ? [row] : [];
  },
  getGrievanceTypesofGB: lookUp<{ schemegrievByMpgId: Id }>('/zelvo/zelvo/getGrievanceTypesofGB'),
  getGrievanceSubTypes: lookUp<{ grievanceTypeId: Id }>('/zelvo/zelvo/getGrievanceSubTypes'),
  getGrievanceAgainstValue: get<GrievanceAgainst, [{ gtgstMpgId: Id }]>(
    '/zelvo/zelvo/getGrievanceAgainstValue',
    replies('grievanceAgainst'),
  ),
  /** This call needs no login. */
  getStateList: druxClient.get<{ StateList: PlaceCodes }>(
    '/drux/drux/fetch/statelist',
    replies('stateListReply'),
    ofAnybody,
  ),
  getDistrictCodeList: druxClient.post<{ stateCode: string }, Maybe<PlaceCodes | ''>>(
    '/drux/drux/state/getDistrictCodeList',
    replies('placeCodes'),
  ),
  getHospitalsByStateDistrict: listCall(
    orNull(
      post<Record<'statecode' | 'districtcode', string>, Listed<GrievanceHospital>>(
        hospitalsPath,
        replies('grievanceHospitals'),
      ),
    ),
  ),
  getCasestatusInfo: orNull(
    find<Record<'programid' | 'statecode', string>, CaseInformation>(
      '/zelvo/casestatus/info',
      replies('caseInformationReply'),
    ),
  ),
  /** Gives null if nobody holds the card. */
  zelvoBeneficiaryInfo: (beneficiaryDetails: CardQuery): Promise<CardHolderRecord | null> =>
    findCardHolder({ ...deployment.beneficiaryInfo, beneficiaryDetails }),
  registerGrievance,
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
  downloadFilesV2: recordCall(
    orNull(
      post<ById & { path?: string }, Maybe<GrievanceFiles | string>>(
        '/zelvo/zelvo/downloadFilesV2',
        replies('grievanceFiles'),
      ),
    ),
  ),
  getMnumberById: recordCall(
    orNull(
      get<Maybe<GrievanceFiler | string>, [ById]>(
        '/zelvo/zelvo/getMnumberById',
        replies('filerReply'),
      ),
    ),
  ),
  Withdrawapi: post<ById & { withdrawreason: string; applicantContactNo?: Id }>(
    '/zelvo/zelvo/withdraw',
  ),
  UploadDocument: tell<ById & { supportedDoc: [FileAttachment]; remarks: string }>(
    '/zelvo/zelvo/provideInfoV2',
  ),
  saveUserFeedback: tell<Feedback>('/zelvo/zelvo/saveUserFeedback'),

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
