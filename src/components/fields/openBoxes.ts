import { useEffect, useEffectEvent } from 'react';

const boxes = new Set<() => boolean>();

/**
 * For a box whose text may be refused. On a phone, a press on a button doesn't take the focus from the box. Without
 * this hook, the button would go on with another text than the box shows. `judge` says whether the text is accepted,
 * and tells the person what is wrong with it.
 */
export function useOpenBox(judge: () => boolean): void {
  const latest = useEffectEvent(judge);
  useEffect(() => {
    const ask = (): boolean => latest();
    boxes.add(ask);
    return () => {
      boxes.delete(ask);
    };
  }, []);
}

/** Lets all boxes check their text. Leave a step, add or send something only if this gives true. */
export const settleBoxes = (): boolean => [...boxes].every((judge) => judge());
