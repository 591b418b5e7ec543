/*
 * Plays the end of a hospital stay against the sandbox: discharge, claim, payment, the unpaid rest
 * of a claim, and vouchers. Many requests are built by the app's own functions, so a test also
 * fails when app and sandbox disagree about the shape of a request. Each test opens a desk under
 * its own name and picks a seeded case by number, which depends on the order of the seeds in
 * cases.ts. Within a test the steps build on each other: a refused attempt must leave the case as
 * it was, so that a later one can succeed.
 */
import { firstClaim } from '@/screens/hospital/case/claim/claimRequest';
import { drgDetails, nothingCoded } from '@/screens/hospital/case/coded/coded';
import { dischargeRequest } from '@/screens/hospital/case/discharge/request';
import { nothing, reduce } from '@/screens/hospital/case/edits';
import { erupiUpdate } from '@/screens/hospital/case/erupi/erupi';
import { investigationRecord } from '@/screens/hospital/case/follow';
import type {
  AmountDetails,
  CasePerson,
  Investigation,
  StoredRequest,
} from '@/services/replies/caseReplies';
import type { DynamicForm } from '@/services/replies/formReplies';
import { entriesOf, recordOf } from '@/settings/helpers';
import { decipher, encipher } from '../ciphers';
import type { Phone } from '../phone';
import { riru } from './';
import {
  type Any,
  type Ask,
  designs,
  done,
  file,
  filledIn,
  hospital,
  personOf,
  refused,
  save,
} from './desk';

const where = { careplanid: '2701', hospitalid: '61007' };

/** Authenticates the patient with the code that was sent to their phone. */
async function prove({ phone, ask }: { phone: Phone; ask: Ask }, person: CasePerson) {
  // The card number in `aadhaar` is enciphered with the patient's `hhid`, so it is deciphered
  // before it goes into the subject.
  const { hhid = '', aadhaar = '', miravelid } = person as Record<string, string>;
  const subject = `27~RVZ~${hhid}~${miravelid}~${decipher(hhid, aadhaar)}~P`;
  // A function, so that the subject is enciphered again for each request, with the transaction
  // that the phone has at that moment.
  const exchange = () => ({
    aadhaarNumber: encipher(phone.transaction, subject),
    ...{ authType: 'AUTHENTICATION', authMode: 'AADHAAR_OTP' },
  });
  // This has to come first: it issues the text to copy and returns the transaction that the
  // validation refers to.
  const { transactionid } = await ask('/kwyx/authService/v4/auth/aadhaar/init', exchange());
  return ask('/kwyx/authService/v4/auth/aadhaar/validate', {
    ...{ ...exchange(), txn: transactionid, token: await phone.code('Aadhaar OTP') },
    captcha: encipher(phone.transaction, await phone.code('text to copy')),
  });
}

const infoOf = (ask: Ask, registrationid: string): Promise<StoredRequest> =>
  ask('/provider/provider/claim/info', { registrationid });

