import {
  Accuracy,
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

export const currentPosition = async (patience: number): Promise<Position> => {
  const found = getCurrentPositionAsync({ accuracy: Accuracy.High });
  return (await inTime(found, patience, 'Location request timed out')).coords;
};
