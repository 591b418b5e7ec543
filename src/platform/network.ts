import { getNetworkStateAsync } from 'expo-network';

/** Whether the phone has a connection; a phone that can't tell is taken to have one. */
export async function isOnline(): Promise<boolean> {
  try {
    return (await getNetworkStateAsync()).isConnected !== false;
  } catch {
    return true;
  }
}
