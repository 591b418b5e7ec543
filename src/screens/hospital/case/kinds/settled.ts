import type { CaseKind } from './kind';

/** Of every case whose request was decided: nothing is asked for any more, only what was said then is read. */
export const settled = {
  hasWorkflow: true,
  hasPast: false,
  hasBlankForms: false,
  mayFill: () => false,
  hasOffers: false,
  rights: {
    diagnosis: {},
    treatments: {},
    implants: {},
    investigations: {},
    erupi: {},
    careteam: {},
  },
  refusals: [],
  asksForMember: false,
  mode: '',
  asksReferral: false,
  keepsDrafts: false,
  exit: '',
} as const satisfies Partial<CaseKind>;
