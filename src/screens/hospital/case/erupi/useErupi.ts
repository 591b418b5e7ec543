import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import type { CaseRow } from '@/features/caseRows/rowKind';
import type { ErupiItem } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import type { FileAttachment, Identifier, Maybe } from '@/settings/records';
import { type EditEvent, recordsOf } from '../edits';
import { told } from '../facts/queries';
import type { Facts } from '../useFacts';
import {
  erupiUpdate,
  joinedRows,
  noFiles,
  redeemedCount,
  type VoucherRow,
  voucherRows,
  withVoucherFile,
} from './erupi';

/**
 * The scope of the calls that save quantities. Mutations of one scope run one after the other, so a mutation that needs
 * the last quantities on the server waits for them if it has this scope.
 */
export const erupiUpdates = (registrationid: Maybe<Identifier>) => ({
  id: `e-RUPI of ${registrationid}`,
});

interface Wish {
  row: CaseRow<ErupiItem>;
  quantity: string;
}

/**
 * What a treated patient gets by e-RUPI vouchers. Each quantity goes to the server as it is typed. The calls run one
 * after the other, so that the last quantity is the one that stays.
 */
export function useErupi(
  { registrationid, vouchers }: Pick<Facts, 'registrationid' | 'vouchers'>,
  items: readonly CaseRow<ErupiItem>[],
  edit: (event: EditEvent) => void,
) {
  const [files, setFiles] = useState(noFiles);
  /**
   * `held`: the quantity that the server has of each item. `wished`: the last change that was sent for it. The keys are
   * those of the rows.
   */
  const held = useRef(new Map<string, Maybe<Identifier>>());
  const wished = useRef(new Map<string, Wish>());
  const { mutate } = useMutation({
    scope: erupiUpdates(registrationid),
    mutationFn: ({ row, quantity }: Wish) =>
      riru.updateDetails(erupiUpdate({ ...row.record, quantity }, registrationid)),
    onSuccess: (_, { row, quantity }) => {
      held.current.set(row.key, quantity);
    },
    onError: (_, wish) => {
      const { row } = wish;
      // Only a failure of the last change is undone in the list: after an earlier one, the next may still succeed.
      if (wished.current.get(row.key) === wish) {
        edit({ type: 'quantity', row, quantity: String(held.current.get(row.key) ?? '') });
      }
    },
    // An overlay would interrupt the typing after the first digit.
    meta: { ...told, overlay: false },
  });
  const rows = voucherRows(vouchers, files);
  return {
    floor: redeemedCount(recordsOf(items), vouchers),
    setQuantity: (row: CaseRow<ErupiItem>, quantity: string): void => {
      const wish = { row, quantity };
      if (!held.current.has(row.key)) {
        held.current.set(row.key, row.record.quantity);
      }
      wished.current.set(row.key, wish);
      edit({ type: 'quantity', row, quantity });
      mutate(wish);
    },
    vouchers: rows,
    /** Keeps a file for as long as the case is open. The files of vouchers are never sent. */
    attach: (row: VoucherRow, file: FileAttachment): void =>
      setFiles((now) => withVoucherFile(now, rows, row, file)),
    joined: joinedRows(rows, files),
  };
}
