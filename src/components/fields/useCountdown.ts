import { useEffect, useState } from 'react';

const SECOND = 1000;

/** The seconds that are left of a wait, and a function that starts a new wait. */
export function useCountdown(seconds: number): [left: number, restart: (seconds: number) => void] {
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    if (left <= 0) {
      return;
    }
    const since = Date.now();
    // Timers stop while the app is in the background, so the clock tells how much time has really passed.
    const timer = setTimeout(() => {
      const passed = Math.max(1, Math.round((Date.now() - since) / SECOND));
      setLeft(Math.max(0, left - passed));
    }, SECOND);
    return () => clearTimeout(timer);
  }, [left]);
  return [left, setLeft];
}
