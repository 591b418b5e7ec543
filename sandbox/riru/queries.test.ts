/*
 * Leads a single case through enhancement, query, answer, approval, discharge, claim and a second
 * query, using the app's own functions to build what is sent. The info calls supply the stored
 * request, the reducer restores its rows, and send or claimRecord posts them again. The payer's
 * side is played through phone.control. Every step needs the status that the step before it left
 * behind, so the order can't be changed.
 */
import { claimRecord, firstClaim } from '@/screens/hospital/case/claim/claimRequest';
import { dischargeRequest } from '@/screens/hospital/case/discharge/request';
import { type EditEvent, nothing, reduce } from '@/screens/hospital/case/edits';
import { fieldsIn } from '@/screens/hospital/case/forms/rules';
import { handedOn, preAuthPayload, submission } from '@/screens/hospital/case/request';
import type { AmountDetails, StoredRequest } from '@/services/replies/caseReplies';
import type { DynamicForm } from '@/services/replies/formReplies';
import { entriesOf, recordOf } from '@/settings/helpers';
import { operatorBy } from '../people';
import { worldOf } from '../worlds';
import { riru } from './';
import { type Ask, designs, done, filledIn, hospital, personOf, refused, save } from './desk';

const registrationid = '1000007717';

/**
 * Fetches the empty forms for a status and fills them in. The cast is needed because the helpers
 * of the desk have a looser type than the app's DynamicForm.
 */
const filledDesigns = async (ask: Ask, status: number) =>
  filledIn(await designs(ask, status)) as unknown as DynamicForm[];

