/** How long one slice may hold the script thread: half a frame, so that the screen keeps drawing. */
export const SLICE = 8;

/** Lets touches, timers and drawing have their turn. */
export const pause = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));

/** For work that is longer than a slice: it asks now and then whether `isOver`, and awaits `next`. */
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
