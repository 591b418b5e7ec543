import { type MutationKey, useMutation } from '@tanstack/react-query';
import { once } from './queries';

/** Runs what a person does with a file, without an overlay: another press is lost until the first has done its work. */
export function useOneAtATime(key: MutationKey): (action: () => Promise<void>) => void {
  const { mutate } = useMutation({
    mutationKey: key,
    mutationFn: (action: () => Promise<void>) => action(),
    meta: { overlay: false },
  });
  return once((action: () => Promise<void>) => mutate(action), key);
}
