import { NavigationContext } from '@react-navigation/native';
import {
  act,
  cleanup,
  fireEvent,
  render,
  renderHook,
  screen,
  waitFor,
} from '@testing-library/react-native';
import type { ComponentProps, PropsWithChildren } from 'react';
import * as dialog from '@/platform/dialog';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { queryClient } from '@/services/queries';
import { constantStrings } from '@/settings/buttonLabels';
import { fakeServer } from '../../../../test/server';
import { allLoaded, Ground } from '../../../../test/show';
import { useOpenedCase } from '../chosen';
import { enhancement } from './kinds/enhancement';
import type { CaseKind } from './kinds/kind';
import { preAuth } from './kinds/preAuth';
import { preAuthQueried } from './kinds/preAuthQueried';
import { resubmission } from './kinds/resubmission';
import { underTreatment } from './kinds/underTreatment';
import { withFound } from './referral';
import { Exits } from './sections/treated';
import { useCase } from './useCase';
import { useFacts } from './useFacts';
import type { Kept } from './useKept';

const formOf = (formid: number, formdesc: string, fieldid: number, value: string | null) => ({
  ...{ formid, formdesc },
  groups: [
    {
      groupid: 1,
      groupdesc: formdesc,
      subfields: [{ fieldid, type: 'text', required: true, value }],
    },
  ],
});
const file = { attachmentname: 'scan.pdf', attachmentcontent: 'ref' };
const approved = {
  requestid: 'P1',
  isenhancedorresubmitted: 'RE',
  ruleResponse: [{ rule: 7 }],
  isaadhaarauthenticated: 'Y',
  remarks: { reasondesc: 'Approved' },
  diagnosis: [{ sno: 1, code: 'A90' }],
  treatments: [{ sno: 1, procedureid: 7, procedurecode: 'K7', status: 'Approved' }],
  investigations: [
    { id: 1, amount: '0', attachments: file },
    { id: 2, amount: '350', attachments: file },
  ],
};
const center = { hosp_name: 'Wellness Centre Wai', hosp_id: '5' };
const saved = [
  formOf(100020, 'Admission', 100073, 'Planned'),
  // The discharge form is read-only here, so its empty field must not matter.
  formOf(100005, 'Discharge', 100012, null),
  formOf(100023, 'Query Response', 1, 'It is'),
];

const navigate = jest.fn();
const Screen = ({ children }: PropsWithChildren) => (
  <NavigationContext.Provider
    value={{ navigate } as unknown as ComponentProps<typeof NavigationContext.Provider>['value']}
  >
    <Ground>{children}</Ground>
  </NavigationContext.Provider>
);

function start(kind = resubmission) {
  const server = fakeServer();
  server.answer('/beneficiary/info', { body: { careplan: { careplanid: '27' }, newborn: 'N' } });
  server.answer('/preauth/info', { body: approved });
  server.answer('/hospital/profile/details', { body: { propertylist: [] } });
  server.answer('/calculate/amount', { body: { totalamount: '900' } });
  for (const path of ['/gstdetails', '/patienthistory', '/implants', '/doctors']) {
    server.answer(path, { body: [] });
  }
  server.answer('/hbp/investigations', {
    body: [{ investigationid: 1 }, { investigationid: 2 }],
  });
  // The case must open even if the server refuses to give blank forms.
  server.answer('/design/V2', { body: { error: { code: '7', message: 'No forms' } } });
  const formsOf = (ofCase: object, ofProcedures: object) =>
    server.answer('/dynamicform/info', ({ body }) =>
      JSON.parse(body ?? '{}').referenceid ? ofProcedures : ofCase,
    );
  formsOf({ body: { forms: saved } }, { body: '""' });
  const bodiesOf = (end: string) =>
    server.sent.filter(({ url }) => url.endsWith(end)).map(({ body }) => JSON.parse(body ?? ''));
  const unsent: Kept = new Map();
  const { result } = renderHook(
    () => useCase({ kind, facts: useFacts(useOpenedCase(), kind), unsent }),
    { wrapper: Screen },
  );
  const exit = async () => {
    await act(async () => result.current.exit());
    await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  };
  return { server, formsOf, bodiesOf, result, exit };
}

