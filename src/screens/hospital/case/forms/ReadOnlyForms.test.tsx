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
];

test.each([
  [100024, 'Witness, -, Paper, consent.pdf'],
  [100011, 'Signed on, 05/01/2026, Witness, -, Agrees, Y, Paper, consent.pdf'],
])('form %p shows what was filled in it', (formid, words) => {
  const groups = [{ groupid: 1, groupdesc: 'Group', subfields }];
  show(<ReadOnlyForms forms={[{ formid, formdesc: 'Form', groups }]} />);
  const texts = screen
    .getAllByText(/^(Signed|05|Witness|-$|Agrees|Y$|Yes|Paper|consent)/)
    .flatMap(({ props }) => props.children)
    .filter(Boolean);
  expect(texts.join(', ')).toBe(words);
});
