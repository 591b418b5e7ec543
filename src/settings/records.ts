/**
 * Records that several screens share, as the servers really send them: any field may be missing or null, and what
 * looks like a number may come as a text or the other way round. They travel on unchanged, unknown fields included.
 */

export type Text = string | null | undefined;
export type Code = string | number | null | undefined;

/** One member of a family in the source lists. */
export interface BenMemberRecord {
  familyId?: Code;
  memberId?: Code;
  /** The member's id in the source list, which tells two members apart. */
  uId?: Code;
  kwyxMemberId?: Code;
  kwyxFamilyId?: Code;
  name?: Text;
  gender?: Text;
  /** Mostly the year of birth alone; "GUEST" for somebody without one. */
  dob?: Code;
  age?: Code;
  relation?: Text;
  fatherOrGuardianName?: Text;
  mobileNumber?: Code;
  /** A PNG picture in Base64, without the data address in front. */
  photo?: Text;
  addr1?: Text;
  addr2?: Text;
  stateCode?: Code;
  districtCode?: Code;
  sourceType?: Text;
  sourceOfData?: Text;
  /** Enciphered under the transaction id of the login. */
  aadharId?: Text;
  /** "V" verified, "I" identified, "U" or nothing unidentified. */
  aadharStatus?: Text;
  /** The last four digits, in the clear. */
  aadharDispCode?: Code;
  /** Holds a "_" while the card is being produced. */
  cardNo?: Code;
  cardStatus?: Text;
  cardPrintStatus?: Text;
  enrlStatus?: Text;
  zazizId?: Code;
  apiFlag?: Text;
  /** Set by the app on its own copies, for a member picked from the list. */
  isChecked?: boolean;
}

export interface BenFamilyRecord {
  familyId?: Code;
  sourceType?: Text;
  address?: Text;
  familyMember?: BenMemberRecord[] | null | undefined;
  /** How many families match on all pages; counts only in the first family of a reply. */
  totalFamilies?: Code;
}

/** Both fields null: no file. The content is a data address or, from a server, a reference to download it by. */
export interface FileAttachment {
  attachmentname?: Text;
  attachmentcontent?: Text;
}

/** One row of a case's history. */
export interface ActivityLogEntry {
  sno?: Code;
  /** "Registration", "Preauthorisation", "Discharge" or "Claim". */
  process?: Text;
  /** Dates read "DD/MM/YYYY HH:mm:ss". */
  raiseddate?: Text;
  updateddate?: Text;
  type?: Text;
  status?: Text;
  amount?: Code;
  remarks?: Text;
}

/** A district, sub-district, town, village or ward. */
export interface LgdEntry {
  lgdname?: Text;
  lgdcode?: Code;
}
