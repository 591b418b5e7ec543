/*
 * Takes a typed Aadhaar number through the head's exchange and checks where the search for an
 * existing card leads. It goes on to consent, or back to `open` with either a named holder or an
 * alert. Each row gives the server's answer, the final step, the holder and the number of alerts.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { useHeadExchange } from './useHeadExchange';

const holder = { name: 'SHANKAR SHELAR', familyId: '270411883377', cardNo: '27_0098' };
const no = { error: { message: 'Closed' } };

// Statuses 404 and 500 count as nobody found, whereas 503, an error body without a status and a
// missing answer stop the exchange.
test.each<
  [string, 'no answer' | { status?: number; body: unknown }, string, object | undefined, number]
>([
  ['the consent follows if nobody has a card', { body: [] }, 'consent', undefined, 0],
  ['a person who has a card under the number is named', { body: [holder, {}] }, 'open', holder, 0],
  ['an alert tells that no answer came', 'no answer', 'open', undefined, 1],
  ['an alert tells of a refusal', { body: no }, 'open', undefined, 1],
  ['an answer that is no list names nobody', { body: 'Not found' }, 'consent', undefined, 0],
  ['a 404 means that nobody was found', { status: 404, body: no }, 'consent', undefined, 0],
  ['a 404 without words means it too', { status: 404, body: '' }, 'consent', undefined, 0],
  ['a 500 means it too', { status: 500, body: no }, 'consent', undefined, 0],
  ['an alert tells that the server is down', { status: 503, body: no }, 'open', undefined, 1],
])('after a number is typed: %s', async (_, answer, step, told, alerts) => {
  // With these codes, a listed member's number is compared with their record. The head of a new family has no record.
  store.dispatch(saveTogether({ benSelectedStateCode: '29', selectedSchemeCode: 'ROZ-UVIZ' }));
  // Presses the alert's first button at once, so whatever waits for that press can go on.
  const alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, [button] = []) => {
    button?.onPress?.();
  });
  // Spying again on a method that is still spied on returns the same mock, with the calls of
  // earlier rows.
  alert.mockClear();
  fakeServer().answer('/source/mob/check/aadhaar', answer);
  const { result } = renderHook(() => useHeadExchange('29'), { wrapper: Ground });
  act(() => result.current.exchange.choose('AADHAAR_OTP'));
  act(() => result.current.exchange.send({ type: 'type', number: '100220000744' }));
  act(() => result.current.exchange.verify());
  // Shows that the search has begun. Without this, the rows that end in `open` could pass before
  // any answer was handled.
  expect(result.current.exchange.state.step).toBe('checking');
  await waitFor(() => expect(result.current.exchange.state.step).toBe(step));
  expect(result.current.holder).toEqual(told);
  expect(alert).toHaveBeenCalledTimes(alerts);
});
