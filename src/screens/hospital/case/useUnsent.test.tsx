/*
 * Opens a case, changes it, closes it and opens it again, to check which unsent changes come back,
 * which ones raise a question first and which are dropped. Two small components run the hooks
 * against a fake server and leave the opened case in the variable `at`, through which the helpers
 * read and change it without buttons. The usual path is `open`, a change, `close` and `open`
 * again, and `serve` may replace the stored request in between. `close` has to be awaited first,
 * or the next opening could still get answers kept from the last one.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, cleanup, render, waitFor } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import * as dialog from '@/platform/dialog';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../../../test/server';
import { Ground, settled } from '../../../../test/show';
import { useOpenedCase } from '../chosen';
import { filling } from './forms/openForms';
import { fieldsIn } from './forms/rules';
import { claimQueried } from './kinds/claimQueried';
import { enhancement } from './kinds/enhancement';
import { initiateClaim } from './kinds/initiateClaim';
import type { CaseKind } from './kinds/kind';
import { preAuth } from './kinds/preAuth';
import { preAuthQueried } from './kinds/preAuthQueried';
import { resubmission } from './kinds/resubmission';
import { underTreatment } from './kinds/underTreatment';
import { placeOf } from './place';
import { toldBy } from './referral';
import { type Case, type OpenedCase, useCase } from './useCase';
import { useFacts } from './useFacts';
import { dropUnsent, useUnsent } from './useUnsent';

const file = (attachmentname: string, attachmentcontent: string) => ({
  attachmentname,
  attachmentcontent,
});
/**
 * The numbers leave room for the helpers: 3 vouchers become 2, the package quantity goes from 3 to
 * 2 and the claim from 900 to 850. With two treatments, removing the first still leaves one row.
 */
const stored = {
  requestid: 'P1',
  isenhancedorresubmitted: 'RE',
  treatments: [
    { sno: 1, procedureid: 7, procedurecode: 'K7' },
    { sno: 2, procedureid: 8, procedurecode: 'K8' },
  ],
  investigations: [{ id: 1, attachments: file('old.pdf', 'reference 1') }],
  erupi: [{ investigationcode: 'X1', quantity: '3' }],
  amount: { claimedamount: '900', calculatedamount: [{ itm: 1, quantity: '3' }] },
};
const answer = {
  formid: 100023,
  formdesc: 'Query Response',
  groups: [{ groupid: 1, subfields: [{ fieldid: 1, type: 'text', value: '' }] }],
};

/**
 * The case as last drawn. Closing doesn't clear it, so a helper can still reach a closed case
 * until `open` is called again.
 */
let at: Case | undefined;
function Opened(opened: OpenedCase): null {
  at = useCase(opened);
  return null;
}
/**
 * `useCase` needs the unsent changes from its first render on, and a hook can't be called
 * conditionally. So it sits in a component of its own, which is mounted only once `useUnsent` has
 * given something.
 */
function Screen({ kind }: { kind: CaseKind }): ReactElement | null {
  const facts = useFacts(useOpenedCase(), kind);
  const unsent = useUnsent(facts, kind);
  return unsent ? <Opened facts={facts} kind={kind} unsent={unsent} /> : null;
}
const navigation = { navigate: jest.fn() } as unknown as ComponentProps<
  typeof NavigationContext.Provider
>['value'];

let server: ReturnType<typeof fakeServer>;
let registrationid = 1000;

beforeEach(() => {
  // Each test has a case of its own, so that nothing of an earlier test waits for it.
  registrationid += 1;
  store.dispatch(actions.saveSelectedBenData({ registrationid: String(registrationid) }));
  server = fakeServer();
  server.answer('/beneficiary/info', { body: { careplan: { careplanid: '27' } } });
  server.answer('/hospital/profile/details', { body: { propertylist: [] } });
  // A request with a `referenceid` gets no forms, and other requests get the blank form. Text that
  // shows up in the field therefore comes from what was typed, not from the server.
  server.answer('/dynamicform/info', ({ body }) => ({
    body: JSON.parse(body ?? '{}').referenceid ? '""' : { forms: [answer] },
  }));
  // Sends back the quantities it was asked about, so a lowered 2 returns as 2. The claimed amount
  // is 900 whatever was asked, so 850 can only be the clerk's own change.
  server.answer('/calculateclaimamount', ({ body }) => ({
    body: { claimedamount: '900', calculatedamount: JSON.parse(body ?? '').calculatedamount },
  }));
  for (const path of ['/gstdetails', '/patienthistory', '/implants', '/doctors', '/list', '/V2']) {
    server.answer(path, { body: [] });
  }
  serve(stored);
});
afterEach(() => {
  cleanup();
  jest.restoreAllMocks();
});

/** What the servers have of the request and of the claim. */
const serve = (request: object): void => {
  // Both paths give the same object, so the tests needn't care whether a kind of case reads the
  // request, the claim or both.
  for (const path of ['/preauth/info', '/claim/info']) {
    server.answer(path, { body: request });
  }
};

