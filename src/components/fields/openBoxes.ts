import { useEffect, useEffectEvent } from 'react';

const boxes = new Set<() => boolean>();

/**
 * For a box whose text may be refused. A press on a button leaves the focus where it is on a phone: without this the
 * button would go ahead with another text than the one that stands in the box. `judge` says whether the text is taken,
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

/** Has the boxes judge what stands in them. Leave a step, add or send something only if this answers true. */
export const settleBoxes = (): boolean => [...boxes].every((judge) => judge());
