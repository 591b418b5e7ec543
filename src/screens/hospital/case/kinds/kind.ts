import type { ComponentType } from 'react';
import type { Step, useSteps } from '@/components/useSteps';
import type { RowKind } from '@/features/caseRows/rowKind';
import type {
  PackageAmountLine,
  Speciality,
  StoredRequest,
  TreatmentItem,
} from '@/services/replies/caseReplies';
import type { ActivityLogEntry, Identifier, Listed, Maybe } from '@/settings/records';
import type { CasePatient } from '../CasePatient';
import type { Claim } from '../claim/useClaim';
import type { CaseRows, ListName } from '../edits';
import type { RequestMode } from '../requestModes';
import type { investigationRow } from '../rows/rowKinds';
import type { Total } from '../rows/Totals';
import type { Refusal } from '../sheets/refusals';
import type { SectionProps } from '../useCase';
import type { Facts } from '../useFacts';
import type { Offers } from '../useOffers';

/** Over all rows of a list, or over those alone that were added here. */
type Reach = boolean | 'added';

/** What a person may do with the rows of a list. */
export interface Rights {
  add?: boolean;
  remove?: Reach;
  file?: Reach;
  quantity?: Reach;
}

/**
 * Everything in which the screens of a case differ. Where one of them would need an "if" on its own name elsewhere, a
 * field is missing here.
 */
export interface CaseKind {
  title: (registrationid: Maybe<Identifier>) => string;
  /** How the patient's card differs. */
  card: Pick<Parameters<typeof CasePatient>[0], 'details' | 'years' | 'noWallet'>;
  /** Of what holds now; until the case has been read there are none. */
  steps: (found: Found) => Step[];
  /** What each step shows, by its key; a step without an entry shows the forms of its title. */
  bodies: Readonly<Record<string, ComponentType<SectionProps>>>;
  /** Where the person begins, and whether the other steps count as visited. */
  start?: Parameters<typeof useSteps>[1];
  /** Ends the last step. */
  Foot: ComponentType<SectionProps>;
  /** The way of the case so far can be looked at. */
  hasWorkflow: boolean;
  /** The case is read-only: it shows what could be loaded, even if some queries failed. */
  isOnlyRead?: boolean;
  /** What a card of the log shows, where it is more than usual. */
  log?: RowKind<ActivityLogEntry>;
  /** The patient's earlier cases are looked up. */
  hasPast: boolean;
  /** What the lists begin with; of both it is the claim, if there is one. */
  stored: 'request' | 'claim' | 'both';
  /** The system's number for the forms of this step of a case. */
  formStatus: number;
  /**
   * Which forms can be filled here; the others are only read. Missing where all can. `isOfStep`: the servers ask for it at
   * this step of a case.
   */
  mayFill?: (formid: Identifier, cameSaved: boolean, isOfStep: boolean) => boolean;
  /** The case shows before its forms are loaded; the preview waits for them. */
  hasLateForms?: boolean;
  /** Blank forms are offered beside the saved ones. */
  hasBlankForms: boolean;
  /** All that the servers list for this step is to be filled, not the forms of a care plan alone. */
  hasFormsOfAnyType?: boolean;
  /** The payer has asked something, and wants forms filled for an answer: without them the case can't go back. */
  isQueried?: boolean;
  /** A saved form that lacks something is open for it at once. */
  opensGaps?: boolean;
  /** Forms are read-only, and loaded by their own step. */
  hasOnlyFilledForms?: boolean;
  /** Implants, doctors, investigations and forms follow the treatments. */
  hasOffers: boolean;
  /**
   * Investigations and e-RUPI items are only asked for once a treatment is added or removed, and stored rows stay until a
   * stored treatment is removed.
   */
  followsChange?: boolean;
  /** Without any offers: the forms that the treatments have brought are read, as far as they were filled. */
  hasProcedureForms?: boolean;
  /** What it costs stands in the stored request: nothing is calculated. */
  hasStoredAmount?: boolean;
  /** Vouchers may have been issued for what is paid by e-RUPI. */
  hasVouchers?: boolean;
  rights: Readonly<Record<ListName, Rights>>;
  /** What speaks against another treatment, in the order in which it is looked at. */
  refusals: readonly Refusal[];
  /**
   * Each new treatment comes with a reason, out of those for this action, and may bring a file. Where they stay chosen,
   * the next one begins with them.
   */
  grounds?: { action: string; title: string; isReasonNeeded?: boolean; staysChosen?: boolean };
  /** What a treatment's card shows, where it is more than usual. */
  treatment?: RowKind<TreatmentItem>;
  /** How the investigations differ from those of a new request. */
  investigation?: Parameters<typeof investigationRow>[1];
  /** A procedure keeps its own price, whatever stratification is chosen. */
  hasPlainPrice?: boolean;
  /** A new treatment says what it costs by the catalogue. */
  hasListedPrice?: boolean;
  /** How many days or units can be typed at most; missing where the procedure alone says whether any can. */
  mostDays?: (speciality: Maybe<Speciality>) => number;
  /** What was approved stays, whatever becomes of the treatments, and goes out marked as such. */
  approvedStays?: boolean;
  /** Of the diagnoses that a search finds, none is chosen before the person has done so. */
  choosesNoDiagnosis?: boolean;
  /** The catalogues of treatments are asked for what the patient's own card allows. */
  asksForMember: boolean;
  /** Treatments that are priced without the payer's decision on them. */
  undecided?: 'all' | 'added';
  /** The packages from which the first calculation starts; each later one starts from the last answer. */
  packagesOf?: (stored: StoredRequest | undefined) => Listed<PackageAmountLine>;
  /** What it costs is known only by its packages. */
  needsPackages?: boolean;
  /** What is said of the amount. */
  amount?: { totals: readonly Total[]; row: (hasGst: boolean) => RowKind<PackageAmountLine> };
  /** Whether the hospital may let the patient pay what the wallet does not. */
  patientMayPay?: (stored: StoredRequest | undefined) => boolean;
  /** It is said beside the amount that the wallet can't pay it. */
  hasWalletNotice?: boolean;
  /**
   * The mode in which the amount is calculated and the request goes out. It is empty for cases that send no request. The
   * answer to a query goes out in the mode of the request that was queried.
   */
  mode: RequestMode | '';
  /** Fields of the stored request that the app doesn't use, and sends back unchanged. */
  handedOn?: readonly ('ruleResponse' | 'isaadhaarauthenticated')[];
  /** The hospital may have to say by whom the patient was sent. */
  asksReferral: boolean;
  /** The hospital says what it wants to be paid. */
  claims?: boolean;
  /** Lists are kept on the server while they are filled. */
  keepsDrafts: boolean;
  /** On the button that leads to the preview. */
  exit: string;
}

/** What steps can depend on. */
export interface Found {
  kind: CaseKind;
  facts: Facts;
  offers: Offers;
  rows: CaseRows;
  claim: Claim;
  /** Titles of the forms that the treatments bring, and of all others. */
  procedureForms: readonly string[];
  caseForms: readonly string[];
  /** Of the form of the way in which the patient leaves, once that is chosen. */
  discharge: string | undefined;
}
