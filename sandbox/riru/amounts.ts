import * as v from 'valibot';
import { type Operations, reject, session } from '../operations';
import { agreed, careplanid, gstOf } from './agreements';
import { caseBy } from './cases';
import { investigationRow } from './offers';
import { type PricedRows, pricedRows } from './rows';

export interface Line {
  code: string;
  type: string;
  price: number;
  stratification?: number;
  quantity: number;
  incentive?: number;
  /** The payer's decision on this line. */
  status?: string | null | undefined;
}

const incentive = 10;

const money = v.union([v.string(), v.number()]);

/** The percentages that are paid for several operations. Only the most expensive operation is paid in full. */
const factors = [100, 50, 25];

const costOf = ({ price, quantity }: Line): number => price * quantity;

function factored(lines: readonly Line[]): (Line & { factor: number })[] {
  const operations = lines
    .filter(({ type }) => type === 'Surgical')
    .sort((one, other) => costOf(other) - costOf(one));
  return lines.map((line) => {
    const place = operations.indexOf(line);
    return { ...line, factor: factors[Math.min(Math.max(place, 0), factors.length - 1)] ?? 100 };
  });
}

const written = (amount: number): string => amount.toFixed(2);
const sum = (amounts: readonly number[]): string => written(amounts.reduce((a, b) => a + b, 0));

const isByVoucher = ({ type }: { type: string }): boolean =>
  investigationRow(type).eRupiFlag === 'Y';

const charged = ({ investigations }: PricedRows): PricedRows['investigations'] =>
  investigations.filter(({ amount }) => Number(amount) > 0);

/** The rows of an earlier answer, which the app sends back. */
export const packages = v.array(
  v.looseObject({ packagecode: v.string(), procedurecost: money, stratificationcost: money }),
);
export type Packages = v.InferOutput<typeof packages>;

type Treatment = PricedRows['treatments'][number];

const priceOf = ({ procedurestrat, stratamount, unitprice }: Treatment): number =>
  Number(procedurestrat === 'NA' ? unitprice : stratamount);

/**
 * Finds the row of an earlier answer that belongs to the line at `place`. If several lines have the same code, their
 * rows are in the same order.
 */
export function rowOf<Row extends { packagecode: string }>(
  rows: readonly Row[],
  codes: readonly string[],
  place: number,
): Row | undefined {
  const code = codes[place];
  const before = codes.slice(0, place).filter((each) => each === code).length;
  return rows.filter(({ packagecode }) => packagecode === code)[before];
}

/** An approved treatment keeps its price. If the app has lost its row, it costs nothing, so that the mistake shows. */
const approvedPrice = (row: Packages[number] | undefined): number =>
  row ? Number(row.procedurecost) + Number(row.stratificationcost) : 0;

/**
 * The lines of a request that are paid for, in the order of its lists. For an enhancement, `approved` holds the rows
 * that were approved before.
 */
export function linesOf(sent: PricedRows, approved?: Packages): Line[] {
  const codes = sent.treatments.map(({ procedurecode }) => procedurecode);
  return [
    ...sent.treatments.map((row, place) => ({
      code: row.procedurecode,
      type: row.proceduretype,
      price: approved && row.status ? approvedPrice(rowOf(approved, codes, place)) : priceOf(row),
      ...(row.procedurestrat !== 'NA' && { stratification: Number(row.stratamount) }),
      quantity: Number(row.quantity),
      incentive,
      status: row.status,
    })),
    ...sent.implants.map(({ type, amount, quantity }) => {
      return { code: type, type: 'Implant', price: Number(amount), quantity: Number(quantity) };
    }),
    ...charged(sent)
      .filter((row) => !isByVoucher(row))
      .map(({ type, amount }) => {
        return { code: type, type: 'Investigation', price: Number(amount), quantity: 1 };
      }),
  ];
}

/** Calculates what rows cost. The prices are those that the app has sent, so that a wrong price shows in the result. */
export function amountOf(
  sent: PricedRows,
  gst: string | undefined,
  lines: readonly Line[] = linesOf(sent),
) {
  const byVoucher = charged(sent).filter(isByVoucher);
  const priced = factored(lines).map(({ incentive: extra = 0, ...line }) => {
    const cost = costOf(line);
    const adjusted = (cost * line.factor) / 100;
    const net = adjusted * (1 + extra / 100) * (1 + Number(gst ?? 0) / 100);
    return { ...line, extra, cost, adjusted, net };
  });
  return {
    packageamount: sum(priced.map(({ cost }) => cost)),
    totalpackageamount: sum(priced.map(({ adjusted }) => adjusted)),
    totalamount: sum(priced.map(({ net }) => Number(written(net)))),
    erupiamount: sum(byVoucher.map(({ amount }) => Number(amount))),
    misamount: '0.00',
    calculatedamount: priced.map((line, place) => ({
      itm: place + 1,
      packagecode: line.code,
      packagetype: line.type,
      procedurecost: written(line.stratification === undefined ? line.price : 0),
      stratificationcost: written(line.stratification ?? 0),
      quantity: String(line.quantity),
      packagecost: written(line.cost),
      percentageguidelines: String(line.factor / 100),
      gstpercentage: gst ?? null,
      hospitalincentives: `${line.extra}%`,
      netamount: written(line.net),
      status: line.status ?? null,
    })),
  };
}

const text = v.string();
const question = v.strictObject({
  registrationid: text,
  gstapplicable: v.picklist(['Y', 'N']),
  gstpercentage: v.nullish(text),
  careplanid,
  hospitalid: text,
  ...pricedRows,
  drugsandconsumables: v.null(),
  processtype: v.picklist(['N', 'R', 'E', 'Q']),
  calculatedamount: v.nullable(packages),
});

/** The status that a case must have when its amount is asked for, by `processtype`. */
const stages = { N: 'registered', R: 'approved', E: 'approved', Q: 'queried' } as const;

function checkStart({ processtype, calculatedamount, treatments }: v.InferOutput<typeof question>) {
  const isGrowing = processtype === 'E';
  if ((isGrowing || processtype === 'Q') !== Array.isArray(calculatedamount)) {
    reject(`${processtype} comes ${calculatedamount ? 'without' : 'with'} the packages so far`);
  }
  if (!isGrowing && treatments.some(({ status }) => status)) {
    reject(`For ${processtype} no treatment has a status yet`);
  }
}

export function checkedGst(
  plan: string,
  isApplicable: string,
  percentage: string | null | undefined,
): string | undefined {
  const gst = gstOf(plan);
  if (isApplicable !== agreed(plan, 'GST Applicable') || (percentage ?? undefined) !== gst) {
    reject(`Under the plan ${plan} the GST is ${gst ? `${gst} %` : 'not applicable'}`);
  }
  return gst;
}

export const amounts: Operations = {
  'POST /provider/provider/V2/calculate/amount': session(({ world, read }) => {
    const sent = read(question);
    caseBy(world, sent.registrationid, [stages[sent.processtype]], 'calculated');
    checkStart(sent);
    const approved = sent.processtype === 'E' ? (sent.calculatedamount ?? []) : undefined;
    const gst = checkedGst(sent.careplanid, sent.gstapplicable, sent.gstpercentage);
    return amountOf(sent, gst, linesOf(sent, approved));
  }),
};
