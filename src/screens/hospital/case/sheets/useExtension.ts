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

/** The entry with this id. If several have it, the last one counts. */
const withId = <Name extends string, Entry extends Partial<Record<Name, Id>>>(
  entries: readonly Entry[],
  field: Name,
  id: Id,
) => entries.filter((entry) => isSameId(entry[field], id)).at(-1);

/**
 * Opens the sheet in which more days are asked for an approved treatment. Before that, it looks up what the sheet shows
 * as chosen: the speciality, the procedure, the ICHI code and the stratification.
 */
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
      // If this call fails, the sheet opens without a stratification, and asks for the list again.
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