beforeEach(() => {
  jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  store.dispatch(actions.saveSelectedWorklist({ registrationid: '1000' }));
});
afterEach(() => {
  cleanup();
  jest.restoreAllMocks();
  navigate.mockClear();
});

test('an approved request shows its lists before its forms are loaded, but its preview waits', async () => {
  const { server, formsOf, bodiesOf, result, exit } = start();
  server.answer('/hbp/implants', { body: [{ implantsid: 5 }] });
  formsOf({ status: 500 }, { body: '""' });
  await waitFor(() => expect(result.current.facts.hasFailed).toBe(true));
  await waitFor(() => expect(result.current.rows.treatments).toHaveLength(1));
  const implant = { id: 5 };
  act(() => result.current.edit({ type: 'add', list: 'implants', record: implant }));
  await exit();
  expect(navigate).not.toHaveBeenCalled();
  expect(result.current.steps.map(({ key }) => key)).toContain('treatments');
  expect(result.current.rows.implants).toMatchObject([{ record: implant }]);

  formsOf({ body: { forms: saved } }, { body: '""' });
  await exit();
  expect(result.current.problems).toEqual([]);
  expect(bodiesOf('/calculate/amount')).toMatchObject([
    {
      processtype: 'R',
      treatments: [{ procedureid: 7, status: null }],
      investigations: [{ id: 2 }],
      implants: [implant],
      calculatedamount: null,
    },
  ]);
  const [[route, preview]] = navigate.mock.calls;
  expect(route).toBe('PreviewScreen');
  expect(preview).toMatchObject({ isenhancedorresubmitted: 'R', patientLiabilityFlag: 'N' });
  const { ruleResponse, isaadhaarauthenticated, remarks, treatments } = approved;
  expect(preview.previewDetails.preAuthPayload).toMatchObject({
    ...{ ruleResponse, isaadhaarauthenticated, remarks, treatments, admissiontype: 'P' },
    amount: { totalamount: '900' },
    referraldetails: null,
  });
});

test('an enhancement is priced from the last packages, and may have gaps in read-only forms', async () => {
  const { server, formsOf, bodiesOf, result, exit } = start(enhancement);
  server.answer('/preauth/info', {
    body: { ...approved, amount: { calculatedamount: [{ itm: 1 }] } },
  });
  formsOf(
    { body: { forms: [...saved, formOf(100008, 'General Findings', 100022, null)] } },
    { body: '""' },
  );
  await waitFor(() => expect(result.current.rows.treatments).toHaveLength(1));
  await exit();
  // An answer without packages is a failure.
  expect(navigate).not.toHaveBeenCalled();

  server.answer('/calculate/amount', {
    body: { totalamount: '900', calculatedamount: [{ itm: 2 }] },
  });
  await exit();
  expect(navigate).toHaveBeenCalledTimes(1);
  const record = { procedureid: 8, procedurecode: 'K8' };
  act(() => result.current.edit({ type: 'add', list: 'treatments', record }));
  await exit();
  const treatments = [{ procedureid: 7, status: 'Approved', isDisabled: true }];
  expect(bodiesOf('/calculate/amount')).toMatchObject([
    { processtype: 'E', treatments, calculatedamount: [{ itm: 1 }] },
    { treatments, calculatedamount: [{ itm: 1 }] },
    { treatments: [...treatments, { ...record, status: null }], calculatedamount: [{ itm: 2 }] },
  ]);
});

test.each([
  ['fail', { status: 500 }],
  ['are never loaded', () => new Promise<never>(() => undefined)],
  ['don’t exist', { body: '""' }],
])('saved procedure forms show at once, even if the blank ones %s', async (_, designs) => {
  const { server, formsOf, result } = start();
  server.answer('/design/V2', designs);
  formsOf({ body: { forms: saved } }, { body: { forms: [formOf(8, 'Knee', 9, 'Left')] } });
  await waitFor(() =>
    expect(result.current.steps).toContainEqual({ key: 'form Knee', title: 'Knee' }),
  );
  expect(result.current.forms[0]).toMatchObject({ formid: 8, isSaved: true });
  // One query may never get an answer.
  await waitFor(() => expect(queryClient.isFetching()).toBeLessThan(2));
});

