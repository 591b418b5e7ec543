import * as v from 'valibot';
import { attachment } from './caseReplies';
import {
  list,
  listOrNone,
  maybeIdentifier,
  maybeRecord,
  neededId,
  neededText,
  recordOrWords,
  text,
} from './replyFields';

/** The values by which the grievance system says that it has found nothing. An empty record or list says so too. */
const nothing = v.union([v.picklist(['', '0']), v.literal(false), v.null()]);
/** The same for calls that say it in any words. */
const nothingInWords = v.union([v.string(), v.literal(false), v.null()]);
export type Nothing = v.InferOutput<typeof nothingInWords>;

const lookupRow = v.object({
  /** The id of the row within this list. The next list is asked for with it. */
  labelId: maybeIdentifier,
  /** The id of the value itself, in whatever list it stands. The form's rules know values by it. */
  labelUId: maybeIdentifier,
  labelCd: maybeIdentifier,
  labelValue: maybeIdentifier,
});
export type GrievanceLookupRow = v.InferOutput<typeof lookupRow>;
export const lookupRows = listOrNone(lookupRow);

/** The one row that a choice leads to: without its ids the form could not go on. */
export const petitionerType = v.object({
  ...lookupRow.entries,
  labelId: neededId,
  labelUId: neededId,
});
/** The same for schemes that need not have such a row. */
export const anyPetitionerType = v.union([nothingInWords, lookupRow]);
export const grievanceAgainst = v.object({
  ...lookupRow.entries,
  labelUId: neededId,
  workflowCode: maybeIdentifier,
});
export type GrievanceAgainst = v.InferOutput<typeof grievanceAgainst>;

const codes = v.record(v.string(), maybeIdentifier);
/** Codes by the names of their places. */
export type PlaceCodes = v.InferOutput<typeof codes>;
export const placeCodes = maybeRecord(codes);
export const stateListReply = v.object({ StateList: v.pipe(codes, v.minEntries(1)) });

const grievanceHospital = v.object({
  hospitalname: maybeIdentifier,
  hospitalcode: maybeIdentifier,
  hospitalid: maybeIdentifier,
});
export type GrievanceHospital = v.InferOutput<typeof grievanceHospital>;
export const grievanceHospitals = listOrNone(grievanceHospital);

/**
 * The patient's last case in a hospital. Dates read "DD/MM/YYYY"; the date of the registration has a time behind it.
 */
const caseInformation = v.object({
  admissiondate: text,
  dischargedate: text,
  registrationdate: text,
  casestatus: maybeIdentifier,
  registrationid: maybeIdentifier,
  hospStName: text,
  hospDistName: text,
  hospitalid: maybeIdentifier,
  hospitalname: maybeIdentifier,
});
export type CaseInformation = v.InferOutput<typeof caseInformation>;
export const caseInformationReply = v.union([nothingInWords, caseInformation]);

const cardHolder = v.object({
  memberName: maybeIdentifier,
  /** Enciphered under the transaction id of the login. */
  mobileNumber: text,
  yearOfBirth: maybeIdentifier,
  address: maybeRecord(v.object({ address: maybeIdentifier, pinCode: maybeIdentifier })),
  gender: maybeIdentifier,
  email: text,
});
export type CardHolder = v.InferOutput<typeof cardHolder>;
const families = v.object({ family: list(v.object({ familyMember: list(cardHolder) })) });
const cardHolderRecord = v.object({
  beneficiaryDetails: maybeRecord(v.object({ familySearchDetails: maybeRecord(families) })),
  district: maybeRecord(v.object({ label: text })),
});
export type CardHolderRecord = v.InferOutput<typeof cardHolderRecord>;
export const cardHolderReply = v.union([nothingInWords, cardHolderRecord]);

/** A record whose fields are only shown. */
const shown = maybeRecord(v.record(v.string(), v.unknown()));

/** The fields that the app's rules read. The other fields are only shown, and `detailCards.ts` names them. */
const grievance = v.object({
  grievProcessDetail: maybeRecord(v.object({ statusGP: text })),
  /** Why information is asked for, and which document. */
  reason: maybeIdentifier,
  reqDocType: maybeIdentifier,
  jsonObjOss: maybeRecord(
    v.object({
      /** "others" or "self". */
      grievanceFor: text,
      isCaseRelatedtoHysterectomy: text,
      gbDtlsoss: maybeRecord(
        v.object({ grievanceByFeildDetails: maybeRecord(v.object({ gender: maybeIdentifier })) }),
      ),
      gaDtlsOss: maybeRecord(
        v.object({
          natureofGrievanceDetails: maybeRecord(
            /** Where the uploaded files lie, in the server's own form. */
            v.object({ uploadfilespath: v.optional(v.unknown()) }),
          ),
          grievanceSubTypeFieldDetails: shown,
        }),
      ),
    }),
  ),
});
export type GrievanceStatusRecord = v.InferOutput<typeof grievance>;
export const grievanceReply = v.union([nothing, grievance]);

/** The fields that the app's rules read. The other fields are only shown, and `OldFeedback.tsx` names them. */
const oldGrievance = v.object({
  grvStatus: text,
  jsonObjOss: maybeRecord(
    v.object({ grievProcessDetail: maybeRecord(v.object({ statusGP: text })) }),
  ),
  /** The people who took part in the grievance, by their part in it. */
  userdetailsV1: shown,
});
export type OldGrievanceStatusRecord = v.InferOutput<typeof oldGrievance>;
export const oldGrievanceReply = v.union([nothing, oldGrievance]);

/** A PDF, in Base64 and without a data address in front. */
export const statusPdf = v.object({ attachmentcontent: neededText });
export type StatusPdf = v.InferOutput<typeof statusPdf>;

const files = v.object({ supportedDoc: list(attachment), supAudioRVideo: list(attachment) });
export type GrievanceFiles = v.InferOutput<typeof files>;
export const grievanceFiles = recordOrWords(files);

/** The phone number of the person who has filed a grievance. */
const filer = v.object({ mobileNumber: maybeIdentifier });
export type GrievanceFiler = v.InferOutput<typeof filer>;
export const filerReply = recordOrWords(filer);
