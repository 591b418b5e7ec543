import { notValid } from '@/components/fields/typedText';
import type { SnomedTerm } from '@/services/replies/caseReplies';
import { plainAmount } from '@/settings/amounts';
import { constantStrings } from '@/settings/buttonLabels';
import type { CodedList, DrgEntry } from './coded';

type Typed = Pick<DrgEntry, 'quantity' | 'units' | 'formulation' | 'specificationname'>;

export interface CodedChoice extends Typed {
  readonly text: string;
  readonly found: readonly SnomedTerm[];
  readonly chosen: SnomedTerm | undefined;
}

const wholeNumber = {
  errorMsg: notValid,
  keyBoardType: 'number-pad',
  validation: /^\d*$/,
} as const;

interface TypedField {
  field: keyof Typed;
  title: string;
  /** The label on the row, if it differs from the title. */
  label?: string;
  /** Without rules, the box accepts any text. */
  rules?: typeof wholeNumber;
}

/** Everything in which the four lists of coded rows differ. */
export interface CodedKind {
  /** The text on the button that opens the sheet. */
  add: string;
  title: string;
  name: string;
  placeholder: string;
  search: 'getDiagnostics' | 'getDrugs' | 'getSnomedImplants' | 'getConsumables';
  /** The boxes that have to be filled besides the price. */
  fields: readonly TypedField[];
  /** The sheet also offers the formulations of the drug, such as tablet or injection. */
  hasFormulation?: boolean;
  /** The search results stay after a row is added, so that another one can be chosen. */
  keepsFound?: boolean;
}

/** The empty sheet. */
export const noChoice: CodedChoice = {
  ...{ text: '', found: [], chosen: undefined },
  ...{ quantity: '', units: '', formulation: '', specificationname: '' },
};

const quantity: TypedField = { field: 'quantity', title: 'Quantity', rules: wholeNumber };

export const codedKinds: Readonly<Record<CodedList, CodedKind>> = {
  diagnostics: {
    add: constantStrings.add_diagnostics,
    title: 'Diagnosis Details',
    name: 'Diagnostic Name',
    placeholder: 'Select diagnostics',
    search: 'getDiagnostics',
    fields: [{ ...quantity, title: 'Count of Test' }],
  },
  drugs: {
    add: constantStrings.add_drugs,
    title: 'Drug Details',
    name: 'Drug Name',
    placeholder: 'Select drug',
    search: 'getDrugs',
    fields: [quantity],
    hasFormulation: true,
  },
  implants: {
    add: constantStrings.add_implants,
    title: 'Implant Details',
    name: 'Implant Name',
    placeholder: 'Select implant',
    search: 'getSnomedImplants',
    fields: [
      {
        field: 'specificationname',
        title: 'specification',
        label: 'Specification',
      },
      quantity,
    ],
  },
  consumables: {
    add: constantStrings.add_consumables,
    title: 'Consumable Details',
    name: 'Consumable Name',
    placeholder: 'Select Consumable',
    search: 'getConsumables',
    fields: [{ ...quantity, title: 'Qunatity Per Unit', label: 'Quantity' }],
    keepsFound: true,
  },
};

/** The formulation is cleared, because another drug has other formulations. */
export const withTerm = (chosen: SnomedTerm): Partial<CodedChoice> => ({ chosen, formulation: '' });

export const PRICE = 'Unit Price';

/** The titles of the boxes in the sheet that still have to be filled. */
export const missingOf = (
  { name, placeholder, fields }: CodedKind,
  { chosen, found, ...typed }: CodedChoice,
): string[] => [
  ...(chosen ? [] : [found.length > 0 ? placeholder : name]),
  ...fields.filter(({ field }) => typed[field].trim() === '').map(({ title }) => title),
  ...(plainAmount(typed.units) ? [] : [PRICE]),
];

/** The row that can be added, or undefined while something is missing. */
export function codedEntry(
  kind: CodedKind,
  choice: CodedChoice,
): Omit<DrgEntry, 'sno'> | undefined {
  const { chosen, text, found, ...typed } = choice;
  const units = plainAmount(typed.units);
  return chosen && units && missingOf(kind, choice).length === 0
    ? { term: chosen, ...typed, units }
    : undefined;
}
