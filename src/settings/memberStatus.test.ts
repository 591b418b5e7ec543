/*
 * Checks the two card status functions against tables of members, and the splitting of a case
 * history against one small log. The expected texts and colors are written out here, so changing
 * one in the module also means changing its rows. The tests pass no state to each other.
 */
import {
  getBenCardStatusDetails,
  getSenvoriaBenCardStatusDetails,
  getWorkFlowList,
} from './memberStatus';
import type { BenMemberRecord } from './records';

/**
 * The functions only ask whether this number is empty and never decipher it, so any text that
 * isn't empty will do.
 */
const aadharId = 'enciphered';

// A missing card status and "" both mean no card. An unknown Aadhaar status such as "X" disables
// the member only if there is a number; without one the member is merely unidentified.
test.each<[BenMemberRecord | undefined, string, string, string, string]>([
  [undefined, 'Unidentified', '#FF1B1A', 'e-KYC', 'Do e-KYC'],
  [{ aadharStatus: 'V', aadharId: '' }, 'Verified', '#64BC26', 'e-KYC', 'Do e-KYC'],
  [{ cardStatus: '', aadharStatus: 'I' }, 'Identified', '#FF9D00', 'e-KYC', 'Do e-KYC'],
  [{ aadharStatus: 'X', aadharId: null }, 'Unidentified', '#FF1B1A', 'e-KYC', 'Do e-KYC'],
  [{ aadharStatus: 'X', aadharId }, 'Disabled', '#A5A5A5', '', 'Disabled'],
  [{ cardStatus: 'A', aadharStatus: 'V' }, 'Approved', '#64BC26', 'Redo e-KYC', 'Download Card'],
  [{ cardStatus: 'A', aadharStatus: 'I' }, 'Identified', '#FF9D00', 'e-KYC', 'Do e-KYC'],
  [{ cardStatus: 'A', aadharId }, 'Unidentified', '#FF1B1A', 'Link Aadhaar', 'Link Aadhaar'],
  [{ cardStatus: 'A', aadharStatus: 'X', aadharId }, 'Disabled', '#A5A5A5', '', 'Disabled'],
  [{ cardStatus: 'P', aadharStatus: 'V' }, 'Pending', '#FF9E2C', '', 'Pending'],
  [{ cardStatus: 'R' }, 'Rejected', '#AC0000', '', 'Rejected'],
  [{ cardStatus: 'E' }, 'Expired', '#A5A5A5', '', 'Expired'],
  [{ cardStatus: 'Expired' }, 'Expired', '#A5A5A5', '', 'Expired'],
  [{ cardStatus: 'S' }, 'Suspicious', '#A5A5A5', '', 'Suspicious'],
  [{ cardStatus: 'Z' }, 'Disabled', '#A5A5A5', '', 'Disabled'],
])('the member %j is %s', (member, status, color, action, actionstatus) => {
  expect(getBenCardStatusDetails(member)).toEqual({ status, color, action, actionstatus });
});

// The source is checked before the card, so the "REVOZ" member counts as not enrolled despite an
// approved card. The last two rows expect no details: "A" lacks its Aadhaar number, and "S" has no
// entry in the map.
test.each<[BenMemberRecord | undefined, (string | undefined)[]]>([
  [undefined, ['Not Enrolled', '-', 'Pending']],
  [{ sourceType: 'REVOZ', cardStatus: 'A', aadharId }, ['Not Enrolled', '-', 'Pending']],
  [{ sourceType: 'YEXA' }, ['Not Enrolled', '-', 'Not Enrolled']],
  [{ sourceType: 'YEXA', cardStatus: 'A', aadharId }, ['Enrolled', 'Approved', 'Download Card']],
  [{ sourceType: 'YEXA', cardStatus: 'P' }, ['Enrolled', 'Pending', 'Pending']],
  [{ sourceType: 'YEXA', cardStatus: 'R' }, ['Enrolled', 'Rejected', 'Rejected']],
  [{ sourceType: 'YEXA', cardStatus: 'A' }, [undefined, undefined, undefined]],
  [{ sourceType: 'YEXA', cardStatus: 'S' }, [undefined, undefined, undefined]],
])('the status of the senior citizen %j', (member, texts) => {
  const details = getSenvoriaBenCardStatusDetails(member);
  expect([details?.enrolStatus, details?.cardStatus, details?.actionstatus]).toEqual(texts);
});

test('a case history is split by the exact names of its stages, and keeps its order', () => {
  // `sno` is the index in the list. It tells the two "Claim" entries apart, so a changed order
  // would fail.
  const log = ['Claim', 'Registration', 'Preauthorization', 'claim', 'Claim', 'Discharge'].map(
    (process, sno) => ({ process, sno }),
  );
  // Entries 2 and 3 land in no list, because "Preauthorization" isn't "Preauthorisation" and
  // "claim" isn't "Claim".
  expect(getWorkFlowList(log)).toEqual({
    registerList: [log[1]],
    preAuthList: [],
    dischargeList: [log[5]],
    claimList: [log[0], log[4]],
  });
  expect(getWorkFlowList(null).claimList).toEqual([]);
});
