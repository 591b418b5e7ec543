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

/** Whether the app may know exactly where the phone is. */
export async function allowPosition(title?: string, reason?: string): Promise<boolean> {
  const { android } = await askFor(permission, title, reason);
  return android?.accuracy === 'fine';
}

/** Finds the phone in so many milliseconds, once the location is on. */
export const currentPosition = async (patience: number): Promise<Position> => {
  // Android may ask whether to switch it on, and the person may take their time.
  await enableNetworkProviderAsync();
  const found = getCurrentPositionAsync({
    accuracy: Accuracy.High,
    mayShowUserSettingsDialog: false,
  });
  return (await inTime(found, patience, 'Location request timed out')).coords;
};
