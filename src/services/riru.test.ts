/*
 * Checks which outcomes of a step, here `dischargeSubmit`, set `refreshDashboard` in the store.
 */
import * as network from '@/platform/network';
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../test/server';
import { riru } from './riru';

const refusal = { status: 400, body: { error: { message: "It can't be submitted any more" } } };

test.each([
  ['nothing was sent', {}, false, false],
  ['the request arrived', {}, true, false],
  ['its answer was lost', 'no answer', true, true],
  ['it was refused', refusal, true, true],
] as const)(
  '%s: the lists of cases load again if a case may have changed',
  async (_, answer, isOnline, looks) => {
    jest.spyOn(network, 'isOnline').mockResolvedValue(isOnline);
    // The rows share one store, so a `true` left by an earlier row would hide a missing update.
    store.dispatch(saveTogether({ refreshDashboard: false }));
    fakeServer().answer('/discharge', answer);
    // Some rows expect the call to fail. Only the flag matters here, so the error is dropped.
    await riru.dischargeSubmit({}).catch(() => undefined);
    expect(store.getState().refreshDashboard).toBe(looks);
  },
);
