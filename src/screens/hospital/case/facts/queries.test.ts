/*
 * Feeds canned answers to the queries of a case and checks whether each one ends in data, in an
 * empty or unknown value, or in a failure. The same answer can mean different things: a new
 * request may start from nothing, while a queried one has to fail, since its sent data would be
 * lost. A table covers single queries, and two further tests look at how saved and blank forms
 * combine.
 */
import { queryClient } from '@/services/queries';
import { fakeServer } from '../../../../../test/server';
import { preAuth } from '../kinds/preAuth';
import { preAuthQueried } from '../kinds/preAuthQueried';
import { resubmission } from '../kinds/resubmission';
import { underTreatment } from '../kinds/underTreatment';
import type { RequestMode } from '../requestModes';
import * as ask from './queries';

/**
 * Refusals come in two statuses, each with a message and with an empty body, because a query may
 * treat them differently: a new request opens on either 404 but fails on a 500.
 */
const no = { status: 404, body: { error: { message: 'Nothing found' } } };
const trouble = { status: 500, body: { error: { message: 'Out of memory' } } };
const [missing, silent] = [
  { status: 404, body: '' },
  { status: 500, body: '' },
];
const words = { status: 404, body: 'No past history found' };
/**
 * The first has no body at all, the second is the JSON value null.
 */
const [empty, none] = [{ body: '' }, { body: 'null' }];
/**
 * The null entry has to be dropped: the vouchers read from this are just the one with id 1.
 */
const rows = { body: [null, { id: 1 }] };

const stored = (mode: RequestMode | '') => ask.storedRequest('1000', 'request', mode);
const investigations = ask.investigations({
  ...{ careplanid: 1, hospitalid: 2, status: 34, procedureid: [7] },
  templates: [],
});
const noForms = { saved: [], designs: [], investigationTemplates: [] };
const vouchers = ask.vouchers('1000', 27, 2);
/**
 * Vouchers take two calls, first for this case number and then for the list. Without a number the
 * result is an empty list.
 */
const number = { body: { caseno: 'C1' } };

// Many rows ask the same question with another answer, so a cached result must not carry over.
beforeEach(() => queryClient.clear());

type Answer = Parameters<ReturnType<typeof fakeServer>['answer']>[1];

