import { useState } from 'react';

/**
 * What was typed into sheets that are closed and opened on steps that are left, by what they show when nothing is; as long as
 * the case is open.
 */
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
