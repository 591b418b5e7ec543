/*
 * Runs one open sheet through a series of searches against a fake server. Six answers without a
 * diagnosis must each raise the same alert, a text from the server must be shown as it is, and a
 * proper result must still work after all those failures.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as dialog from '@/platform/dialog';
import { queryClient } from '@/services/queries';
import { fakeServer } from '../../../../../test/server';
import { show } from '../../../../../test/show';
import { preAuth } from '../kinds/preAuth';
import type { Case } from '../useCase';
import { DiagnosisSheet } from './DiagnosisSheet';

test('an alert says that no diagnosis was found, in whatever way the server says so, and the next search works', async () => {
  const alert = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const server = fakeServer();
  const at = { kind: preAuth, kept: new Map(), rows: { diagnosis: [] } } as unknown as Case;
  show(<DiagnosisSheet at={at} onClose={jest.fn()} />);
  fireEvent.changeText(screen.getByLabelText('Diagnosis'), 'dengue');
  // Waits until no mutation is running, so that the checks after it see the outcome of this
  // search.
  const search = async (body: unknown) => {
    server.answer('/diagnosis/listby', { body });
    fireEvent.press(screen.getByLabelText('Search'));
    await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  };
  for (const body of ['', 'null', {}, { results: '' }, { results: null }, { results: [null] }]) {
    await search(body);
    expect(alert).toHaveBeenLastCalledWith('ERROR', 'Data Not Found', ['Ok']);
  }
  // The check in the loop would also pass on the alert of an earlier body. Six calls for six
  // bodies show that each raised its own.
  expect(alert).toHaveBeenCalledTimes(6);
  await search({ results: 'Too many results' });
  expect(alert).toHaveBeenLastCalledWith('ERROR', 'Too many results', ['Ok']);
  await search({ results: [null, { diagnosis_desc: 'Dengue fever' }] });
  expect(screen.getByText('Dengue fever')).toBeTruthy();
});
