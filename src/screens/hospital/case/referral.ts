import type { ReferralLookupResult, WellnessCenter } from '@/services/replies/caseReplies';
import { emptyOrNullCheck, entriesOf, isSameId, recordOf } from '@/settings/helpers';
import type { Referral } from './request';

export interface ReferralForm {
  /** As it goes out with the request. */
  readonly details: Referral;
  /** The servers know it by its number. */
  readonly isFound: boolean;
  /** The centre of one that was found, as the servers name it there. */
  readonly sender?: ReferralLookupResult['beneficiary_Details'];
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

/** What is found fills the form. A type that isn't offered here leaves its field as it is. */
export function withFound(
  { details }: ReferralForm,
  { referral_Id, beneficiary_Details, results }: ReferralLookupResult,
): ReferralForm {
  const [first] = entriesOf(results);
  const type = first?.referral_type;
  return {
    details: {
      ...details,
      referralnumber: String(referral_Id ?? ''),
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
    sender: beneficiary_Details,
  };
}

/** With the centre of a referral that was found, once it is on the list, unless the person has chosen one. */
export function atCenter(form: ReferralForm, centers: readonly WellnessCenter[]): ReferralForm {
  const { dispensary_name: name, dispensary_code: code } = recordOf(form.sender);
  const center = centers.find(
    ({ hosp_name, hosp_id }) =>
      // One that isn't named must not be taken for another without an id.
      emptyOrNullCheck(code, undefined) !== undefined &&
      hosp_name?.includes(name ?? '') &&
      isSameId(hosp_id, code),
  );
  const hospitalname = form.details.hospitalname ?? center?.hosp_name;
  return { ...form, details: { ...form.details, hospitalname } };
}
