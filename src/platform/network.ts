import { getNetworkStateAsync } from 'expo-network';

/** Whether the phone has a connection. If the phone can't tell, the app assumes that it has one. */
export async function isOnline(): Promise<boolean> {
  try {
    return (await getNetworkStateAsync()).isConnected !== false;
  } catch {
    return true;
  }
}
