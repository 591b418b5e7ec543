import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { ProblemBox } from '@/components/ProblemBox';
import type { SectionProps } from './bodies';

/** Says what a request still lacks, or opens its preview. Above it stands why nothing can be calculated, if so. */
export const PreviewFoot = ({ at }: SectionProps): ReactElement => (
  <>
    {at.problems !== '' && <ProblemBox text={at.problems} />}
    <Button disabled={Boolean(at.facts.unpriced)} onPress={at.exit} title={at.kind.exit} />
  </>
);
