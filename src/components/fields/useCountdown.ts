import { useEffect, useState } from 'react';

const SECOND = 1000;

/** The seconds left of a wait, and what starts it again with another number of them. */
export function useCountdown(seconds: number): [left: number, restart: (seconds: number) => void] {
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    if (left <= 0) {
      return;
    }
    const since = Date.now();
    // Timers stand still while the app is in the background, so the clock tells how much has really passed.
    const timer = setTimeout(() => {
      const passed = Math.max(1, Math.round((Date.now() - since) / SECOND));
      setLeft(Math.max(0, left - passed));
    }, SECOND);
    return () => clearTimeout(timer);
  }, [left]);
  return [left, setLeft];
}
