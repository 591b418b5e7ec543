import type { CaseRow } from '@/features/caseRows/rowKind';
import type { ErupiItem, ErupiVoucher, InvestigationItem } from '@/services/replies/caseReplies';
import { hasFile, isSameId } from '@/settings/helpers';
import type { FileAttachment, Identifier, Maybe } from '@/settings/records';

/** How many vouchers of a case were redeemed: no item's quantity can be set below that. */
export const redeemedCount = (
  items: readonly ErupiItem[],
  vouchers: readonly ErupiVoucher[],
): number =>
  vouchers.filter(
    ({ voucherstatus, investcode }) =>
      voucherstatus?.includes('Voucher Redeemed') &&
      items.some(({ investigationcode }) => isSameId(investigationcode, investcode)),
  ).length;

/** What the servers get when the quantity of an item changes. Empty fields go out as null. */
export const erupiUpdate = (item: ErupiItem, patientid: Maybe<Identifier>) => ({
  investigationname: item.investigationname || null,
  investigationid: item.investigationid || null,
  investigationcode: item.investigationcode || null,
  amount: item.amount || null,
  maxmultiplier: item.maxmultiplier || null,
  quantity: item.quantity || null,
  patientid,
});

export type VoucherRow = CaseRow<ErupiVoucher & Pick<InvestigationItem, 'sno' | 'attachments'>>;

/**
 * `files`: the files of vouchers, by the keys of their rows. `joined`: the keys of the vouchers that the list of
 * investigations shows too.
 */
export interface VoucherFiles {
  readonly files: Readonly<Record<string, FileAttachment>>;
  readonly joined: readonly string[];
}

export const noFiles: VoucherFiles = { files: {}, joined: [] };

export const voucherRows = (
  vouchers: readonly ErupiVoucher[],
  { files }: VoucherFiles,
): VoucherRow[] =>
  vouchers.map((voucher, place) => {
    const key = `voucher ${place}`;
    return {
      key,
      origin: 'stored',
      record: { ...voucher, sno: place + 1, attachments: files[key] },
    };
  });

/**
 * Keeps the file of a voucher. The list of investigations shows a voucher while it has a file, but only one voucher for
 * each `investid`.
 */
export function withVoucherFile(
  { files, joined }: VoucherFiles,
  rows: readonly VoucherRow[],
  { key, record: { investid } }: VoucherRow,
  file: FileAttachment,
): VoucherFiles {
  const twins = rows.filter((row) => investid && isSameId(row.record.investid, investid));
  const stands = joined.find((other) => other === key || twins.some((twin) => twin.key === other));
  const added = stands === undefined ? [...joined, key] : joined;
  return {
    files: { ...files, [key]: file },
    joined: hasFile(file) ? added : joined.filter((other) => other !== stands),
  };
}

/** The vouchers that the list of investigations shows, as rows of that list. */
export const joinedRows = (
  rows: readonly VoucherRow[],
  { joined }: VoucherFiles,
): CaseRow<InvestigationItem>[] =>
  joined.flatMap((key) =>
    rows
      .filter((row) => row.key === key)
      .map(({ record, ...row }) => {
        const { investid: id, investcode: type, investname: display } = record;
        return { ...row, record: { ...record, id, type, display } };
      }),
  );
