import { BackHandler } from 'react-native';

/**
 * Calls `action` when the phone's back key is pressed. The result is a function that gives the key back to the phone.
 */
export function takeBackKey(action: () => void): () => void {
  const taken = BackHandler.addEventListener('hardwareBackPress', () => {
    action();
    return true;
  });
  return () => taken.remove();
}
