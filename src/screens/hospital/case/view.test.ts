/*
 * Checks the order of steps in a case and the step to which each problem points. The rows and
 * forms are plain objects with only the fields that the checks read, so nothing has to be
 * rendered.
 */
import { nothing } from './edits';
import { formKindOf } from './forms/formKinds';
import { openForms } from './forms/openForms';
import { formStep, missingRows, stepsOf, unfinishedIn } from './view';

test('steps have a fixed order, and forms with the same title share one', () => {
  const titles = (has: object) =>
    stepsOf({ has, procedureForms: ['Scan'], caseForms: ['Consent', 'Findings', 'Consent'] }).map(
      ({ title }) => title,
    );
  // `vouchers` and `coded` are missing although nothing here names them, since they alone are off
  // by default. The second "Consent" has the same key as the first and is dropped.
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
  // Without flags the optional steps appear, so "Past History" and "Activity Log" take places 0
  // and 1, and the slice starts behind them.
  expect(titles({}).slice(2, 7)).toEqual([
    'Diagnosis',
    'Referral Details',
    'Treatment Plan',
    'Implant',
    'Scan',
  ]);
});

test('each problem leads to its step, and all investigations without a file are one problem', () => {
  const row = (key: string, record: object) => ({ key, origin: 'stored', record }) as const;
  // One treatment is enough to raise no problem.
  const rows = {
    ...nothing.rows,
    treatments: [row('t', {})],
    investigations: [row('a', { attachments: { attachmentname: null } }), row('b', {})],
  };
  expect(missingRows(rows)).toEqual([
    { text: 'Please select a Diagnosis', step: 'diagnosis' },
    { text: 'Please select an Investigation', step: 'investigations' },
  ]);
  const required = { fieldid: 1, type: 'text', required: 'true' };
  const form = (value: string) => ({
    formid: 1,
    groups: [{ groupid: 1, groupdesc: 'Vital signs', subfields: [{ ...required, value }] }],
  });
  // Only the first form has an empty value, so its group is reported once.
  const open = openForms([form(''), form('98')], formKindOf(1));
  expect(unfinishedIn([{ title: 'General Findings', open }])).toEqual([
    { text: 'Vital signs: Please fill required information', step: formStep('General Findings') },
  ]);
});
