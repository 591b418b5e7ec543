import * as v from 'valibot';
import { type Operations, refuse, reject, session } from '../operations';
import { done } from '../otherwise';
import { remembered, type World } from '../worlds';
import { agreed, careplanid, gstOf } from './agreements';
import { amountOf, checkedGst, linesOf, rowOf } from './amounts';
import { type Case, caseBy, caseNumbered, hasLeft, moveOn } from './cases';
import { fieldsOf } from './designs';
import { type Drug, drug, drugsOf } from './drugs';
import { keepFiles } from './files';
import { answerIn, savedForms } from './forms';
import { laterInvestigationsFor } from './offers';
import { caseOf, checkAdmission, common, encounter, requestOf, wholeEncounter } from './requests';
import { type PricedRows, pricedRows, type StoredRequest } from './rows';
import { checkVouchers } from './stories';

const text = v.string();
const number = v.union([text, v.number()]);

/** The app sends back the rows of the last answer, with the quantities that the hospital claims. */
const askedRows = v.array(v.looseObject({ packagecode: text, quantity: number }));

interface Claimed extends PricedRows {
  drugsandconsumables: readonly Drug[] | null;
  calculatedamount: v.InferOutput<typeof askedRows>;
}

const isRefused = (row: object | undefined): boolean =>
  row !== undefined && 'status' in row && row.status === 'Reject';

function linesFor({ drugsandconsumables, ...sent }: Omit<Claimed, 'calculatedamount'>) {
  const price = (drugsandconsumables ?? []).reduce((sum, { amount }) => sum + Number(amount), 0);
  const drugs = { code: 'DRUGS', type: 'Drugs And Consumables', price, quantity: 1 };
  const lines = linesOf(sent).map((line, place) =>
    isRefused(sent.treatments[place]) ? { ...line, quantity: 0 } : line,
  );
  return price > 0 ? [...lines, drugs] : lines;
}

/** Calculates the amount of a claim from the quantities that the hospital claims. */
function claimAmountOf({ calculatedamount, ...sent }: Claimed, gst: string | undefined) {
  const approved = linesFor(sent);
  const codes = approved.map(({ code }) => code);
  const asked = approved.map((line, place) => {
    const row = rowOf(calculatedamount, codes, place);
    const quantity = row ? Number(row.quantity) : line.quantity;
    if (!(quantity >= 0 && quantity <= line.quantity)) {
      reject(`${line.code}: ${row?.quantity} were asked for, ${line.quantity} approved`);
    }
    return { ...line, quantity };
  });
  const amount = amountOf(sent, gst, asked);
  return {
    ...amount,
    claimedamount: amount.totalamount,
    calculatedamount: amount.calculatedamount.map((row, place) => ({
      ...row,
      approvedquantity: String(approved[place]?.quantity),
      status: isRefused(sent.treatments[place]) ? 'Reject' : 'Approve',
    })),
  };
}

type Claim = StoredRequest & {
  drugsandconsumables: readonly Drug[] | null;
  amount: { claimedamount?: unknown };
};

const submitted = remembered(() => new Map<string, Claim>());

/** The amounts that the payer has paid, by the id of the case. */
const payments = remembered(() => new Map<string, string>());

/** The claim as it was submitted. Before that, it is made from the approved request and the drugs of the discharge. */
function claimOf(world: World, one: Case): Claim | undefined {
  const request = requestOf(world, one.id);
  if (!(request && hasLeft(one))) {
    return undefined;
  }
  const drugs = drugsOf(world, one.id);
  const drugsandconsumables = drugs.length > 0 ? drugs : null;
  return (
    submitted(world).get(one.id) ?? {
      ...request,
      requestid: `CL${one.id}`,
      isenhancedorresubmitted: 'N',
      drugsandconsumables,
      amount: claimAmountOf(
        { ...request, drugsandconsumables, calculatedamount: [] },
        gstOf(one.careplan),
      ),
    }
  );
}

/**
 * The claimed and the paid amount of a case. Cases that are paid from the start got a tenth less than they claimed, so
 * that the rest can be claimed.
 */
export function paymentOf(world: World, one: Case) {
  const claimedamount = String(claimOf(world, one)?.amount.claimedamount ?? '');
  const approved = payments(world).get(one.id) ?? (Number(claimedamount) * 0.9).toFixed(2);
  const isPaid = one.log.some(({ status }) => status === 'Payment Accomplished');
  return { claimedamount, claimamountapproved: isPaid ? approved : null };
}

export function pay(world: World, one: Case): number {
  const { claimedamount } = paymentOf(world, one);
  payments(world).set(one.id, claimedamount);
  return Number(claimedamount);
}

const question = v.strictObject({
  registrationid: text,
  gstapplicable: v.picklist(['Y', 'N']),
  gstpercentage: v.nullish(text),
  careplanid,
  hospitalid: text,
  ...pricedRows,
  drugsandconsumables: v.nullable(v.array(drug)),
  calculatedamount: askedRows,
});

const submission = v.strictObject({
  ...common,
  requestid: v.literal('N'),
  encounter: wholeEncounter,
  amount: v.looseObject({
    totalamount: text,
    claimedamount: text,
    calculatedamount: askedRows,
  }),
  drugsandconsumables: v.nullable(v.array(drug)),
  hospBillNumber: text,
  registrationdate: text,
});
type Submission = v.InferOutput<typeof submission>;

