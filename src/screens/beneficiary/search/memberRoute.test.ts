/*
 * Checks how a press on a member's button is decided and what the next screen receives, without
 * any server or rendering. Each table row names a kind of user, and the test body turns that name
 * into the role and family standing that outcomeOf takes.
 */
import type { ActiveTabs } from '@/services/replies/searchReplies';
import type { BenMemberRecord } from '@/settings/records';
import { handOver, type Outcome, outcomeOf } from './memberRoute';

const approved = { cardStatus: 'A', aadharStatus: 'V', aadharId: 'x', cardNo: 'P1' };
/**
 * The underscore in the card number makes an operator's press end as 'in production'. For an
 * agency the same record opens 'Card Delivery', because outcomeOf answers agencies before it looks
 * at the number.
 */
const inProduction = { ...approved, cardNo: '27_1' };
const unlinked = { cardStatus: 'A', aadharStatus: 'U' };
const identified = { aadharStatus: 'I', aadharId: 'x' };
const unidentified = { aadharStatus: 'U' };
const unknown = { ...approved, cardStatus: 'X' };
const all = { ENROLLMENT: 'Y', LINK_AADHAAR: 'Y' };

test.each<[who: string, member: BenMemberRecord, flags: ActiveTabs, Outcome]>([
  ['operator', approved, {}, { open: 'Download Card' }],
  ['operator', inProduction, all, 'in production'],
  ['operator', identified, all, { open: 'e-KYC' }],
  ['operator', identified, { ENROLLMENT: 'N' }, 'not applicable'],
  ['operator', unidentified, all, { open: 'e-KYC' }],
  ['operator', unlinked, all, { open: 'Link Aadhaar' }],
  ['operator', unlinked, {}, 'not applicable'],
  ['operator', unknown, all, 'not applicable'],
  ['agency', inProduction, {}, { open: 'Card Delivery' }],
  ['agency', identified, all, 'not applicable'],
  ['proven', approved, all, { open: 'Download Card' }],
  ['proven', identified, all, { open: 'e-KYC' }],
  ['proven', unlinked, all, 'unidentified'],
  ['closed', inProduction, {}, 'authenticate'],
  ['closed', identified, all, 'authenticate'],
  ['closed', identified, {}, 'not applicable'],
  ['closed', unidentified, all, 'unidentified'],
  ['closed', unknown, all, 'not applicable'],
])('%s: a press on the button of %j, with the flags %j', (who, member, flags, outcome) => {
  // The role matters to outcomeOf only while the family is 'open', so the one given to 'proven'
  // and 'closed' rows has no effect.
  const family = who === 'proven' || who === 'closed' ? who : 'open';
  const role = who === 'agency' ? 'Agency Operator' : 'Operator-KWYX';
  expect(outcomeOf(member, { role, family, flags })).toEqual(outcome);
});

test('members whose card is pending or has expired are left out, and the others keep their order', () => {
  const family = ['', 'P', 'S', 'A', 'Expired'].map((cardStatus) => ({ cardStatus }));
  // Taken from the list itself because handOver looks for the same object; a copy would give a
  // BenIndex of -1. Without 'P' and 'Expired', its place moves from 3 to 2.
  const chosen = family[3] ?? {};
  expect(handOver(chosen, family)).toEqual({
    Beninfo: chosen,
    familyMember: [{ cardStatus: '' }, { cardStatus: 'S' }, chosen],
    BenIndex: 2,
  });
});
