import type { ReferralLookupResult, WellnessCenter } from '@/services/replies/caseReplies';
import { emptyOrNullCheck, entriesOf, isSameId, recordOf } from '@/settings/helpers';
import type { Referral } from './request';

export interface ReferralForm {
  /** The referral as it is sent with the request. */
  readonly details: Referral;
  /** The servers have found the referral by its number. */
  readonly isFound: boolean;
  /** The centre that sent the patient, as the servers name it in a referral that was found. */
  readonly sender: ReferralLookupResult['beneficiary_Details'];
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
  sender: undefined,
};

const same = <Text extends string>(text: Text) => ({ label: text, value: text });
export const referralWays = [same('Manual'), same('e-Referral')] as const;
export const referralTypes = ['IPD Consultation', 'OPD Consultation'] as const;

/**
 * Switches between typing a referral and looking it up. This empties the form, because what was typed for one referral
 * may be wrong for the other.
 */
export const toldBy = (now: ReferralForm, way: string): ReferralForm =>
  way === now.details.referralflag
    ? now
    : { ...noReferral, details: { ...noReferral.details, referralflag: way } };

/**
 * Changes the number of the referral. If the servers have found a referral by the old number, its details go, because
 * they would go out under the new number.
 */
export function withNumber(now: ReferralForm, referralnumber: string): ReferralForm {
  const { referralflag, referralnumber: former } = now.details;
  return now.isFound && referralnumber !== former
    ? { ...noReferral, details: { ...noReferral.details, referralflag, referralnumber } }
    : { ...now, details: { ...now.details, referralnumber } };
}

/** Whether only “Manual” or “e-Referral” is chosen, and every field below that is empty. */
export const hasOnlyWay = ({ details }: ReferralForm): boolean =>
  Object.entries({ ...details, referralflag: undefined }).every(
    ([name, value]) => value === noReferral.details[name as keyof Referral],
  );

/**
 * Fills the form with a referral that the servers found. If the app doesn't offer its type, the form keeps the type
 * that it had.
 */
export function withFound(
  { details }: ReferralForm,
  { referral_Id, beneficiary_Details, results }: ReferralLookupResult,
): ReferralForm {
  const [first] = entriesOf(results);
  const type = first?.referral_type;
  return {
    details: {
      ...details,
      referralnumber: String(referral_Id || details.referralnumber),
      dateofreferral: first?.ref_date ?? '',
      // An empty text would match every type.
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

/**
 * Adds the centre that sent the patient, once the list of centres is loaded. A centre that the clerk has chosen stays.
 */
export function atCenter(form: ReferralForm, centers: readonly WellnessCenter[]): ReferralForm {
  const { dispensary_name: name, dispensary_code: code } = recordOf(form.sender);
  const center = centers.find(
    ({ hosp_name, hosp_id }) =>
      // A referral without a centre must not match a centre without an id.
      emptyOrNullCheck(code, undefined) !== undefined &&
      hosp_name?.includes(name ?? '') &&
      isSameId(hosp_id, code),
  );
  const hospitalname = form.details.hospitalname ?? center?.hosp_name;
  return { ...form, details: { ...form.details, hospitalname } };
}
