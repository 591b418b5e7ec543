import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { ProblemList } from '@/components/ProblemList';
import type { SectionProps } from '../useCase';

/** Says what a request still lacks, or opens its preview. Above it stands why nothing can be calculated, if so. */
export const PreviewFoot = ({ at }: SectionProps): ReactElement => (
  <>
    <ProblemList problems={at.problems} />
    <Button disabled={Boolean(at.facts.unpriced)} onPress={at.exit} title={at.kind.exit} />
  </>
);
