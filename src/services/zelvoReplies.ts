import * as v from 'valibot';
import { attachment } from './caseReplies';
import { identifier, maybeIdentifier, picture, text } from './replyFields';

/** What is only shown: it may be anything that can be read. */
const shown = v.nullish(v.union([v.string(), v.number(), v.boolean()]));
const shownFields = <const Names extends readonly string[]>(...names: Names) =>
  v.nullish(v.object(v.entriesFromList(names, shown)));

/** How the grievance system says that it has found nothing; an empty record or list says so too. */
const nothing = v.union([v.picklist(['', '0']), v.literal(false), v.null()]);
export type Nothing = v.InferOutput<typeof nothing>;

/** That something was registered, with what the server says to it. */
export const messageReply = v.pipe(
  v.object({ responseMsg: maybeIdentifier }),
  v.check((reply) => Object.keys(reply).length > 0),
);
export type MessageReply = v.InferOutput<typeof messageReply>;

/** Its words may be missing. */
export const feedbackReply = v.pipe(
  v.record(v.string(), v.unknown()),
  v.minEntries(1),
  v.object({ responseMsg: maybeIdentifier }),
);
export type FeedbackReply = v.InferOutput<typeof feedbackReply>;

const lookupRow = v.object({
  /** Of the row's place in the chain: the next list is asked for by it. */
  labelId: maybeIdentifier,
  /** Of the value itself: what the form goes by. */
  labelUId: maybeIdentifier,
  labelCd: maybeIdentifier,
  labelValue: text,
});
export type GrievanceLookupRow = v.InferOutput<typeof lookupRow>;
export const lookupRows = v.array(lookupRow);

/** The one row that a choice leads to: without its ids the form could not go on. */
export const petitionerType = v.object({
  ...lookupRow.entries,
  labelId: identifier,
  labelUId: identifier,
});
export const grievanceAgainst = v.object({
  ...lookupRow.entries,
  labelUId: identifier,
  workflowCode: maybeIdentifier,
});
export type GrievanceAgainst = v.InferOutput<typeof grievanceAgainst>;

/** Codes by the names of their places. */
export const placeCodes = v.pipe(v.record(v.string(), identifier), v.minEntries(1));
export type PlaceCodes = v.InferOutput<typeof placeCodes>;
export const stateListReply = v.object({ StateList: placeCodes });

const grievanceHospital = v.object({
  hospitalname: text,
  hospitalcode: maybeIdentifier,
  hospitalid: maybeIdentifier,
});
export type GrievanceHospital = v.InferOutput<typeof grievanceHospital>;
export const grievanceHospitals = v.array(grievanceHospital);

/** Of the patient's last case in a hospital. Dates read "DD/MM/YYYY", that of the registration with its time. */
const caseInformation = v.object({
  admissiondate: text,
  dischargedate: text,
  registrationdate: text,
  casestatus: text,
  registrationid: maybeIdentifier,
  hospStName: text,
  hospDistName: text,
  hospitalid: maybeIdentifier,
  hospitalname: text,
});
export type CaseInformation = v.InferOutput<typeof caseInformation>;
export const caseInformationReply = v.union([nothing, caseInformation]);

const cardHolder = v.object({
  memberName: text,
  /** Enciphered under the transaction id of the login. */
  mobileNumber: text,
  yearOfBirth: maybeIdentifier,
  address: v.nullish(v.object({ address: text, pinCode: maybeIdentifier })),
  gender: text,
  email: text,
});
export type CardHolder = v.InferOutput<typeof cardHolder>;
const cardHolderRecord = v.object({
  beneficiaryDetails: v.nullish(
    v.object({
      familySearchDetails: v.nullish(
        v.object({
          family: v.nullish(v.array(v.object({ familyMember: v.nullish(v.array(cardHolder)) }))),
        }),
      ),
    }),
  ),
  district: v.nullish(v.object({ label: text })),
});
export type CardHolderRecord = v.InferOutput<typeof cardHolderRecord>;
export const cardHolderReply = v.union([nothing, cardHolderRecord]);

/** The fields that a grievance has for its type and sub-type alone, in the order in which they are shown. */
const subTypeFields = [
  'registrationNo',
  'dateofRegistraion',
  'patientStillInHospital',
  'dateofVisit',
  'hospitalIdRName',
  'grievanceID',
  'ekycRequestNo',
  'dateofEKYC',
  'refrenceID',
  'miravelCardID',
  'claimsId',
  'claimsSubmissionDate',
  'applicationRformNo',
  'nameoftheHospital',
  'dateOfSubmission',
  'tollfreeNoConnectedDate',
  'tollfreeNoConnectedTime',
  'numberoftimesCallsAttemptedtoTollFree',
  'issue',
  'invoiceNo',
  'invoicedate',
  'communicationMode',
  'communicationDate',
  'nameofICRISARTPA',
  'cscID',
  'cscCentre',
  'dateofCall',
  'timeofCall',
  'name',
  'yob',
  'pincode',
  'address',
  'contactNo',
  'email',
  'gender',
  'patientId',
  'reimbursementNumber',
  'dateofReimbursementIssued',
  'accrediationDetails',
  'dateOfAdmissison',
  'dateofdischarge',
  'caseStatus',
  'transactionId',
  'hospitalName',
  'hospitalId',
  'itticketNo',
  'itticketRegistraionDate',
  'itticketRegistraionTime',
] as const;

