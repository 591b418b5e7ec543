import { skipToken, useQuery } from '@tanstack/react-query';
import type { Position } from '@/platform/position';
import type { LookUps } from '@/services/pluq';
import type { CallMeta } from '@/services/queries';
import { lookUp, requestAround, whereToLook } from './lookUp';

interface Options {
  size?: number;
  /** How many milliseconds the phone may take to find its position. */
  patience?: number;
}

interface Nearby<Name extends keyof LookUps> {
  position: Position | undefined;
  /** The hospitals or doctors, in the server's order. It is undefined until the server has answered. */
  found: LookUps[Name] | undefined;
  /** Repeats what has failed. It is undefined while nothing has failed. */
  retry: (() => void) | undefined;
}

const meta: CallMeta = { offline: 'Oops!, ' };

/** The hospitals or doctors around the phone. They are looked up when the screen opens. */
export function useNearby<Name extends keyof LookUps>(
  name: Name,
  { size, patience }: Options = {},
): Nearby<Name> {
  const whereabouts = useQuery({
    queryKey: ['position', patience],
    queryFn: () => whereToLook(patience),
    meta,
  });
  const request = whereabouts.data && requestAround(whereabouts.data, size);
  const found = useQuery({
    queryKey: ['nearby', name, request],
    queryFn: request ? () => lookUp(name, request) : skipToken,
    meta,
  });
  const failed = [whereabouts, found].find(({ isError, isFetching }) => isError && !isFetching);
  return {
    position: whereabouts.data,
    found: found.data,
    retry: failed && (() => void failed.refetch()),
  };
}
