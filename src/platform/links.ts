import { Linking } from 'react-native';

/**
 * Opens an address in the app that it belongs to; false when the phone has none for it. Android is not asked first: it
 * says no for every app that the manifest doesn't name, telephone and mail among them.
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
