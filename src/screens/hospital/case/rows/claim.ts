import type { RowKind } from '@/features/caseRows/rowKind';
import { storedAmount } from '@/features/caseRows/texts';
import type {
  DrugOrConsumable,
  ImplantItem,
  InvestigationItem,
  PackageAmountLine,
} from '@/services/replies/caseReplies';
import { implantRow, investigationRow, packageCosts, packageRow, treatmentRow } from './rowKinds';

/* The rows of a claim. What was asked for before is only read there. */

const implant: RowKind<ImplantItem> = {
  ...implantRow(),
  lines: ({ amount }) => [['Amount: ', storedAmount(amount)]],
  file: ({ attachments }) => ({ title: 'Attachmnet(s)', record: attachments }),
};

const investigationLook = { file: 'Attachment(s)', mandatory: false };

/** What the hospital adds is numbered from 1 again: in one list with the others only places tell them apart. */
export const claimedInvestigationRow = investigationRow(false, {
  ...investigationLook,
  isByPlace: true,
});

const treatment = treatmentRow({
  amount: ({ amount }) => storedAmount(amount),
  hasStay: false,
  hasStatus: true,
});

/** How `RequestLists` draws the lists of a claim. */
export const claimLists = {
  treatments: [{ title: 'Treatment Plan', kind: treatment }],
  implantKind: implant,
  investigationKind: investigationRow(false, investigationLook),
};

/** One that the hospital adds to back its claim. */
export const addedInvestigationRow = (hasAmount: boolean): RowKind<InvestigationItem> =>
  investigationRow(hasAmount, { mandatory: false });

export const drugRow: RowKind<DrugOrConsumable> = {
  title: ({ display }, place) => `${place + 1}. ${display ?? ''}`,
  lines: ({ type, quantity, amount }) => [
    ['Type: ', type],
    ['Quantity: ', quantity],
    ['Amount: ', storedAmount(amount)],
  ],
};

export const claimPackageRow = (hasGst: boolean): RowKind<PackageAmountLine> =>
  packageRow({ hasGst, noStratification: 'NA', quantity: 'approvedquantity' });

/** What the hospital asks for of a package; `isRead` where that can't be changed. */
export const requestedRow = (hasGst: boolean, isRead = false): RowKind<PackageAmountLine> => ({
  title: claimPackageRow(hasGst).title,
  lines: (one) => [
    ['Approved Quantity: ', one.approvedquantity],
    isRead && ['Requested Quantity: ', one.quantity],
  ],
  furtherLines: (one) => packageCosts(one, { hasGst }),
});
