/**
 * Records that several screens share, as the servers send them: any field may be missing or null. Screens pass them on
 * unchanged, with the fields that the app doesn't know. They are type aliases because the navigator accepts no
 * interface as the parameters of a route.
 */

/** A value that a server may leave out, or send as null. */
export type Maybe<T> = T | null | undefined;
/** A list as servers send it. An empty list may also be null or "", and some lists have entries that are null. */
export type Listed<T> = Maybe<readonly Maybe<T>[] | ''>;
/** An id, a code, a year or an amount. Servers send it as a number or as a text. */
export type Identifier = string | number;

/** One member of a family, as the lists of families have them. */
export type BenMemberRecord = {
  familyId?: Maybe<Identifier>;
  memberId?: Maybe<Identifier>;
  /** The member's id in the list of families. No two members have the same one. */
  uId?: Maybe<Identifier>;
  kwyxMemberId?: Maybe<Identifier>;
  kwyxFamilyId?: Maybe<Identifier>;
  name?: Maybe<string>;
  gender?: Maybe<string>;
  /** Usually only the year of birth. It is "GUEST" for a member without one. */
  dob?: Maybe<Identifier>;
  age?: Maybe<Identifier>;
  relation?: Maybe<string>;
  fatherOrGuardianName?: Maybe<string>;
  mobileNumber?: Maybe<Identifier>;
  /** A PNG picture in Base64, without "data:image/png;base64," before it. */
  photo?: Maybe<string>;
  addr1?: Maybe<string>;
  addr2?: Maybe<string>;
  pin?: Maybe<Identifier>;
  stateCode?: Maybe<Identifier>;
  districtCode?: Maybe<Identifier>;
  sourceType?: Maybe<string>;
  sourceOfData?: Maybe<string>;
  /** The Aadhaar number, enciphered with the transaction id of the login as the pass phrase. */
  aadharId?: Maybe<string>;
  /** "V" means verified and "I" identified. "U" or no value means unidentified. */
  aadharStatus?: Maybe<string>;
  /** The last four digits of the Aadhaar number, not enciphered. */
  aadharDispCode?: Maybe<Identifier>;
  /** The number contains a "_" while the card is being produced. */
  cardNo?: Maybe<Identifier>;
  cardStatus?: Maybe<string>;
  cardPrintStatus?: Maybe<string>;
  enrlStatus?: Maybe<string>;
  zazizId?: Maybe<Identifier>;
  apiFlag?: Maybe<string>;
  /** The app sets this in its own copies, for the members that the person has picked from the list. */
  isChecked?: boolean;
};

export type BenFamilyRecord = {
  familyId?: Maybe<Identifier>;
  /** The code of the family's state. Only families of senior citizens have one. */
  stateCd?: Maybe<Identifier>;
  sourceType?: Maybe<string>;
  address?: Maybe<string>;
  familyMember?: Listed<BenMemberRecord>;
  /**
   * The number of families that match the search, on all pages together. Only the number in the first family of an
   * answer is right.
   */
  totalFamilies?: Maybe<Identifier>;
};

/**
 * A file. If both fields are null, there is no file. The content is a data URL or, from a server, a reference with
 * which the file can be downloaded.
 */
export type FileAttachment = {
  attachmentname?: Maybe<string>;
  attachmentcontent?: Maybe<string>;
};

/** One row in the history of a case. */
export type ActivityLogEntry = {
  sno?: Maybe<Identifier>;
  /** "Registration", "Preauthorisation", "Discharge" or "Claim". */
  process?: Maybe<string>;
  /** The dates are written as "DD/MM/YYYY HH:mm:ss". */
  raiseddate?: Maybe<string>;
  updateddate?: Maybe<string>;
  type?: Maybe<string>;
  status?: Maybe<string>;
  amount?: Maybe<Identifier>;
  remarks?: Maybe<string>;
};

/** A district, sub-district, town, village or ward. */
export type LgdEntry = {
  lgdname?: Maybe<string>;
  lgdcode?: Maybe<Identifier>;
};
