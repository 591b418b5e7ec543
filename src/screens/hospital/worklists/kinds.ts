import type { ComponentType } from 'react';
import { AdvanceSearch } from '@/components/fields/AdvanceSearch';
import { Pagination, ProviderPagination } from '@/components/Pagination';
import type { CaseRecord } from '@/services/replies/hospitalReplies';
import { calculate_age_from_year } from '@/settings/dates';
import type { Maybe } from '@/settings/records';
import { caseStatus } from '../statuses';
import { type FilterProps, FilterSearch } from './FilterSearch';
import type { Labels } from './rules';

/** How a list writes its cases. */
export interface CardLook {
  about: (one: CaseRecord) => string;
  /** In their order. */
  numbers: readonly (readonly [title: string, field: keyof CaseRecord])[];
  /** In place of an amount that isn't known. */
  noWallet: string;
  showsStatus?: boolean;
}

/** Everything in which one worklist differs from the others. */
export interface WorklistKind {
  title: string;
  /** It lists this status alone; otherwise the person chooses. */
  status?: number;
  hasTiles?: boolean;
  labels?: Labels;
  /** From a cancellation until the counts are asked for otherwise. */
  labelsAfterCancellation?: Labels;
  /** A cancellation leads back to the first page of the first status, unless this is set. */
  staysAfterCancellation?: boolean;
  /** Nothing can be opened or cancelled. */
  isReadOnly?: boolean;
  /** Narrows the page by a text, or by days in a sheet. */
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
