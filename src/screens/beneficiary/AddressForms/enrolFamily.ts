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
  /** The accepted e-KYC of the head. */
  identity: Pick<Identity, 'aadhaar' | 'reply' | 'startMode'>;
  photo: string;
  members: NonNullable<Family['entries']>;
}

const documentOf = (docid: Maybe<Identifier>, copy: FileAttachment) => ({
  docid,
  docName: copy.attachmentname,
  doccontent: copy.attachmentcontent,
});

/** In one line, from the village or ward up, or from the lowest place that there is. */
const lineOf = ({ area, pincode }: FamilyToEnrol['address']): string =>
  [area.village, area.block, area.district, area.state]
    .flatMap((place) => place?.name ?? [])
    .concat(pincode)
    .join(',');

/** Of a family that no list knows the request tells what was typed. */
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
      // The form asks only for the year of the date.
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

/** What the person reads; nothing where only the servers could say why. */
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
