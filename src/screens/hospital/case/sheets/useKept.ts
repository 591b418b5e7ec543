import { useState } from 'react';

/**
 * What somebody has typed or chosen. The sheets and steps in which they did it may be closed now. The key is the blank
 * value of the sheet or step.
 */
export type Kept = Map<object, unknown>;

export const keptIn = <Value extends object>(kept: Kept, blank: Value): Value =>
  (kept.get(blank) as Value | undefined) ?? blank;

/** Like `useState`, but a sheet or a step that opens again still has what was typed there. */
export function useKept<Value extends object>(kept: Kept, blank: Value) {
  const [value, setValue] = useState(() => keptIn(kept, blank));
  /** Takes the fields that change, or a function that makes them from the latest value. */
  const change = (part: Partial<Value> | ((latest: Value) => Partial<Value>)): void => {
    const latest = keptIn(kept, blank);
    const next = { ...latest, ...(part instanceof Function ? part(latest) : part) };
    // Stored here, not in an effect: a sheet that closes with this change is not drawn again, so no effect would run.
    kept.set(blank, next);
    setValue(next);
  };
  return [value, change] as const;
}
