import { BackHandler } from 'react-native';

/** Takes over the phone's back key; gives what hands it back. */
export function takeBackKey(action: () => void): () => void {
  const taken = BackHandler.addEventListener('hardwareBackPress', () => {
    action();
    return true;
  });
  return () => taken.remove();
}
