import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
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

/**
 * Finds the phone's position. Fails if this takes more than `patience` milliseconds after the location was switched on.
 */
export const currentPosition = async (patience: number): Promise<Position> => {
  // Android may ask the person to switch the location on. The time for their answer must not count.
  await enableNetworkProviderAsync();
  const found = getCurrentPositionAsync({
    accuracy: Accuracy.High,
    mayShowUserSettingsDialog: false,
  });
  return (await inTime(found, patience, 'Location request timed out')).coords;
};
