/*
 * Checks `tabsFor` with a table in which each row gives a member, the rules of the source list, a
 * session and the expected tabs. The rows start from a few shared members and sessions and change
 * one thing at a time, such as a flag or the master scheme.
 */
import type { ActiveTabs } from '@/services/replies/searchReplies';
import type { BenMemberRecord } from '@/settings/records';
import { tabsFor } from './tabs';

/**
 * With all flags on, a missing tab must be due to the card or the session.
 */
const every = { ENROLLMENT: 'Y', REDO_EKYC: 'Y', ADD_MEMBER: 'Y', LINK_AADHAAR: 'Y' };
const operator = {
  currentUser: 'Operator-KWYX',
  isBenUser: false,
  selectedMasterSchemeCode: 'REVOZ',
};
const agency = { ...operator, currentUser: 'Agency Operator' };
const beneficiary = { ...operator, currentUser: 'PB', isBenUser: true };

/**
 * These three differ in their card and Aadhaar fields, and lead to "Redo e-KYC", "Link Aadhaar"
 * and "e-KYC" in turn.
 */
const approved = { cardStatus: 'A', aadharStatus: 'V', aadharId: 'x' };
const unlinked = { cardStatus: 'A', aadharStatus: 'U' };
const withoutCard = { aadharStatus: 'I', aadharId: 'x' };

test.each<[string, BenMemberRecord, ActiveTabs, typeof operator, string]>([
  [
    'an approved card',
    approved,
    every,
    operator,
    'Search, Redo e-KYC, Add Family Member, Download Card, Card Delivery',
  ],
  [
    'an approved card, if a beneficiary is signed in',
    approved,
    every,
    beneficiary,
    'Search, Redo e-KYC, Add Family Member, Download Card',
  ],
  [
    'an approved card of another master scheme',
    approved,
    every,
    { ...operator, selectedMasterSchemeCode: 'PB' },
    'Search, Redo e-KYC, Add Family Member, Download Card',
  ],
  [
    'an approved card, if the source list allows little',
    approved,
    { ...every, REDO_EKYC: 'N', ADD_MEMBER: null },
    operator,
    'Search, Download Card, Card Delivery',
  ],
  ['no card yet', withoutCard, every, operator, 'Search, e-KYC'],
  ['no card, if the list allows no e-KYC', withoutCard, { ENROLLMENT: 'N' }, operator, 'Search'],
  ['a card without Aadhaar', unlinked, every, operator, 'Search, Link Aadhaar'],
  ['a suspicious card', { ...approved, cardStatus: 'S' }, every, operator, 'Search'],
  ['an approved card, if the source list has no rules', approved, {}, operator, ''],
  ['an approved card, if an agency is signed in', approved, {}, agency, 'Search, Card Delivery'],
  ['no card, if an agency is signed in', withoutCard, every, agency, 'Search'],
])('the tabs for %s', (_, member, allowed, session, tabs) => {
  // Joining the tabs checks their order as well. An empty text means no tabs at all, not even
  // "Search".
  expect(tabsFor(member, allowed, session).join(', ')).toBe(tabs);
});