test('an approved case is discharged, claimed and paid, each of them only once', async () => {
  const desk = await hospital('road');
  const { phone, ask } = desk;
  // Place 17 of the seeds, counted from 0, as the ids start at 1000007701. Places 14 to 24 are the
  // eleven approved cases.
  const registrationid = '1000007718';
  const person = await personOf(ask, registrationid);

  const [blank] = await designs(ask, 11);
  const [form] = filledIn([blank]) as unknown as DynamicForm[];
  const [drug] = await ask<Any[]>('/payer/hbp/get/snomed/drugs', 'paracetamol' as never);
  // Three units at 2.50 make the 7.50 that the claim information shows after the discharge.
  const entry = { sno: 1, quantity: '3', units: '2.50', formulation: '', specificationname: '' };
  const record = { ...entry, term: drug ?? {} };
  const coded = { ...nothingCoded, drugs: [{ key: '1', origin: 'added' as const, record }] };
  const rows = drgDetails(coded, { registrationid, person, userrole: 'RUVER' }, 'discharge');
  const discharge = (changed = {}) =>
    ask('/provider/provider/discharge', {
      ...dischargeRequest(registrationid, form ?? { formid: '' }, rows),
      ...changed,
    });
  // The patient isn't authenticated yet either, but the form is complained about first. The next
  // refusals show the order of the checks: the form, the content of the request, then the
  // authentication.
  expect(await discharge()).toEqual(refused('form has not been saved'));
  expect(await save(ask, registrationid, 11, form)).toEqual(done);
  expect(await discharge({ deathdate: '01/01/2026' })).toEqual(refused('the request tells'));
  expect(await discharge()).toEqual(refused('not been authenticated'));
  expect(await prove(desk, person)).toHaveProperty('txn');
  expect(await discharge()).toEqual(done);
  expect(await discharge()).toEqual(refused("can't be discharged any more"));

  const info = await infoOf(ask, registrationid);
  expect(info.drugsandconsumables).toEqual([
    { display: 'Paracetamol', type: 'Drugs', quantity: '3', amount: '7.50' },
  ]);
  const { treatments, investigations, implants, drugsandconsumables } = info;
  const calculate = (calculatedamount: unknown) =>
    ask<AmountDetails>('/provider/provider/V2/calculateclaimamount', {
      ...{ ...where, registrationid, gstapplicable: 'Y', gstpercentage: '5' },
      ...{ treatments, investigations, implants, drugsandconsumables, calculatedamount },
    });
  const [operation, ...others] = entriesOf(recordOf(info.amount).calculatedamount);
  // Without the operation only the drugs cost something: 7.50 plus 5 % GST is 7.875, written as
  // 7.88. The operation therefore makes up 26334.00 of the full amount below.
  expect(await calculate([{ ...operation, quantity: '0' }, ...others])).toMatchObject({
    totalamount: '7.88',
  });
  const amount = await calculate([operation, ...others]);
  expect(amount).toMatchObject({ totalamount: '26341.88', claimedamount: '26341.88' });

  const [papers] = filledIn(await designs(ask, 19)) as unknown as DynamicForm[];
  // With the process 'CLAIM' the catalogue returns the investigations that are due after the
  // treatment, not those of the preauthorization.
  const [later] = await ask<Investigation[]>('/payer/hbp/investigations', {
    ...{
      ...where,
      process: 'CLAIM',
      procedureid: entriesOf(treatments).map((row) => row.procedureid),
    },
  });
  const proof = { ...investigationRecord(1, later ?? {}, []), attachments: file };
  // `restored` is the request as stored and lacks the later investigation; `proven` adds it with
  // its file. Both are kept, so that the claim can be tried without the proof first.
  const restored = reduce(nothing, { type: 'restore', stored: info });
  const proven = reduce(restored, { type: 'add', list: 'investigations', record: proof });
  const claim = (claimedamount: string, { rows: claimed, remarks } = proven) => {
    const admissiondate = person.registrationdate?.slice(0, 10) ?? '';
    const admission = { admissiondate, surgerydate: null, admissiontype: 'Planned' };
    const request = { registrationid, person, rows: claimed, remarks, amount, admission };
    return ask(
      '/provider/provider/claim/submit',
      firstClaim({ ...request, claimedamount }, info, papers ? [papers] : []),
    );
  };
  expect(await claim('26341.88', restored)).toEqual(refused('investigation with its file'));
  // The request carries the filled-in form already, but the saved one counts, and its bill number
  // is still empty.
  expect(await claim('26341.88')).toEqual(refused('saved form has the bill number ""'));
  expect(await save(ask, registrationid, 19, papers)).toEqual(done);
  // One hundredth above the payable amount is too much, while claiming less is allowed.
  expect(await claim('26341.89')).toEqual(refused('exceeds the payable amount'));
  expect(await claim('20000')).toEqual(done);
  expect(await claim('20000')).toEqual(refused("can't be claimed any more"));

  const decide = (decision: string) => phone.control('decide', { id: registrationid, decision });
  await decide('claim rejected');
  const reprocess = { casenumber: registrationid, remarks: 'Look again', reasoncodes: 'R1' };
  const again = { ...reprocess, process: 'REPROCESS' };
  expect(await ask('/provider/provider/claim/process_request', again)).toEqual(done);
  // A claim that is rejected and submitted again doesn't touch the wallet. Only the payment does,
  // and it takes the 20000 claimed, not the 26341.88 payable.
  expect((await personOf(ask, registrationid)).walletamount).toBe(person.walletamount);
  await decide('paid');
  const left = Number((await personOf(ask, registrationid)).walletamount);
  expect(left).toBeCloseTo(Number(person.walletamount) - 20_000);
  const log = await phone.get(
    riru,
    `/provider/provider/activity/log?registrationid=${registrationid}`,
  );
  // The first three entries come from the seeding of the case. Reprocessing shows up as a second
  // 'Claim Submitted'.
  expect((await log.json()).map(({ status }: { status: string }) => status)).toEqual([
    ...['Registered', 'Preauthorization Submitted', 'Preauthorization Approved', 'Discharged'],
    ...['Claim Submitted', 'Claim Rejected', 'Claim Submitted', 'Payment Accomplished'],
  ]);
});

