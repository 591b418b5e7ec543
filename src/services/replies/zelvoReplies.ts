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

/** These values mean that ZELVO has found nothing. An empty record or list means the same. */
const nothing = v.union([v.picklist(['', '0']), v.literal(false), v.null()]);
/** In the answers to some calls, any text means that nothing was found. */
const nothingInWords = v.union([v.string(), v.literal(false), v.null()]);
export type Nothing = v.InferOutput<typeof nothingInWords>;

const lookupRow = v.object({
  /** The id of the row within this list. The app needs it to ask for the next list. */
  labelId: maybeIdentifier,
  /** The id of the value itself, which is the same in every list. The rules of the form use this id. */
  labelUId: maybeIdentifier,
  labelCd: maybeIdentifier,
  labelValue: maybeIdentifier,
});
export type GrievanceLookupRow = v.InferOutput<typeof lookupRow>;
export const lookupRows = listOrNone(lookupRow);

/** The one row that belongs to a choice. It must have its ids, because the form can't go on without them. */
export const petitionerType = v.object({
  ...lookupRow.entries,
  labelId: neededId,
  labelUId: neededId,
});
/** Like `petitionerType`, but for schemes that may have no such row. */
export const anyPetitionerType = v.union([nothingInWords, lookupRow]);
export const grievanceAgainst = v.object({
  ...lookupRow.entries,
  labelUId: neededId,
  workflowCode: maybeIdentifier,
});
export type GrievanceAgainst = v.InferOutput<typeof grievanceAgainst>;

const codes = v.record(v.string(), maybeIdentifier);
/** The codes of places, by the names of the places. */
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
 * The patient's last case in a hospital. Its dates are written as "DD/MM/YYYY", and the date of the registration has a
 * time after it.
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
  /** The mobile number, enciphered with the transaction id of the login as the pass phrase. */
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

/** The app shows the fields of this record, but has no rules for them. */
const shown = maybeRecord(v.record(v.string(), v.unknown()));

/** These are the fields for which the app has rules. It only shows the others, and `detailCards.ts` names them. */
const grievance = v.object({
  grievProcessDetail: maybeRecord(v.object({ statusGP: text })),
  /** The reason why an officer asks for more information. `reqDocType` is the document that the officer needs. */
  reason: maybeIdentifier,
  reqDocType: maybeIdentifier,
  jsonObjOss: maybeRecord(
    v.object({
      /** "self" if people file about themselves, otherwise "others". */
      grievanceFor: text,
      isCaseRelatedtoHysterectomy: text,
      gbDtlsoss: maybeRecord(
        v.object({ grievanceByFeildDetails: maybeRecord(v.object({ gender: maybeIdentifier })) }),
      ),
      gaDtlsOss: maybeRecord(
        v.object({
          natureofGrievanceDetails: maybeRecord(
            /** The place of the uploaded files, in the server's own form. */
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

/** These are the fields for which the app has rules. It only shows the others, and `OldFeedback.tsx` names them. */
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

/** The PDF in Base64, without "data:application/pdf;base64," before it. */
export const statusPdf = v.object({ attachmentcontent: neededText });
export type StatusPdf = v.InferOutput<typeof statusPdf>;

const files = v.object({ supportedDoc: list(attachment), supAudioRVideo: list(attachment) });
export type GrievanceFiles = v.InferOutput<typeof files>;
export const grievanceFiles = recordOrWords(files);

/** The phone number of the person who has filed a grievance. */
const filer = v.object({ mobileNumber: maybeIdentifier });
export type GrievanceFiler = v.InferOutput<typeof filer>;
export const filerReply = recordOrWords(filer);
