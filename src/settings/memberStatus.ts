import type { ActivityLogEntry, BenMemberRecord, Maybe } from './records';

const green = '#64BC26';
const orange = '#FF9D00';
const red = '#FF1B1A';
const grey = '#A5A5A5';

interface CardStatus {
  status: string;
  color: string;
  /** The next step for the member; empty when there is none. */
  action: 'e-KYC' | 'Redo e-KYC' | 'Link Aadhaar' | '';
  actionstatus:
    | 'Do e-KYC'
    | 'Download Card'
    | 'Link Aadhaar'
    | 'Pending'
    | 'Rejected'
    | 'Disabled'
    | 'Expired'
    | 'Suspicious';
}

const details = (
  status: string,
  color: string,
  action: CardStatus['action'],
  actionstatus: CardStatus['actionstatus'],
): CardStatus => ({ status, color, action, actionstatus });

/**
 * The status of a member without a card and, in the second table, of a member with an approved card. Both depend on the
 * Aadhaar number: it is verified ("V"), identified ("I") or unidentified ("U").
 */
const noCard = {
  V: details('Verified', green, 'e-KYC', 'Do e-KYC'),
  I: details('Identified', orange, 'e-KYC', 'Do e-KYC'),
  U: details('Unidentified', red, 'e-KYC', 'Do e-KYC'),
};
const approved = {
  V: details('Approved', green, 'Redo e-KYC', 'Download Card'),
  I: details('Identified', orange, 'e-KYC', 'Do e-KYC'),
  U: details('Unidentified', red, 'Link Aadhaar', 'Link Aadhaar'),
};
const expired = details('Expired', grey, '', 'Expired');
const byCard = new Map([
  ['P', details('Pending', '#FF9E2C', '', 'Pending')],
  ['R', details('Rejected', '#AC0000', '', 'Rejected')],
  ['E', expired],
  ['Expired', expired],
  ['S', details('Suspicious', grey, '', 'Suspicious')],
]);
const disabled = details('Disabled', grey, '', 'Disabled');

const knownAs = ({ aadharStatus, aadharId }: BenMemberRecord): 'V' | 'I' | 'U' | undefined => {
  if (aadharStatus === 'V' || aadharStatus === 'I') {
    return aadharStatus;
  }
  return aadharStatus === 'U' || !aadharStatus || !aadharId ? 'U' : undefined;
};

/** The status that a member's row shows, and the next step that the row offers. */
export const getBenCardStatusDetails = (member: Maybe<BenMemberRecord>): CardStatus => {
  const card = member?.cardStatus;
  if (card && card !== 'A') {
    return byCard.get(card) ?? disabled;
  }
  const known = knownAs(member ?? {});
  return known ? (card ? approved : noCard)[known] : disabled;
};

/** Whether a member has an approved card and a verified Aadhaar number. */
export const isVerifiedHolder = (member: Maybe<BenMemberRecord>): boolean =>
  getBenCardStatusDetails(member).action === 'Redo e-KYC';

const seniorStatus = (
  enrolStatus: string,
  enrolColor: string,
  cardStatus: string,
  cardColor: string,
  actionstatus: string,
  actualStatusColor: string,
) => ({ enrolStatus, enrolColor, cardStatus, cardColor, actionstatus, actualStatusColor });

const notEnrolled = (actionstatus: string) =>
  seniorStatus('Not Enrolled', orange, '-', '#555555', actionstatus, orange);

const seniorByCard = new Map([
  ['', notEnrolled('Not Enrolled')],
  ['A', seniorStatus('Enrolled', green, 'Approved', green, 'Download Card', green)],
  ['P', seniorStatus('Enrolled', green, 'Pending', orange, 'Pending', orange)],
  ['R', seniorStatus('Enrolled', green, 'Rejected', orange, 'Rejected', orange)],
]);

/**
 * Like `getBenCardStatusDetails`, but for a member whom the search for senior citizens has found. The result is
 * undefined if the status of the card can't be right: an approved card needs an Aadhaar number.
 */
export const getSenvoriaBenCardStatusDetails = (member: Maybe<BenMemberRecord>) => {
  if (member?.sourceType !== 'YEXA') {
    return notEnrolled('Pending');
  }
  const card = member.cardStatus ?? '';
  return card === 'A' && !member.aadharId ? undefined : seniorByCard.get(card);
};

/** Splits the history of a case into the four stages of its timeline. */
export const getWorkFlowList = (log: Maybe<readonly ActivityLogEntry[]>) => {
  const stage = (process: string) =>
    Array.isArray(log) ? log.filter((entry) => entry.process === process) : [];
  return {
    registerList: stage('Registration'),
    preAuthList: stage('Preauthorisation'),
    dischargeList: stage('Discharge'),
    claimList: stage('Claim'),
  };
};
