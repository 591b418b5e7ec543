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

/** The rows of a list that a right covers: all, none, or only those that the stored request doesn't have. */
type Reach = boolean | 'added';

/** What a person may do with the rows of a list. */
export interface Rights {
  add?: boolean;
  remove?: Reach;
  file?: Reach;
  quantity?: Reach;
}

/**
 * Everything in which the screens of a case differ. Code that would need an "if" on the name of a screen reads a field
 * from here instead.
 */
export interface CaseKind {
  title: (registrationid: Maybe<Identifier>) => string;
  /** How the patient's details are shown above the steps. */
  card: Pick<Parameters<typeof CasePatient>[0], 'details' | 'years' | 'noWallet'>;
  /** The steps that the case has now. They are asked for only once the case is loaded. */
  steps: (found: Found) => Step[];
  /** What each step shows, by the key of the step. A step without an entry shows the forms that have its title. */
  bodies: Readonly<Record<string, ComponentType<SectionProps>>>;
  /** The step that shows first, and which steps count as visited from the start. */
  start?: Parameters<typeof useSteps>[1];
  /** The last part of the last step, in place of the button NEXT. */
  Foot: ComponentType<SectionProps>;
  /** The screen has the button "Workflow", which shows how far the case has come. */
  hasWorkflow: boolean;
  /** The case is read-only: it shows what could be loaded, even if some queries failed. */
  isOnlyRead?: boolean;
  /** How an entry of the activity log is shown, if not as in `logRow`. */
  log?: RowKind<ActivityLogEntry>;
  /** The screen loads and shows the patient's earlier cases. */
  hasPast: boolean;
  /**
   * Where the rows of the lists are loaded from. With "both", the claim is used if there is one, and else the request.
   */
  stored: 'request' | 'claim' | 'both';
  /** The servers' number for the step of a case whose forms this screen needs (see `statuses.ts`). */
  formStatus: number;
  /**
   * Tells whether a form can be filled on this screen; all other forms are read-only. Without this function every form
   * can be filled. `cameSaved`: the form was saved before the case was opened. `isOfStep`: the servers ask for the form
   * at this step of the case.
   */
  mayFill?: (formid: Identifier, cameSaved: boolean, isOfStep: boolean) => boolean;
  /** The steps show even if the forms could not be loaded. Nothing is sent without the forms. */
  hasLateForms?: boolean;
  /** The case opens even if none of its forms is saved. */
  opensWithoutForms?: boolean;
  /** The screen loads blank forms too, not only the saved ones. */
  hasBlankForms: boolean;
  /** The screen loads all forms that the servers list for this step, not only those of the care plan. */
  hasFormsOfAnyType?: boolean;
  /** The payer has sent a query about the case. The answer needs a form: without one the case can't go back. */
  isQueried?: boolean;
  /** A saved form that is not complete can be edited at once. */
  opensGaps?: boolean;
  /** The screen loads only the filled forms, and all of them are read-only. */
  hasOnlyFilledForms?: boolean;
  /** The servers are asked which implants, doctors, investigations and forms belong to the treatments. */
  hasOffers: boolean;
  /**
   * Investigations and e-RUPI items are loaded only after a treatment was added or removed. The stored rows stay until
   * a stored treatment is removed.
   */
  followsChange?: boolean;
  /** The saved forms of the treatments are loaded and shown, even if `hasOffers` is false. */
  hasProcedureForms?: boolean;
  /** The amount comes from the stored request. It is not calculated again. */
  hasStoredAmount?: boolean;
  /** The screen loads the e-RUPI vouchers of the case. */
  hasVouchers?: boolean;
  rights: Readonly<Record<ListName, Rights>>;
  /** The rules that may refuse another treatment, in the order in which they are checked. */
  refusals: readonly Refusal[];
  /**
   * For each new treatment the person chooses a reason, from the servers' list for `action`, and may add a file. With
   * `staysChosen`, the next treatment begins with the same reason and file.
   */
  grounds?: { action: string; title: string; isReasonNeeded?: boolean; staysChosen?: boolean };
  /** How a treatment is shown, if not as `treatmentRow()` does it. */
  treatment?: RowKind<TreatmentItem>;
  /** How the investigations differ from those of a new request. */
  investigation?: Parameters<typeof investigationRow>[1];
  /** A new treatment has the price of its procedure, even if the chosen stratification has another price. */
  hasPlainPrice?: boolean;
  /** A new treatment shows its price from the catalogue. */
  hasListedPrice?: boolean;
  /**
   * The highest number of days or units that can be typed. Without this function the procedure decides whether the
   * number can be changed.
   */
  mostDays?: (speciality: Maybe<Speciality>) => number;
  /** Approved rows stay in the case, whatever becomes of the treatments, and are sent with the mark `isDisabled`. */
  approvedStays?: boolean;
  /** The search for a diagnosis doesn't choose the first result by itself: the person has to do it. */
  choosesNoDiagnosis?: boolean;
  /** When a catalogue of treatments is loaded, the servers are told the patient's `bentype` and `renewalid`. */
  asksForMember: boolean;
  /** The treatments whose amount is calculated as if the payer had not decided on them. */
  undecided?: 'all' | 'added';
  /**
   * The packages that are sent with the first calculation of the amount. Each later calculation sends those of the last
   * answer.
   */
  packagesOf?: (stored: StoredRequest | undefined) => Listed<PackageAmountLine>;
  /** A calculated amount without packages counts as a failure. */
  needsPackages?: boolean;
  /** How the amount is shown: the totals, and a row for each package. */
  amount?: { totals: readonly Total[]; row: (hasGst: boolean) => RowKind<PackageAmountLine> };
  /** Whether the patient may pay what the wallet doesn't cover. The hospital's profile has to allow it too. */
  patientMayPay?: (stored: StoredRequest | undefined) => boolean;
  /** A notice beside the amount tells if the wallet can't pay it. */
  hasWalletNotice?: boolean;
  /**
   * The mode in which the amount is calculated and the request goes out. It is empty for cases that send no request.
   * The answer to a query goes out in the mode of the request that was queried.
   */
  mode: RequestMode | '';
  /** Fields of the stored request that the app doesn't use, and sends back unchanged. */
  handedOn?: readonly ('ruleResponse' | 'isaadhaarauthenticated')[];
  /** The person may have to enter who referred the patient to the hospital. */
  asksReferral: boolean;
  /** The screen prepares a claim: the person enters the amount that the hospital wants. */
  claims?: boolean;
  /** Each change of a list is saved on the server as a draft, without a button. */
  keepsDrafts: boolean;
  /** The text of the button that opens the preview or, in the answer to a queried claim, sends the claim. */
  exit: string;
}

/** Changes of the lists are saved on the server without a button, as drafts or as quantities of vouchers. */
export const isSavedAtOnce = ({ keepsDrafts, hasVouchers = false }: CaseKind): boolean =>
  keepsDrafts || hasVouchers;

/** Everything that the steps of a case can depend on. */
export interface Found {
  kind: CaseKind;
  facts: Facts;
  offers: Offers;
  rows: CaseRows;
  claim: Claim;
  /** The titles of the forms that belong to the treatments. */
  procedureForms: readonly string[];
  /** The titles of all other forms. */
  caseForms: readonly string[];
  /** The title of the discharge form, once the person has chosen how the patient leaves. */
  discharge: string | undefined;
}
