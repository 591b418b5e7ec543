import { useState } from 'react';

/** Input of closed sheets and left steps, kept while the case is open. The key is the sheet's blank value. */
export type Kept = Map<object, unknown>;

/** The state of a sheet or a step that finds what was left in it when it opens again. */
export function useKept<Value extends object>(kept: Kept, blank: Value) {
  const latest = (): Value => (kept.get(blank) as Value | undefined) ?? blank;
  const [value, setValue] = useState(latest);
  const change = (part: Partial<Value>): void => {
    const next = { ...latest(), ...part };
    // At once: a sheet that closes with this change is not drawn again.
    kept.set(blank, next);
    setValue(next);
  };
  return [value, change] as const;
}
