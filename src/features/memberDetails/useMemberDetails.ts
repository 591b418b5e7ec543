import { useState } from 'react';
import { type AreaCascade, type Home, useAreaCascade } from '@/features/area/useAreaCascade';
import {
  type MobileOptions,
  type MobileProof,
  useMobileProof,
} from '@/features/mobileProof/useMobileProof';
import type { FamilyLimit } from '@/services/kwyx';
import type { Category } from '@/services/replies/enrolmentReplies';
import type { Details, PersonDetails } from './rules';

export interface Reach {
  /** Where they live, as far as it is known. */
  home: Home;
  /** Their state completes the limit. */
  phone?: Omit<MobileOptions, 'limit'> & {
    limit?: Pick<FamilyLimit, 'familyid' | 'schemecd'>;
  };
  asksCategory?: boolean;
}

export interface MemberDetailsForm {
  details: Details;
  area: AreaCascade;
  mobile: MobileProof;
  setPincode: (pincode: string) => void;
  setCategory: (category: Category) => void;
}

/** Adds to a person's own details how they can be reached. */
export function useMemberDetails(
  person: PersonDetails,
  { home, phone: { limit, ...phone } = {}, asksCategory = false }: Reach,
): MemberDetailsForm {
  const [pincode, setPincode] = useState('');
  const [category, setCategory] = useState<Category | null>(null);
  const area = useAreaCascade(home);
  const mobile = useMobileProof({
    ...phone,
    ...(limit && { limit: { ...limit, statecd: area.area.state?.code ?? '00' } }),
  });
  return {
    details: {
      ...person,
      mobile: mobile.mobile,
      ...(asksCategory && { category }),
      pincode,
      area: area.area,
    },
    area,
    mobile,
    setPincode,
    setCategory,
  };
}
