/*
 * Follows one user's unsaved input through a logout, a new login and a change of user, on the
 * app's real store.
 */
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { belongings, keyOf } from './belongings';

const logIn = (userid?: string): unknown =>
  store.dispatch(actions.saveDecryptResponse(userid === undefined ? {} : { userid }));

test('unsaved input survives a logout, and is deleted when another user logs in', () => {
  const typed = belongings<string>();
  logIn('USER1');
  const key = keyOf('1000');
  typed.set(key, 'Dengue');
  // Without a user id the owner stays USER1, so the next key is "USER1/1001".
  logIn();
  // A screen may save its input after the logout.
  typed.set(keyOf('1001'), 'Fever');
  logIn('USER1');
  expect([keyOf('1000') === key, [...typed.values()]]).toEqual([true, ['Dengue', 'Fever']]);
  logIn('USER2');
  expect(typed.size).toBe(0);
});
