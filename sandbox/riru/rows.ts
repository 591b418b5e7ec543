import * as v from 'valibot';

/** The rows of a request. The app may add further fields to each row, and gets them back. */

const text = v.string();
const number = v.union([text, v.number()]);
const file = v.nullish(v.record(text, v.unknown()));

/** The rows of a request that can cost something. */
export const pricedRows = {
  treatments: v.array(
    v.looseObject({
      sno: v.number(),
      type: text,
      typedesc: text,
      specialityid: text,
      procedureid: text,
      procedurecode: text,
      procedurename: text,
      procedurestrat: text,
      procedurestratname: text,
      stratamount: v.optional(number, 0),
      proceduretype: text,
      quantity: number,
      unitprice: number,
      dateonwhich: v.optional(text),
      /** The payer sets `status` and `amount`. */
      status: v.nullish(text),
      amount: v.nullish(number),
    }),
  ),
  investigations: v.array(
    v.looseObject({
      ...{ id: text, type: text, display: text, attachments: file },
      /** Missing if the payer has set no amount yet. */
      amount: v.nullish(number),
    }),
  ),
  implants: v.array(
    v.looseObject({ id: text, type: text, display: text, amount: number, quantity: number }),
  ),
};
const rows = v.object(pricedRows);
export type PricedRows = v.InferOutput<typeof rows>;

export const lists = {
  diagnosis: v.array(v.looseObject({ sno: v.number(), id: text, code: text, display: text })),
  careteam: v.array(v.looseObject({ sno: v.number(), docid: text, docname: text })),
  ...pricedRows,
  erupi: v.array(
    v.looseObject({ investigationcode: text, investigationname: text, quantity: text }),
  ),
};

export const amount = v.looseObject({ totalamount: v.optional(text) });

/** A request as RIRU keeps it and sends it to the app. */
export const stored = v.object({
  requestid: text,
  isenhancedorresubmitted: text,
  ...lists,
  remarks: v.optional(v.unknown()),
  amount,
  ruleResponse: v.optional(v.array(v.unknown())),
  isaadhaarauthenticated: v.optional(text),
});
export type StoredRequest = v.InferOutput<typeof stored>;
