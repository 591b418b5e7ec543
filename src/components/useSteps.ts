import { useState } from 'react';
import { settleBoxes } from './fields/openBoxes';

export interface Step {
  /** By which it is known: its place changes as others come and go. */
  key: string;
  title: string;
  /** It shows as soon as it joins the others: somebody has just asked for it. */
  opensItself?: boolean;
}

export interface Steps {
  all: readonly Step[];
  /** Undefined while there are none. */
  current: Step | undefined;
  /** Counted from 0. */
  place: number;
  /** The keys of those that were left before. */
  covered: readonly string[];
  /** Stays where a box refuses what was typed. */
  go: (by: number) => void;
}

interface Start {
  /** Those before it count as left. */
  first?: string;
  /** All count as left before. */
  isAllCovered?: boolean;
}

/** Leads through the steps of a long form. If the one that is shown goes, the one before it shows. */
export function useSteps(all: readonly Step[], start: Start = {}): Steps {
  const keys = all.map(({ key }) => key);
  const [former, setFormer] = useState(keys);
  const [shown, setShown] = useState(start.first ?? keys[0]);
  const [covered, setCovered] = useState<readonly string[]>([]);
  if (keys.join('\n') !== former.join('\n')) {
    setFormer(keys);
    const asked = all.find(({ key, opensItself }) => opensItself && !former.includes(key));
    if (asked) {
      setShown(asked.key);
    } else if (shown === undefined || !keys.includes(shown)) {
      const before = former.slice(0, Math.max(0, former.indexOf(shown ?? '')));
      setShown(before.filter((key) => keys.includes(key)).at(-1) ?? keys[0]);
    }
  }
  const place = Math.max(0, keys.indexOf(shown ?? ''));
  const before = keys.slice(0, Math.max(0, keys.indexOf(start.first ?? '')));
  return {
    all,
    current: all[place],
    place,
    covered: start.isAllCovered ? keys : [...new Set([...before, ...covered])],
    go: (by) => {
      const next = keys[place + by];
      if (shown !== undefined && next !== undefined && settleBoxes()) {
        setCovered([...new Set([...covered, shown])]);
        setShown(next);
      }
    },
  };
}
