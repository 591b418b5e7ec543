import { Linking } from 'react-native';
import { sandboxAddress } from './sandbox';

/** A browser can't call a number. Instead, the sandbox shows the number that a phone would call. */
export async function openLink(address: string): Promise<boolean> {
  if (address.startsWith('tel:')) {
    const number = encodeURIComponent(address.slice('tel:'.length));
    return open(sandboxAddress(`dial?number=${number}`)) !== null;
  }
  if (address !== '') {
    await Linking.openURL(address);
  }
  return address !== '';
}
