import { nothing } from './edits';
import { missingIn, problemText, stepsOf } from './view';

test('steps stand in their order, and one serves all forms of a title', () => {
  const titles = (has: object) =>
    stepsOf({ has, procedureForms: ['Scan'], caseForms: ['Consent', 'Findings', 'Consent'] }).map(
      ({ title }) => title,
    );
  expect(titles({ past: false, referral: false, implants: false, erupi: false })).toEqual([
    'Activity Log',
    'Diagnosis',
    'Treatment Plan',
    'Scan',
    'Investigations',
    'Care Team Details',
    'Consent',
    'Findings',
    'Amount and Incentive Details',
  ]);
  expect(titles({}).slice(2, 7)).toEqual([
    'Diagnosis',
    'Referral Details',
    'Treatment Plan',
    'Implant',
    'Scan',
  ]);
});

test('what is missing is numbered, one line for all investigations without a file', () => {
  const row = (key: string, record: object) => ({ key, origin: 'stored', record }) as const;
  const rows = {
    ...nothing.rows,
    treatments: [row('t', {})],
    investigations: [row('a', { attachments: { attachmentname: null } }), row('b', {})],
  };
  expect(problemText(missingIn(rows, ['Vitals']))).toBe(
    'There are following Error(s):\n1 Please select a Diagnosis\n2 Please select an Investigation\n3 Vitals: Please fill required information',
  );
  expect(problemText([])).toBe('');
});
