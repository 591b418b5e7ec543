import { Linking } from 'react-native';

/** Opens an address in the app that it belongs to; false when the phone has none for it. */
export async function openLink(address: string): Promise<boolean> {
  try {
    if (address === '' || !(await Linking.canOpenURL(address))) {
      return false;
    }
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}
