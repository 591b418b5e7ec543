import { Linking } from 'react-native';

/**
 * Opens an address in the app that it belongs to. Gives false if the phone has no such app. The code doesn't ask
 * Android first: Android would say no for every app that the manifest doesn't name, even for telephone and mail.
 */
export async function openLink(address: string): Promise<boolean> {
  if (address === '') {
    return false;
  }
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}
