/**
 * Records that several screens share, as the servers really send them: any field may be missing or null. They travel on
 * unchanged, unknown fields included. Type aliases, since a route takes any record but no interface.
 */

/** What a server may leave out, or send as null. */
export type Maybe<T> = T | null | undefined;
/** A list as servers send it: null or "" for an empty one, and now and then an entry that is null. */
export type Listed<T> = Maybe<readonly Maybe<T>[] | ''>;
/** Ids, codes, years and amounts: a number or its text. */
export type Identifier = string | number;

/** One member of a family in the source lists. */
export type BenMemberRecord = {
  familyId?: Maybe<Identifier>;
  memberId?: Maybe<Identifier>;
  /** The member's id in the source list, which tells two members apart. */
  uId?: Maybe<Identifier>;
  kwyxMemberId?: Maybe<Identifier>;
  kwyxFamilyId?: Maybe<Identifier>;
  name?: Maybe<string>;
  gender?: Maybe<string>;
  /** Mostly the year of birth alone; "GUEST" for a member without one. */
  dob?: Maybe<Identifier>;
  age?: Maybe<Identifier>;
  relation?: Maybe<string>;
  fatherOrGuardianName?: Maybe<string>;
  mobileNumber?: Maybe<Identifier>;
  /** A PNG picture in Base64, without the data address in front. */
  photo?: Maybe<string>;
  addr1?: Maybe<string>;
  addr2?: Maybe<string>;
  pin?: Maybe<Identifier>;
  stateCode?: Maybe<Identifier>;
  districtCode?: Maybe<Identifier>;
  sourceType?: Maybe<string>;
  sourceOfData?: Maybe<string>;
  /** Enciphered under the transaction id of the login. */
  aadharId?: Maybe<string>;
  /** "V" verified, "I" identified, "U" or nothing unidentified. */
  aadharStatus?: Maybe<string>;
  /** The last four digits, in the clear. */
  aadharDispCode?: Maybe<Identifier>;
  /** Holds a "_" while the card is being produced. */
  cardNo?: Maybe<Identifier>;
  cardStatus?: Maybe<string>;
  cardPrintStatus?: Maybe<string>;
  enrlStatus?: Maybe<string>;
  zazizId?: Maybe<Identifier>;
  apiFlag?: Maybe<string>;
  /** Set by the app on its own copies, for a member picked from the list. */
  isChecked?: boolean;
};

export type BenFamilyRecord = {
  familyId?: Maybe<Identifier>;
  /** The code of its state; only senior citizens' families have one. */
  stateCd?: Maybe<Identifier>;
  sourceType?: Maybe<string>;
  address?: Maybe<string>;
  familyMember?: Listed<BenMemberRecord>;
  /** How many families match on all pages; counts only in the first family of a reply. */
  totalFamilies?: Maybe<Identifier>;
};

/** Both fields null: no file. The content is a data address or, from a server, a reference to download it by. */
export type FileAttachment = {
  attachmentname?: Maybe<string>;
  attachmentcontent?: Maybe<string>;
};

/** One row of a case's history. */
export type ActivityLogEntry = {
  sno?: Maybe<Identifier>;
  /** "Registration", "Preauthorisation", "Discharge" or "Claim". */
  process?: Maybe<string>;
  /** Dates read "DD/MM/YYYY HH:mm:ss". */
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
