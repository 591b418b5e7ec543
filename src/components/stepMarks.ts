export interface Progress {
  totalTabs: number;
  /** Counted from 0. */
  currentTab: number;
  /** The places of the steps that the person has already been through. */
  coverTabs?: readonly number[] | undefined;
  isAllCovered?: boolean | undefined;
}

export interface StepMark {
  dot: 'now' | 'done' | 'ahead';
  /** The bar between this step and the next one. */
  bar: 'full' | 'half' | 'empty';
}

/** The marks for the steps of a form, in order. A single step needs no marks. */
export function stepMarks({
  totalTabs,
  currentTab,
  coverTabs = [],
  isAllCovered = false,
}: Progress): StepMark[] {
  if (!(totalTabs > 1)) {
    return [];
  }
  return Array.from({ length: totalTabs }, (_, step) => {
    const done = isAllCovered || coverTabs.includes(step);
    const leadsHere = step === currentTab - 1;
    if (step === currentTab) {
      return { dot: 'now', bar: done ? 'full' : 'half' };
    }
    return { dot: done ? 'done' : 'ahead', bar: done || leadsHere ? 'full' : 'empty' };
  });
}
