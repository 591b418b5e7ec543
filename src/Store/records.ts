import type { Identifier, Listed, Maybe } from '@/settings/records';

/** One entity, such as a hospital or an agency, with the user's roles in it. */
export interface EntityRoleRecord {
  /**
   * The names of the user's roles in each system. The keys are the names of the systems: "KWYX", "RIRU-Provider" and
   * others.
   */
  appRoleList?: Maybe<Record<string, Listed<string>> | ''>;
  clusterId?: Maybe<Identifier>;
  entityId?: Maybe<Identifier>;
  entityName?: Maybe<string>;
  stateCode?: Maybe<Identifier>;
  parentEntityId?: Maybe<Identifier>;
  parentEntityName?: Maybe<string>;
  entityType?: Maybe<Identifier>;
  roleName?: Maybe<string>;
}

/** The answer to a login that has succeeded. */
export interface ValidateResponse {
  /** The transaction id of the login. It is the pass phrase for the sensitive fields of the session. */
  transactionid?: Maybe<string>;
  authtoken?: Maybe<string>;
}

/** The record of the user who has logged in. */
export interface DecryptResponse {
  /** The id with the kind of user before it: "BEN" for beneficiaries, "USER" for everybody else. */
  userid?: Maybe<string>;
  username?: Maybe<string>;
  /** "N" for operators who have not proven their identity yet. */
  ekycFlag?: Maybe<string>;
  aadharLastFourDig?: Maybe<Identifier>;
  yearofbirth?: Maybe<string>;
  age?: Maybe<Identifier>;
  gender?: Maybe<string>;
  state?: Maybe<string>;
  photo?: Maybe<string>;
  activesince?: Maybe<string>;
  lastLoginTime?: Maybe<string>;
  entityapprolelist?: Maybe<Maybe<EntityRoleRecord>[]>;
}

/** The role that the user has chosen, and its place in the lists of the role switch. */
export interface RoleSelection {
  currentUser?: string;
  currentUserRole?: EntityRoleRecord;
  currentUserIndex?: number;
  currentAppIndex?: number;
  currentAppRoleIndex?: number;
}

/** A record from a server. Screens pass it on with all its fields. */
export type ServerRecord = Record<string, unknown>;
