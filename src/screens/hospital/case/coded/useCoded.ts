import { useMutation } from '@tanstack/react-query';
import { useAppState } from '@/Store/store';
import { once } from '@/services/queries';
import { riru } from '@/services/riru';
import { rolesIn } from '@/services/sessionRecords';
import { constants } from '@/settings/constants';
import { nextNumber } from '../edits';
import { told } from '../facts/queries';
import type { Facts } from '../useFacts';
import { type Kept, useKept } from '../useKept';
import {
  type Coded,
  type CodedList,
  codedLists,
  type DrgEntry,
  type DrgTransactionDetail,
  drgDetails,
  noCoding,
} from './coded';

/**
 * The rows of what the patient received. The servers don't send them back, but the discharge needs them. So they wait
 * until then, even if they were saved.
 */
export function useCoded(
  { registrationid, person }: Pick<Facts, 'registrationid' | 'person'>,
  unsent: Kept,
) {
  const roles = rolesIn(useAppState('currentUserRole'), constants.App_Name_Riru_Provider);
  const [{ rows, saved }, change] = useKept(unsent, 'coding', noCoding);
  const detailsOf = (coded: Coded, purpose: 'save' | 'discharge'): DrgTransactionDetail[] =>
    drgDetails(coded, { registrationid, person, userrole: roles[0] ?? null }, purpose);
  const { mutate } = useMutation({
    mutationFn: (coded: Coded) => riru.saveDRGForms(detailsOf(coded, 'save')),
    onSuccess: (_, coded) => change({ saved: coded }),
    meta: told,
  });
  return {
    rows,
    add: (list: CodedList, entry: Omit<DrgEntry, 'sno'>): void =>
      change(({ rows: now, added }) => {
        const record = { sno: nextNumber(now[list]), ...entry };
        const row = { key: `${list} ${added}`, origin: 'added', record } as const;
        return { rows: { ...now, [list]: [...now[list], row] }, added: added + 1 };
      }),
    remove: (list: CodedList, key: string): void =>
      change(({ rows: now }) => ({
        rows: { ...now, [list]: now[list].filter((row) => row.key !== key) },
      })),
    /**
     * Saves all four lists together. It is undefined while a list is empty, and while nothing has changed since the
     * last save.
     */
    save:
      rows !== saved && codedLists.every((list) => rows[list].length > 0)
        ? once(() => mutate(rows))
        : undefined,
    /** The rows that are sent with the discharge, whether they were saved before or not. */
    forDischarge: (): DrgTransactionDetail[] => detailsOf(rows, 'discharge'),
  };
}
