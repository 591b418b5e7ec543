import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import type { EntityRoleRecord } from '@/Store/records';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { once } from '@/services/queries';
import type { CaseRecord } from '@/services/replies/hospitalReplies';
import { riru } from '@/services/riru';
import { rolesIn } from '@/services/sessionRecords';
import { constants } from '@/settings/constants';
import { meta } from './useCases';

/** Fetches the reasons for which a case can be cancelled, then opens the form. */
export function useCancellation(entity: EntityRoleRecord) {
  const [isOpen, setOpen] = useState(false);
  const userrole = rolesIn(entity, constants.App_Name_Riru_Provider)[0];
  const { mutate } = useMutation({
    mutationFn: ({ process, one }: { process: string; one: CaseRecord }) =>
      riru.reasonsListAPI({ careplanid: one.careplan, process, action: 'Cancel', userrole }),
    meta,
    onSuccess: (reasons) => {
      store.dispatch(actions.saveReasonResponse(reasons));
      setOpen(true);
    },
  });
  return {
    isOpen,
    setOpen,
    /** Only somebody with a role in a hospital can cancel a case; a payer can't. */
    isAllowed: userrole !== undefined,
    start: once((one: CaseRecord, process: string) => {
      store.dispatch(actions.saveSelectedWorklist(one));
      mutate({ one, process });
    }),
  };
}
