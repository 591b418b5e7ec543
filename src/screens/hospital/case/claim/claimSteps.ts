/*
 * Builds the list of steps that a claim shows, from its stored request, its forms and the titles
 * of its procedure forms. The fixed order is put together first, then repeated keys are dropped,
 * and last the investigations are inserted behind a step that is looked up by its key.
 */
import type { Step } from '@/components/useSteps';
import type { DynamicForm } from '@/services/replies/formReplies';
import { entriesOf } from '@/settings/helpers';
import { endsStay } from '../forms/discharge';
import type { Found } from '../kinds/kind';
import { formStep, sections } from '../view';

const formSteps = (titles: readonly string[]): Step[] =>
  titles.map((title) => ({ key: formStep(title), title }));

const titlesOf = (forms: readonly DynamicForm[]): string[] =>
  forms.map(({ formdesc }) => formdesc ?? '');

const log: Step = { key: 'log', title: sections.log };
const treatments: Step = { key: 'treatments', title: 'Treatment Details' };
const drugs: Step = { key: 'drugs', title: 'Drugs and Consumables' };
const amount: Step = { key: 'amount', title: sections.amount };
export const investigations: Step = {
  key: 'investigations',
  title: 'Post Operative Investigation',
};
const erupi: Step = { key: 'erupi', title: sections.erupi };

/**
 * The steps of a claim. The steps for added investigations and e-RUPI items come after the first blank form, or else
 * after the discharge form, or else after the log.
 */
export function claimSteps({ facts, claim, procedureForms }: Found): Step[] {
  const { saved = [], designs = [] } = facts.forms ?? {};
  const ids = saved.map(({ formid }) => String(formid));
  // The ids are compared as texts, so that 100022 and "100022" count as the same form.
  const blank = designs.filter(({ formid }) => !ids.includes(String(formid)));
  if (!facts.stored?.requestid) {
    return [log];
  }
  const all = [
    log,
    treatments,
    ...formSteps(titlesOf([...saved, ...blank])),
    ...(entriesOf(facts.stored.drugsandconsumables).length > 0 ? [drugs] : []),
    ...formSteps(procedureForms),
    amount,
  ];
  // Keeps the first step of each key, because the place below is looked up by key.
  const steps = all.filter(({ key }, place) => all.findIndex((step) => step.key === key) === place);
  if (claim.hasInvestigations) {
    // The blank form stands first in this list, so it wins over a saved discharge form. If both
    // are missing, the default is the log.
    const [before = log] = formSteps(titlesOf([...blank.slice(0, 1), ...saved.filter(endsStay)]));
    const place = steps.findIndex(({ key }) => key === before.key);
    // With the blank form at place 4, the investigations go to place 5. After the log, at place 0,
    // they go to place 1.
    steps.splice(place + 1, 0, investigations, ...(claim.erupi.length > 0 ? [erupi] : []));
  }
  return steps;
}