const close = async (): Promise<void> => {
  await act(async () => cleanup());
  // The answers of a closed case are forgotten a moment later.
  await new Promise((resolve) => setTimeout(resolve));
};

/** Opens the case, answers the questions with these buttons, and gives what the clerk has read. */
async function open(kind: CaseKind, ...answers: string[]): Promise<string[]> {
  const said: string[] = [];
  // Questions take the given answers in order, and 'Ok' once these run out. A name that is not
  // among the buttons gives -1, not an error.
  jest.spyOn(dialog, 'openDialog').mockImplementation((_title, message, buttons) => {
    said.push(message);
    return Promise.resolve(buttons.indexOf(answers.shift() ?? 'Ok'));
  });
  // If the new case never came up, `opened` would otherwise hand out the closed one instead of
  // throwing.
  at = undefined;
  render(
    <NavigationContext.Provider value={navigation}>
      <Ground>
        <Screen kind={kind} />
      </Ground>
    </NavigationContext.Provider>,
  );
  await settled();
  return said;
}
/**
 * Call this again after a change: a render replaces `at`, and what was taken from it earlier still
 * belongs to the former render.
 */
const opened = (): Case => {
  if (!at) {
    throw new Error('The case is not open');
  }
  return at;
};

const scan = file('new.pdf', 'data:application/pdf;base64,JV');
const attachScan = (): void => {
  const { edit, rows } = opened();
  const [row] = rows.investigations;
  if (row) {
    edit({ type: 'attach', list: 'investigations', row, file: scan });
  }
};
const removeFirst = (): void =>
  opened().edit({ type: 'remove', list: 'treatments', key: 'treatments 0' });
const lowerVoucher = (): void => {
  const { edit, rows } = opened();
  const [row] = rows.erupi;
  if (row) {
    edit({ type: 'quantity', row, quantity: '2' });
  }
};
const lowerPackage = (): void => opened().claim.amount.changePackages([{ itm: 1, quantity: '2' }]);
const lowerClaim = (): void => opened().claim.amount.claim('850');

/**
 * Undefined if there is no form, which equals neither '' nor '98', so a missing form fails a
 * comparison.
 */
const typed = () => fieldsIn(opened().forms[0]?.open.forms() ?? [])[0]?.value;
const type = (value: string): void =>
  opened().forms[0]?.open.change(filling({ form: 0, group: 0, fieldid: 1 }, { value }));

const files = () => opened().rows.investigations.map(({ record }) => record.attachments);
const treatments = () => opened().rows.treatments.map(({ record }) => record.sno);
const vouchers = () => opened().rows.erupi.map(({ record }) => record.quantity);
const quantities = () =>
  opened().claim.amount.amount?.calculatedamount.map(({ quantity }) => quantity);
const claimed = () => opened().claim.amount.claimedamount;

/**
 * The message about a changed case begins differently, so this also tells the two apart.
 */
const mayGoOn = expect.stringMatching(/^Your last changes .* saved stay saved/);

// With `lowerVoucher`, for example, `shown` goes from ['3'] to ['2'], is ['2'] again after 'Go
// on', and ['3'] after 'Start again'.
test.each<[string, CaseKind, change: () => void, shown: () => unknown]>([
  ['a new file in the answer to a query', preAuthQueried, attachScan, files],
  ['a removed treatment in a resubmission', resubmission, removeFirst, treatments],
  ['a removed treatment in an enhancement', enhancement, removeFirst, treatments],
  ['fewer vouchers in a queried claim', claimQueried, lowerVoucher, vouchers],
  ['fewer vouchers in a claim', initiateClaim, lowerVoucher, vouchers],
  ['a lower quantity in a claim', initiateClaim, lowerPackage, quantities],
  ['a lower amount of a claim', initiateClaim, lowerClaim, claimed],
])('%s waits with the forms, until the clerk starts again or it is sent', async (...row) => {
  const [, kind, change, shown] = row;
  expect(await open(kind)).toEqual([]);
  // The amount of a claim is calculated after the case has opened.
  await waitFor(() => expect(shown()).toBeDefined());
  const before = shown();
  act(change);
  act(() => type('98'));
  await settled();
  const after = shown();
  // Guards the rest of the test: if the change had done nothing, finding the same value later
  // would prove nothing.
  expect(after).not.toEqual(before);

  await close();
  // The server may give the same file another reference.
  serve({ ...stored, investigations: [{ id: 1, attachments: file('old.pdf', 'reference 2') }] });
  expect(await open(kind, 'Go on')).toEqual([mayGoOn]);
  await waitFor(() => expect([shown(), typed()]).toEqual([after, '98']));

  await close();
  // `before` holds 'reference 1' in the row with the file, so the comparison below needs the first
  // reference back.
  serve(stored);
  expect(await open(kind, 'Start again')).toEqual([mayGoOn]);
  await waitFor(() => expect([shown(), typed()]).toEqual([before, '']));

  act(change);
  await close();
  await open(kind, 'Go on');
  // Dropped while the case is still mounted, so this also checks that closing it doesn't keep the
  // changes once more.
  dropUnsent(placeOf(opened().record.registrationid, kind.formStatus, kind.mode));
  await close();
  expect(await open(kind)).toEqual([]);
  await waitFor(() => expect(shown()).toEqual(before));
});

