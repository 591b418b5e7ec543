import type { Step } from '@/components/useSteps';
import type { InvestigationItem } from '@/services/caseReplies';
import { recordOf } from '@/settings/helpers';
import type { CaseRows } from './edits';
import type { Found } from './kinds/kind';

/** The steps of a case that are not made of a form of the servers. */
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
  /** Conditions that hold now. Whatever is not named is there, but for what only a treated patient has. */
  has: Readonly<Partial<Record<Section, boolean>>>;
  /** Titles of forms; those that share one stand on one step. */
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

/** The steps as they follow from what is there. */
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

/** A request goes through all of them. */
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

const hasFile = ({ attachments }: InvestigationItem): boolean =>
  Boolean(recordOf(attachments).attachmentname);

export const unfilled = (titles: readonly string[]): string[] =>
  titles.map((title) => `${title}: Please fill required information`);

/** What keeps a request from being previewed, in the order of the steps. `groups`: the titles of unfinished forms. */
export const missingIn = (rows: CaseRows, groups: readonly string[]): string[] => [
  ...(rows.diagnosis.length === 0 ? ['Please select a Diagnosis'] : []),
  ...(rows.treatments.length === 0 ? ['Please select a Treatment Plan'] : []),
  ...(rows.investigations.every(({ record }) => hasFile(record))
    ? []
    : ['Please select an Investigation']),
  ...unfilled(groups),
];

/** As it stands in the box below the last step. */
export const problemText = (missing: readonly string[]): string =>
  missing.length === 0
    ? ''
    : ['There are following Error(s):', ...missing.map((line, at) => `${at + 1} ${line}`)].join(
        '\n',
      );
