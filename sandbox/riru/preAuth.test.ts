/*
 * Runs the app's own request code against the simulated payer and hospital servers, from the
 * choice of a treatment to the approval of the request. The helper treatment asks the catalogue
 * for a record, the app's reducer collects such records as rows, and preAuthPayload and submission
 * turn the rows into what is sent. Further tests cover the calculation of amounts, the filters of
 * the catalogue and the lookup of past cases. Every test passes its own name to hospital, and the
 * steps within a test depend on the state left by the steps before.
 */
import { type EditEvent, nothing, reduce } from '@/screens/hospital/case/edits';
import { followInvestigations } from '@/screens/hospital/case/follow';
import { preAuthPayload, ruleQuestion, submission } from '@/screens/hospital/case/request';
import { noTreatment, treatmentRecord } from '@/screens/hospital/case/sheets/records';
import type { Ichi, Investigation, Procedure, Speciality } from '@/services/replies/caseReplies';
import { riru } from './';
import { type Any, type Ask, file, filledIn, hospital, personOf, today } from './desk';

const registrationid = '1000007701';
const hospitalid = '61007';
const careplanid = '2702';
/**
 * Spread into most questions to the catalogue and into the calculation. A test that needs another
 * plan overrides careplanid afterwards, as the GST case does.
 */
const where = { careplanid, hospitalid };

/**
 * With an empty diagnosis, and an empty specialityid where one is sent, nothing narrows the
 * answer.
 */
const everything = { ...where, diagnosis: [] };

/** Makes the record of a treatment from the catalogue, as the app does. */
async function treatment(ask: Ask, code: string) {
  const procedures = await ask<Procedure[]>('/payer/hbp/procedures/v2', {
    ...{ ...everything, specialityid: '' },
  });
  // A code that the catalogue lacks leaves procedure undefined here. Nothing fails at this point,
  // so a mistyped code shows up only in a later expectation.
  const procedure = procedures.find(({ procedurecode }) => procedurecode === code);
  const { procedureid, quantityallowed: quantity } = procedure ?? {};
  const [speciality] = await ask<Speciality[]>('/payer/hbp/specialities/v2', {
    ...{ ...everything, procedureid },
  });
  const [ichi] = await ask<Ichi[]>('/payer/hbp/get/procedureIchiMpg', { procedurecode: code });
  // The record gets the serial number 1. The values found above replace the defaults of
  // noTreatment, and the quantity is the largest that the procedure allows.
  return treatmentRecord(1, { ...noTreatment, speciality, procedure, ichi, quantity });
}

