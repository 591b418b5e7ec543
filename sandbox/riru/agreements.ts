/*
 * Answers the app's questions about the terms of a care plan from one table, keyed by care plan
 * id. The lookups exported for other modules read the same table, so the GST that the app is told
 * is also the GST that `checkedGst` demands in a request. A hospital id must be sent, but the
 * terms depend on the plan alone.
 */
import * as v from 'valibot';
import { type Operations, session } from '../operations';
import { careplans } from './patients';

/** What the hospitals have agreed on with the payer of a care plan. */
interface Agreement {
  readonly properties: Readonly<Record<string, string>>;
  /**
   * Kept as text because `checkedGst` compares it with the request as text: '5' matches, '5.0' is
   * rejected.
   */
  readonly gst?: string;
  /** Patients get a letter from the payer to take home. */
  readonly hasLetters?: true;
}

const byPlan: Readonly<Record<string, Agreement>> = {
  [careplans['REVOZ-G'].careplanid]: {
    properties: {
      BackDatedDays: '3',
      'GST Applicable': 'Y',
      'Referral Applicable': 'Y',
      PatientLiabilityFlag: 'Y',
      'Bed Strength': '120',
      'DRG Enabled': 'Y',
      'Mandatory Documents': 'Y',
    },
    gst: '5',
    hasLetters: true,
  },
  [careplans['REVOZ-S'].careplanid]: {
    properties: { 'GST Applicable': 'N', 'Referral Applicable': 'N', PatientLiabilityFlag: 'N' },
  },
};

/**
 * An unknown plan or property gives an empty string, which equals neither 'Y' nor 'N'.
 */
export const agreed = (plan: string, property: string): string =>
  byPlan[plan]?.properties[property] ?? '';

export const gstOf = (plan: string): string | undefined => byPlan[plan]?.gst;

export const hasLetters = (plan: string): boolean => byPlan[plan]?.hasLetters ?? false;

export const careplanid = v.picklist(Object.values(careplans).map((plan) => plan.careplanid));
export const hospitalid = v.pipe(v.string(), v.nonEmpty());

export const agreements: Operations = {
  'POST /payer/hbp/hospital/profile/details': session(({ read }) => {
    const { careplanid: plan, hospitalid: id } = read(v.strictObject({ careplanid, hospitalid }));
    const properties = Object.entries(byPlan[plan]?.properties ?? {});
    return {
      hospitalid: id,
      propertylist: properties.map(([propertyname, propertyvalue]) => {
        return { propertyname, propertyvalue };
      }),
    };
  }),

  'POST /payer/hbp/gstdetails': session(({ read }) => {
    const gst = gstOf(read(v.strictObject({ policyid: careplanid, hospitalid })).policyid);
    // Without GST the answer is an empty list, not a row with zero per cent.
    return gst ? [{ gstpercentage: gst }] : [];
  }),
};
