import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { Ichi } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { Ground } from '../../../../../test/show';
import { preAuth } from '../kinds/preAuth';
import type { Case } from '../useCase';
import { useTreatment } from './useTreatment';

const person = { bentype: 'P', renewalid: 3 };
const at = {
  kind: preAuth,
  facts: { careplanid: 1, hospitalid: 2, person },
  rows: { diagnosis: [] },
} as unknown as Case;

afterEach(() => jest.restoreAllMocks());

test('a late answer with the ICHI codes of the former procedure is ignored', async () => {
  const specialities = jest.spyOn(riru, 'getSpecialities').mockResolvedValue([]);
  const procedures = jest.spyOn(riru, 'getProcedures').mockResolvedValue([]);
  let answerLate = (_codes: Ichi[]): void => undefined;
  jest.spyOn(riru, 'getProcedureICHIMaping').mockImplementation(({ procedurecode }) =>
    procedurecode === 'first'
      ? new Promise((resolve) => {
          answerLate = resolve;
        })
      : Promise.resolve([{ ichicode: 'B1' }, { ichicode: 'B2' }]),
  );
  const { result } = renderHook(() => useTreatment(at), { wrapper: Ground });
  act(() => result.current.chooseProcedure({ procedureid: 1, procedurecode: 'first' }));
  act(() => result.current.chooseProcedure({ procedureid: 2, procedurecode: 'second' }));
  await act(async () => answerLate([{ ichicode: 'A1' }]));
  await waitFor(() => expect(result.current.ichiCodes.items).toHaveLength(2));
  expect(result.current.choice.ichi).toBeUndefined();

  const asked = { careplanid: 1, hospitalid: 2, diagnosis: [] };
  expect(procedures.mock.calls).toEqual([[{ ...asked, specialityid: '', ...person }]]);
  expect(specialities.mock.calls).toEqual([
    [{ ...asked, procedureid: '', renewalid: 3 }],
    [{ ...asked, procedureid: 1 }],
    [{ ...asked, procedureid: 2 }],
  ]);
});
