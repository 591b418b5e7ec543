import type { Line, RowKind } from '@/features/caseRows/rowKind';
import { chargedAmount, numbered, positiveAmount, storedAmount } from '@/features/caseRows/texts';
import type {
  CareTeamMember,
  DiagnosisItem,
  ErupiItem,
  ImplantItem,
  InvestigationItem,
  PackageAmountLine,
  ReferralComponent,
  TreatmentItem,
} from '@/services/replies/caseReplies';
import { emptyOrNullCheck, hasFile, maskValue, parseStrintToINR } from '@/settings/helpers';
import type { ActivityLogEntry, Identifier, Maybe } from '@/settings/records';
import type { DrgEntry } from '../coded/coded';
import type { CodedKind } from '../coded/codedKinds';
import type { VoucherRow } from '../erupi/erupi';

type Amount = Maybe<Identifier>;
export const logRow: RowKind<ActivityLogEntry> = {
  isFolded: true,
  title: ({ sno, process }) => numbered(sno, process),
  lines: ({ raiseddate, type, status, remarks }) => [
    ['', raiseddate],
    ['Type: ', type],
    ['Status: ', status],
    ['Remarks: ', remarks],
  ],
};

/** A log entry with the amount that the payer approved. */
const grantedLogRow = (granted: (amount: Amount) => Amount): RowKind<ActivityLogEntry> => ({
  ...logRow,
  aside: ({ type }) => type,
  lines: ({ raiseddate, status, amount, remarks }) => [
    ['', raiseddate],
    ['Status: ', status],
    ['Approved amount: ', granted(amount)],
    ['Remarks: ', remarks],
  ],
});

export const queriedLogRow = grantedLogRow(chargedAmount);
export const claimLogRow = grantedLogRow(storedAmount);
/** A log entry of a past case. */
export const pastLogRow = grantedLogRow(
  (amount) => emptyOrNullCheck(amount, '') && parseStrintToINR(amount),
);

export const diagnosisRow: RowKind<DiagnosisItem> = {
  title: ({ sno, display }) => numbered(sno, display),
  lines: ({ code, type }) => [
    ['Diagnosis Code: ', code],
    ['Diagnosis Type: ', type],
  ],
};

export const referralComponentRow: RowKind<ReferralComponent> = {
  isStacked: true,
  title: ({ ref_comp }, place) => numbered(place + 1, ref_comp),
  lines: (one) => [
    ['Component Name: ', one.ref_comp_details],
    ['Component Code: ', one.ref_comp_details_code],
    ['Remarks: ', one.ref_comp_remarks],
    ['Component Validity: ', one.ref_comp_validTo],
  ],
};

/** What a treatment costs. Until the servers have calculated its amount, its listed price is shown. */
export const treatmentCost = ({ amount, stratamount, unitprice }: TreatmentItem): string =>
  emptyOrNullCheck(amount, null) === null
    ? positiveAmount(stratamount, chargedAmount(unitprice))
    : chargedAmount(amount);

/**
 * What a treatment costs in a request. `dummyamount`, the price at which it was added, comes before the calculated
 * amount.
 */
export const requestedCost = (one: TreatmentItem): string =>
  treatmentCost({ ...one, amount: emptyOrNullCheck(one.dummyamount, one.amount) });

/**
 * What a treatment costs after the request was sent. If the servers have stored no amount, it costs what the preview
 * showed.
 */
export const filedCost = (one: TreatmentItem): string =>
  emptyOrNullCheck(one.amount, null) === null ? requestedCost(one) : storedAmount(one.amount);

interface TreatmentLook {
  amount?: (treatment: TreatmentItem) => string;
  /** The row shows the reason and the file of the treatment, if it has them. */
  isExplained?: boolean;
  /** The row shows the length of the stay (LOS) and the code of the operation (ICHI). */
  hasStay?: boolean;
  hasStatus?: boolean;
  /** Shown while there is no status yet. */
  noStatus?: string;
  /** The row shows the code of the procedure. */
  hasCode?: boolean;
}

export const treatmentRow = ({
  amount = treatmentCost,
  isExplained = false,
  hasStay = true,
  hasStatus = false,
  noStatus = '',
  hasCode = false,
}: TreatmentLook = {}): RowKind<TreatmentItem> => ({
  title: ({ sno, typedesc }) => numbered(sno, typedesc),
  lines: (one) => [
    hasCode && ['Procedure Code: ', one.procedurecode],
    ['Procedure: ', one.procedurename],
    ['Stratification: ', one.procedurestratname],
    ['No.of Days/Units: ', one.quantity],
    ['Amount: ', amount(one)],
    hasStay && ['LOS: ', one.los],
    hasStay && ['ICHI: ', one.ichicode],
    isExplained && Boolean(one.reasons) && ['Reason: ', one.reasons],
    hasStatus && ['Status: ', one.status || noStatus],
  ],
  file: ({ attachments }) =>
    isExplained && hasFile(attachments) && { title: 'Attachment', record: attachments },
});

/** This spelling is kept, because the servers' own forms have it too. */
export const FILE = 'Attachmnet';

