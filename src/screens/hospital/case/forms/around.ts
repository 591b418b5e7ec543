import { createContext } from 'react';
import type { Identifier, Maybe } from '@/settings/records';

/** What a form needs to know of its case. */
interface Around {
  careplanid?: Maybe<Identifier>;
  /** The servers' number for this step of a case (see `statuses.ts`). */
  statusid?: number;
  /** By how many days a hospital may date an admission back. It is empty while this isn't known. */
  backDatedDays?: string;
}

/**
 * What the forms on a screen need to know of their case. It is empty while a patient is being registered, because there
 * is no case yet.
 */
export const CaseAround = createContext<Around>({});
