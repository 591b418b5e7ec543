import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { ProblemList } from '@/components/ProblemList';
import type { SectionProps } from '../useCase';

/**
 * A button that opens the preview, or lists what the request still lacks. It is off while no amount can be calculated.
 */
export const PreviewFoot = ({ at }: SectionProps): ReactElement => (
  <>
    <ProblemList problems={at.problems} />
    <Button disabled={Boolean(at.facts.unpriced)} onPress={at.exit} title={at.kind.exit} />
  </>
);
