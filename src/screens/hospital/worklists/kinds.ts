import type { ComponentType } from 'react';
import { AdvanceSearch } from '@/components/fields/AdvanceSearch';
import { Pagination, ProviderPagination } from '@/components/Pagination';
import type { CaseRecord } from '@/services/replies/hospitalReplies';
import { calculate_age_from_year } from '@/settings/dates';
import type { Maybe } from '@/settings/records';
import { caseStatus } from '../statuses';
import { type FilterProps, FilterSearch } from './FilterSearch';
import type { Labels } from './rules';

/** How a worklist shows its cases. */
export interface CardLook {
  about: (one: CaseRecord) => string;
  /** The numbers on the card, from top to bottom. */
  numbers: readonly (readonly [title: string, field: keyof CaseRecord])[];
  /** Shown in place of a wallet's amount that isn't known. */
  noWallet: string;
  showsStatus?: boolean;
}

/** Everything in which one worklist differs from the others. */
export interface WorklistKind {
  title: string;
  /** The only status that this worklist shows. If it is missing, the clerk chooses the status. */
  status?: number;
  hasTiles?: boolean;
  labels?: Labels;
  /** The labels after a cancellation, until the list is reloaded. */
  labelsAfterCancellation?: Labels;
  /** A cancellation leads back to the first page of the first status, unless this is set. */
  staysAfterCancellation?: boolean;
  /** The cases of this worklist can't be opened or cancelled. */
  isReadOnly?: boolean;
  /** Searches the cases of the page by a text, or by two days, for which `Filter` asks in a sheet. */
  search?: { title?: string; Filter: ComponentType<FilterProps> };
  PageBar: typeof Pagination;
  card: CardLook;
  canPull?: boolean;
  registers?: boolean;
}

const toBeSubmitted = { Registered: 'Preauthorization to be Submitted' };
const further = {
  'Preauthorization Approved': 'Under Treatment',
  Discharged: 'Claims to be Submitted',
  'Claim Submitted': 'Pending with payer',
};

const program = ['Program ID: ', 'programid'] as const;
const registration = ['Registration ID: ', 'registrationid'] as const;

const aboutAs =
  (unit: string, gender: (gender: Maybe<string>) => string) =>
  ({ dateofbirth, gender: sent }: CaseRecord): string =>
    `${calculate_age_from_year(dateofbirth)} ${unit}   |   ${gender(sent)}`;

const letters: Labels = { male: 'M', female: 'F' };
const about = aboutAs('Yr', (gender) => gender ?? '');
const card: CardLook = { about, numbers: [program, registration], noWallet: '₹ 0.00' };

export const kinds = {
  DashboardScreenPro: {
    title: 'Worklist',
    hasTiles: true,
    labels: { ...toBeSubmitted, 'Preauthorization Submitted': 'Preauthorization Pending' },
    labelsAfterCancellation: {
      ...toBeSubmitted,
      ...further,
      'Preauthorization Submitted': 'Cases Submitted for Pre-Authorization',
    },
    PageBar: Pagination,
    card,
    canPull: true,
    registers: true,
  },
  TrackClaim: {
    title: 'Track Process Status',
    labels: {
      ...toBeSubmitted,
      ...further,
      'Preauthorization Submitted': 'Preauthorization Pending',
      'Payment Initiated': 'Claim Sent to Bank',
      'Payment Accomplished': 'Claims Approved from Bank',
    },
    isReadOnly: true,
    search: { title: 'Search by Name, Registration ID, Program ID', Filter: FilterSearch },
    PageBar: ProviderPagination,
    card: { about, numbers: [registration, program], noWallet: 'Refreshing' },
  },
  Discharge: {
    title: 'Discharge',
    status: caseStatus.approved,
    PageBar: Pagination,
    card,
    canPull: true,
  },
  RaiseClaims: {
    title: 'Raise Claim',
    status: caseStatus.discharged,
    PageBar: Pagination,
    card,
    canPull: true,
  },
  PreAuthSearchList: {
    title: 'Search Beneficiary',
    staysAfterCancellation: true,
    search: { Filter: AdvanceSearch },
    PageBar: Pagination,
    card: {
      about: aboutAs('y.o.', (gender) => letters[gender?.toLowerCase() ?? ''] ?? 'O'),
      numbers: [registration, ['Care Plan: ', 'careplan'], program],
      noWallet: 'Refreshing',
      showsStatus: true,
    },
  },
} satisfies Record<string, WorklistKind>;

export type WorklistName = keyof typeof kinds;
