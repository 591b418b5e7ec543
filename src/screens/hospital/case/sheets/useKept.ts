import { useState } from 'react';

/**
 * What was typed into sheets and steps that are closed now, kept while the case is open. The key is the blank value of
 * the sheet or step.
 */
export type Kept = Map<object, unknown>;

/** Like `useState`, but a sheet or a step that opens again still has what was typed there. */
export function useKept<Value extends object>(kept: Kept, blank: Value) {
  const latest = (): Value => (kept.get(blank) as Value | undefined) ?? blank;
  const [value, setValue] = useState(latest);
  const change = (part: Partial<Value>): void => {
    const next = { ...latest(), ...part };
    // Stored here, not in an effect: a sheet that closes with this change is not drawn again, so no effect would run.
    kept.set(blank, next);
    setValue(next);
  };
  return [value, change] as const;
}
