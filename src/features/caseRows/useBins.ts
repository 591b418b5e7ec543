import { useLayoutEffect, useRef } from 'react';

const REST = 500;

/** When a row last went, from any list of the screen. */
let goneAt = Number.NEGATIVE_INFINITY;

/**
 * Once a row has gone, another one lies under the finger, which may tap again: no bin answers for a moment. It begins with
 * what is drawn, since a slow phone may take longer than that from the tap to the shorter list.
 */
export function useBins(rows: number): (remove: () => void) => void {
  const before = useRef(rows);
  useLayoutEffect(() => {
    if (rows < before.current) {
      goneAt = performance.now();
    }
    before.current = rows;
  }, [rows]);
  return (remove) => {
    if (performance.now() - goneAt >= REST) {
      remove();
    }
  };
}
