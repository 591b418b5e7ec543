import * as v from 'valibot';
import { type Operations, reject, session } from '../operations';
import { done } from '../otherwise';
import { remembered, type World } from '../worlds';
import { type Case, caseBy } from './cases';
import { seededDrugs } from './stories';
import { isTerm } from './terms';

const text = v.string();
const none = v.null();

/** Something that the patient received, as a claim lists it. */
export const drug = v.looseObject({ display: text, type: text, quantity: text, amount: text });
export type Drug = v.InferOutput<typeof drug>;

const detail = {
  id: v.number(),
  drgcode: text,
  drgdescpath: text,
  activeyn: text,
  userrole: v.nullable(text),
  /** The code of the care plan. */
  caseid: text,
  unitprice: text,
  careplanid: text,
  patientid: text,
};
/** Which columns are filled depends on the kind of row. A discharge repeats each quantity in the column `quantity`. */
const details = v.variant('typecode', [
  v.strictObject({
    ...detail,
    typecode: v.literal('DIAG'),
    testcount: text,
    quantity: v.nullable(text),
    ...{ formulation: none, quantperunit: none, specifications: none },
  }),
  v.strictObject({
    ...detail,
    typecode: v.literal('DRG'),
    formulation: text,
    quantity: text,
    ...{ testcount: none, quantperunit: none, specifications: none },
  }),
  v.strictObject({
    ...detail,
    typecode: v.literal('IMPL'),
    specifications: text,
    quantity: text,
    ...{ testcount: none, formulation: none, quantperunit: none },
  }),
  v.strictObject({
    ...detail,
    typecode: v.literal('CONS'),
    quantperunit: text,
    quantity: v.nullable(text),
    ...{ testcount: none, formulation: none, specifications: none },
  }),
]);
export const codedRows = v.array(details);
type CodedRows = v.InferOutput<typeof codedRows>;

const kinds = {
  DIAG: ['diagnostics', 'Diagnostics'],
  DRG: ['drugs', 'Drugs'],
  IMPL: ['implants', 'Implants'],
  CONS: ['consumables', 'Consumables'],
} as const;

const received = remembered((world) => new Map<string, Drug[]>(seededDrugs(world)));

export const drugsOf = (world: World, id: string): Drug[] => received(world).get(id) ?? [];

/** Calculates the price of each row, and replaces the rows that the case had before. */
export function keepDrugs(world: World, { id }: Case, rows: CodedRows): void {
  const priced = rows.map((row, place): Drug => {
    const [kind, type] = kinds[row.typecode];
    if (row.id !== place + 1 || row.patientid !== id || !isTerm(kind, row.drgcode)) {
      reject(
        `The ${place + 1}. coded row is numbered ${row.id}, of ${row.patientid}: ${row.drgcode}`,
      );
    }
    const quantity = row.testcount ?? row.quantperunit ?? row.quantity ?? '0';
    const amount = (Number(quantity) * Number(row.unitprice)).toFixed(2);
    return { display: row.drgdescpath, type, quantity, amount };
  });
  received(world).set(id, priced);
}

export const drugs: Operations = {
  'POST /provider/drg/api/saveDrgTransactionDtls': session(({ world, read }) => {
    const rows = read(v.pipe(codedRows, v.minLength(4)));
    const one = caseBy(world, rows[0]?.patientid ?? '', ['approved'], 'coded');
    keepDrugs(world, one, rows);
    return done();
  }),
};
