import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { constantStrings } from '@/settings/buttonLabels';
import type { SectionProps } from '../useCase';
import { NoRequest } from './treated';

/** The foot of a read-only case leads back. If the stored request came empty, the foot offers a retry too. */
export function BackFoot({ at }: SectionProps): ReactElement {
  const { basis } = at.facts;
  return (
    <>
      {basis && !basis.requestid && <NoRequest at={at} />}
      <Button kind="outline" onPress={useNavigation().goBack} title={constantStrings.back} />
    </>
  );
}
