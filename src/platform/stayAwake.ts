import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let times = 0;

/**
 * Keeps the screen on. The result is a function that ends this. If the phone doesn't allow it, the screen goes dark as
 * usual.
 */
export function stayAwake(): () => void {
  times += 1;
  const tag = `awake ${times}`;
  const begun = activateKeepAwakeAsync(tag).catch(() => undefined);
  return () => {
    begun.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
  };
}