test('a case is enhanced, queried, answered, discharged, claimed, queried and answered again', async () => {
  const { phone, ask } = await hospital('whole way', 'dr.bhaskar');
  const person = await personOf(ask, registrationid);
  const decide = (decision: string) => phone.control('decide', { id: registrationid, decision });
  const info = (kind = 'preauth') =>
    ask<StoredRequest>(`/provider/provider/${kind}/info`, { registrationid });
  const forms = await ask<{ forms: DynamicForm[] }>('/provider/provider/V3/ui/dynamicform/info', {
    ...{ registrationid, referenceid: null, view: 'Form' },
  });
  // The admission date is read from the stored forms, not made up, so that the new request agrees
  // with the case.
  const admissiondate = String(
    fieldsIn(forms.forms).find(({ fieldid }) => fieldid === 100075)?.value,
  );
  const admission = { admissiondate, surgerydate: null, admissiontype: 'Planned' };
  const request = { registrationid, person, admission };

  const stored = await info();
  const { isenhancedorresubmitted, treatments, amount: before } = stored;
  expect(isenhancedorresubmitted).toBe('RE');
  const [approved] = entriesOf(treatments);
  expect(approved).toMatchObject({ status: 'Approve', proceduretype: 'Conservative' });
  // The status is taken off so that the copy counts as a new treatment and not as one already
  // approved.
  const { status, ...row } = approved ?? {};
  const more = { ...row, sno: 2, quantity: '3', reasons: 'Longer stay is needed' };
  const calculate = (calculatedamount: unknown) =>
    ask<AmountDetails>('/provider/provider/V2/calculate/amount', {
      ...{ registrationid, careplanid: '2701', hospitalid: '61007' },
      ...{ gstapplicable: 'Y', gstpercentage: '5', processtype: 'E', calculatedamount },
      treatments: [approved, { ...more, status: null }],
      ...{ investigations: [], implants: [], drugsandconsumables: null },
    });
  // Without the earlier calculation only the new row counts: 3 × 2100 = 6300, with ten percent and
  // then five percent GST 7276.50.
  expect(await calculate([])).toMatchObject({ totalamount: '7276.50' });
  // Handing in the stored calculation adds the approved part, 12127.50, which makes 19404.00.
  const amount = await calculate(recordOf(before).calculatedamount);
  expect(amount).toMatchObject({ totalamount: '19404.00' });

  // Restores the stored rows first and then applies the edits, as the app does when a request is
  // opened again.
  const rowsOf = (from: StoredRequest, ...events: EditEvent[]) =>
    events.reduce(reduce, reduce(nothing, { type: 'restore', stored: from })).rows;
  const send = (from: StoredRequest, mode: string, rows = rowsOf(from)) => {
    const { remarks } = stored;
    const payload = {
      ...preAuthPayload({ ...request, rows, amount, remarks }),
      referraldetails: null,
    };
    // In mode E the answers of the first request are handed on from stored, even when the rows
    // come from a later reply.
    const kept = mode === 'E' ? handedOn(stored, ['ruleResponse', 'isaadhaarauthenticated']) : {};
    return ask(
      '/provider/provider/V3/preauth/submit',
      submission({ ...payload, ...kept }, person, registrationid, mode),
    );
  };
  const added = { type: 'add', list: 'treatments', record: more } as unknown as EditEvent;
  // An enhancement may add rows but must leave the approved ones alone: lowering the quantity of
  // the first row to 4 is refused, while the same addition to unchanged rows goes through.
  const cheaper = { ...stored, treatments: [{ ...approved, quantity: '4' }] };
  expect(await send(stored, 'E', rowsOf(cheaper, added))).toEqual(refused('changed or missing'));
  expect(await send(stored, 'E', rowsOf(stored, added))).toEqual(done);
  // The case is waiting for the payer now, so the same request is refused the second time.
  expect(await send(stored, 'E', rowsOf(stored, added))).toEqual(refused("can't be submitted"));

  await decide('queried');
  const queried = await info();
  // The query turns the kind from RE to E, so a resubmission in mode N is refused. Even in mode E
  // it has to wait until the answer is saved.
  expect(queried.isenhancedorresubmitted).toBe('E');
  expect(await send(queried, 'N')).toEqual(refused('of the kind E'));
  expect(await send(queried, 'E')).toEqual(refused('Query Response has not been saved'));
  const [answer] = await filledDesigns(ask, 12);
  expect(await save(ask, registrationid, 12, answer)).toEqual(done);
  expect(await send(queried, 'E')).toEqual(done);
  await decide('approved');
  // Approval covers the old row, which is unchanged, and the added one.
  expect((await info()).treatments).toMatchObject([
    approved,
    { status: 'Approve', amount: '2100' },
  ]);
  // An approval takes nothing from the wallet. Only the decision paid charges it.
  expect((await personOf(ask, registrationid)).walletamount).toBe(person.walletamount);

  const [leaving] = await filledDesigns(ask, 11);
  expect(await save(ask, registrationid, 11, leaving)).toEqual(done);
  const discharge = dischargeRequest(registrationid, leaving ?? { formid: '' }, []);
  expect(await ask('/provider/provider/discharge', discharge)).toEqual(done);

  const papers = await filledDesigns(ask, 19);
  expect(await save(ask, registrationid, 19, papers[0])).toEqual(done);
  // The claim starts from its own stored record, not from the request, and asks for 19000 of the
  // 19404 that were calculated.
  const claimed = await info('claim');
  const claim = {
    ...{ ...request, rows: rowsOf(claimed), remarks: claimed.remarks },
    ...{ amount: recordOf(claimed.amount), claimedamount: '19000' },
  };
  const submitted = firstClaim(claim, claimed, papers);
  expect(await ask('/provider/provider/claim/submit', submitted)).toEqual(done);

  await decide('claim queried');
  const { isenhancedorresubmitted: kind } = await info('claim');
  const again = claimRecord({ ...claim, requestid: kind, isenhancedorresubmitted: kind });
  const resend = () => ask('/provider/provider/claim/submit', again);
  // The answer saved for the first query does not serve for this one: a new form, of status 21,
  // has to be saved before the claim can be sent again.
  expect(await resend()).toEqual(refused('Query Response has not been saved'));
  const [reply] = await filledDesigns(ask, 21);
  expect(await save(ask, registrationid, 21, reply)).toEqual(done);
  expect(await resend()).toEqual(done);

  // The world is looked up by the name given to hospital above, so both texts must stay the same.
  // The log is then read on the path without a session, on behalf of the operator's first entity.
  const entity = operatorBy(worldOf('whole way'), 'dr.bhaskar')?.account.entities[0];
  const log =
    entity &&
    (await phone.getBare(riru, `/provider/activity/log?registrationid=${registrationid}`, entity));
  const entries: { status: string; type: string; remarks: string }[] = await log?.json();
  // The first three entries were there before the test began. From the fourth on, each step above
  // has left exactly one entry, and the refused attempts have left none.
  expect(entries.slice(3).map((entry) => `${entry.type}: ${entry.status}`)).toEqual([
    'Enhancement: Preauthorization Submitted',
    'New: Preauthorization Queried',
    'Query Response: Preauthorization Submitted',
    'New: Preauthorization Approved',
    'New: Discharged',
    'New: Claim Submitted',
    'New: Claim Queried',
    'Query Response: Claim Submitted',
  ]);
  expect(entries[4]?.remarks).toMatch('Please attach');
});
