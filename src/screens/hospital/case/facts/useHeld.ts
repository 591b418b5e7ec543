import { useState } from 'react';

/**
 * Keeps the last answer during a reload and after a failed one. The query library drops it then: files would vanish from
 * the screen and from the next draft.
 */
export function useHeld<Answer>(answer: Answer | undefined): Answer | undefined {
  const [held, setHeld] = useState(answer);
  if (answer !== undefined && answer !== held) {
    setHeld(answer);
  }
  return answer ?? held;
}