/** The ids in a list of the last preview. */
const idsIn = (list: 'implants' | 'investigations'): unknown[] =>
  navigate.mock.lastCall?.[1].previewDetails.preAuthPayload[list].map(
    ({ id }: { id: unknown }) => id,
  );
const record = { procedureid: 8, procedurecode: 'K8' };
const another = { type: 'add', list: 'treatments', record } as const;

const bill = { attachmentname: 'bill.pdf', attachmentcontent: 'ref' };

test.each([
  ['a resubmission', resubmission, [6, 7]],
  ['a query', preAuthQueried, [6, 7]],
  // An enhancement keeps approved implants.
  ['an enhancement', enhancement, [5, 6, 7]],
])(
  'in %s, an implant is hidden without its treatment, and the preview waits for the offered implants',
  async (_, kind, withoutStored) => {
    const { server, result, exit } = start(kind);
    server.answer('/preauth/info', { body: { ...approved, implants: [{ id: 5 }] } });
    server.answer('/calculate/amount', {
      body: { totalamount: 1, calculatedamount: [{ itm: 1 }] },
    });
    const offer = (...ids: number[]) =>
      server.answer('/hbp/implants', { body: ids.map((implantsid) => ({ implantsid })) });
    const remove = (list: 'treatments' | 'implants', place: number): void => {
      const { key } = result.current.rows[list][place] ?? { key: '' };
      act(() => result.current.edit({ type: 'remove', list, key }));
    };
    offer(6, 7, 8);
    const { edit } = result.current;
    await waitFor(() => expect(result.current.rows.treatments).toHaveLength(1));
    act(() => edit(another));
    for (const id of [6, 7, 8]) {
      act(() => edit({ type: 'add', list: 'implants', record: { id, attachments: bill } }));
    }
    await allLoaded();
    expect(result.current.rows.implants).toHaveLength(4);
    remove('implants', 3);

    server.answer('/hbp/implants', { status: 503 });
    queryClient.removeQueries({ queryKey: ['implants'], type: 'inactive' });
    remove('treatments', 1);
    await exit();
    expect(navigate).not.toHaveBeenCalled();
    expect(result.current.rows.implants).toHaveLength(3);
    offer(6);
    await exit();
    expect(idsIn('implants')).toEqual([5, 6]);

    // An implant that the clerk removed doesn't return.
    offer(6, 7, 8);
    act(() => edit(another));
    await exit();
    expect(idsIn('implants')).toEqual([5, 6, 7]);
    expect(result.current.rows.implants[2]?.record.attachments).toBe(bill);

    remove('treatments', 0);
    await exit();
    expect(idsIn('implants')).toEqual(withoutStored);
  },
);

test('the rows of a removed treatment are not charged, but the draft keeps them', async () => {
  const open = async (stored: object, lists: object) => {
    const { server, bodiesOf, result } = start(preAuth);
    server.answer('/preauth/info', { body: { requestid: 'P1', ...stored } });
    server.answer('/hbp/implants', lists);
    server.answer('/hbp/investigations', lists);
    await waitFor(() => expect(result.current.rows.diagnosis).toHaveLength(1));
    await allLoaded();
    return { server, bodiesOf, result };
  };
  const brought = {
    implants: [{ id: 5, attachments: bill }],
    investigations: [{ id: 1, attachments: file }],
    erupi: [{ investigationcode: 'X1', quantity: '3' }],
  };
  const first = await open({ ...approved, ...brought }, { status: 500 });
  act(() => first.result.current.edit(another));
  const { key } = first.result.current.rows.treatments[0] ?? { key: '' };
  act(() => first.result.current.edit({ type: 'remove', list: 'treatments', key }));
  // The lists for the remaining treatments can't be loaded.
  expect(first.result.current.rows.implants).toHaveLength(1);
  await act(async () => cleanup());
  const [draft] = first.bodiesOf('/preauth/draft');
  expect(draft).toMatchObject(brought);

  const { server, result, bodiesOf } = await open(draft, { body: [] });
  expect(result.current.rows).toMatchObject({ implants: [], investigations: [], erupi: [] });
  server.answer('/hbp/implants', { body: [{ implantsid: 5 }] });
  server.answer('/hbp/investigations', {
    body: [{ investigationid: 1, investigationcode: 'X1', eRupiFlag: 'Y' }],
  });
  act(() => result.current.edit({ ...another, record: { procedureid: 7 } }));
  await waitFor(() =>
    expect(result.current.request()).toMatchObject({
      rows: {
        implants: [{ record: brought.implants[0] }],
        investigations: [{ record: brought.investigations[0] }],
        erupi: [{ record: brought.erupi[0] }],
      },
    }),
  );
  await act(async () => cleanup());
  expect(bodiesOf('/preauth/draft')).toMatchObject([brought]);
});

