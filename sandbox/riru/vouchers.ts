/*
 * Lists the vouchers of a case and lets a hospital change how many it asks for. No voucher is
 * stored here: the records are built on each call from the quantities in the case's request, so
 * the listing follows that request.
 */
import * as v from 'valibot';
import { type Operations, reject, session } from '../operations';
import { done } from '../otherwise';
import type { World } from '../worlds';
import { type Case, caseBy, caseNumbered } from './cases';
import { investigationRow } from './offers';
import { wholeId } from './records';
import { requestOf } from './requests';
import { checkVouchers, redeemedBefore } from './stories';

const text = v.string();

/** The vouchers that the hospital asked for, one record each. Some of the first ones are redeemed from the start. */
function vouchersOf(world: World, one: Case): object[] {
  // A case without a request yields an empty list.
  const { erupi = [], treatments = [] } = requestOf(world, one.id) ?? {};
  return erupi.flatMap((item) =>
    Array.from({ length: Number(item.quantity) }, (_, place) => {
      // Places count from 0: if 2 are redeemed before, places 0 and 1 are redeemed and the rest
      // are just issued.
      const isRedeemed = place < redeemedBefore(world, one, item.investigationcode);
      const { investigationid, amount } = investigationRow(item.investigationcode);
      // For a case id ending in 0042, the first voucher for IMG02 gets the code 0042IMG021. The
      // number at its end starts from 1 for each investigation.
      return {
        investcode: item.investigationcode,
        investname: item.investigationname,
        investid: investigationid,
        amount,
        quantity: 1,
        voucherstatus: isRedeemed ? 'Voucher Redeemed' : 'Voucher Issued',
        icdproccode: treatments[0]?.procedurecode,
        vouchercode: `${one.id.slice(-4)}${item.investigationcode}${place + 1}`,
        vouchercrtdt: one.registered,
        voucherredeemeddt: isRedeemed ? one.log.at(-1)?.updateddate : null,
        voucherredeemedplace: isRedeemed ? 'Krishnamai Imaging Centre, Wai' : null,
      };
    }),
  );
}

/**
 * The quantity may have leading spaces and a plus sign, and text after its digits, but no minus
 * sign. " +3" is read as 3.
 */
const update = v.strictObject({
  investigationname: v.nullable(text),
  investigationid: v.nullable(text),
  investigationcode: text,
  amount: v.nullable(v.union([text, v.number()])),
  maxmultiplier: v.nullable(v.number()),
  quantity: v.pipe(text, v.regex(/^\s*\+?\d/)),
  patientid: text,
});

export const vouchers: Operations = {
  'POST /payer/payer/getCaseno': session(({ world, read }) => {
    const question = v.strictObject({ registrationId: text, careplanId: text, providerid: text });
    return { caseno: wholeId(caseNumbered(world, read(question).registrationId)) };
  }),

  'POST /payer/erupi/getErupiTransaction': session(({ world, text: read }) =>
    vouchersOf(world, caseNumbered(world, read('caseNo').split('/').at(-1) ?? '')),
  ),

  'POST /provider/payer/erupi/updateDetails': session(({ world, read }) => {
    const { patientid, investigationcode, quantity } = read(update);
    const one = caseBy(world, patientid, ['approved'], 'changed');
    const items = requestOf(world, one.id)?.erupi ?? [];
    // An update can only change a quantity that the request already has; it adds no investigation.
    const item =
      items.find((each) => each.investigationcode === investigationcode) ??
      reject(`No voucher pays for ${investigationcode}`);
    const wanted = Number.parseInt(quantity, 10);
    // The check must precede the assignment, so that a count it turns down isn't written. The
    // count goes back as a text, which `vouchersOf` converts again.
    checkVouchers(world, one, investigationcode, wanted);
    item.quantity = String(wanted);
    return done();
  }),
};
