import type { Problem } from '@/components/ProblemList';
import type { Step } from '@/components/useSteps';
import { entriesOf, hasFile } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import type { CaseRows } from './edits';
import { unfinishedGroups } from './forms/rules';
import type { CaseForm } from './forms/useCaseForms';
import type { Found } from './kinds/kind';

/** The titles of the steps that don't consist of the servers' forms. */
export const sections = {
  past: 'Past History',
  log: 'Activity Log',
  diagnosis: 'Diagnosis',
  referral: 'Referral Details',
  treatments: 'Treatment Plan',
  implants: 'Implant',
  investigations: 'Investigations',
  erupi: 'Erupi Initiation Form',
  vouchers: 'e-Rupi Voucher Details',
  careteam: 'Care Team Details',
  coded: 'DRG Forms',
  amount: 'Amount and Incentive Details',
} as const;
export type Section = keyof typeof sections;

interface Shown {
  /** Which steps the case has. A step that is not named here is there, except `vouchers` and `coded`. */
  has: Readonly<Partial<Record<Section, boolean>>>;
  /** The titles of forms. Forms with the same title share a step. */
  procedureForms: readonly string[];
  caseForms: readonly string[];
}

export const formStep = (title: string): string => `form ${title}`;

const order: readonly (Section | 'procedureForms' | 'caseForms')[] = [
  'past',
  'log',
  'diagnosis',
  'referral',
  'treatments',
  'implants',
  'procedureForms',
  'investigations',
  'erupi',
  'vouchers',
  'careteam',
  'coded',
  'caseForms',
  'amount',
];

/** The steps of a case, each only once and in the fixed order. */
export function stepsOf({ has: given, ...forms }: Shown): Step[] {
  const has: Shown['has'] = { vouchers: false, coded: false, ...given };
  const all = order.flatMap((part): Step[] => {
    if (part === 'procedureForms' || part === 'caseForms') {
      return forms[part].map((title) => ({ key: formStep(title), title }));
    }
    return has[part] === false ? [] : [{ key: part, title: sections[part] }];
  });
  return all.filter(({ key }, place) => all.findIndex((step) => step.key === key) === place);
}

/** The steps of a screen that sends a request. */
export const requestSteps = ({ facts, kind, offers, rows, ...forms }: Found): Step[] =>
  stepsOf({
    has: {
      past: facts.hasPast,
      log: facts.hasLog,
      referral: kind.asksReferral && facts.property('Referral Applicable') === 'Y',
      implants: offers.hasImplants || rows.implants.length > 0,
      erupi: rows.erupi.length > 0,
    },
    ...forms,
  });

export const unfilled = (what: string, step: string): Problem => ({
  text: `${what}: Please fill required information`,
  step,
});

/** One problem for each group of a form in which a required field is empty. */
export const unfinishedIn = (forms: readonly Pick<CaseForm, 'title' | 'open'>[]): Problem[] =>
  forms.flatMap(({ title, open }) =>
    unfinishedGroups(open.kind, open.forms()).map((group) => unfilled(group, formStep(title))),
  );

/**
 * The problem if the server has refused a list at first, and gives it only when the request is about to go out. The
 * step of this list was missing until then, so the clerk has to see the step first.
 */
export const newlyOffered = (
  step: string,
  title: string,
  list: Maybe<readonly unknown[]>,
): Problem[] =>
  entriesOf(list).length === 0
    ? []
    : [{ step, text: `${title}: This step is new. Please check whether something is missing` }];

const lacking = (text: string, step: Section): Problem => ({ text, step });

/** The problems that must be solved in the lists before the preview opens, in the order of the steps. */
export const missingRows = (rows: CaseRows): Problem[] => [
  ...(rows.diagnosis.length === 0 ? [lacking('Please select a Diagnosis', 'diagnosis')] : []),
  ...(rows.treatments.length === 0
    ? [lacking('Please select a Treatment Plan', 'treatments')]
    : []),
  ...(rows.investigations.every(({ record }) => hasFile(record.attachments))
    ? []
    : [lacking('Please select an Investigation', 'investigations')]),
];
