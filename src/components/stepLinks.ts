import { createContext, useContext } from 'react';

interface StepLink {
  title: string;
  open: () => void;
}

const StepLinks = createContext<(key: string) => StepLink | undefined>(() => undefined);

/** Gives the components inside it a link to each step of the form. */
export const StepLinksProvider = StepLinks.Provider;

/** Gives a function that finds the link to a step by its key. If the form has no such step now, it gives undefined. */
export const useStepLinks = () => useContext(StepLinks);
