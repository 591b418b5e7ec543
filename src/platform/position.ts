import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  hasServicesEnabledAsync,
  type LocationObject,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { inTime } from '@/settings/inTime';
import { askFor } from './permission';

export interface Position {
  latitude: number;
  longitude: number;
}

const permission = {
  get: getForegroundPermissionsAsync,
  request: requestForegroundPermissionsAsync,
};

/** Asks for the permission to know the phone's exact position, and tells whether the app has it. */
export async function allowPosition(title?: string, reason?: string): Promise<boolean> {
  const { android } = await askFor(permission, title, reason);
  return android?.accuracy === 'fine';
}

/** How many milliseconds GPS may take if Wi-Fi and mobile networks don't help with the search. */
const GPS_PATIENCE = 60_000;

const search = (): Promise<LocationObject> =>
  getCurrentPositionAsync({ accuracy: Accuracy.High, mayShowUserSettingsDialog: false });

/**
 * Finds the phone's position. Fails if this takes more than `patience` milliseconds, or more than a minute with GPS alone.
 */
export async function currentPosition(patience: number): Promise<Position> {
  // Android may ask the person whether Wi-Fi and mobile networks may help. The time for their answer must not count.
  const hasNetworks = await enableNetworkProviderAsync().then(
    () => true,
    () => false,
  );
  if (!(hasNetworks || (await hasServicesEnabledAsync()))) {
    throw new Error("The phone's location is switched off. Please switch it on");
  }
  // Android ends a search after about half a minute. GPS alone may need longer, so a second search follows.
  const found = hasNetworks ? search() : search().catch(search);
  const limit = hasNetworks ? patience : GPS_PATIENCE;
  return (await inTime(found, limit, 'Location request timed out')).coords;
}
