import { createContext } from 'react';
import type { Identifier, Maybe } from '@/settings/records';

/** What forms take from the case that they belong to. */
interface Around {
  careplanid?: Maybe<Identifier>;
  /** The system's number for the forms of this step of a case. */
  statusid?: number;
  /** For how many days a hospital may date an admission back; empty while that isn't known. */
  backDatedDays?: string;
}

/** Where there is no case yet, there is nothing around the forms. */
export const CaseAround = createContext<Around>({});
