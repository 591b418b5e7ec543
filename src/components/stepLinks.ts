import { createContext, useContext } from 'react';

interface StepLink {
  title: string;
  open: () => void;
}

const StepLinks = createContext<(key: string) => StepLink | undefined>(() => undefined);

/** Leads to the steps of the form around it, by their keys. */
export const StepLinksProvider = StepLinks.Provider;

/** Answers nothing for a step that isn't there now. */
export const useStepLinks = () => useContext(StepLinks);