test.each([
  ['a query', preAuthQueried, [1, 3], [1, 2]],
  ['a resubmission', resubmission, [1, 3], [1, 2]],
  ['an enhancement (which also shows new ones)', enhancement, [1], [1, 2, 3]],
])('stored investigations stay in %s, needed or not', async (_, kind, listed, unchanged) => {
  const erupi = [{ investigationcode: 'X9', quantity: '2' }];
  const { server, result, exit } = start(kind);
  server.answer('/preauth/info', { body: { ...approved, erupi } });
  server.answer('/calculate/amount', {
    body: { totalamount: 1, calculatedamount: [{ itm: 1 }] },
  });
  const ask = (ids: number[]) =>
    server.answer('/hbp/investigations', {
      body: ids.map((investigationid) => ({ investigationid })),
    });
  ask(listed);
  await waitFor(() => expect(result.current.rows.treatments).toHaveLength(1));
  await exit();
  expect(idsIn('investigations')).toEqual([1, 2]);
  expect(result.current.rows.erupi).toMatchObject([{ record: erupi[0] }]);

  ask([1, 3]);
  const { edit } = result.current;
  const shown = async () => {
    await allLoaded();
    return result.current.rows.investigations.map(({ record }) => record.id);
  };
  act(() => edit(another));
  expect(await shown()).toEqual([1, 2, 3]);
  const { key } = result.current.rows.treatments[1] ?? { key: '' };
  act(() => edit({ type: 'remove', list: 'treatments', key }));
  expect(await shown()).toEqual(unchanged);

  // Until the next list is loaded, what the removed treatment brought stays hidden.
  server.answer('/hbp/investigations', { status: 500 });
  act(() => edit(another));
  expect(await shown()).toEqual(unchanged);
});

test('in a queried case, the form of an added treatment can be filled, even if it is saved already', async () => {
  const { server, formsOf, result } = start(preAuthQueried);
  const brought = [formOf(7, 'Knee', 9, 'Left'), formOf(8, 'Hip', 9, 'Left')];
  formsOf({ body: { forms: saved } }, { body: { forms: brought } });
  server.answer('/design/V2', ({ body }) => {
    const codes: string[] = JSON.parse(body ?? '').forms[0]?.procedurecodes ?? [];
    return { body: { forms: brought.filter(({ formid }) => codes.includes(`K${formid}`)) } };
  });
  await waitFor(() => expect(result.current.rows.treatments).toHaveLength(1));
  act(() => result.current.edit(another));
  await allLoaded();
  const { forms, mayFill } = result.current;
  const open = forms.filter(mayFill).map(({ title }) => title);
  expect(open).toEqual(['Hip', 'Admission', 'Query Response']);
});

test('an open case keeps its patient, even if the patient search finds another one meanwhile', async () => {
  const opened = { registrationid: '1000' };
  store.dispatch(actions.saveSelectedBenData(opened));
  const { bodiesOf, result, exit } = start();
  await waitFor(() => expect(result.current.rows.treatments).toHaveLength(1));
  act(() => void store.dispatch(actions.saveSelectedBenData({ registrationid: '2000' })));
  await exit();
  expect(bodiesOf('/calculate/amount')).toMatchObject([opened]);
  render(<Exits at={result.current} />, { wrapper: Screen });
  fireEvent.press(screen.getByRole('button', { name: constantStrings.resubmission }));
  await waitFor(() => expect(navigate).toHaveBeenLastCalledWith('Resubmission'));
  expect(store.getState().selectedBeneficiaryData).toBe(opened);
});

