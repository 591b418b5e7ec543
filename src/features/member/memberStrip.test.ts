/*
 * Checks the rules of the member strip without drawing it: why a card can't be ticked, what a tick
 * does to the list, and how the tab changes the status and the meaning of a delivered card.
 */
import type { BenMemberRecord } from '@/settings/records';
import type { Tab } from './actionTabs';
import { isDelivered, selectionFor, statusIn, tickRefusal, withTick } from './memberStrip';

const processing =
  'Your card is getting processed, pls wait for some time, thank you for your patience';
/**
 * The common start of two texts. The download tab ends it with ' to download card.', the delivery
 * tab with a full stop.
 */
const noPhoto = 'Photo is not available. Please Redo-eKYC and try again';

test.each<[string, Tab, BenMemberRecord, string | undefined]>([
  ['with card and photo', 'Download Card', { cardNo: 'P1', photo: 'x' }, undefined],
  ['without a card number', 'Download Card', { cardNo: null, photo: 'x' }, undefined],
  ['card still being made', 'Card Delivery', { cardNo: 'P_1', photo: 'x' }, processing],
  ['neither made nor photo', 'Download Card', { cardNo: '_' }, processing],
  ['without photo', 'Download Card', { cardNo: 'P1', photo: '' }, `${noPhoto} to download card.`],
  ['without photo', 'Card Delivery', { cardNo: 'P1' }, `${noPhoto}.`],
])('%s, in %s', (_, action, member, refusal) => {
  const selection = selectionFor(action);
  // The order of the checks matters for the card '_' without a photo: the underscore is looked for
  // first, so the person is told to wait. A missing card number is no reason to refuse.
  expect(selection && tickRefusal(selection, member)).toBe(refusal);
});

test('a tick changes a copy of one member, a second one takes it back', () => {
  const members = [{ name: 'Savita' }, { name: 'Ramesh', isChecked: true }];
  const ticked = withTick(members, 0);
  expect(ticked).toEqual([{ name: 'Savita', isChecked: true }, members[1]]);
  // The list that was passed in must stay as it was, because the strip passes the parent's own
  // list.
  expect(members[0]).toEqual({ name: 'Savita' });
  expect(withTick(ticked, 0)[0]?.isChecked).toBe(false);
});

test('the tabs for cards show each member as approved, the others show the status of the record', () => {
  const pending = { cardStatus: 'P' };
  expect(statusIn('Card Delivery', pending)).toEqual({ status: 'Approved', color: '#64BC26' });
  expect(statusIn('Link Aadhaar', pending)).toMatchObject({ status: 'Pending' });
  expect(statusIn(undefined, pending)).toMatchObject({ status: 'Pending' });
});

test('a delivered card cannot be delivered again, but downloaded', () => {
  const member = { cardPrintStatus: 'DELIVERED' };
  expect(isDelivered('Card Delivery', member)).toBe(true);
  expect(isDelivered('Download Card', member)).toBe(false);
});
