/*
 * Checks the two forms in which a claim is sent: the first claim of a case and the answer to a
 * query. Both are built from one stored claim and one request, whose rows and remarks come out of
 * the edits reducer, so the tests cover the way from a stored record to the sent fields. The
 * amounts in the fixtures differ on purpose, to show which of them wins.
 */
import { nothing, reduce } from '../edits';
import { answeredClaim, claimRecord, firstClaim } from './claimRequest';

const claim = {
  requestid: 'CL1000',
  isenhancedorresubmitted: 'R',
  implants: [{ id: 'I1', display: 'Knee', attachments: { attachmentname: 'sticker.pdf' } }],
  investigations: [{ id: '1' }],
  drugsandconsumables: [],
  remarks: 'Granted',
};
const proof = { attachmentname: 'x-ray.pdf', attachmentcontent: 'data:application/pdf;base64,JV' };
/**
 * Investigation 2 has no file and 3 has one, so the first claim drops 2 and keeps 3. Investigation
 * 1 has no file either, but it stays because it was stored.
 */
const added = ['2', '3'].map((id) => ({ id, attachments: id === '3' ? proof : null }));
/**
 * The stored claim is restored as the starting value, before the two investigations are added to
 * its rows.
 */
const { rows, remarks } = added.reduce(
  (edits, record) => reduce(edits, { type: 'add', list: 'investigations', record }),
  reduce(nothing, { type: 'restore', stored: claim }),
);
const request = {
  registrationid: '1000',
  person: { newborn: 'N', registrationdate: '01/02/2026', careplan: { payername: 'Agency' } },
  rows,
  remarks,
  amount: { totalamount: '900.00', claimedamount: '900.00' },
  claimedamount: '850.5',
  admission: { admissiondate: '01/02/2026', surgerydate: null, admissiontype: 'Planned' },
};
const group = (groupid: number, fieldid: number, value: string) => ({
  groupid,
  subfields: [{ fieldid, value }],
});
const papers = (...groups: ReturnType<typeof group>[]) => [{ formid: 100022, groups }];

test('a claim is sent with its implants, but without added investigations that have no file', () => {
  const sent = firstClaim(request, claim, papers(group(1, 103012, 'B-17')));
  expect(sent).toMatchObject({
    ...{ requestid: 'R', isenhancedorresubmitted: 'N', casenumber: '1000', remarks: 'Granted' },
    ...{ implants: claim.implants, investigations: [{ id: '1' }, { id: '3' }] },
    amount: { totalamount: '900.00', claimedamount: '850.5' },
    ...{ admissiondate: '01/02/2026', surgerydate: null, admissiontype: 'P' },
    ...{ drugsandconsumables: null, hospBillNumber: 'B-17', registrationdate: '01/02/2026' },
    encounter: { payername: 'Agency', newBornflag: 'N' },
  });
  // `toMatchObject` ignores extra fields and their order. This compares the first 16 keys with
  // those of `claimRecord`, in order, because the fields of a first claim alone must come after
  // them.
  expect(Object.keys(sent).slice(0, 16)).toEqual(
    Object.keys(claimRecord({ ...request, requestid: 'R', isenhancedorresubmitted: 'N' })),
  );
});

test('the bill number is read from the first group of the form only', () => {
  // The bill number is in the second group, so the search in the first one finds nothing and gives
  // an empty text.
  const forms = papers(group(1, 1, 'x'), group(2, 103012, 'B-17'));
  expect(firstClaim(request, claim, forms).hospBillNumber).toBe('');
});

test('a queried claim goes back with its stored amount and mode', () => {
  const amount = { totalamount: '900.00', claimedamount: 850.5 };
  const sent = answeredClaim(request, { ...claim, amount });
  expect(sent).toMatchObject({
    ...{ requestid: 'R', isenhancedorresubmitted: 'R', remarks: 'Granted' },
    amount: { totalamount: '900.00', claimedamount: '850.5' },
  });
  expect(sent.encounter).not.toHaveProperty('payername');
  expect(Object.keys(sent)).toHaveLength(16);
  // Without a stored amount, the claimed amount becomes an empty text, not "undefined".
  expect(answeredClaim(request, {}).amount).toEqual({ claimedamount: '' });
});
