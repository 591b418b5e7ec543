import { allowPosition, currentPosition, isSwitchedOff, type Position } from '@/platform/position';
import { currentStrings } from '@/Store/useStrings';
import { Obstacle } from './failures';

const PATIENCE = 15_000;
/** GPS without the help of Wi-Fi and mobile networks often needs most of a minute. */
const GPS_PATIENCE = 60_000;

const toEnable =
  'To enable it please go to your device stting->Apps->Orvisto->Permissions->Location and allow it.';

async function ask(): Promise<void> {
  let allowed: boolean;
  try {
    allowed = await allowPosition(
      'Location Permission required',
      `Miravel App need your location Permission. ${toEnable}`,
    );
  } catch (error) {
    const details = JSON.stringify(error instanceof Error ? error.message : error);
    throw new Obstacle(
      'ERROR',
      `Some error occured while getting location permission: Error: ${details}`,
      { lasting: true },
    );
  }
  if (!allowed) {
    throw new Obstacle(
      'Permission Required',
      `Please allow location permission to the App. ${toEnable}`,
      { lasting: true },
    );
  }
}

/** Finds the phone's position. Fails with an `Obstacle` that tells the person why this is not possible. */
export async function findPosition(patience?: number): Promise<Position> {
  await ask();
  try {
    return await currentPosition(patience ?? PATIENCE, patience ?? GPS_PATIENCE);
  } catch (error) {
    const { switchLocationOn } = currentStrings();
    const own = error instanceof Error ? error.message : String(error);
    const reason = isSwitchedOff(error) ? switchLocationOn : own;
    throw new Obstacle(`Some error occured while getting location: Error: ${reason}`, '', {
      button: 'OK',
    });
  }
}

/**
 * Finds the phone's position for features that also work without it. It only asks for the permission, without a reason,
 * and gives null if the permission is refused.
 */
export const findPositionQuietly = async (): Promise<Position | null> =>
  (await allowPosition()) ? currentPosition(PATIENCE) : null;