// The order of the steps is the point of this test: each refusal is provoked while just one thing
// is still wrong, then that thing is put right.
test('a request is drafted, submitted when nothing is missing, and approved', async () => {
  const { phone, ask } = await hospital('request');
  const person = await personOf(ask, registrationid);
  const gallBladder = await treatment(ask, 'GS031B');
  const offered = await ask<Investigation[]>('/payer/hbp/investigations', {
    ...{ ...where, process: 'PREAUTH' },
    procedureid: [gallBladder.procedureid],
  });
  const investigations = followInvestigations(
    [],
    offered.map((row) => ({ row, form: [] })),
  );
  // The edits a user would make, in order. The investigations have no add event of their own:
  // attach alone has to bring the row into the list together with its file, which the stored draft
  // confirms below.
  const added: EditEvent[] = [
    {
      type: 'add',
      list: 'diagnosis',
      record: { sno: 1, id: '3004', code: 'K80.2', display: 'Gallstones', type: 'Primary' },
    },
    { type: 'add', list: 'treatments', record: gallBladder },
    ...investigations.map((row): EditEvent => {
      return { type: 'attach', list: 'investigations', row, file };
    }),
  ];
  // Replays all edits from the empty state on each call, so a draft and a submission differ only
  // in the total that is passed in.
  const payload = (totalamount: string) =>
    preAuthPayload({
      ...{ registrationid, person, remarks: '', amount: { totalamount } },
      rows: added.reduce(reduce, nothing).rows,
      admission: { admissiondate: today, surgerydate: '', admissiontype: 'Planned' },
    });
  // A draft is accepted with an empty total and before any form is filled in.
  const draft = () => ask('/provider/provider/preauth/draft', payload(''));
  const stored = () =>
    ask<{ requestid: string | null; investigations: Any[] }>('/provider/provider/preauth/info', {
      registrationid,
    });
  // The error is optional in the answer because the same call is used for refused and for
  // successful attempts.
  const submit = (totalamount: string) => {
    const request = { ...payload(totalamount), referraldetails: null };
    return ask<{ error?: { message: string } }>(
      '/provider/provider/V3/preauth/submit',
      submission(request, person, registrationid, 'N'),
    );
  };

  // Before the first draft there is a reply without a request, not an error.
  expect(await stored()).toEqual({ requestid: null });
  expect(await draft()).toEqual({ message: 'success' });
  const back = await stored();
  expect(back.requestid).toBeTruthy();
  const { attachments } = back.investigations[0] ?? {};
  // The stored attachment must not carry the file itself as a data URL. What it holds instead has
  // to be enough for the download to return the same file.
  expect(attachments).toMatchObject({ attachmentcontent: expect.not.stringContaining('data:') });
  expect(await ask('/provider/provider/V2/attachment/download', attachments ?? {})).toEqual(file);

  // The total is already right here, so the missing form is the only thing that can be reported.
  expect((await submit('25080.00')).error?.message).toMatch('"Authentication Consent" is missing');
  const { response } = await ask<{ response: { forms: { formtype: string }[] } }>(
    '/payer/form/ui/form/list',
    { careplanid, status: 34 },
  );
  const ofCase = response.forms.filter(({ formtype }) => formtype === 'careplan');
  // The list supplies the forms of the care plan. The entry for the procedure is added by hand,
  // with an empty formid and the code of the treatment.
  const ofProcedure = { formid: '', formtype: 'Procedure', procedurecodes: ['GS031B'] };
  const { forms } = await ask('/payer/form/ui/form/list/design/V2', {
    ...{ careplanid, statusid: 34 },
    forms: [...ofCase, ofProcedure],
  });
  // Forms are saved one at a time, and each save has to succeed before the next is sent. Four of
  // them are marked as updates, the others go as they are.
  for (const form of filledIn(forms)) {
    const isUpdated = [100020, 100008, 100011, 100010].includes(form.formid);
    const saved = await ask('/provider/provider/V2/ui/dynamicform/save', {
      ...{ registrationid, process: '', statusid: 34 },
      forms: [isUpdated ? { ...form, update: 'Y' } : form],
    });
    expect(saved).toEqual({ message: 'success' });
  }

  // The same question is asked twice: for this person and treatment no rule objects, while
  // procedure 5501 for the other patient breaks two rules.
  const rules = ruleQuestion({ ...payload(''), referraldetails: null }, person);
  expect(await ask('/provider/provider/V2/checkRule', rules)).toEqual([]);
  const child = await personOf(ask, '1000007712');
  const cataract = { ...rules, benid: child.programid, procedureids: ['5501'] };
  expect(await ask('/provider/provider/V2/checkRule', cataract)).toHaveLength(2);

  // The forms are complete now, so only the total is wrong: 22800.00 is the bare package, and ten
  // percent on top makes 25080.00.
  expect((await submit('22800.00')).error?.message).toMatch('cost 25080.00');
  expect(await submit('25080.00')).toEqual({ message: 'success' });
  // Once submitted, the request is closed both to a second submission and to a draft.
  expect((await submit('25080.00')).error?.message).toMatch("can't be submitted any more");
  expect(await draft()).toHaveProperty('error.message', expect.stringMatching("can't be drafted"));

  await phone.control('decide', { id: registrationid, decision: 'approved' });
  // An approved request no longer waits for the payer, so the control page must not list it.
  const page = await (await phone.control('')).text();
  expect(page).not.toContain(`Request ${registrationid}`);
});

