import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { useStrings } from '@/Store/useStrings';
import { Obstacle } from '@/services/failures';
import { once, queryClient } from '@/services/queries';
import type { TreatmentItem } from '@/services/replies/caseReplies';
import { isSameId } from '@/settings/helpers';
import { type Id, told } from '../facts/queries';
import type { Case } from '../useCase';
import * as ask from './catalogues';
import type { Extension } from './extension';
import { isStratified, noTreatment, withProcedure } from './records';
import { askingOf } from './useTreatment';

/** Of several with one id the last counts. */
const withId = <Name extends string, Entry extends Partial<Record<Name, Id>>>(
  entries: readonly Entry[],
  field: Name,
  id: Id,
) => entries.filter((entry) => isSameId(entry[field], id)).at(-1);

/** Looks up all that is chosen of an approved treatment, so that its sheet opens with it. */
export function useExtension(at: Case) {
  const [extension, setExtension] = useState<Extension>();
  const { treatmentNotOffered } = useStrings();
  const { mutate } = useMutation({
    mutationFn: async (approved: TreatmentItem): Promise<Extension> => {
      const { specialityid, procedureid, ichicode, procedurestrat } = approved;
      const asking = askingOf(at);
      const specialities = await queryClient.query(ask.specialities(asking, undefined));
      const speciality = withId(specialities, 'specialityid', specialityid);
      const procedures = speciality
        ? await queryClient.query({ ...ask.procedures(asking, specialityid), meta: told })
        : [];
      const procedure = withId(procedures, 'procedureid', procedureid);
      if (!procedure) {
        throw new Obstacle('ERROR', treatmentNotOffered, { button: 'Ok' });
      }
      const codes = await queryClient.query(ask.ichiCodes(procedure.procedurecode));
      // The sheet asks for them again, and says what has failed.
      const stratifications = isStratified(procedure)
        ? await queryClient.query(ask.stratifications(asking, procedureid)).catch(() => [])
        : [];
      const choice = {
        ...withProcedure({ ...noTreatment, speciality }, procedure),
        ichi: withId(codes, 'ichicode', ichicode),
        stratification: withId(stratifications, 'stratificationcode', procedurestrat),
      };
      return { approved, choice };
    },
    onSuccess: setExtension,
    meta: told,
  });
  return { extension, extend: once(mutate), close: () => setExtension(undefined) };
}
