import type { Gender } from '@/features/member/genders';
import type { EntityRoleRecord } from '@/Store/records';
import type { Category, DocumentType } from '@/services/replies/enrolmentReplies';
import type { Scheme } from '@/services/replies/searchReplies';
import type { FileAttachment, Maybe } from '@/settings/records';

/** Who may be enrolled with a new family, as they were entered: whole entries where the servers are sent codes. */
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
