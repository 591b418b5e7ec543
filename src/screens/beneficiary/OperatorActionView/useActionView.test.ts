/*
 * Runs `useActionView` against the real store, with route parameters made up by `open`. The tests
 * pick members and tabs through the hook's own functions, and check the member, tab and refusal
 * that come out.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ScreenProps } from '@/app/routes';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { Ground } from '../../../../test/show';
import { useActionView } from './useActionView';

const savita = { name: 'Savita', aadharStatus: 'I', aadharId: 'x' };
const ramesh = { name: 'Ramesh', aadharStatus: 'V', aadharId: 'x', cardStatus: 'A' };
/**
 * The card status "S" leaves this member no tab but "Search".
 */
const kisan = { ...ramesh, name: 'Kisan', cardStatus: 'S' };

/**
 * All tests share this mock, but only the last one goes back, so its count of one holds.
 */
const goBack = jest.fn();

/**
 * Resets the store first, so that a session set by an earlier test doesn't leak in. `params`
 * replaces single route parameters.
 */
function open(params: Partial<ScreenProps<'OperatorActionView'>['route']['params']> = {}) {
  store.dispatch(saveTogether({ ...defaults, selectedMasterSchemeCode: 'REVOZ' }));
  const route = {
    params: {
      Beninfo: savita,
      familyMember: [savita, ramesh, kisan],
      BenIndex: 0,
      currentTab: 'e-KYC',
      schemecode: 'REVOZ-G',
      activeTabList: { ENROLLMENT: 'Y', REDO_EKYC: 'Y' },
      ...params,
    },
  };
  const props = { navigation: { goBack }, route } as unknown as ScreenProps<'OperatorActionView'>;
  return renderHook(() => useActionView(props), { wrapper: Ground }).result;
}

test('a picked member opens in the first tab that they can use, or with a refusal if there is none', () => {
  const view = open();
  act(() => view.current.pick(1));
  expect(view.current).toMatchObject({ member: ramesh, tab: 'Redo e-KYC', refusal: undefined });
  // The refused member keeps the tab that was open, here "Redo e-KYC", since there is no other to
  // show.
  act(() => view.current.pick(2));
  expect(view.current).toMatchObject({
    member: kisan,
    tabs: ['Search'],
    refusal: 'not applicable',
  });
  act(() => view.current.pick(0));
  expect(view.current).toMatchObject({ member: savita, tab: 'e-KYC', refusal: undefined });
});

test('a beneficiary who signed in with a code on their phone can never link an Aadhaar number', () => {
  const aarav = { name: 'Aarav', cardStatus: 'A', aadharStatus: 'U' };
  const view = open({
    familyMember: [savita, aarav],
    activeTabList: { ENROLLMENT: 'Y', LINK_AADHAAR: 'Y' },
  });
  act(() => view.current.pick(1));
  expect(view.current).toMatchObject({ tab: 'Link Aadhaar', refusal: undefined });
  // Each step has its own `act`, because `pick` works with the session and tab of the last render.
  // Picking place 0 in between opens "e-KYC", which shows afterwards that the refused pick didn't
  // open "Link Aadhaar" again.
  act(() => void store.dispatch(saveTogether({ isBenUser: true, benAuthMode: 'Mobile_OTP' })));
  act(() => view.current.pick(0));
  act(() => view.current.pick(1));
  expect(view.current).toMatchObject({ tab: 'e-KYC', refusal: 'unidentified', tabs: ['Search'] });
});

test('the screen shows the tab that it was opened for, whatever the source list allows', () => {
  const view = open({
    Beninfo: ramesh,
    currentTab: 'Card Delivery',
    BenIndex: 1,
    activeTabList: {},
  });
  // Without rules an operator gets no tabs, yet the tab from the route stays open, because only
  // `pick` checks what a member can use.
  expect(view.current).toMatchObject({ tab: 'Card Delivery', refusal: undefined, tabs: [] });
});

test('the first tab leads back to the search', () => {
  const view = open();
  act(() => view.current.showTab('Search'));
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(view.current.tab).toBe('e-KYC');
});
