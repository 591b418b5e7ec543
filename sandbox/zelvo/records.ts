import * as v from 'valibot';
import { placesIn } from '../places';
import { attachment } from '../riru/files';

const text = v.pipe(v.string(), v.nonEmpty());
const some = v.optional(text);

/** The sizes of the largest files that the app accepts, in bytes. */
const [documentSize, recordingSize] = [625_000, 3_750_000];

const file = (types: RegExp, largest: number) =>
  v.pipe(
    v.array(attachment),
    v.maxLength(1),
    v.everyItem(({ attachmentcontent }) => {
      const [, data = ''] = types.exec(attachmentcontent ?? '') ?? [];
      const size = Buffer.byteLength(data, 'base64');
      return size > 0 && size <= largest;
    }, 'This file has another type or is larger than the app may send'),
  );

const isIn = (state: number, district: number): boolean =>
  placesIn(String(state), 'ST').some(({ code }) => Number(code) === district);

/** The fields that belong to certain sub-types of grievances. */
const details = v.partial(
  v.strictObject({
    ...v.entriesFromList(
      [
        'registrationNo',
        'dateofRegistraion',
        'grievanceID',
        'ekycRequestNo',
        'dateofEKYC',
        'nameofEntity',
        'refrenceID',
        'miravelCardID',
        'claimsId',
        'claimsSubmissionDate',
        'hospitalName',
        'hospitalId',
        'itticketNo',
        'itticketRegistraionDate',
        'itticketRegistraionTime',
        'cscID',
        'dateofCall',
        'timeofCall',
        'reimbursementNumber',
        'dateofReimbursementIssued',
        'patientStillInHospital',
        'dateofVisit',
        'dateOfAdmissison',
        'dateofdischarge',
        'caseStatus',
        'transactionId',
      ],
      text,
    ),
    cscCentre: v.literal(''),
  }),
);

/** A grievance as the form sends it. */
export const grievanceRequest = v.strictObject({
  grievanceFor: v.picklist(['self', 'others']),
  petitionerDetails: v.pipe(
    v.strictObject({
      petitionerId: v.number(),
      petitionerLabel: text,
      petitionerStateCd: v.number(),
      petitionerStateLabel: text,
      petitionerDistrictCd: v.number(),
      petitionerDistrictLabel: text,
      name: text,
      pincode: text,
      address: text,
      email: some,
      contactNo: text,
      grievanceByFeildDetails: v.strictObject({
        gender: v.picklist(['Male', 'Female', 'Other']),
        yearofBirth: v.number(),
      }),
      petitionByDetails: v.optional(
        v.strictObject({
          name: text,
          yearofBirth: text,
          pincode: text,
          stateName: text,
          DistrictName: text,
          address: text,
        }),
      ),
      hysterectomyDetails: v.optional(
        v.strictObject({
          numOfChildren: text,
          economicStatus: text,
          education: text,
          distFromHosp: text,
          occuption: text,
        }),
      ),
    }),
    v.check(
      ({ petitionerStateCd, petitionerDistrictCd }) =>
        isIn(petitionerStateCd, petitionerDistrictCd),
      "The petitioner's state has no such district",
    ),
  ),
  grievanceAgainstDetails: v.strictObject({
    natureofGrievanceDetails: v.strictObject({
      grievanceAgainstId: v.number(),
      grievanceAgainstLabel: text,
      grievanceTypeId: v.number(),
      grievanceTypeLabel: text,
      grievancesubTypeId: v.number(),
      grievancesubTypeLabel: text,
      grievanceDescription: text,
      uploadfiles: v.strictObject({
        supportedDoc: file(
          /^data:(?:application\/pdf|image\/jpeg|image\/png);base64,(.+)$/s,
          documentSize,
        ),
        supAudioRVideo: file(/^data:(?:audio|video)\/[^;,]+;base64,(.+)$/s, recordingSize),
      }),
    }),
    reportedAgainstDetails: v.pipe(
      v.strictObject({
        entityType: text,
        entityStateCd: v.number(),
        entityStateLabel: text,
        entityDistrictCd: v.number(),
        entityDistrictLabel: text,
        entityName: some,
      }),
      v.check(
        ({ entityStateCd, entityDistrictCd }) => isIn(entityStateCd, entityDistrictCd),
        "The entity's state has no such district",
      ),
    ),
    grievanceSubTypeFieldDetails: v.optional(details),
  }),
  schemeName: text,
  sosFlag: v.picklist([0, 1]),
  schemeId: v.optional(v.pipe(v.string(), v.length(9))),
  caseType: v.picklist(['Complaint', 'Enquiry', 'Request', 'Suggestion']),
  modeOfGrievance: v.literal('online'),
  categoryOfEnquiry: v.optional(v.literal('Eligibility Related')),
  workflowCode: some,
  grievanceSubTypeMpgIdPk: v.number(),
  isCaseRelatedtoHysterectomy: v.picklist(['Yes', 'No']),
});
export type GrievanceRequest = v.InferOutput<typeof grievanceRequest>;

/** The statuses of a grievance, in ZELVO's own words. */
export const statuses = [
  'Submitted',
  'In Process',
  'Forwarded',
  'Query',
  'Information Requested',
  'Information Provided',
  'Withdrawn',
  'Resolved',
  'Closed',
  'Discarded',
  'Reopened',
] as const;
export type Status = (typeof statuses)[number];

export type GrievanceFile = v.InferOutput<typeof attachment>;

export interface Grievance {
  /** The number with which the grievance can be followed. */
  readonly ugn: string;
  readonly request: GrievanceRequest;
  readonly filed: string;
  status: Status;
  /** The latest remark on the grievance. */
  remarks: string;
  readonly supportedDoc: GrievanceFile[];
  readonly supAudioRVideo: GrievanceFile[];
}
