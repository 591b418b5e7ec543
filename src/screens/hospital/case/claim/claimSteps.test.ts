/*
 * Checks the order of the steps of a claim by their titles, joined to one text. Each case varies
 * which forms are saved, while Support Documents is the one design, so that form is blank unless
 * it is among the saved ones.
 */
import type { DynamicForm } from '@/services/replies/formReplies';
import type { Found } from '../kinds/kind';
import { claimSteps } from './claimSteps';

const form = (formid: number, formdesc: string): DynamicForm => ({ formid, formdesc, groups: [] });
const admission = form(100020, 'Admission');
const discharge = form(100005, 'Discharge');
const papers = form(100022, 'Support Documents');

/**
 * Fills in only the facts that `claimSteps` reads, hence the cast. By default the claim is stored,
 * has investigations and has no e-RUPI items.
 */
const titles = (
  saved: DynamicForm[],
  claim: { hasInvestigations?: boolean; erupi?: object[] } = {},
  stored: object = { requestid: 'r' },
) =>
  claimSteps({
    facts: { stored, forms: { saved, designs: [papers], investigationTemplates: [] } },
    claim: { hasInvestigations: true, erupi: [], ...claim },
    procedureForms: ['Knee'],
  } as unknown as Found)
    .map(({ title }) => title)
    .join(', ');

const ends = 'Knee, Amount and Incentive Details';

test('investigations come after the first blank form, or else after the discharge form, or else second', () => {
  const after = 'Post Operative Investigation, Erupi Initiation Form';
  // Support Documents is not saved, so it is the blank form, and it wins over the saved discharge
  // form.
  expect(titles([admission, discharge], { erupi: [{}] })).toBe(
    `Activity Log, Treatment Details, Admission, Discharge, Support Documents, ${after}, ${ends}`,
  );
  // Now no form is blank, so the discharge form decides the place.
  expect(titles([discharge, papers])).toBe(
    `Activity Log, Treatment Details, Discharge, Post Operative Investigation, Support Documents, ${ends}`,
  );
  expect(titles([papers])).toBe(
    `Activity Log, Post Operative Investigation, Treatment Details, Support Documents, ${ends}`,
  );
});

test('a list without rows has no step, and a claim that is not stored has only the log', () => {
  const drugs = { requestid: 'r', drugsandconsumables: [{ display: 'Gloves' }] };
  expect(titles([papers], { hasInvestigations: false }, drugs)).toBe(
    `Activity Log, Treatment Details, Support Documents, Drugs and Consumables, ${ends}`,
  );
  expect(titles([papers], {}, {})).toBe('Activity Log');
});
