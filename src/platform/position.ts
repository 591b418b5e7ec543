import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { openDialog } from './dialog';

export interface Position {
  latitude: number;
  longitude: number;
}

/** Whether the app may know exactly where the phone is. Who has refused once is told why before being asked again. */
export async function allowPosition(title: string, reason: string): Promise<boolean> {
  const { status, canAskAgain } = await getForegroundPermissionsAsync();
  if (status === 'denied' && canAskAgain) {
    await openDialog(title, reason, ['Ok']);
  }
  const { android } = await requestForegroundPermissionsAsync();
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
