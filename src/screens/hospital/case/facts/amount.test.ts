/*
 * Asks for the amount of a restored request against a fake server, to pin down which answers count
 * as an amount and which investigations the calculation receives. `ask` returns the server along
 * with the pending answer, so that a test can also read what was sent.
 */
import { queryClient } from '@/services/queries';
import { fakeServer } from '../../../../../test/server';
import { nothing, reduce } from '../edits';
import { amountOf } from './amount';

/**
 * Each `id` is the place of its amount in the list, so the ids that are sent tell which amounts
 * were kept.
 */
const stored = {
  requestid: 1,
  investigations: [0, '0', '0.00', '', null, undefined, '350'].map((amount, id) => ({
    ...{ id, amount },
  })),
};

function ask(body: unknown, needsPackages = false) {
  const server = fakeServer();
  server.answer('', { body });
  const question = {
    ...({ registrationid: 1, gstapplicable: 'N', gstpercentage: null, careplanid: 2 } as const),
    ...{ hospitalid: 3, processtype: 'N', packages: () => null, needsPackages },
    rows: reduce(nothing, { type: 'restore', stored }).rows,
  };
  return { server, answer: queryClient.query(amountOf(question)) };
}

// The questions here can have equal keys, so a cached answer could otherwise stand in for the next
// one.
beforeEach(() => queryClient.clear());

test.each([0, '0', '0.00', '84500.50'])('%j is an amount', async (totalamount) => {
  expect(await ask({ totalamount }).answer).toEqual({ totalamount });
});

// In the last case the total of 900 is valid, but a list with nothing but null has no packages.
test.each([
  [{ status: 'FAILED', message: 'Not now' }, false],
  [{ totalamount: null, packageamount: '84500' }, false],
  [{ totalamount: '' }, false],
  [{ totalamount: 'NA' }, false],
  ['', false],
  [{ totalamount: '900', calculatedamount: [null] }, true],
])('%j is not an amount (packages are needed: %s)', async (body, needsPackages) => {
  await expect(ask(body, needsPackages).answer).rejects.toThrow('could not be read');
});

// Ids 0 to 3 drop out because their amounts, "" included, convert to 0. Null and undefined become
// NaN, so ids 4 and 5 stay.
test('only investigations that cost nothing are left out of the calculation', async () => {
  const { server, answer } = ask({ totalamount: 0 });
  await answer;
  const { investigations } = JSON.parse(server.sent[0]?.body ?? '');
  expect(investigations).toMatchObject([{ id: 4 }, { id: 5 }, { id: 6 }]);
});
