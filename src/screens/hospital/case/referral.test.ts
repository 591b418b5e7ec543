/*
 * Takes a referral form through its changes: choosing a way, filling in a referral that was found,
 * adding its centre and changing its number. The tests chain these steps and share two fixtures,
 * an empty form with its way chosen and a full reply. `withFound` only remembers the sender, so
 * `atCenter` has to run after it before the centre's name appears.
 */
import { atCenter, hasOnlyWay, noReferral, toldBy, withFound, withNumber } from './referral';

const centers = [
  { hosp_name: 'Wellness Centre, Baner', hosp_id: 11 },
  { hosp_name: 'Wellness Centre, Kothrud', hosp_id: 12 },
];
const asked = toldBy(noReferral, 'e-Referral');
/**
 * The code is the text '12' while the list holds the number 12, so the match must not depend on
 * the type of the id. 'OPD' is part of 'OPD Consultation', which is how the form finds its own
 * name for the type.
 */
const found = {
  referral_Id: 'R-1',
  beneficiary_Details: { dispensary_name: 'Kothrud', dispensary_code: '12' },
  results: [
    {
      ref_date: '02/05/2025',
      referral_type: 'OPD',
      cghs_doctor: 'Dr. Sen',
      ref_hospital_name: 'District Hospital, Pune',
      ref_remarks: 'Urgent',
      component: [{ ref_comp: 'X-ray' }],
    },
  ],
};

test('a referral that is found fills the form, and its centre follows when the list of centres is loaded', () => {
  const filled = withFound(asked, found);
  expect(atCenter(filled, []).details.hospitalname).toBeUndefined();
  expect(atCenter(filled, centers)).toMatchObject({
    isFound: true,
    details: {
      referralflag: 'e-Referral',
      referralnumber: 'R-1',
      hospitalname: 'Wellness Centre, Kothrud',
      dateofreferral: '02/05/2025',
      referralType: 'OPD Consultation',
      remarks: 'Urgent',
      endorsementby: 'Dr. Sen',
      endorsementhospital: 'District Hospital, Pune',
      componentdetails: [{ ref_comp: 'X-ray' }],
      attachments: null,
    },
  });
  const chosen = { ...filled, details: { ...filled.details, hospitalname: 'Another' } };
  expect(atCenter(chosen, centers).details.hospitalname).toBe('Another');
});

test('fields that the servers leave out, and a centre that is not on the list, stay empty', () => {
  const stranger = { dispensary_name: 'Kothrud', dispensary_code: '13' };
  // If the sender has no code, this centre's missing id could pass for it. The check of the code
  // in `atCenter` keeps it out.
  const withoutId = { hosp_name: 'Wellness Centre, Aundh' };
  for (const sender of [stranger, '' as const, null]) {
    const filled = withFound(asked, {
      referral_Id: 'R-2',
      beneficiary_Details: sender,
      results: '',
    });
    const { details } = atCenter(filled, [withoutId, ...centers]);
    expect(details).toEqual({ ...asked.details, referralnumber: 'R-2' });
  }
});

test.each([
  ['another number drops the details of the referral that was found', true, 'R-2', asked],
  ['the same number keeps them', true, 'R-1', withFound(asked, found)],
  ['a typed referral keeps its details', false, 'R-2', withFound(asked, found)],
])('%s', (_, isFound, referralnumber, { details }) => {
  // Only `isFound` is overridden, so the third case differs from the first in this flag alone.
  const now = { ...withFound(asked, found), isFound };
  expect(withNumber(now, referralnumber).details).toEqual({ ...details, referralnumber });
});

test('without its number, a referral that was found is gone', () => {
  expect(hasOnlyWay(withNumber(withFound(asked, found), ''))).toBe(true);
});

test('switching between typing and looking up empties the form, choosing the same way again does not', () => {
  const filled = withFound(asked, found);
  // `toBe` requires the same object, not just an equal one.
  expect(toldBy(filled, 'e-Referral')).toBe(filled);
  expect(toldBy(filled, 'Manual')).toEqual(toldBy(noReferral, 'Manual'));
});
