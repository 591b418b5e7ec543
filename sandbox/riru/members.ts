import * as v from 'valibot';
import { drawCaptcha } from '../captcha';
import { families } from '../families';
import { anybody, type Operations, refuse, reject } from '../operations';
import type { World } from '../worlds';
import { isAdmitted } from './cases';
import { patientBy, walletOf } from './patients';
import { claimOf, pastOf } from './records';

/** The operations that show beneficiaries a member's cover and stays in hospitals. */

const agency = { asks: 'agency' } as const;

const walletQuestion = v.strictObject({
  benId: v.string(),
  /** Missing for a member without a care plan. */
  carePlanId: v.optional(v.string()),
  familyID: v.string(),
});

/** The family's wallet in the form that the app receives. Some amounts are numbers and some are texts. */
function walletRecord(world: World, asked: v.InferOutput<typeof walletQuestion>): object {
  const { family, careplan } = patientBy(world, asked.benId);
  if (asked.familyID !== family.id || asked.carePlanId !== careplan?.careplanid) {
    reject(`The wallet is that of ${family.id} under ${careplan?.careplanid}`);
  }
  const wallet = walletOf(world, family.id);
  if (!wallet) {
    return { balanceAmount: null, policyTotalAmount: null, wallets: [] };
  }
  const { balance, total } = wallet;
  const consumedamount = (Number(total) - Number(balance)).toFixed(2);
  return {
    balanceAmount: Number(balance),
    policyTotalAmount: Number(total),
    wallets: [{ balanceamount: balance, consumedamount, walletamount: total }],
  };
}

/** The sticker of an implant is small, so the answer holds the whole file. For all other files it holds only a path. */
const sticker = {
  attachmentname: 'sticker.png',
  attachmentcontent: `data:image/png;base64,${drawCaptcha('KNEE47').toString('base64')}`,
};

const orNull = <Row>(rows: readonly Row[]): readonly Row[] | null =>
  rows.length > 0 ? rows : null;

export const memberRecords: Operations = {
  'POST /payer/payer/get/beneficiary/walletdetails': anybody(
    ({ world, read }) => walletRecord(world, read(walletQuestion)),
    agency,
  ),

  'GET /payer/payer/patientHistory': anybody(({ world, part }) => {
    const cardNo = part('benId');
    const past = pastOf(world, cardNo);
    // During a patient's first stay the history is empty. Before that there is none, and the request is refused.
    return past.length > 0 || isAdmitted(world, cardNo) ? past : refuse('No past history found');
  }, agency),

  'GET /payer/payer/claim/view': anybody(({ world, part }) => {
    const { implants, erupi, ...claim } = claimOf(world, part('caseid'));
    return {
      ...claim,
      implants: orNull(implants.map((row) => ({ ...row, attachments: sticker }))),
      erupi: orNull(erupi),
    };
  }, agency),
};

/** Members with something to see under "Services". Each entry has the id of the family, and what can be seen. */
export const servedMembers = (world: World): [family: string, what: string][] =>
  Object.entries({
    'RAMESH TUKARAM JADHAV': 'a whole cover, and no case',
    'VITHAL KADAM': 'a cover that is spent to the last rupee',
    'SHANKAR SHELAR': 'a card that the transaction system does not know yet',
    'BABAN SALUNKHE': 'two past cases, one of them paid in one sum',
    'YASHODA BARGE': 'a past case with implants, vouchers and files of both kinds',
    'SAHEBRAO YADAV': 'no wallet, since the insurer has told of none',
  }).flatMap(([name, what]) =>
    families(world)
      .filter(({ members }) => members.some((member) => member.name === name))
      .map(({ id }): [string, string] => [id, `${name}: ${what}`]),
  );
