import { applicationId, getAndroidId, nativeApplicationVersion } from 'expo-application';

/** Steady for the installation. */
export const uniqueId = (): Promise<string> => Promise.resolve(getAndroidId());

export const appVersion = nativeApplicationVersion ?? '';
export const packageId = applicationId ?? '';
export const operatingSystem = 'Android';
