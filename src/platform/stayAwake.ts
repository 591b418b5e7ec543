import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let times = 0;

/** Keeps the screen on until what it gives is called. Where that can't be had, the screen goes dark as it always does. */
export function stayAwake(): () => void {
  times += 1;
  const tag = `awake ${times}`;
  const begun = activateKeepAwakeAsync(tag).catch(() => undefined);
  return () => {
    begun.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
  };
}
