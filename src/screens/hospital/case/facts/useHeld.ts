import { useState } from 'react';

/**
 * The last answer, while the next one is on its way and after it has failed: the query library ends its own placeholder
 * there, and files would vanish from the screen and, by the next draft, from the server.
 */
export function useHeld<Answer>(answer: Answer | undefined): Answer | undefined {
  const [held, setHeld] = useState(answer);
  if (answer !== undefined && answer !== held) {
    setHeld(answer);
  }
  return answer ?? held;
}
