/*
 * Describes the cards of a grievance's details without reading most of their values. Each field
 * table pairs a label with a key, and `rowsOf` joins the key to a base to make a path into the
 * status record. `detailCards` itself reads only the few values that decide which cards and rows
 * exist. A table therefore works only with the base it is written for.
 */
import type { RecordCard, RecordRow } from '@/components/RecordCards';
import type { GrievanceStatusRecord } from '@/services/replies/zelvoReplies';
import type { StringKey, StringTable } from '@/settings/AppString';
import { recordOf } from '@/settings/helpers';

/**
 * A label, a key below the card's base, and a mark for rows that appear only if the record has a
 * value.
 */
type Field = readonly [label: StringKey, key: string, shown?: 'ifPresent'];

/**
 * With the base `jsonObjOss` and the key `schemeName`, the path is `jsonObjOss.schemeName`. A key
 * may hold dots itself and then leads deeper.
 */
const rowsOf = (strings: StringTable, base: string, fields: readonly Field[]): RecordRow[] =>
  fields.map(([label, key, shown]) => ({
    label: strings[label],
    path: `${base}.${key}`,
    onlyIfPresent: shown === 'ifPresent',
  }));

/**
 * Keys are spelled as in the record, `Feild` included. `detailCards` reads the same key for the
 * gender, so a corrected spelling here would lead to nothing.
 */
const petitioner: readonly Field[] = [
  ['petitionerType', 'petitionerName'],
  ['Name', 'name'],
  ['Gender', 'grievanceByFeildDetails.gender'],
  ['yearofbirth', 'grievanceByFeildDetails.yearofBirth'],
  ['DateOfEmpanelment', 'grievanceByFeildDetails.dateOfEmpanelment', 'ifPresent'],
  ['pincode', 'pincode'],
  ['State', 'petitionerStateName'],
  ['District', 'petitionerDistrictName'],
  ['Address', 'address'],
  ['Email', 'email', 'ifPresent'],
  ['MobileNumber', 'contactNo'],
];

/**
 * The person who filed for someone else. The keys are read below `petitionByDetails`, so `name`
 * here is not the `name` of the petitioner's table.
 */
const filer: readonly Field[] = [
  ['name', 'name'],
  ['yob', 'yearofBirth'],
  ['pincode', 'pincode'],
  ['state', 'stateName'],
  ['District', 'districtName'],
  ['Address', 'address'],
];

const grievance: readonly Field[] = [
  ['Scheme', 'schemeName'],
  ['SchemeID', 'schemeId', 'ifPresent'],
  ['CaseType', 'caseType'],
  ['ModeOfGrievance', 'modeOfGrievance'],
  ['GrievanceFor', 'grievanceFor'],
];

const nature: readonly Field[] = [
  ['GrievanceAgainst', 'grievanceAgainst'],
  ['GrievanceType', 'grievanceType'],
  ['GrievanceSubType', 'grievanceSubType'],
  ['GrievanceDescription', 'grievanceDescription'],
];

const against: readonly Field[] = [
  ['EntityType', 'enityType'],
  ['EntityState', 'entityStateName'],
  ['EntityDistrict', 'entityDistrictName'],
  ['entityName', 'enterEntityName', 'ifPresent'],
];

/** The details that a grievance may have. Each type of grievance has only a few of them. */
const transaction: readonly (readonly [StringKey, string])[] = [
  ['RegistrationNo', 'registrationNo'],
  ['DateofRegistration', 'dateofRegistraion'],
  ['patientStillInHospital', 'patientStillInHospital'],
  ['DateofVisit', 'dateofVisit'],
  ['hospitalIdRName', 'hospitalIdRName'],
  ['GrievanceID', 'grievanceID'],
  ['EkycRequestNo', 'ekycRequestNo'],
  ['DateofEKYC', 'dateofEKYC'],
  ['RefrenceID', 'refrenceID'],
  ['MiravelCardID', 'miravelCardID'],
  ['ClaimsId', 'claimsId'],
  ['ClaimsSubmissionDate', 'claimsSubmissionDate'],
  ['ApplicationRformNo', 'applicationRformNo'],
  ['NameoftheHospital', 'nameoftheHospital'],
  ['DateOfSubmission', 'dateOfSubmission'],
  ['TollfreeNoConnectedDate', 'tollfreeNoConnectedDate'],
  ['TollfreeNoConnectedTime', 'tollfreeNoConnectedTime'],
  ['NumberoftimesCallsAttemptedtoTollFree', 'numberoftimesCallsAttemptedtoTollFree'],
  ['Issue', 'issue'],
  ['InvoiceNo', 'invoiceNo'],
  ['Invoicedate', 'invoicedate'],
  ['CommunicationMode', 'communicationMode'],
  ['CommunicationDate', 'communicationDate'],
  ['NameofICRISARTPA', 'nameofICRISARTPA'],
  ['CSCId', 'cscID'],
  ['CscCentre', 'cscCentre'],
  ['DateofCall', 'dateofCall'],
  ['TimeofCall', 'timeofCall'],
  ['Name', 'name'],
  ['Yearofbirth', 'yob'],
  ['Pincode', 'pincode'],
  ['Address', 'address'],
  ['ContactNo', 'contactNo'],
  ['Email', 'email'],
  ['Gender', 'gender'],
  ['PatientId', 'patientId'],
  ['ReimbursementNumber', 'reimbursementNumber'],
  ['DateofReimbursementIssued', 'dateofReimbursementIssued'],
  ['AccrediationDetails', 'accrediationDetails'],
  ['DateOfAdmissison', 'dateOfAdmissison'],
  ['Dateofdischarge', 'dateofdischarge'],
  ['CaseStatus', 'caseStatus'],
  ['TransactionId', 'transactionId'],
  ['HospitalName', 'hospitalName'],
  ['HospitalId', 'hospitalId'],
  ['ITticketNo', 'itticketNo'],
  ['ITticketRegistraionDate', 'itticketRegistraionDate'],
  ['ITticketRegistraionTime', 'itticketRegistraionTime'],
];

