import { useLayoutEffect, useRef } from 'react';

const REST = 500;

/** When a row was last removed from any list. */
let goneAt = Number.NEGATIVE_INFINITY;

/**
 * Protects the delete buttons of a list against a second tap. When a row is removed, the next row moves under the
 * finger, and a second tap would remove that one too. So the buttons do nothing for a moment. The moment begins when
 * the shorter list is drawn, because a slow phone may need long to draw it.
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