/** An answer that the server holds back until the test gives it. */
const heldBack = () => {
  let give = (_: object): void => undefined;
  const answer = new Promise<object>((resolve) => {
    give = resolve;
  });
  return { answer: () => answer, give };
};

test.each([
  ['was saved', {}],
  ['could not be saved', { status: 500 }],
])('an enhancement opens when the last quantity of a voucher %s', async (_, outcome) => {
  const { server, result } = start(underTreatment);
  const erupi = [{ investigationcode: 'X1', quantity: '3', maxmultiplier: 5 }];
  server.answer('/preauth/info', { body: { ...approved, erupi } });
  const update = heldBack();
  server.answer('/erupi/updateDetails', update.answer);
  await waitFor(() => expect(result.current.rows.erupi).toHaveLength(1));
  await allLoaded();
  const [row] = result.current.rows.erupi;
  act(() => row && result.current.erupi.setQuantity(row, '4'));
  render(<Exits at={result.current} />, { wrapper: Screen });
  fireEvent.press(screen.getByRole('button', { name: constantStrings.enhancement }));
  await allLoaded();
  expect(navigate).not.toHaveBeenCalled();
  await act(async () => update.give(outcome));
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('Enhancement'));
});

test('a treated case keeps its own rows and forms while an enhancement loads what its treatments offer', async () => {
  const { result } = start(underTreatment);
  await waitFor(() => expect(result.current.rows.treatments).toHaveLength(1));
  await allLoaded();
  const shown = () => {
    const { rows, steps } = result.current;
    return { rows, steps };
  };
  const before = shown();
  const { server, result: other } = start(enhancement);
  server.answer('/design/V2', { body: { forms: [formOf(8, 'Checklist', 9, null)] } });
  server.answer('/hbp/investigations', { body: [{ investigationid: 3, eRupiFlag: 'Y' }] });
  await waitFor(() => expect(other.current.rows.treatments).toHaveLength(1));
  act(() => other.current.edit({ ...another, record: { procedureid: 7, procedurecode: 'K7' } }));
  await allLoaded();
  expect(other.current.rows.erupi).toHaveLength(1);
  expect(shown()).toEqual(before);
});

test.each([
  ['with its centre, if the list comes after the press', undefined, [center], center.hosp_name],
  ['with its centre, if the list failed at first', 'no answer', [center], center.hosp_name],
  ['without a centre, if the list can’t be loaded', 'no answer', undefined, undefined],
] as const)('a referral that was found goes out %s', async (_, atFirst, list, hospitalname) => {
  const { server, formsOf, result } = start(preAuth);
  formsOf({ body: { forms: saved.slice(2) } }, { body: '""' });
  const isReferred = { propertyname: 'Referral Applicable', propertyvalue: 'Y' };
  server.answer('/hospital/profile/details', { body: { propertylist: [isReferred] } });
  const centers = heldBack();
  server.answer('/getWellnessCenterDtls', atFirst ?? centers.answer);
  await waitFor(() => expect(result.current.rows.treatments).toHaveLength(1));
  await waitFor(() => expect(queryClient.isFetching()).toBe(atFirst ? 0 : 1));
  server.answer('/getWellnessCenterDtls', centers.answer);
  const sender = { dispensary_name: 'Wai', dispensary_code: 5 };
  act(() => result.current.setReferral((now) => withFound(now, { beneficiary_Details: sender })));
  act(() => result.current.exit());
  await waitFor(() => expect(server.sent.some(({ url }) => url.endsWith('/amount'))).toBe(true));
  expect(navigate).not.toHaveBeenCalled();
  await act(async () => centers.give(list ? { body: list } : { status: 500 }));
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  const { referraldetails } = navigate.mock.lastCall?.[1].previewDetails.preAuthPayload ?? {};
  expect(referraldetails.hospitalname).toBe(hospitalname);
});

