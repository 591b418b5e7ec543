import { getIpAddressAsync } from 'expo-network';

/** The phone's IP address in its network. It is empty if the phone has none. */
export async function ipAddress(): Promise<string> {
  const address = await getIpAddressAsync();
  return address === '0.0.0.0' ? '' : address;
}