export const implantRow = (amount = chargedAmount): RowKind<ImplantItem> => ({
  title: ({ sno, display }) => numbered(sno, display),
  lines: (one) => [
    ['Amount: ', amount(one.amount)],
    ['Quantity: ', one.quantity],
  ],
  file: ({ attachments }) => ({ title: FILE, record: attachments }),
});

/** Without `hasAmount` no row shows an amount, for instance because all investigations are free. */
export const investigationRow = (
  hasAmount: boolean,
  { free = '0.00', file = FILE, mandatory = true, isByPlace = false } = {},
): RowKind<InvestigationItem> => ({
  title: ({ sno, display }, place) => numbered(isByPlace ? place + 1 : sno, display),
  lines: ({ amount }) => [hasAmount && ['Amount: ', chargedAmount(amount, free)]],
  file: ({ attachments }) => ({ title: file, mandatory, record: attachments }),
});

export const erupiRow: RowKind<ErupiItem> = {
  title: ({ investigationname }, place) => numbered(place + 1, investigationname),
  lines: ({ investigationcode, maxmultiplier }) => [
    ['Investigation Code: ', investigationcode],
    ['Max Multiplier: ', maxmultiplier],
  ],
  quantity: ({ quantity, maxmultiplier }) => {
    const most = Number(maxmultiplier ?? 0);
    const refusal = `shouldn't exceed the maxmultiplier ${most}`;
    return { value: quantity || '0', most, refusal, instead: most };
  },
};

/**
 * `floor` is the number of vouchers that were redeemed already. A quantity can't be lower, unless the item's maximum
 * is.
 */
export const updatedErupiRow = (floor: number): RowKind<ErupiItem> => ({
  ...erupiRow,
  lines: (item) => [...erupiRow.lines(item), ['Updated Quantity: ', item.quantity]],
  quantity: ({ quantity, maxmultiplier }) => {
    const most = Number(maxmultiplier ?? 0);
    const least = Math.min(floor, most);
    const from = least > 0 ? `should be equal or greater than ${least} and ` : '';
    const refusal = `Value ${from}shouldn't exceed the maxmultiplier ${most}`;
    return { value: quantity || '0', least, most, refusal, instead: least };
  },
});

export const voucherRow: RowKind<VoucherRow['record']> = {
  title: ({ investname }, place) => numbered(place + 1, investname),
  lines: (one) => [
    ['Procedure Code: ', one.icdproccode],
    ['Investigation Name: ', one.investname],
    ['Voucher Number: ', one.vouchercode || 'NA'],
    ['Issue Date: ', one.vouchercrtdt || 'NA'],
    ['Redeemed Date: ', one.voucherredeemeddt || 'NA'],
    ['Redeemed Place: ', one.voucherredeemedplace || 'NA'],
  ],
  file: ({ attachments }) => ({ title: 'Upload/View Attachmnet', record: attachments }),
};

/** Something that the patient received, with its typed details. */
export const codedRow = ({
  fields,
  hasFormulation = false,
}: Pick<CodedKind, 'fields' | 'hasFormulation'>): RowKind<DrgEntry> => ({
  title: ({ sno, term }) => numbered(sno, term.term),
  lines: (entry) => [
    hasFormulation && ['Formulation: ', entry.formulation],
    ...fields.map(({ field, title, label = title }) => [`${label}: `, entry[field]] as const),
    ['Unit Price: ', entry.units],
  ],
});

export const careTeamRow: RowKind<CareTeamMember> = {
  title: ({ sno, docname }) => numbered(sno, docname),
  lines: (one) => [
    ['Registration No: ', one.docregnum],
    ['Qualification: ', one.docqualification],
    ['Contact No: ', maskValue(one.doccontactnumber, 4)],
  ],
};

export interface PackageLook {
  hasGst: boolean;
  /** Shown where a stratification costs nothing. */
  noStratification?: string;
  guidelines?: string;
  /** The quantity that is shown: the requested or the approved one. */
  quantity?: 'quantity' | 'approvedquantity';
  hasStatus?: boolean;
}

/** The lines that lead from the cost of a package to its total amount. */
export const packageCosts = (
  one: PackageAmountLine,
  { hasGst, guidelines = 'Adj Factor: ', hasStatus = false }: PackageLook,
): readonly Line[] => [
  ['Package Cost: ', parseStrintToINR(one.packagecost)],
  [guidelines, one.percentageguidelines],
  hasGst && ['GST Percentage: ', one.gstpercentage ?? 'NA'],
  ['Incentive: ', one.hospitalincentives],
  hasStatus && ['Status: ', one.status],
  ['Total Amount: ', parseStrintToINR(one.netamount)],
];

/** One of the packages that make up an amount. */
export const packageRow = ({
  noStratification = '0.00',
  quantity = 'quantity',
  ...look
}: PackageLook): RowKind<PackageAmountLine> => ({
  title: ({ packagecode }, place) => numbered(place + 1, packagecode),
  lines: (one) => [
    ['Package Type: ', one.packagetype],
    ['Procedure Cost: ', positiveAmount(one.procedurecost, '0.00')],
    ['Stratification Cost: ', positiveAmount(one.stratificationcost, noStratification)],
    ['Quantity: ', one[quantity]],
    ...packageCosts(one, look),
  ],
});
