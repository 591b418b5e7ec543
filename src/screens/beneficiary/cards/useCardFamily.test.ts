/*
 * Checks that useCardFamily finds the picked member by their ids and not by their place, when a
 * second search returns the family in reverse order.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fakeServer } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { useCardFamily } from './useCardFamily';

test('the picked member stays picked when the same members come in another order', async () => {
  const path = '/ben/mob/card/search';
  const [ramesh, savita] = [
    { name: 'Ramesh', uId: 1 },
    { name: 'Savita', uId: 2 },
  ];
  const server = fakeServer();
  server.answer(path, { body: [null, { familyMember: [ramesh, null, savita] }] });
  const { result } = renderHook(
    () => useCardFamily({ familyId: '1' }, { schemeCode: 'G', purpose: 'P' }),
    { wrapper: Ground },
  );
  await waitFor(() => expect(result.current.members).toEqual([ramesh, savita]));
  expect(result.current.person).toBeUndefined();
  act(() => result.current.pick(1));
  expect(result.current.person).toEqual(savita);

  // The id is a text this time, but 2 and '2' both give the key '2~~', so the pick still matches.
  server.answer(path, { body: [{ familyMember: [{ ...savita, uId: '2' }, ramesh] }] });
  act(() => result.current.search());
  // The place stays 1 until the second reply replaces the first, so 0 shows that it has arrived.
  await waitFor(() => expect(result.current.place).toBe(0));
  expect(result.current.person?.name).toBe('Savita');
});