test.each([
  ['come only with the press', { body: [{ implantsid: 5 }] }],
  ['can’t be loaded, which stops it only once', 'no answer'],
] as const)('the answer to a query stops if its implants %s', async (_, implants) => {
  const { server, formsOf, result, exit } = start(preAuthQueried);
  formsOf({ status: 500 }, { body: '""' });
  await waitFor(() => expect(result.current.facts.hasFailed).toBe(true));
  await allLoaded();
  const asked = () => server.sent.filter(({ url }) => url.endsWith('/implants')).length;
  expect(asked()).toBe(0);
  formsOf({ body: { forms: saved.slice(2) } }, { body: '""' });
  server.answer('/hbp/implants', implants);
  await exit();
  expect(navigate).not.toHaveBeenCalled();
  expect(result.current.steps.map(({ key }) => key)).toContain('implants');
  // The overlay stops all touches until the list is loaded.
  await allLoaded();
  const before = asked();
  await exit();
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(asked()).toBe(before);
});

type Treatment = 7 | 8;

/** What each treatment offers. The ids of its implant and of its investigation are the same as its own. */
const treatmentOf = (id: Treatment) => ({ procedureid: id, procedurecode: `K${id}` });
const withOffers = (treatments: Treatment[], offered = treatments) => ({
  treatments: treatments.map(treatmentOf),
  implants: offered.map((id) => ({ id, display: `Implant ${id}` })),
  investigations: offered.map((id) => ({ id, display: `Scan ${id}`, attachments: bill })),
});

interface Change {
  stored: ReturnType<typeof withOffers>;
  /** While the server gives the lists, each of these treatments is removed if the case has it, and added if not. */
  before?: Treatment[];
  /** The same, but while the server refuses the lists. */
  toggled: Treatment[];
}
const added: Change = { stored: withOffers([7]), toggled: [8] };
const removed: Change = { stored: withOffers([7, 8]), toggled: [8] };
const exchanged: Change = { stored: withOffers([7]), toggled: [8, 7] };
const takenBack: Change = { stored: withOffers([7, 8]), before: [8], toggled: [8] };
const undone: Change = { stored: withOffers([7]), before: [8], toggled: [8] };
const openedAgain: Change = { stored: withOffers([8], [7, 8]), toggled: [] };

/**
 * Opens a case and changes its treatments, while the server refuses to say what the treatments offer. `press` presses
 * the button for the preview. Its arguments are the answers to the alerts that follow, one for each alert.
 */
async function openRefused(
  kind: CaseKind,
  { stored, before = [], toggled }: Change,
  refusal: object,
  /** The answer until the first press. */
  atFirst = refusal,
) {
  const { server, formsOf, result, exit } = start(kind);
  formsOf({ body: { forms: saved.filter(({ formid }) => formid !== 100005) } }, { body: '""' });
  server.answer('/calculate/amount', { body: { totalamount: 1, calculatedamount: [{ itm: 1 }] } });
  server.answer('/preauth/info', { body: { ...approved, ...stored } });
  const offer = (): void => {
    const askedIn = (body = '{}'): Treatment[] => JSON.parse(body).procedureid;
    server.answer('/hbp/implants', ({ body }) => ({
      body: askedIn(body).map((implantsid) => ({ implantsid })),
    }));
    server.answer('/hbp/investigations', ({ body }) => ({
      body: askedIn(body).map((investigationid) => ({ investigationid })),
    }));
  };
  const refuse = (answer: object): void => {
    server.answer('/hbp/implants', answer);
    server.answer('/hbp/investigations', answer);
  };
  if (toggled.length > 0) {
    offer();
  } else {
    refuse(atFirst);
  }
  await waitFor(() => expect(result.current.rows.treatments).not.toEqual([]));
  await allLoaded();
  const toggle = async (treatments: Treatment[]): Promise<void> => {
    for (const id of treatments) {
      const key = result.current.rows.treatments.find((row) => row.record.procedureid === id)?.key;
      act(() =>
        result.current.edit({
          list: 'treatments',
          ...(key ? { type: 'remove', key } : { type: 'add', record: treatmentOf(id) }),
        }),
      );
    }
    await allLoaded();
  };
  await toggle(before);
  refuse(atFirst);
  await toggle(toggled);
  refuse(refusal);
  const press = async (...answers: ('Keep' | 'Leave out' | 'Cancel')[]) => {
    const named: string[] = [];
    const left = [...answers];
    jest.spyOn(dialog, 'openDialog').mockImplementation((_title, message, buttons) => {
      named.push(...message.split('\n').slice(1));
      return Promise.resolve(buttons.indexOf(left.shift() ?? 'Cancel'));
    });
    navigate.mockClear();
    await exit();
    const isOpen = navigate.mock.calls.length > 0;
    return { named, sent: isOpen ? [idsIn('implants'), idsIn('investigations')] : undefined };
  };
  return { server, result, offer, press, toggle };
}