test('a superintendent can discharge a patient without an authentication, but a clerk cannot', async () => {
  const registrationid = '1000007716';
  const leave = async (login: string) => {
    const { ask } = await hospital('unproven', login);
    const { forms } = await ask<{ forms: DynamicForm[] }>(
      '/provider/provider/V3/ui/dynamicform/info',
      { registrationid, referenceid: null, view: 'Form' },
    );
    // This form is never saved here, yet the clerk's refusal is about the authentication, so the
    // case must have a saved form from the start.
    const form = forms.find(({ formdesc }) => formdesc === 'Discharge Information');
    const request = dischargeRequest(registrationid, form ?? { formid: '' }, []);
    return ask('/provider/provider/discharge', request);
  };
  expect(await leave('asha')).toEqual(refused('not been authenticated'));
  expect(await leave('dr.bhaskar')).toEqual(done);
});

test('if a claim was not paid in full, the rest can be claimed once', async () => {
  const { ask } = await hospital('erroneous');
  // Place 48 of the seeds, the case with the status 'paid'.
  const casenumber = '1000007749';
  const { amount } = await ask<StoredRequest>('/provider/provider/preauth/info', {
    registrationid: casenumber,
  });
  const { claimedamount, claimamountapproved } = recordOf(amount);
  // Rounded, because a difference of decimals can be slightly off in binary: 0.3 - 0.1 gives
  // 0.19999999999999998. The exact limit is sent below, so such a trace could push it over.
  const lacking = Number((Number(claimedamount) - Number(claimamountapproved)).toFixed(2));
  // If nothing were lacking, the attempts below would prove nothing.
  expect(lacking).toBeGreaterThan(0);
  const raise = (erroneousclaimamount: number) =>
    ask('/provider/provider/claim/process_request', {
      ...{ casenumber, remarks: 'Not all was paid', process: 'ERRONEOUS', reasoncodes: 'E1' },
      erroneousclaimamount,
    });
  expect(await raise(lacking + 0.01)).toEqual(refused('must lie between'));
  expect(await raise(lacking)).toEqual(done);
  expect(await raise(lacking)).toEqual(refused("can't be claimed as erroneous any more"));
});

test('the number of vouchers cannot be lower than the number of redeemed ones', async () => {
  const { ask } = await hospital('vouchers');
  const patientid = '1000007715';
  // The vouchers are listed by case number, which has to be looked up from the registration id
  // first.
  const { caseno: caseNo } = await ask('/payer/payer/getCaseno', {
    ...{ registrationId: patientid, careplanId: where.careplanid, providerid: where.hospitalid },
  });
  const issued = async () =>
    (await ask<Any[]>('/payer/erupi/getErupiTransaction', { caseNo })).map(
      ({ investcode, voucherstatus }) => `${investcode} ${voucherstatus}`,
    );
  expect(await issued()).toEqual([
    ...['IMG02 Voucher Redeemed', 'IMG02 Voucher Redeemed', 'IMG02 Voucher Issued'],
    'LAB04 Voucher Issued',
  ]);
  const { erupi } = await ask<StoredRequest>('/provider/provider/preauth/info', {
    registrationid: patientid,
  });
  const update = (quantity: string) =>
    ask(
      '/provider/payer/erupi/updateDetails',
      erupiUpdate({ ...entriesOf(erupi)[0], quantity }, patientid),
    );
  // Two IMG02 vouchers are redeemed, so 1 is too few and 2 is the lowest number allowed. Going
  // from 3 to 2 drops the one that was only issued, which leaves three vouchers with LAB04.
  expect(await update('1')).toEqual(refused('between 2 and 5'));
  expect(await update('2')).toEqual(done);
  expect(await issued()).toHaveLength(3);
});