/** The hospital's answer to a query on its claim. */
const answer = v.strictObject({
  ...common,
  requestid: v.literal('N'),
  encounter: v.strictObject(encounter),
  amount: v.looseObject({ totalamount: text, claimedamount: text }),
});

function checkRows(one: Case, sent: Submission, { implants }: Claim): void {
  const missing = implants.find(({ id }) => !sent.implants.some((row) => row.id === id));
  if (missing) {
    reject(`The claim has lost the implant "${missing.display}"`);
  }
  const later = laterInvestigationsFor(sent.treatments.map(({ procedureid }) => procedureid));
  const isProven = sent.investigations.some(
    ({ id, attachments }) =>
      attachments?.attachmentcontent && later.some((row) => row.investigationid === id),
  );
  if (agreed(one.careplan, 'Mandatory Documents') === 'Y' && later.length > 0 && !isProven) {
    refuse('A post-operative investigation with its file is missing');
  }
}

function checkAmount(one: Case, sent: Submission, { investigations }: Claim): void {
  const { amount, drugsandconsumables, treatments, implants } = sent;
  const { totalamount } = claimAmountOf(
    {
      ...{ treatments, implants, drugsandconsumables },
      // Investigations that were added to prove the claim are not paid for.
      investigations: sent.investigations.filter((row) =>
        investigations.some(({ id }) => id === row.id),
      ),
      calculatedamount: amount.calculatedamount,
    },
    gstOf(one.careplan),
  );
  if (amount.totalamount !== totalamount) {
    reject(`This claim is worth ${totalamount}, not ${amount.totalamount}`);
  }
  if (Number(amount.claimedamount) > Number(totalamount)) {
    refuse(`The claim exceeds the payable amount of ${totalamount}`);
  }
}

function checkBill(world: World, { casenumber, hospBillNumber }: Submission): void {
  const fields = savedForms(world, casenumber).flatMap(fieldsOf);
  const saved = fields.find(({ fieldid }) => fieldid === 103012)?.value ?? '';
  if (saved !== hospBillNumber) {
    reject(`The saved form has the bill number "${saved}", the claim "${hospBillNumber}"`);
  }
}

/** Handles the answer to a query on a claim. Only the vouchers of the claim can change with it. */
function answerQuery(world: World, sent: v.InferOutput<typeof answer>): object {
  const one = caseOf(world, sent, ['claim queried'], 'claimed');
  const info = claimOf(world, one) ?? refuse('There is no claim to answer for');
  if (!answerIn(world, one.id)) {
    refuse('The Query Response has not been saved');
  }
  checkAdmission(world, sent);
  for (const name of ['diagnosis', 'treatments', 'investigations', 'implants', 'erupi'] as const) {
    if (sent[name].length !== info[name].length) {
      reject(`The claim has ${info[name].length} ${name}, not ${sent[name].length}`);
    }
  }
  const { claimedamount } = paymentOf(world, one);
  if (sent.amount.claimedamount !== claimedamount) {
    reject(`The claim is for ${claimedamount}, not ${sent.amount.claimedamount}`);
  }
  for (const { investigationcode: code, quantity } of sent.erupi) {
    checkVouchers(world, one, code, Number(quantity));
  }
  submitted(world).set(one.id, { ...info, erupi: sent.erupi });
  moveOn(one, 'claimed', { amount: claimedamount, type: 'Query Response' });
  return done();
}

export const claims: Operations = {
  'POST /provider/provider/preauth/info': session(({ world, text: read }) => {
    const one = caseNumbered(world, read('registrationid'));
    const request = requestOf(world, one.id);
    if (!request) {
      return { requestid: null };
    }
    const amount = { ...request.amount, ...(hasLeft(one) && paymentOf(world, one)) };
    return { ...request, amount };
  }),

  'POST /provider/provider/claim/info': session(({ world, text: read }) => {
    const one = caseNumbered(world, read('registrationid'));
    const claim = claimOf(world, one);
    return claim
      ? { ...claim, amount: { ...claim.amount, ...paymentOf(world, one) } }
      : { requestid: null };
  }),

  'POST /provider/provider/V2/calculateclaimamount': session(({ world, read }) => {
    const {
      registrationid,
      gstapplicable,
      gstpercentage,
      careplanid: plan,
      ...sent
    } = read(question);
    caseBy(world, registrationid, ['discharged'], 'calculated');
    return claimAmountOf(sent, checkedGst(plan, gstapplicable, gstpercentage));
  }),

  'POST /provider/provider/claim/submit': session(({ world, read, text: id }) => {
    if (caseNumbered(world, id('casenumber')).status === 'claim queried') {
      return answerQuery(world, read(answer));
    }
    const sent = read(submission);
    const one = caseOf(world, sent, ['discharged'], 'claimed');
    const info = claimOf(world, one) ?? refuse('There is nothing to claim');
    checkRows(one, sent, info);
    checkAdmission(world, sent);
    checkBill(world, sent);
    checkAmount(one, sent, info);
    submitted(world).set(one.id, keepFiles(world, { ...sent, requestid: info.requestid }));
    moveOn(one, 'claimed', { amount: sent.amount.claimedamount });
    return done();
  }),
};
