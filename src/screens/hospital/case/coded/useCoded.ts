import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { useAppState } from '@/Store/store';
import { once } from '@/services/queries';
import { riru } from '@/services/riru';
import { rolesIn } from '@/services/sessionRecords';
import { constants } from '@/settings/constants';
import { nextNumber } from '../edits';
import { told } from '../facts/queries';
import type { Facts } from '../useFacts';
import {
  type Coded,
  type CodedList,
  codedLists,
  type DrgEntry,
  type DrgTransactionDetail,
  drgDetails,
  nothingCoded,
} from './coded';

/**
 * The rows of what the patient received. They are lost when the case is closed, because the servers don't send them
 * back.
 */
export function useCoded({ registrationid, person }: Pick<Facts, 'registrationid' | 'person'>) {
  const roles = rolesIn(useAppState('currentUserRole'), constants.App_Name_Riru_Provider);
  const [rows, setRows] = useState(nothingCoded);
  const [saved, setSaved] = useState<Coded>();
  const added = useRef(0);
  const detailsOf = (coded: Coded, purpose: 'save' | 'discharge'): DrgTransactionDetail[] =>
    drgDetails(coded, { registrationid, person, userrole: roles[0] ?? null }, purpose);
  const { mutate } = useMutation({
    mutationFn: (coded: Coded) => riru.saveDRGForms(detailsOf(coded, 'save')),
    onSuccess: (_, coded) => setSaved(coded),
    meta: told,
  });
  return {
    rows,
    add: (list: CodedList, entry: Omit<DrgEntry, 'sno'>): void => {
      added.current += 1;
      const key = `${list} ${added.current}`;
      setRows((now) => {
        const record = { sno: nextNumber(now[list]), ...entry };
        return { ...now, [list]: [...now[list], { key, origin: 'added', record }] };
      });
    },
    remove: (list: CodedList, key: string): void =>
      setRows((now) => ({ ...now, [list]: now[list].filter((row) => row.key !== key) })),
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
