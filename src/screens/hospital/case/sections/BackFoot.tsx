import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { constantStrings } from '@/settings/buttonLabels';

/** There is nothing to be done with the case. */
export const BackFoot = (): ReactElement => (
  <Button kind="outline" onPress={useNavigation().goBack} title={constantStrings.back} />
);
