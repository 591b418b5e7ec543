import type { RowKind } from '@/features/caseRows/rowKind';
import { storedAmount } from '@/features/caseRows/texts';
import type {
  DrugOrConsumable,
  ImplantItem,
  InvestigationItem,
  PackageAmountLine,
} from '@/services/replies/caseReplies';
import { implantRow, investigationRow, packageCosts, packageRow, treatmentRow } from './rowKinds';

/* The rows of a claim. The lists of the approved request are read-only there. */

const implant: RowKind<ImplantItem> = {
  ...implantRow(),
  lines: ({ amount }) => [['Amount: ', storedAmount(amount)]],
  file: ({ attachments }) => ({ title: 'Attachmnet(s)', record: attachments }),
};

const investigationLook = { file: 'Attachment(s)', mandatory: false };

/**
 * The investigations that the hospital adds to a claim have numbers from 1 again. In one list with the stored ones,
 * their places are therefore shown in place of their numbers.
 */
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

/** An investigation that the hospital adds to support its claim. */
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

/** A package with the quantity that the hospital claims. `isRead` is set where this quantity can't be changed. */
export const requestedRow = (hasGst: boolean, isRead = false): RowKind<PackageAmountLine> => ({
  title: claimPackageRow(hasGst).title,
  lines: (one) => [
    ['Approved Quantity: ', one.approvedquantity],
    isRead && ['Requested Quantity: ', one.quantity],
  ],
  furtherLines: (one) => packageCosts(one, { hasGst }),
});
