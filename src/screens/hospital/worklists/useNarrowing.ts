import { useState } from 'react';
import type { CaseRecord } from '@/services/replies/hospitalReplies';
import { narrowed, type Wanted } from './rules';

/**
 * Shows only the cases of a page that match a text or lie between two days, whichever the clerk gave last. A new page
 * shows all its cases until the clerk searches again.
 */
export function useNarrowing(cases: readonly CaseRecord[]) {
  const [text, setText] = useState('');
  const [wanted, setWanted] = useState<{ among: readonly CaseRecord[]; by: Wanted }>();
  const by = wanted?.among === cases ? wanted.by : undefined;
  return {
    shown: by ? narrowed(cases, by) : cases,
    text,
    /** The text for which the shown cases were found. */
    foundFor: by && 'text' in by ? by.text : '',
    search: (next: string) => {
      setText(next);
      setWanted({ among: cases, by: { text: next } });
    },
    keepDays: (from: string | null, to: string | null) =>
      setWanted({ among: cases, by: { from, to } }),
  };
}
