import { getIpAddressAsync } from 'expo-network';

/** The phone's address in its network; empty where it has none. */
export async function ipAddress(): Promise<string> {
  const address = await getIpAddressAsync();
  return address === '0.0.0.0' ? '' : address;
}