const unfiled = 'Please select an Investigation';

/**
 * `isAsked`: whether the clerk is asked about rows, because an empty list would hide them. `next`: what happens if the
 * server gives the lists at the next try. The preview then shows the rows with these ids, or the clerk reads this
 * problem.
 */
const refused: [string, CaseKind, Change, isAsked: boolean, next: Treatment[] | string][] = [
  ['a new request with another treatment', preAuth, added, true, unfiled],
  ['a new request without one of its treatments', preAuth, removed, true, [7]],
  ['a new request with an exchanged treatment', preAuth, exchanged, true, unfiled],
  ['a new request with a treatment that was taken back', preAuth, takenBack, true, [7, 8]],
  ['a new request without a treatment that was only tried', preAuth, undone, true, [7]],
  ['a draft that is opened again after an exchange', preAuth, openedAgain, true, [8]],
  ['a resubmission with another treatment', resubmission, added, false, unfiled],
  ['a resubmission without one of its treatments', resubmission, removed, true, [7]],
  ['a resubmission with an exchanged treatment', resubmission, exchanged, true, unfiled],
  ['a resubmission with a treatment that was taken back', resubmission, takenBack, true, [7, 8]],
  ['a queried request with another treatment', preAuthQueried, added, false, unfiled],
  ['a queried request without one of its treatments', preAuthQueried, removed, true, [7]],
  ['a queried request with an exchanged treatment', preAuthQueried, exchanged, true, unfiled],
  // Approved rows stay in an enhancement, so an empty list would hide none.
  ['an enhancement with another treatment', enhancement, added, false, unfiled],
  ['an enhancement without one of its treatments', enhancement, removed, false, [7, 8]],
];

describe.each<[string, refusal: object, atFirst?: object]>([
  ['in words', { body: { error: { code: '7', message: 'Service is busy' } } }],
  ['without words', { body: { error: { code: '7' } } }],
  ['with a 500', { status: 500, body: '' }],
  ['after they have failed', { status: 500, body: '' }, { status: 503, body: '' }],
])('if the lists of what the treatments offer are refused %s', (_how, ...answers) => {
  test.each(refused)('%s keeps its rows, unless the clerk leaves them out', async (...row) => {
    const [, kind, change, isAsked] = row;
    const { result, press } = await openRefused(kind, change, ...answers);
    const { implants, investigations } = change.stored;
    const held = implants.map(({ id }) => id);
    const names = [...implants, ...investigations].map(({ display }) => display);
    const named = isAsked ? names : [];
    expect(await press('Keep', 'Keep')).toEqual({ named, sent: [held, held] });
    expect(result.current.rows.implants.map(({ record: { id } }) => id)).toEqual(held);
    expect(result.current.rows.investigations.map(({ record: { id } }) => id)).toEqual(
      expect.arrayContaining(held),
    );
    expect((await press('Leave out', 'Cancel')).sent).toEqual(isAsked ? undefined : [held, held]);
    const rest = isAsked ? [] : held;
    expect(await press('Leave out', 'Leave out')).toEqual({ named, sent: [rest, rest] });
    expect(result.current.rows.implants).toHaveLength(rest.length);
    // The clerk has answered already.
    expect(await press()).toEqual({ named: [], sent: [rest, rest] });
  });

  test.each(refused)(
    '%s follows the lists if the server gives them at the next try',
    async (...row) => {
      const [, kind, change, , next] = row;
      const { result, offer, press } = await openRefused(kind, change, ...answers);
      offer();
      const { named, sent } = await press();
      const problems = result.current.problems.map(({ text }) => text);
      expect([named, sent ?? problems]).toEqual([[], Array.isArray(next) ? [next, next] : [next]]);
    },
  );
});

