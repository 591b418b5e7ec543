import type { CaseKind } from './kind';

/** The common part of all screens on which the request itself is read-only. */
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
