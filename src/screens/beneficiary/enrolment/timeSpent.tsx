import { type ReactElement, useEffect, useState } from 'react';
import { AppText } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import { getTimeComponentsFromSeconds } from '@/settings/dates';

/** The time that it takes to serve a person. */
export interface TimeSpent {
  seconds: () => number;
  /** Once they have been: from then on it says 0. */
  stop: () => void;
}

/** Starts again with each person. */
export function useTimeSpent(person: string): TimeSpent {
  const [former, setFormer] = useState(person);
  const [since, setSince] = useState<number | undefined>(Date.now);
  if (person !== former) {
    setFormer(person);
    setSince(Date.now());
  }
  return {
    seconds: () => (since === undefined ? 0 : Math.floor((Date.now() - since) / 1000)),
    stop: () => setSince(undefined),
  };
}

/** Draws itself anew each second, and nothing else. */
export function TimeBadge({ time }: { time: TimeSpent }): ReactElement {
  const { timeSpentByTheUser } = useStrings();
  const [, redraw] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => redraw((count) => count + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  const [, , minutes, seconds] = getTimeComponentsFromSeconds(time.seconds()).componemts;
  return (
    <AppText align="center" kind="label" tone="quiet">
      {`${timeSpentByTheUser}: ${minutes} Min. ${seconds} Sec.`}
    </AppText>
  );
}