// Each row holds a name, a query, the answers in the order of its calls, and the expected result.
// For lists such as implants, null means that the list is unknown and [] that it is known to be
// empty, so the two must not be swapped. A queried request needs a `requestid` in its answer: `{
// remarks: '' }` fails, `{ requestid: 1 }` passes.
test.each<[string, object, Answer[], unknown]>([
  // A new request may begin empty. If the request was sent before, empty lists would replace the sent ones.
  ...[empty, none, { body: [] }, { body: { remarks: '' } }, no].flatMap(
    (answer): [string, object, Answer[], unknown][] => [
      ['a new request', stored('N'), [answer], expect.any(Object)],
      ['a queried request', stored('Q'), [answer], 'failure'],
    ],
  ),
  ['a new request', stored('N'), [missing], {}],
  ['a new request', stored('N'), [trouble], 'failure'],
  ['a queried request', stored('Q'), [missing], 'failure'],
  // The call for saved forms may answer with an error if there are none.
  ...[missing, silent, trouble].flatMap((answer): [string, object, Answer[], unknown][] => [
    ['forms of a new request', ask.caseForms('1000', 27, preAuth), [answer, none], noForms],
    ['forms of a queried request', ask.caseForms('1000', 27, preAuthQueried), [answer], 'failure'],
    ['forms of treatments', ask.savedProcedureForms('1000', ['K7'], 'R'), [answer], []],
  ]),
  ['forms of treatments', ask.savedProcedureForms('1000', ['K7']), ['no answer'], 'failure'],
  // A refused list stays unknown. Only a gateway or a server that asks for another try makes it a failure.
  ...[no, missing, silent, trouble].flatMap((answer): [string, object, Answer[], unknown][] => [
    ['a tax rate', ask.gst(1, 2), [answer], null],
    ['investigations', investigations, [answer], null],
    ['investigations of a claim', ask.claimInvestigations(1, 2, [7]), [answer], null],
    ['implants', ask.implants(1, 2, [7]), [answer], null],
    ['blank forms of treatments', ask.procedureDesigns(1, 34, ['K7']), [answer], null],
  ]),
  ['forms of treatments', ask.savedProcedureForms('1000', ['K7']), [empty], []],
  // A treated case may have no saved form. But only an empty list says so: any other answer without forms is a failure.
  [
    'forms of a treated case',
    ask.caseForms('1000', 27, underTreatment),
    [{ body: { forms: [] } }],
    noForms,
  ],
  [
    'forms of a resubmission',
    ask.caseForms('1000', 27, resubmission),
    [{ body: { forms: [] } }],
    'failure',
  ],
  ...[empty, { body: { message: 'Busy' } }, { body: { forms: null } }, no].map(
    (answer): [string, object, Answer[], unknown] => [
      'forms of a treated case',
      ask.caseForms('1000', 27, underTreatment),
      [answer],
      'failure',
    ],
  ),
  ['implants', ask.implants(1, 2, [7]), [{ status: 503, body: 'Busy' }], 'failure'],
  ['a queried request', stored('Q'), [{ body: { requestid: 1 } }], { requestid: 1 }],
  ['investigations', investigations, [none], []],
  ['vouchers without a number', vouchers, [empty], []],
  ['vouchers without a number', vouchers, [no], []],
  ['vouchers', vouchers, [number, empty], []],
  ['vouchers', vouchers, [number, rows], [{ id: 1 }]],
  ['vouchers', vouchers, [number, trouble], 'failure'],
  ['past cases', ask.pastCases('P1', 2), [words], []],
  ['past cases for the answer to a query', ask.pastCases('P1', 2, true), [words], []],
  ['past cases', ask.pastCases('P1', 2), [{ status: 502, body: 'Bad gateway' }], 'failure'],
  ['a log', ask.log('1000'), [no], []],
  ['the log of a queried case', ask.log('1000', true), [no], 'failure'],
  ['a patient', ask.person('1000'), [none], 'failure'],
  ['a hospital', ask.hospitalProfile(1, 2), [{ body: {} }], 'failure'],
  ['a hospital', ask.hospitalProfile(1, 2), [{ body: { propertylist: null } }], expect.any(Object)],
  ['filled forms', ask.filledForms('1000'), [{ body: { forms: [null] } }], 'failure'],
])('the query for %s reads its answer (%#)', async (_what, query, answers, expected) => {
  const server = fakeServer();
  // Each call takes the next answer off this copy, so the table itself stays intact.
  const left = [...answers];
  server.answer('', () => left.shift() as never);
  // Turning a rejection into a word lets one comparison check both data and failures.
  const found = queryClient.query(query as ReturnType<typeof ask.log>).catch(() => 'failure');
  expect(await found).toEqual(expected);
});

// Neither body holds a usable list of blank forms. A new request still opens with its saved forms,
// but a queried one is refused.
test.each(['null', { response: { forms: '' } }])(
  'if %j lists no blank form, none is loaded, and the saved ones show',
  async (body) => {
    const server = fakeServer();
    const saved = [{ formid: '7' }];
    server.answer('/dynamicform/info', { body: { forms: saved } });
    server.answer('/ui/form/list', { body });
    expect(await queryClient.query(ask.caseForms('1000', 27, preAuth))).toMatchObject({ saved });
    await expect(queryClient.query(ask.caseForms('1000', 27, preAuthQueried))).rejects.toThrow();
    // Without a listed form there is no design to ask for, in either of the two queries.
    expect(server.sent.filter(({ url }) => url.includes('/design/'))).toEqual([]);
  },
);

// Forms 7 and 8 are listed, but their designs come back empty. The case can then open only if each
// listed form has a saved one: with 7 alone, form 8 could not be shown.
test.each<[string, object[], 'opens' | 'fails']>([
  ['nothing is saved', [], 'fails'],
  ['another form is saved', [{ formid: '7' }], 'fails'],
  ['all of them are saved', [{ formid: '7' }, { formid: '8' }], 'opens'],
])('if no blank form comes and %s, a new case %s', async (_, saved, expected) => {
  const server = fakeServer();
  server.answer('/dynamicform/info', { body: { forms: saved } });
  // The ids are numbers here and strings in the saved forms, so they have to match across types.
  const forms = [7, 8].map((formid) => ({ formid, formtype: 'CarePlan' }));
  server.answer('/ui/form/list', { body: { response: { forms } } });
  server.answer('/design/V2', empty);
  const found = queryClient.query(ask.caseForms('1000', 27, preAuth));
  // Both outcomes become the words of the table, so the expected value also completes the test's
  // name.
  expect(
    await found.then(
      () => 'opens',
      () => 'fails',
    ),
  ).toBe(expected);
});
