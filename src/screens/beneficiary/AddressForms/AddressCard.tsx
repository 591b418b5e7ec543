import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { PincodeField } from '@/components/fields/PincodeField';
import { AreaFields } from '@/features/area/AreaFields';
import type { AreaCascade } from '@/features/area/useAreaCascade';

interface Props {
  cascade: AreaCascade;
  pincode: string;
  setPincode: (pincode: string) => void;
}

export const addressTitle = 'Address Details';

/** The fields for the address of the family. */
export function AddressCard({ cascade, pincode, setPincode }: Props): ReactElement {
  return (
    <Card title={addressTitle}>
      <AreaFields {...cascade} kindTitle="Location Type" levels={['state', 'district', 'kind']} />
      <PincodeField pincode={pincode} setPincode={setPincode} />
      <AreaFields {...cascade} isOutside={false} levels={['block', 'village']} />
    </Card>
  );
}
