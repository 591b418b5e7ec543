import type { Identity } from '@/features/aadhaarExchange/machine';
import type { Area } from '@/features/area/useAreaLists';
import { familyEnrolmentRequest } from '@/features/enrolment/familyEnrolmentRequest';
import { type Outcome, outcomeOf } from '@/features/enrolment/useEnrolment';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import { kwyx } from '@/services/kwyx';
import type { EnrolmentReply } from '@/services/replies/enrolmentReplies';
import type { FileAttachment, Identifier, Maybe } from '@/settings/records';
import type { Family } from './family/useFamily';

export interface FamilyToEnrol {
  record: NewFamilyEligibilityRecord;
  address: { area: Area; pincode: string };
  /** The accepted e-KYC of the head of the family. */
  identity: Pick<Identity, 'aadhaar' | 'reply' | 'startMode'>;
  photo: string;
  members: NonNullable<Family['entries']>;
}

const documentOf = (docid: Maybe<Identifier>, copy: FileAttachment) => ({
  docid,
  docName: copy.attachmentname,
  doccontent: copy.attachmentcontent,
});

/** The address in one line. It begins with the village or ward, or with the lowest place that the district has. */
const lineOf = ({ area, pincode }: FamilyToEnrol['address']): string =>
  [area.village, area.block, area.district, area.state]
    .flatMap((place) => place?.name ?? [])
    .concat(pincode)
    .join(',');

/**
 * The request for a family that is on no list of the scheme. Its fields for the details of a list repeat what was
 * typed.
 */
function newFamilyRequest(
  { record, address, identity, photo, members }: FamilyToEnrol,
  schemeCode: string,
) {
  const { name, fatherName, age, yearOfBirth } = record;
  const { area, pincode } = address;
  const gender = record.gender.value;
  const line = lineOf(address);
  const { relation, aadhaar, document, hodMemberDtls, otherMemberDtls } = members;
  return familyEnrolmentRequest(
    { identity, details: { area, photo, relation } },
    {
      schemeCode,
      // The form asks only for the year of birth.
      person: { name, fatherName, age, gender, yearOfBirth, dateOfBirth: yearOfBirth },
      home: { city: null, pinCode: pincode, address: line },
      benMobileNo: null,
      aadhaar,
      authMode: identity.startMode,
      match: { memberFlag: null, matchScoreFlag: null, matchScore: null },
      family: {
        hodMemberDtls,
        otherMemberDtls,
        documentDtls: [
          documentOf(record.idType.doc_id, record.attachmentUrl),
          documentOf(document.doc_id, document.attachment),
        ],
        additionalDetails: [{ fieldName: null, fieldValue: null }],
      },
      sources: {
        benEkycDtls: {},
        familySourceDtlsVo: {
          nameSrc: name,
          yearOfBirthSrc: yearOfBirth,
          genderSrc: gender,
          fatherNameSrc: fatherName,
          spouseSrc: null,
          mothernameSrc: null,
          addressline1Src: line,
          addressline2Src: null,
          citySrc: null,
          districtSrc: area.district?.name ?? '',
          stateSrc: area.state?.name ?? '',
          pincodeSrc: pincode,
          adharStatusSrc: null,
        },
      },
      requestType: 'F',
    },
  );
}

/** The text that tells the user the outcome. After a failure it is empty if the servers gave no reason. */
function messageOf(reply: EnrolmentReply): Maybe<string> {
  const advice = `Please check the status using the reference number ${reply.referenceId}`;
  switch (outcomeOf(reply)) {
    case 'success':
      return `Request for new family enrollment is sent for approval.\n ${advice}`;
    case 'pending':
      return `${reply.message ?? ''} \n ${advice} `;
    case 'failure':
      return reply.message;
  }
}

export async function enrolFamily(
  family: FamilyToEnrol,
  schemeCode: string,
): Promise<{ outcome: Outcome; message: Maybe<string> }> {
  const reply = await kwyx.saveNewEnrolForms(newFamilyRequest(family, schemeCode));
  return { outcome: outcomeOf(reply), message: messageOf(reply) };
}