test('if the list of implants comes only when the preview is about to open, the clerk sees the list first', async () => {
  const change = { stored: { ...withOffers([7]), implants: [] }, toggled: [] };
  const { result, offer, press } = await openRefused(preAuth, change, { status: 500, body: '' });
  expect(result.current.steps.map(({ key }) => key)).not.toContain('implants');
  offer();
  expect((await press()).sent).toBeUndefined();
  expect(result.current.problems).toMatchObject([{ step: 'implants' }]);
  expect(result.current.steps.map(({ key }) => key)).toContain('implants');
  expect((await press()).sent).toEqual([[], [7]]);
});

test('a draft demands no papers of a removed treatment while their list is refused', async () => {
  const stored = withOffers([7], [7, 8]);
  const [scan, other] = stored.investigations;
  const unfiled = { ...other, attachments: { attachmentname: '', attachmentcontent: '' } };
  const change = { stored: { ...stored, investigations: [scan, unfiled] } as never, toggled: [] };
  const { press } = await openRefused(preAuth, change, { status: 500, body: '' });
  expect((await press('Keep', 'Keep')).sent).toEqual([[7, 8], [7]]);
});

const checklist = formOf(8, 'Gall Bladder Checklist', 9, null);

test.each([preAuth, resubmission, preAuthQueried, enhancement])(
  'if the form of a treatment comes only when the preview is about to open, the clerk has to fill it first (%#)',
  async (kind) => {
    const change = { stored: withOffers([7]), toggled: [] };
    const { server, result, offer, press } = await openRefused(kind, change, { status: 500 });
    offer();
    server.answer('/design/V2', { body: { forms: [checklist] } });
    expect((await press()).sent).toBeUndefined();
    expect(result.current.problems).toMatchObject([{ step: 'form Gall Bladder Checklist' }]);
  },
);

test('a filled form goes out, even if the blank forms are refused after another change', async () => {
  const change = { stored: withOffers([7]), toggled: [] };
  const { server, offer, press, toggle } = await openRefused(preAuth, change, { status: 500 });
  const forms = [formOf(8, 'Gall Bladder Checklist', 9, 'Yes'), formOf(9, 'Blank', 9, null)];
  offer();
  server.answer('/design/V2', { body: { forms } });
  expect((await press()).sent).toBeUndefined();
  server.answer('/design/V2', { status: 500 });
  server.answer('/hbp/investigations', { body: [] });
  await toggle([8]);
  expect((await press()).sent).toBeDefined();
  const [[, { previewDetails }]] = navigate.mock.calls;
  const sent = previewDetails.dynamicForms.forms.map(({ formid }: { formid: number }) => formid);
  expect(sent).toEqual([8, 100020, 100023]);
});

const busy = { body: { error: { message: 'Service is busy' } } };
const untaxed = 'The GST rate could not be loaded, so the amount holds no tax.';

test.each([
  ['says that the amount holds no tax', busy, undefined, [untaxed]],
  ['says that the amount holds no tax', { status: 404, body: '' }, undefined, [untaxed]],
  ['gets the rate', { body: [{ gstpercentage: '18' }] }, '18', []],
])('after a refused tax rate, the preview asks again and %s', async (_, second, rate, said) => {
  const { server, bodiesOf, result, exit } = start();
  const isTaxed = { propertyname: 'GST Applicable', propertyvalue: 'Y' };
  server.answer('/hospital/profile/details', { body: { propertylist: [isTaxed] } });
  server.answer('/gstdetails', { status: 500, body: '' });
  await waitFor(() => expect(result.current.facts.gstpercentage).toBeUndefined());
  await allLoaded();
  expect(result.current.facts.unpriced).toBeUndefined();
  server.answer('/gstdetails', second);
  await exit();
  expect(jest.mocked(dialog.openDialog).mock.calls.map(([, message]) => message)).toEqual(said);
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(bodiesOf('/calculate/amount')[0].gstpercentage).toBe(rate);
});
