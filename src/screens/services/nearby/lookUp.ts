import { isOnline } from '@/platform/network';
import type { Position } from '@/platform/position';
import { CallFailure, Obstacle } from '@/services/failures';
import { type LookUps, type NearbySearchRequest, pluq } from '@/services/pluq';
import { findPosition } from '@/services/position';
import type { Identifier, Maybe } from '@/settings/records';

/** The position to search around. Without a connection it fails at once, before the wait for satellites. */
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

/** What the empanelment system lists there. */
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

/** The first that can be dialled: some write "NA" or a dash where there is none. */
export const firstNumber = (numbers: readonly Maybe<Identifier>[]): string | undefined =>
  numbers.map((number) => String(number ?? '')).find((text) => /\d/.test(text));
