import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { constantStrings } from '@/settings/buttonLabels';
import type { SectionProps } from './bodies';
import { NoRequest } from './treated';

/** There is nothing to be done with the case, unless its request came without anything in it. */
export function BackFoot({ at }: SectionProps): ReactElement {
  const { basis } = at.facts;
  return (
    <>
      {basis && !basis.requestid && <NoRequest at={at} />}
      <Button kind="outline" onPress={useNavigation().goBack} title={constantStrings.back} />
    </>
  );
}
