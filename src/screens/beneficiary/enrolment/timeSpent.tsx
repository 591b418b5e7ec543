import { type ReactElement, useEffect, useState } from 'react';
import { AppText } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import { getTimeComponentsFromSeconds } from '@/settings/dates';

/** The time that the user has spent on a person. */
export interface TimeSpent {
  seconds: () => number;
  /** Ends the count when the person is enrolled. From then on `seconds` gives 0. */
  stop: () => void;
}

/** Counts the time that the user spends on a person. Another person starts it again. */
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

/** Shows the time spent. It is a component of its own, so that nothing else is drawn again each second. */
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
