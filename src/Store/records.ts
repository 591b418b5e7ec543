import type { Identifier, Listed, Maybe } from '@/settings/records';

/** One entity with the user's roles in it. */
export interface EntityRoleRecord {
  /** From the app key of a system ("KWYX", "RIRU-Provider", …) to the names of the user's roles there. */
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

/** The login's validate reply. */
export interface ValidateResponse {
  /** The login transaction id, under which the session's sensitive fields are enciphered. */
  transactionid?: Maybe<string>;
  authtoken?: Maybe<string>;
}

/** The login's decrypt reply: who is logged in. */
export interface DecryptResponse {
  /** With its kind in front: "BEN" for beneficiaries, "USER" for everybody else. */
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

/** The role switch's selection. */
export interface RoleSelection {
  currentUser?: string;
  currentUserRole?: EntityRoleRecord;
  currentUserIndex?: number;
  currentAppIndex?: number;
  currentAppRoleIndex?: number;
}

/** A record as it came from a server, handed from screen to screen whole. */
export type ServerRecord = Record<string, unknown>;
