import type { ReactElement } from 'react';
import { NotLoaded } from '@/components/NotLoaded';
import { useStrings } from '@/Store/useStrings';
import type { SectionProps } from '../useCase';

/**
 * Offers a retry if the hospital's profile or tax rate couldn't be loaded. No amount can be calculated without them.
 */
export function Unpriced({ at }: SectionProps): ReactElement | null {
  const { hospitalNotLoaded, gstNotLoaded } = useStrings();
  const { unpriced, askAgain } = at.facts;
  return unpriced?.hasFailed ? (
    <NotLoaded
      onRetry={askAgain}
      text={{ profile: hospitalNotLoaded, gst: gstNotLoaded }[unpriced.by]}
    />
  ) : null;
}
