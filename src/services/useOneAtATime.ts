import { type MutationKey, useMutation } from '@tanstack/react-query';
import { once } from './queries';

/**
 * Runs an action with a file, such as printing it. There is no overlay, and another press does nothing until the first
 * action has ended.
 */
export function useOneAtATime(key: MutationKey): (action: () => Promise<void>) => void {
  const { mutate } = useMutation({
    mutationKey: key,
    mutationFn: (action: () => Promise<void>) => action(),
    meta: { overlay: false },
  });
  return once((action: () => Promise<void>) => mutate(action), key);
}
