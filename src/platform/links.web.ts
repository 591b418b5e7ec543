import { Linking } from 'react-native';
import { deployment } from '@/settings/deployment';
import { sandboxAddress } from './sandbox';

/**
 * Opens an address in the browser. In the build for the sandbox, a number isn't called: the sandbox shows it instead.
 */
export async function openLink(address: string): Promise<boolean> {
  if (deployment.sandbox && address.startsWith('tel:')) {
    const number = encodeURIComponent(address.slice('tel:'.length));
    return open(sandboxAddress(`dial?number=${number}`)) !== null;
  }
  if (address !== '') {
    await Linking.openURL(address);
  }
  return address !== '';
}
