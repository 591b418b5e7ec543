import { useState } from 'react';
import { type AreaCascade, useAreaCascade } from '@/features/area/useAreaCascade';
import { type MobileProof, useMobileProof } from '@/features/mobileProof/useMobileProof';
import type { BenMemberRecord, Maybe } from '@/settings/records';
import type { Details, PersonDetails } from './rules';

export interface MemberDetailsForm {
  details: Details;
  area: AreaCascade;
  mobile: MobileProof;
  setPincode: (pincode: string) => void;
}

/** Adds to a person's own details how they can be reached. The record lends the family, its state and its district. */
export function useMemberDetails(
  person: PersonDetails,
  record: BenMemberRecord,
  schemecode: Maybe<string>,
): MemberDetailsForm {
  const [pincode, setPincode] = useState('');
  const area = useAreaCascade(record);
  const mobile = useMobileProof({
    familyid: record.familyId,
    statecd: area.area.state?.code ?? '00',
    schemecd: schemecode,
  });
  return {
    details: { ...person, mobile: mobile.mobile, pincode, area: area.area },
    area,
    mobile,
    setPincode,
  };
}
