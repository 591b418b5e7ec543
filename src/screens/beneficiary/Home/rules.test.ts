/*
 * Checks which document type and category a scheme fixes, also when the lists are short or empty.
 * Each case cuts both lists to a length before the call.
 */
import { presetsOf } from './rules';

/**
 * Each id equals its place, so `documents[6]` has the id 6. A list cut to 6 ends at place 5 and
 * cannot supply it.
 */
const documents = Array.from({ length: 8 }, (_, place) => ({
  doc_id: place,
  doc_name: `${place}`,
}));
const categories = ['SECC', 'PVTG'].map((code) => ({ categorycode: code, categoryname: code }));

test.each([
  ['no scheme', undefined, 8, 2, {}],
  ['a scheme that fixes no choice', 'REVOZ-G', 8, 2, {}],
  [
    'the scheme for tribal groups',
    'PVTG',
    8,
    2,
    { document: documents[6], category: categories[1] },
  ],
  ['a list of documents that is too short', 'PVTG', 6, 2, { category: categories[1] }],
  ['lists that have not come yet', 'PVTG', 0, 0, {}],
])('the fixed choices with %s', (_, schemecode, papers, kinds, expected) => {
  const scheme = schemecode ? { schemecode, schemename: '' } : undefined;
  expect(presetsOf(scheme, documents.slice(0, papers), categories.slice(0, kinds))).toEqual(
    expected,
  );
});
