import { useEffect, useRef } from 'react';

/**
 * Gives the last answer while there is no newer one. Otherwise files would vanish from the screen and from the next
 * draft: the query library drops an answer as soon as the key changes, and its `keepPreviousData` ends when the next
 * answer fails.
 */
export function useHeld<Answer>(answer: Answer | undefined): Answer | undefined {
  const held = useRef(answer);
  // React may draw a component without showing the result, so only an answer that has reached the screen is kept.
  useEffect(() => {
    if (answer !== undefined) {
      held.current = answer;
    }
  });
  return answer === undefined ? held.current : answer;
}
