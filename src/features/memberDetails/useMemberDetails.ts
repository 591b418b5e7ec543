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
  /** Where the person lives, as far as it is known. */
  home: Home;
  /**
   * The options for the mobile number. The state of `limit` is left out here, because it comes from the address in the
   * form.
   */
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

/** Completes a person's own details with their mobile number, their category and their address. */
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
