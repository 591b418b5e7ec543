import { applicationId, getAndroidId, nativeApplicationVersion } from 'expo-application';

/** An id that stays the same while the app is installed. */
export const uniqueId = (): Promise<string> => Promise.resolve(getAndroidId());

export const appVersion = nativeApplicationVersion ?? '';
export const packageId = applicationId ?? '';
export const operatingSystem = 'Android';
