/*
 * Runs the whole hook against a fake server to check how the special petitioner types of a
 * hysterectomy take over from the usual ones. Each case lets the special call fail in another way,
 * sees that the grievance types still follow the usual row, then retries with a good answer.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import * as dialog from '@/platform/dialog';
import { fakeServer } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { useGrievance } from './useGrievance';

afterEach(() => jest.restoreAllMocks());

/**
 * `idOf` reads 100003 as 3. The rows made here share that id, so they differ for the hook by
 * `labelId` and `labelValue`.
 */
const row = (labelId: number, labelValue: string) => ({ labelId, labelUId: 100_003, labelValue });
const usual = row(12, 'Patient');
const special = row(512, 'Patient after an operation');
const petitioner = (scheme: string) =>
  `/getSchemeGrievByMpgIdV2?selectedScheme=${scheme}&grievanceBy=Patient`;

test.each([
  ['refuses', { status: 500, body: { error: { code: '500', message: 'Service is busy' } } }],
  ['fails without words', { status: 404 }],
  ['does not answer', 'no answer' as const],
])(
  'if the server %s when asked for the petitioner type of a hysterectomy, the usual type stays until it answers',
  async (_, answer) => {
    jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
    const server = fakeServer();
    server.answer('/statelist', { body: { StateList: { Maharashtra: 27 } } });
    server.answer('/getGrievByLookupValues?selectedScheme=REVOZ', { body: [usual] });
    server.answer(petitioner('REVOZ'), { body: usual });
    server.answer(petitioner('REVOZ-HYSTERECTOMY'), answer);
    server.answer('/getGrievanceTypesofGB?schemegrievByMpgId=12', { body: [row(1, 'Card')] });
    server.answer('/getGrievanceTypesofGB?schemegrievByMpgId=512', { body: [row(2, 'Operation')] });
    const opened = { selectedMasterScheme: row(1, 'REVOZ'), selectedScheme: 'REVOZ-G' };
    const { result } = renderHook(() => useGrievance(opened), { wrapper: Ground });
    const types = () =>
      result.current.lists.grievanceType?.items.map(({ labelValue }) => labelValue);
    await waitFor(() => expect(types()).toEqual(['Card']));

    act(() => result.current.dispatch({ type: 'fill', key: 'gender', value: 'Female' }));
    act(() => result.current.dispatch({ type: 'fill', key: 'isCaseHysterectomy', value: 'Yes' }));
    // The usual types have loaded, so a retry can come only from the failed special call. Without
    // this wait, the next check would pass while that call is still running.
    await waitFor(() => expect(result.current.lists.petitionerType?.retry).toBeDefined());
    expect(types()).toEqual(['Card']);

    // The answer has to change before the retry. The petitioner type's `labelId` then goes from 12
    // to 512, which asks for another list of grievance types.
    server.answer(petitioner('REVOZ-HYSTERECTOMY'), { body: special });
    act(() => result.current.lists.petitionerType?.retry?.());
    await waitFor(() => expect(types()).toEqual(['Operation']));
  },
);
