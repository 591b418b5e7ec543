/*
 * Draws read-only forms for a table of cases and compares the visible labels and values, joined in
 * screen order, with one expected text. The cases vary the form id, the fields and `onlyFillable`.
 */
import { screen } from '@testing-library/react-native';
import { show } from '../../../../../test/show';
import { ReadOnlyForms } from './ReadOnlyForms';

const subfields = [
  { fieldid: 1, type: 'date', label: 'Signed on', value: '05/01/2026' },
  { fieldid: 2, type: 'text', label: 'Witness', value: '' },
  {
    ...{ fieldid: 3, type: 'radio', label: 'Agrees', value: 'Y' },
    options: [{ label: 'Yes', value: 'Y' }],
  },
  { fieldid: 4, type: 'file', label: 'Paper', attachments: { attachmentname: 'consent.pdf' } },
  { fieldid: 5, type: 'heading', label: 'Paper' },
];
/**
 * The heading adds no second “Paper”, and the radio shows its stored Y.
 */
const all = 'Signed on, 05/01/2026, Witness, -, Agrees, Y, Paper, consent.pdf';
const bodyMass = (value: string) => [{ fieldid: 100023, type: 'text', label: 'BMI', value }];

test.each([
  ['a consent with all its fields', 100024, subfields, false, all],
  ['a consent with its fillable fields', 100024, subfields, true, 'Witness, -, Paper, consent.pdf'],
  ['any other form', 100011, subfields, true, all],
  ['findings with a body mass', 100008, bodyMass('22.49'), true, 'BMI, 22.49'],
  ['findings whose body mass could not be calculated', 100008, bodyMass('0'), true, 'BMI, -'],
])('%s', (_, formid, fields, onlyFillable, words) => {
  const groups = [{ groupid: 1, groupdesc: 'Group', subfields: fields }];
  const forms = [{ formid, formdesc: 'Form', groups }];
  show(<ReadOnlyForms forms={forms} onlyFillable={onlyFillable} />);
  // The pattern also matches “Yes” and a bare 0, which no expected text contains, so a radio drawn
  // with its option's label or an uncalculated body mass drawn as 0 fails the comparison.
  const texts = screen
    .getAllByText(/^(Signed|05|Witness|-$|Agrees|Y$|Yes|Paper|consent|BMI|22|0$)/)
    .flatMap(({ props }) => props.children)
    .filter(Boolean);
  expect(texts.join(', ')).toBe(words);
});
