import dayjs from 'dayjs';
import * as v from 'valibot';
import { type Operations, session } from '../operations';

const daysAgo = (days: number): string => dayjs().subtract(days, 'day').format('DD/MM/YYYY');

const centres = [
  ['Wellness Centre Wai', '8801'],
  ['Wellness Centre Satara City', '8802'],
  ['Wellness Centre Panchgani', '8803'],
] as const;

const component = (kind: string, name: string, code: string, remarks: string) => ({
  ref_comp: kind,
  ref_comp_details: name,
  ref_comp_details_code: code,
  ref_comp_remarks: remarks,
  ref_comp_validTo: daysAgo(-30),
});

const [first] = centres;

/** The referrals, by their number. */
const known: Readonly<Record<string, object>> = {
  WC260417: {
    referral_Id: 'WC260417',
    beneficiary_Details: { dispensary_name: first[0], dispensary_code: first[1] },
    results: [
      {
        ref_date: daysAgo(9),
        referral_type: 'IPD',
        cghs_doctor: 'Dr. Meghana Joshi',
        ref_hospital_name: 'Krishnamai Rural Hospital, Wai',
        ref_remarks: 'Pain in the upper abdomen for two months',
        component: [
          component('Consultation', 'General Surgery', 'CON12', 'For an operation'),
          component('Investigation', 'Ultrasound of the abdomen', 'INV31', 'Fasting'),
        ],
      },
    ],
  },
  WC260533: {
    referral_Id: 'WC260533',
    beneficiary_Details: { dispensary_name: 'Wellness Centre Karad', dispensary_code: '8899' },
    results: [
      {
        ref_date: daysAgo(5),
        referral_type: 'OPD',
        cghs_doctor: 'Dr. Vinod Salvi',
        ref_hospital_name: 'Krishnamai Rural Hospital, Wai',
        ref_remarks: '',
        component: [component('Consultation', 'Cardiology', 'CON14', 'Chest pain')],
      },
    ],
  },
};

export const referrals: Operations = {
  'POST /provider/referral/api/getWellnessCenterDtls': session(({ read }) => {
    read(v.strictObject({ city: v.null() }));
    return centres.map(([hosp_name, hosp_id]) => ({ hosp_name, hosp_id }));
  }),

  /** The answer is an empty record if there is no such referral. */
  'POST /provider/referral/api/getRefferralDetails': session(
    ({ text }) => known[text('referral_Id').trim().toUpperCase()] ?? {},
  ),
};

/** The numbers to type into a referral, each with what is found. */
export const referralNumbers: readonly (readonly [number: string, what: string])[] = [
  ['WC260417', 'a referral with two components'],
  ['WC260533', 'a referral by a centre that is not on the list'],
];
