/*
 * Checks that `factsOf` gives the same seven lines whether details are absent, null or empty.
 */
import { factsOf } from './patients';

test('a missing detail reads "NA", however the server leaves it out', () => {
  const values = (patient: Parameters<typeof factsOf>[0]) =>
    factsOf(patient).map(({ label, value }) => `${label}: ${value}`);
  // `Mobile` is left out because its label can change with the contact's type.
  const missing = ['Address', 'District', 'State', 'Programme ID', 'Careplan', 'ZAZIZ Number'].map(
    (label) => `${label}: NA`,
  );
  expect(values({ communicationcontact: null })).toEqual(['Mobile: NA', ...missing]);
  const emptied = { permanentcontact: '', permanentaddress: '', careplan: '' } as const;
  expect(values(emptied)).toEqual(['Mobile: NA', ...missing]);
  // The word "na" counts as no number, yet the contact's type still names the line: `Phone: NA`.
  expect(
    values({
      communicationcontact: null,
      permanentcontact: { type: 'Phone', contactnumber: 'na' },
      permanentaddress: { district: null },
      careplan: [],
      kovaeid: '',
    }),
  ).toEqual(['Phone: NA', ...missing]);
});
