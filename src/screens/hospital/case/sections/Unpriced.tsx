import type { ReactElement } from 'react';
import { NotLoaded } from '@/components/NotLoaded';
import { useStrings } from '@/Store/useStrings';
import type { SectionProps } from '../useCase';

/** Prices depend on the hospital's profile and tax rate: if they can't be loaded, no amount is calculated. */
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