const grievance = v.object({
  grievProcessDetail: v.nullish(
    v.object({
      statusGP: text,
      dateOfIncidentGP: shown,
      closedByGP: shown,
      remarksGP: shown,
      resolve: shownFields(
        'resolutionType',
        'resolutionSubType',
        'correctiveActionTaken',
        'dateOfEnquiry',
        'whetherComplainthasInformed',
        'modeOfCommunication',
      ),
    }),
  ),
  /** Why information is asked for, and which document. */
  reason: text,
  reqDocType: text,
  jsonObjOss: v.nullish(
    v.object({
      /** "others" or "self". */
      grievanceFor: text,
      schemeName: shown,
      schemeId: shown,
      caseType: shown,
      modeOfGrievance: shown,
      isCaseRelatedtoHysterectomy: text,
      gbDtlsoss: v.nullish(
        v.object({
          petitionerName: shown,
          name: shown,
          pincode: shown,
          petitionerStateName: shown,
          petitionerDistrictName: shown,
          address: shown,
          email: shown,
          contactNo: shown,
          grievanceByFeildDetails: shownFields('gender', 'yearofBirth', 'dateOfEmpanelment'),
          petitionByDetails: shownFields(
            'name',
            'yearofBirth',
            'pincode',
            'stateName',
            'districtName',
            'address',
          ),
          hysterectomyDetails: shownFields(
            'numOfChildren',
            'economicStatus',
            'education',
            'distFromHosp',
            'occuption',
          ),
        }),
      ),
      gaDtlsOss: v.nullish(
        v.object({
          natureofGrievanceDetails: v.nullish(
            v.object({
              grievanceAgainst: shown,
              grievanceType: shown,
              grievanceSubType: shown,
              grievanceDescription: shown,
              /** Where the uploaded files lie, in the server's own form. */
              uploadfilespath: v.optional(v.unknown()),
            }),
          ),
          reportedAgainstDetails: shownFields(
            'enityType',
            'entityStateName',
            'entityDistrictName',
            'enterEntityName',
          ),
          grievanceSubTypeFieldDetails: shownFields(...subTypeFields),
        }),
      ),
    }),
  ),
});
export type GrievanceStatusRecord = v.InferOutput<typeof grievance>;
export const grievanceReply = v.union([nothing, grievance]);

const oldGrievance = v.object({
  grvStatus: text,
  jsonObjOss: v.nullish(v.object({ grievProcessDetail: v.nullish(v.object({ statusGP: text })) })),
  ...v.entriesFromList(
    [
      'grvNature',
      'grvDesc',
      'grvAgainstRole',
      'createByuser',
      'createdt',
      'dateOfDischarge',
      'hysterectomyCases',
      'cnfHysterectomyCase',
      'lastUpdatedUser',
      'lastActionDate',
      'remarks',
    ],
    shown,
  ),
  userdetailsV1: v.nullish(
    v.object({
      beneficiaryDetailsV1: shownFields(
        'patientName',
        'patientGender',
        'patientdob',
        'patientContactNo',
        'patientEmail',
        'patientStateCd',
        'patientDistrictCd',
        'patientAddress',
        'patientEmergency',
        'patientBedStatus',
      ),
      hospitalDetailsV1: shownFields(
        'hospContactNo',
        'hospEmailId',
        'hospStateCd',
        'hospDistrictCd',
        'hospRevoz',
      ),
      isaDetailsV1: shownFields(
        'isaStateCd',
        'isaDistrictCd',
        'isaName',
        'isaContactNo',
        'isaEmailId',
      ),
      icDetailsV1: shownFields(
        'icAgainst',
        'icName',
        'icEmailId',
        'icStateCd',
        'icDistrictCd',
        'icContactNo',
      ),
      cscDetailsV1: shownFields(
        'cscName',
        'cscEmailId',
        'cscStateCd',
        'cscDistrictCd',
        'cscContactNo',
      ),
      othersDetailsV1: shownFields(
        'otherName',
        'otherEmailId',
        'otherStateCd',
        'otherDistrictCd',
        'otherContactNo',
        'otherAddress',
      ),
      wexlaDetailsV1: shownFields(
        'wexlaName',
        'wexlaAddress',
        'wexlaContactNo',
        'wexlaStateCd',
        'wexlaDistrictCd',
        'wexlaEmailId',
        'wexlaHosp',
      ),
    }),
  ),
});
export type OldGrievanceStatusRecord = v.InferOutput<typeof oldGrievance>;
export const oldGrievanceReply = v.union([nothing, oldGrievance]);

/** A PDF, in Base64 and without a data address in front. */
export const statusPdf = v.object({ attachmentcontent: picture });
export type StatusPdf = v.InferOutput<typeof statusPdf>;

const attachments = v.nullish(v.array(attachment));
export const grievanceFiles = v.object({ supportedDoc: attachments, supAudioRVideo: attachments });
export type GrievanceFiles = v.InferOutput<typeof grievanceFiles>;

/** Who has filed a grievance can be reached here. */
export const filerReply = v.object({ mobileNumber: maybeIdentifier });
