import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { MissingInfo, useMissing } from '@/components/fields/MissingInfo';
import { PincodeField } from '@/components/fields/PincodeField';
import { AreaFields } from '@/features/area/AreaFields';
import type { AreaCascade } from '@/features/area/useAreaCascade';
import { addressGaps } from '@/features/memberDetails/rules';

interface Props {
  cascade: AreaCascade;
  pincode: string;
  setPincode: (pincode: string) => void;
}

/** Where the family lives. Nothing waits for it, so it says itself what would go out incomplete. */
export function AddressCard({ cascade, pincode, setPincode }: Props): ReactElement {
  const missing = useMissing(addressGaps, { area: cascade.area, pincode });
  return (
    <Card title="Address Details">
      <AreaFields {...cascade} kindTitle="Location Type" levels={['state', 'district', 'kind']} />
      <PincodeField pincode={pincode} setPincode={setPincode} />
      <AreaFields {...cascade} isOutside={false} levels={['block', 'village']} />
      <MissingInfo missing={missing} />
    </Card>
  );
}
