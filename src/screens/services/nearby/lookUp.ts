import { isOnline } from '@/platform/network';
import type { Position } from '@/platform/position';
import { CallFailure, Obstacle } from '@/services/failures';
import { type LookUps, type NearbySearchRequest, pluq } from '@/services/pluq';
import { findPosition } from '@/services/position';
import type { Identifier, Maybe } from '@/settings/records';

/**
 * Finds the position to search around. Without a connection this fails at once, before the phone looks for satellites.
 */
export async function whereToLook(patience?: number): Promise<Position> {
  if (!(await isOnline())) {
    throw CallFailure.offline();
  }
  return findPosition(patience);
}

export const requestAround = (
  { latitude, longitude }: Position,
  size = 30,
): NearbySearchRequest => ({
  pageNo: 1,
  size,
  longitude: Math.floor(longitude),
  latitude: Math.floor(latitude),
});

/** The hospitals or doctors that PLUQ has around a position. */
export async function lookUp<Name extends keyof LookUps>(
  name: Name,
  request: NearbySearchRequest,
): Promise<LookUps[Name]> {
  try {
    return await pluq[name](request);
  } catch (error) {
    if (error instanceof CallFailure && error.kind === 'offline') {
      throw error;
    }
    throw new Obstacle('ERROR', `Error: ${error instanceof Error ? error.message : error}`);
  }
}

/** The first number that can be dialled. Some records have "NA" or a dash in place of a number. */
export const firstNumber = (numbers: readonly Maybe<Identifier>[]): string | undefined =>
  numbers.map((number) => String(number ?? '')).find((text) => /\d/.test(text));
