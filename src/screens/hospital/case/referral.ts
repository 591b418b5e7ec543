import type { ReferralLookupResult, WellnessCenter } from '@/services/caseReplies';
import { emptyOrNullCheck, entriesOf, isSameId, recordOf } from '@/settings/helpers';
import type { Referral } from './request';

export interface ReferralForm {
  /** As it goes out with the request. */
  readonly details: Referral;
  /** The servers know it by its number. */
  readonly isFound: boolean;
}

export const noReferral: ReferralForm = {
  details: {
    referralflag: undefined,
    referralnumber: '',
    hospitalname: undefined,
    dateofreferral: '',
    referralType: undefined,
    remarks: '',
    endorsementby: '',
    endorsementhospital: '',
    componentdetails: null,
    attachments: null,
  },
  isFound: false,
};

const same = <Text extends string>(text: Text) => ({ label: text, value: text });
export const referralWays = [same('Manual'), same('e-Referral')] as const;
export const referralTypes = ['IPD Consultation', 'OPD Consultation'] as const;

/** The other way of telling starts anew: what was typed for one may be wrong for the other. */
export const toldBy = (now: ReferralForm, way: string): ReferralForm =>
  way === now.details.referralflag
    ? now
    : { ...noReferral, details: { ...noReferral.details, referralflag: way } };

/** What is found fills the form. A centre or a type that isn't offered here leaves its field as it is. */
export function withFound(
  { details }: ReferralForm,
  { referral_Id, beneficiary_Details, results }: ReferralLookupResult,
  centers: readonly WellnessCenter[],
): ReferralForm {
  const [first] = entriesOf(results);
  const { dispensary_name: name, dispensary_code: code } = recordOf(beneficiary_Details);
  const center = centers.find(
    ({ hosp_name, hosp_id }) =>
      // One that isn't named must not be taken for another without an id.
      emptyOrNullCheck(code, undefined) !== undefined &&
      hosp_name?.includes(name ?? '') &&
      isSameId(hosp_id, code),
  );
  const type = first?.referral_type;
  return {
    details: {
      ...details,
      referralnumber: String(referral_Id ?? ''),
      hospitalname: center?.hosp_name ?? details.hospitalname,
      dateofreferral: first?.ref_date ?? '',
      // Every type would contain an empty text.
      referralType:
        referralTypes.find((each) => type && each.includes(type)) ?? details.referralType,
      remarks: first?.ref_remarks ?? '',
      endorsementby: first?.cghs_doctor ?? '',
      endorsementhospital: first?.ref_hospital_name ?? '',
      componentdetails: first?.component ?? null,
    },
    isFound: true,
  };
}
