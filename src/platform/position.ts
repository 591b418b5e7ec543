import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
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

export async function currentPosition(patience: number): Promise<Position> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('Location request timed out')), patience);
  });
  try {
    const found = getCurrentPositionAsync({ accuracy: Accuracy.High });
    return (await Promise.race([found, silence])).coords;
  } finally {
    clearTimeout(timer);
  }
}
