/*
 * Does all its work on demand: nothing is looked up until the returned function is called. Then
 * the position, the hospitals and the dialler follow in turn, and a failure at one step skips the
 * rest.
 */
import { useMutation } from '@tanstack/react-query';
import { useStrings } from '@/Store/useStrings';
import { Obstacle } from '@/services/failures';
import { openExternal } from '@/services/openExternal';
import { once } from '@/services/queries';
import { firstNumber, lookUp, requestAround, whereToLook } from './nearby/lookUp';

/** Opens the phone's dialler with the number of a hospital nearby. */
export function useSosDial(): () => void {
  const { noHospitalNumber } = useStrings();
  const { mutate } = useMutation({
    mutationFn: async () => {
      const request = requestAround(await whereToLook());
      const hospitals = await lookUp('searchHospitalAdvanceDetails', request);
      // Takes the first hospital, in the server's order, whose contact number contains a digit.
      const number = firstNumber(hospitals.map(({ hospContactNumber }) => hospContactNumber));
      if (number === undefined) {
        throw new Obstacle('SOS', noHospitalNumber);
      }
      await openExternal(`tel:${number}`);
    },
    meta: { offline: 'Oops!, ' },
  });
  // `mutate` returns nothing and doesn't throw, so a failure stays with the mutation and doesn't
  // reach the caller.
  return once(() => mutate());
}
