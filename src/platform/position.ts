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

const search = (): Promise<LocationObject> =>
  getCurrentPositionAsync({ accuracy: Accuracy.High, mayShowUserSettingsDialog: false });

const switchedOff = new Error("The phone's location is switched off");

/** Whether `currentPosition` has failed because the phone's location is switched off. */
export const isSwitchedOff = (error: unknown): boolean => error === switchedOff;

/**
 * Finds the phone's position. Fails if this takes more than `patience` milliseconds. GPS alone may need longer, so it has
 * `gpsPatience` if the person doesn't allow Wi-Fi and mobile networks to help. Without `gpsPatience`, nobody is asked.
 */
export async function currentPosition(patience: number, gpsPatience?: number): Promise<Position> {
  // The time for the person's answer must not count.
  const isRefused =
    gpsPatience !== undefined &&
    (await enableNetworkProviderAsync().then(
      () => false,
      () => true,
    ));
  if (isRefused && !(await hasServicesEnabledAsync())) {
    throw switchedOff;
  }
  // Android ends a search after about half a minute, so a second search follows.
  const found = isRefused ? search().catch(search) : search();
  const limit = isRefused ? gpsPatience : patience;
  return (await inTime(found, limit, 'Location request timed out')).coords;
}
