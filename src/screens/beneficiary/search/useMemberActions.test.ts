import { act, renderHook, waitFor } from '@testing-library/react-native';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { useMemberActions } from './useMemberActions';

const criteria = {
  master: { schemecode: 'REVOZ', nextlevel: 1 },
  state: { name: 'Maharashtra', code: '27' },
  scheme: { schemecode: 'REVOZ-G' },
  value: '',
};
const member = { familyId: '1', aadharStatus: 'I', aadharId: 'x', sourceType: 'RATION' };
const family = { familyId: '1', familyMember: [member] };

test('a member opens with the codes of the search that found the family, even if others were chosen since', async () => {
  const server = fakeServer();
  server.answer('/source/config/properties', { body: { ENROLLMENT: 'Y' } });
  store.dispatch(
    saveTogether({ ...defaults, selectedMasterSchemeCode: 'PB', benSelectedStateCode: '29' }),
  );
  const navigate = jest.fn();
  const navigation = { isFocused: () => true, navigate } as unknown as Parameters<
    typeof useMemberActions
  >[1];
  const { result } = renderHook(() => useMemberActions(criteria, navigation), { wrapper: Ground });
  act(() => result.current.press({ member, family }));
  await waitFor(() => expect(navigate).toHaveBeenCalledTimes(1));
  expect(JSON.parse(server.sent[0]?.body ?? '')).toMatchObject({
    stateCd: '27',
    sourceId: 'RATION',
  });
  expect(store.getState()).toMatchObject({
    selectedMasterSchemeCode: 'REVOZ',
    selectedSchemeCode: 'REVOZ-G',
    benSelectedStateCode: '27',
  });
});
