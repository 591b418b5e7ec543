import { useState } from 'react';
import { settleBoxes } from './fields/openBoxes';

export interface Step {
  /** Identifies the step. Its place can't do that, because steps before it may be added or removed. */
  key: string;
  title: string;
  /** Opens the step as soon as it is added, because the person has just asked for it. */
  opensItself?: boolean;
}

export interface Steps {
  all: readonly Step[];
  /** Undefined while there are no steps. */
  current: Step | undefined;
  /** Counted from 0. */
  place: number;
  /** The keys of the steps that the person has already been through. */
  covered: readonly string[];
  /**
   * Shows another step, unless a box refuses what was typed. On the way forward, the first step that may not be left
   * yet shows instead.
   */
  open: (key: string) => void;
  /** Whether all steps may be left. If not, the first one that may not be left shows. */
  mayEnd: () => boolean;
}

interface Start {
  /** The key of the step that shows first. The steps before it count as covered. */
  first?: string;
  /** All steps count as covered from the start. */
  isAllCovered?: boolean;
}

/**
 * Leads through the steps of a long form. If the shown step is removed, the one before it shows. `mayLeave` has to tell
 * the person why it refuses. Otherwise the button would seem to do nothing.
 */
export function useSteps(
  all: readonly Step[],
  start: Start = {},
  mayLeave: (key: string) => boolean = () => true,
): Steps {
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
  const show = (key: string): void => {
    if (shown !== undefined && key !== shown) {
      setCovered([...new Set([...covered, shown])]);
      setShown(key);
    }
  };
  /** The first step before the place `end` that may not be left yet. */
  const openBefore = (end: number): string | undefined =>
    keys.slice(0, end).find((key) => !mayLeave(key));
  return {
    all,
    current: all[place],
    place,
    covered: start.isAllCovered ? keys : [...new Set([...before, ...covered])],
    open: (key) => {
      const target = keys.indexOf(key);
      if (target !== -1 && target !== place && settleBoxes()) {
        show((target > place ? openBefore(target) : undefined) ?? key);
      }
    },
    mayEnd: () => {
      const open = openBefore(keys.length);
      if (open !== undefined) {
        show(open);
      }
      return open === undefined;
    },
  };
}