test('if the stored request has changed meanwhile, only the forms are still there, and the clerk reads why', async () => {
  await open(preAuthQueried);
  act(removeFirst);
  act(() => type('98'));
  await close();
  serve({ ...stored, treatments: [{ sno: 3, procedureid: 9 }] });
  expect(await open(preAuthQueried)).toEqual([
    expect.stringMatching(/^This case has changed .* Please check it/),
  ]);
  // The removal is not applied to the new request: it would have taken away its only row and left
  // an empty list.
  expect([treatments(), typed()]).toEqual([[3], '98']);
  await close();
  // The message comes once; the next opening is quiet.
  expect(await open(preAuthQueried)).toEqual([]);
});

test('while the server gives an empty claim, nothing is asked and nothing is lost', async () => {
  await open(initiateClaim);
  await waitFor(() => expect(claimed()).toBeDefined());
  act(lowerClaim);
  await close();
  serve({});
  // No question takes 'Go on' here, so it is still waiting when the claim arrives after
  // `readAgain`.
  expect(await open(initiateClaim, 'Go on')).toEqual([]);
  serve(stored);
  await act(() => opened().facts.readAgain());
  await settled();
  await waitFor(() => expect(claimed()).toBe('850'));
  // Spying again on a function that is already spied on keeps its count, so this covers both
  // openings.
  expect(dialog.openDialog).toHaveBeenCalledTimes(1);
});

test('what the server has already doesn’t wait, and neither does what only closing the case can undo', async () => {
  await open(underTreatment);
  act(lowerVoucher);
  await close();
  expect(await open(underTreatment)).toEqual([]);
  expect(vouchers()).toEqual(['3']);

  await close();
  await open(preAuth);
  act(removeFirst);
  // Only the flag is set. A later test adds a referral number as well, and there the referral does
  // come back.
  act(() => opened().setReferral((now) => toldBy(now, 'Manual')));
  await close();
  expect(await open(preAuth)).toEqual([]);
  expect(opened().referral.details.referralflag).toBeUndefined();

  await close();
  await open(enhancement);
  act(() => opened().categorise('Medical'));
  await close();
  expect(await open(enhancement)).toEqual([]);
  expect(opened().category).toBeUndefined();
  // The same category was lost when it was the only change. Together with a removed treatment it
  // is kept.
  act(() => opened().categorise('Medical'));
  act(removeFirst);
  await close();
  await open(enhancement, 'Go on');
  expect(opened().category).toBe('Medical');
});

test('a row that was added and removed again leaves no question and no category, and the forms stay', async () => {
  await open(enhancement);
  act(() => type('98'));
  act(() => opened().categorise('Medical'));
  act(() => opened().edit({ type: 'add', list: 'treatments', record: { sno: 3 } }));
  const added = opened().rows.treatments.at(-1)?.key ?? '';
  act(() => opened().edit({ type: 'remove', list: 'treatments', key: added }));
  await close();
  expect(await open(enhancement)).toEqual([]);
  expect([opened().category, typed()]).toEqual([undefined, '98']);
});

test('a file that the phone has read only after the case was closed is there when the case is opened again', async () => {
  await open(preAuthQueried);
  await close();
  // The closed case still gets the file.
  attachScan();
  // Nothing was changed before the close, so only the late file can have raised this question.
  expect(await open(preAuthQueried, 'Go on')).toEqual([mayGoOn]);
  expect(files()).toEqual([scan]);
});

test('a referral and coded rows come back without a question', async () => {
  await open(preAuth);
  act(() => opened().setReferral((now) => toldBy(now, 'Manual')));
  act(() =>
    opened().setReferral(({ details }) => ({ details: { ...details, referralnumber: 'R-1' } })),
  );
  await close();
  expect(await open(preAuth)).toEqual([]);
  expect(opened().referral.details).toMatchObject({
    referralflag: 'Manual',
    referralnumber: 'R-1',
  });

  await close();
  await open(underTreatment);
  const entry = {
    ...{ term: {}, quantity: '1', units: '10' },
    formulation: '',
    specificationname: '',
  };
  const add = (): void => opened().coded.add('drugs', entry);
  for (const list of ['diagnostics', 'drugs', 'implants', 'consumables'] as const) {
    act(() => opened().coded.add(list, entry));
  }
  act(() => opened().coded.save?.());
  await settled();
  await close();
  expect(await open(underTreatment)).toEqual([]);
  // The servers have these rows already.
  expect(opened().coded.save).toBeUndefined();
  act(add);
  const keys = opened().coded.rows.drugs.map(({ key }) => key);
  // One row came back and one is new. A size of 1 would mean that the new row had got the key of
  // the old one.
  expect(new Set(keys).size).toBe(2);
});
