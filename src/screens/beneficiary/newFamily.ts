import type { Gender } from '@/features/member/genders';
import type { EntityRoleRecord } from '@/Store/records';
import type { Category, DocumentType } from '@/services/replies/enrolmentReplies';
import type { Scheme } from '@/services/replies/searchReplies';
import type { FileAttachment, Maybe } from '@/settings/records';

/**
 * The details of the head of a new family, with which the servers check whether the family may be enrolled. A choice is
 * kept as the whole entry of its list, although the servers get only its code.
 */
export type NewFamilyEligibilityRecord = {
  transactionid: Maybe<string>;
  captcha: string;
  idType: DocumentType;
  idNumber: string;
  familyId: null;
  name: string;
  fatherName: string;
  age: number;
  /** The operator's role, which has the state's code and name. */
  stateCode: EntityRoleRecord;
  distCode: null;
  blockId: null;
  villageId: null;
  ruralUrbanFlag: null;
  benMobileNo: null;
  benEmailId: null;
  gender: { value: Gender; label: string };
  yearOfBirth: string;
  dateOfBirth: null;
  houseNo: null;
  street: null;
  city: null;
  pinCode: null;
  address: null;
  categroy: Category;
  schemeCode: Scheme;
  attachmentUrl: FileAttachment;
};