test('amounts are calculated from the rows that were sent', async () => {
  const { ask } = await hospital('amounts');
  // Defaults for a calculation without GST. rest is spread last, so that a test can replace any of
  // them.
  const calculate = (treatments: object[], rest: object = {}) =>
    ask('/provider/provider/V2/calculate/amount', {
      ...{ ...where, registrationid, gstapplicable: 'N', gstpercentage: null },
      ...{ treatments, investigations: [], implants: [], drugsandconsumables: null },
      ...{ processtype: 'N', calculatedamount: null, ...rest },
    });
  const gallBladder = await treatment(ask, 'GS031B');
  const dearer = { ...gallBladder, unitprice: '80000' };
  // The package amount is the plain sum, 22800 + 80000 = 102800. Then the dearer treatment counts
  // in full and the other by half: 80000 + 11400 = 91400. Ten percent on top gives 100540.
  expect(await calculate([gallBladder, dearer])).toMatchObject({
    packageamount: '102800.00',
    totalpackageamount: '91400.00',
    totalamount: '100540.00',
  });
  // With five percent GST the single treatment costs 22800 × 1.1 × 1.05 = 26334. The call after it
  // keeps the default plan 2702, for which the GST flag is refused.
  const gst = { careplanid: '2701', gstapplicable: 'Y', gstpercentage: '5' };
  expect(await calculate([gallBladder], gst)).toMatchObject({ totalamount: '26334.00' });
  expect(await calculate([gallBladder], { gstapplicable: 'Y' })).toHaveProperty(
    'error.message',
    expect.stringMatching('GST is not applicable'),
  );
});

test('a speciality or a diagnosis limits the procedures, and a procedure limits the specialities', async () => {
  const { ask } = await hospital('catalogue');
  const procedures = async (specialityid: string, code?: string) => {
    // No code means an empty list of diagnoses, which does not limit the procedures.
    const diagnosis = code ? [{ code }] : [];
    const question = { ...where, specialityid, diagnosis };
    return (await ask<Any[]>('/payer/hbp/procedures/v2', question)).map((row) => row.procedureid);
  };
  const specialities = async (procedureid: string) =>
    (await ask<Any[]>('/payer/hbp/specialities/v2', { ...where, procedureid, diagnosis: [] })).map(
      (row) => row.specialitycode,
    );
  // Procedure 5601 belongs to two specialities and is listed once for each. Asking for one
  // speciality leaves a single row, and asking the other way round names both, GS and PS.
  expect((await procedures('')).filter((id) => id === '5601')).toHaveLength(2);
  expect(await procedures('16')).toEqual(['5601']);
  expect(await procedures('', 'A90')).toEqual(['5101', '5901']);
  expect(await specialities('5601')).toEqual(['GS', 'PS']);
});

test('a past case is found by its whole id, and its log by the number alone', async () => {
  const { phone, ask } = await hospital('past');
  const { programid } = await personOf(ask, '1000007705');
  const past = await ask<Any[]>('/provider/provider/V2/patienthistory', {
    ...{ benid: programid, hospitalid, consent: 'N' },
  });
  expect(past).toHaveLength(2);
  const caseid = String(past[0]?.caseid);
  const get = async (path: string) => (await phone.get(riru, path)).json();
  expect(await get(`/provider/provider/claim/view?caseid=${caseid}`)).toMatchObject({
    treatments: [{ sno: 1 }],
  });
  // The whole id ends in the number of the case. The claim view insists on the whole id, while the
  // activity log takes just this last part.
  const number = caseid.split('/').at(-1);
  expect(await get(`/provider/provider/claim/view?caseid=${number}`)).toHaveProperty('error');
  expect(await get(`/provider/provider/activity/log?registrationid=${number}`)).toHaveLength(6);
});
