/*
 * Asks the server for its list of reasons through one cached query, whose key holds the whole
 * question, so another care plan, process, action or role gets its own answer.
 */
import { useQuery } from '@tanstack/react-query';
import { listOf } from '@/components/fields/serverList';
import { useAppState } from '@/Store/store';
import { riru } from '@/services/riru';
import { rolesIn } from '@/services/sessionRecords';
import { constants } from '@/settings/constants';
import { entriesOf } from '@/settings/helpers';
import { type Id, silent } from './queries';

/** The reasons that a person in this role can give when asking a payer for something. */
export function useReasons(careplanid: Id, process: string, action = process) {
  // Only the first role that `rolesIn` gives for this app goes into the question.
  const entity = useAppState('currentUserRole');
  const question = {
    ...{ careplanid, process, action },
    userrole: rolesIn(entity, constants.App_Name_Riru_Provider)[0],
  };
  const reasons = useQuery({
    queryKey: ['reasons', question],
    queryFn: async () => entriesOf((await riru.reasonsListAPI(question)).reasonslist),
    meta: silent,
  });
  return listOf(reasons);
}
