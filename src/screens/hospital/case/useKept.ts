import { useState } from 'react';

/**
 * What somebody has typed or chosen, by a name for the sheet or the step in which they did it. That sheet or step may be
 * closed now.
 */
export type Kept = Map<string, unknown>;

export const keptIn = <Value extends object>(kept: Kept, name: string, blank: Value): Value =>
  (kept.get(name) as Value | undefined) ?? blank;

/**
 * Like `useState`, but a sheet or a step that opens again still has what was typed there. Two sheets with the same name
 * would show each other's values.
 */
export function useKept<Value extends object>(kept: Kept, name: string, blank: Value) {
  const [value, setValue] = useState(() => keptIn(kept, name, blank));
  /** Takes the fields that change, or a function that makes them from the latest value. */
  const change = (part: Partial<Value> | ((latest: Value) => Partial<Value>)): void => {
    const latest = keptIn(kept, name, blank);
    const next = { ...latest, ...(part instanceof Function ? part(latest) : part) };
    // Stored here, not in an effect: a sheet that closes with this change is not drawn again, so no effect would run.
    kept.set(name, next);
    setValue(next);
  };
  return [value, change] as const;
}
