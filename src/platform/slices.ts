/**
 * The milliseconds for which one slice of a long calculation may hold the script thread. This is half a frame, so that
 * the screen keeps drawing.
 */
export const SLICE = 8;

/** Waits until touches, timers and drawing have had their turn. */
export const pause = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));

/**
 * Splits a long calculation into slices. The calculation asks now and then whether the slice `isOver`, and then awaits
 * `next`.
 */
export function startSlice() {
  let since = Date.now();
  return {
    isOver: (): boolean => Date.now() - since >= SLICE,
    async next(): Promise<void> {
      await pause();
      since = Date.now();
    },
  };
}