/**
 * Rows added to the hysterectomy card only if the case is related to one.
 */
const hysterectomy: readonly Field[] = [
  ['Numberoflivingchildren', 'numOfChildren'],
  ['Socioeconomicstatus', 'economicStatus'],
  ['Education', 'education'],
  ['Distancefromhospital', 'distFromHosp'],
  ['Occupation', 'occuption'],
];

/**
 * These lie below `grievProcessDetail`, which stands beside `jsonObjOss` in the record, not in it.
 * The rows without a mark are shown even before anything was resolved.
 */
const processing: readonly Field[] = [
  ['Status', 'statusGP'],
  ['DateofIncident', 'dateOfIncidentGP'],
  ['ClosedBy', 'closedByGP', 'ifPresent'],
  ['Remarks', 'remarksGP', 'ifPresent'],
  ['ResolutionType', 'resolve.resolutionType', 'ifPresent'],
  ['ResolutionSubType', 'resolve.resolutionSubType', 'ifPresent'],
  ['CorrectiveActionTaken', 'resolve.correctiveActionTaken', 'ifPresent'],
  ['DateofEnquiry', 'resolve.dateOfEnquiry', 'ifPresent'],
  ['Complainantinformed', 'resolve.whetherComplainthasInformed', 'ifPresent'],
  ['ModeofCommunication', 'resolve.modeOfCommunication', 'ifPresent'],
];

/**
 * The cards that show a grievance as it was filed, and what became of it. `files` are the rows for the files that were
 * sent with it.
 */
export function detailCards(
  strings: StringTable,
  { jsonObjOss }: GrievanceStatusRecord,
  files: readonly RecordRow[],
): RecordCard[] {
  const card = (title: StringKey, base: string, fields: readonly Field[]): RecordCard => ({
    title: strings[title],
    rows: rowsOf(strings, base, fields),
  });
  // `recordOf` is applied at each level before anything is taken out, since any part of the record
  // may be missing.
  const { gbDtlsoss, gaDtlsOss, grievanceFor, isCaseRelatedtoHysterectomy } = recordOf(jsonObjOss);
  const { grievanceByFeildDetails: petitionerDetails } = recordOf(gbDtlsoss);
  const { grievanceSubTypeFieldDetails: ofSubType } = recordOf(gaDtlsOss);
  const isForOther = grievanceFor === 'others';
  const by = 'jsonObjOss.gbDtlsoss';
  const about = 'jsonObjOss.gaDtlsOss';
  // Kept apart from the list below because the rows for the files are added after its own.
  const natureCard = card('NatureofGrievance', `${about}.natureofGrievanceDetails`, nature);
  // Missing details and an empty object both count as none, which leaves out the whole card
  // instead of showing a title without rows.
  const hasTransaction = Object.keys(recordOf(ofSubType)).length > 0;
  // The order here is the order of the cards. Five are always there. "others" adds the filer's
  // card, transaction details add one, and the gender "Female" adds the hysterectomy card, which
  // makes eight at most. That last card has one row, or six if the case is related to a
  // hysterectomy.
  return [
    card(isForOther ? 'GrievanceonBehalfOf' : 'petitioner', by, petitioner),
    ...(isForOther ? [card('petitionBy', `${by}.petitionByDetails`, filer)] : []),
    card('GrievanceDetails', 'jsonObjOss', grievance),
    { ...natureCard, rows: [...natureCard.rows, ...files] },
    card('ReportedAgainst', `${about}.reportedAgainstDetails`, against),
    ...(hasTransaction
      ? [
          card(
            'TransactionDetails',
            `${about}.grievanceSubTypeFieldDetails`,
            transaction.map(([label, key]) => [label, key, 'ifPresent']),
          ),
        ]
      : []),
    ...(recordOf(petitionerDetails).gender === 'Female'
      ? [
          {
            title: strings.Hysterectomy,
            nothing: 'N/A',
            rows: [
              ...rowsOf(strings, 'jsonObjOss', [
                ['IsrelatedtoHysterectomy', 'isCaseRelatedtoHysterectomy'],
              ]),
              ...(isCaseRelatedtoHysterectomy === 'Yes'
                ? rowsOf(strings, `${by}.hysterectomyDetails`, hysterectomy)
                : []),
            ],
          },
        ]
      : []),
    card('GrievanceProcessingDetails', 'grievProcessDetail', processing),
  ];
}
