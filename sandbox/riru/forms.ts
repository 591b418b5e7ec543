import * as v from 'valibot';
import { type Operations, refuse, reject, session } from '../operations';
import { done } from '../otherwise';
import { remembered, type World } from '../worlds';
import { caseBy, type Status } from './cases';
import {
  bodyMassOf,
  dependents,
  designBy,
  type Form,
  faultIn,
  fieldsOf,
  form,
  formsBroughtBy,
  isUpdated,
  missingIn,
  QUERY_RESPONSE,
  wantedForms,
} from './designs';
import { keepFiles } from './files';
import { seededForms } from './stories';

/**
 * The saved forms. Before the patient is registered, they are found by the number of the card, later by the id of the
 * case.
 */
const saved = remembered((world) => new Map<string, readonly Form[]>(seededForms(world)));

export const savedForms = (world: World, id: string): readonly Form[] => saved(world).get(id) ?? [];

/** The saved form with the answer to the payer's query, if no required field is empty. */
export const answerIn = (world: World, id: string): Form | undefined =>
  savedForms(world, id).find((one) => one.formid === QUERY_RESPONSE && !missingIn(one));

/** Removes the answer to an earlier query, because each query needs an answer of its own. */
export const forgetAnswer = (world: World, id: string): void => {
  const others = savedForms(world, id).filter(({ formid }) => formid !== QUERY_RESPONSE);
  saved(world).set(id, others);
};

const listQuestion = v.object({ careplanid: v.string(), status: v.number() });

/** An entry of the list of forms, or procedures or investigations that need forms of their own. */
const mention = v.object({
  formid: v.union([v.number(), v.literal('')]),
  formtype: v.string(),
  procedurecodes: v.optional(v.union([v.string(), v.array(v.string())]), []),
});
const designQuestion = v.object({
  careplanid: v.string(),
  statusid: v.optional(v.number()),
  forms: v.array(mention),
});

const savedQuestion = v.strictObject({
  registrationid: v.string(),
  referenceid: v.nullable(v.pipe(v.array(v.string()), v.nonEmpty())),
  view: v.literal('Form'),
});

const saving = v.object({
  registrationid: v.string(),
  process: v.picklist(['', 'FORM']),
  statusid: v.number(),
  forms: v.pipe(v.array(form), v.minLength(1)),
});

const dependentQuestion = v.object({
  careplanid: v.string(),
  statusid: v.number(),
  formid: v.number(),
  groupId: v.number(),
  fieldid: v.number(),
  value: v.string(),
});

/**
 * The statuses in which the forms of a step can be saved. The consent of the registration is missing here, because it
 * is saved before there is a case.
 */
const steps: Readonly<Record<number, readonly Status[]>> = {
  34: ['registered'],
  11: ['approved'],
  19: ['discharged'],
  12: ['queried'],
  21: ['claim queried'],
};

function check(one: Form, statusid: number): void {
  designBy(one.formid);
  const fault = fieldsOf(one).map(faultIn).find(Boolean);
  if (fault) {
    reject(`${one.formdesc}: ${fault}`);
  }
  const isAgain = isUpdated(one.formid);
  if (statusid !== 39 && (one.update === 'Y') !== isAgain) {
    reject(`${one.formdesc} goes ${isAgain ? 'with' : 'without'} update "Y"`);
  }
  const mass = bodyMassOf(one);
  if (mass.told !== mass.true) {
    reject(`The BMI is ${mass.true}, not ${mass.told}`);
  }
  // The supporting documents of a claim may be saved while some are still missing.
  const missing = statusid !== 19 && missingIn(one);
  if (missing) {
    refuse(`${one.formdesc}: "${missing.label}" is missing`);
  }
}

export const forms: Operations = {
  'POST /payer/form/ui/form/list': session(({ read }) => {
    const { careplanid, status } = read(listQuestion);
    const listed = wantedForms(status).map(({ formid, formdesc, formtype }) => {
      return { formid, formdesc, formtype };
    });
    const templates = ['Investigation', 'Procedure'].map((formtype, place) => {
      return { formid: 100901 + place, formdesc: `${formtype} forms`, formtype };
    });
    const hasTemplates = [34, 12, 19].includes(status);
    return { response: { careplanid, forms: hasTemplates ? [...listed, ...templates] : listed } };
  }),

  'POST /payer/form/ui/form/list/design/V2': session(({ read }) => {
    const found = read(designQuestion).forms.flatMap(({ formid, procedurecodes }) =>
      formid === '' ? formsBroughtBy([procedurecodes].flat()) : designBy(formid),
    );
    return found.length > 0 ? { forms: found } : '';
  }),

  'POST /provider/provider/V3/ui/dynamicform/info': session(({ world, read }) => {
    const { registrationid, referenceid } = read(savedQuestion);
    const all = savedForms(world, registrationid);
    if (referenceid) {
      const ids = formsBroughtBy(referenceid).map(({ formid }) => formid);
      const found = all.filter(({ formid }) => ids.includes(formid));
      return found.length > 0 ? { forms: found } : '';
    }
    const found = all.filter(({ formtype }) => formtype === 'careplan');
    return found.length > 0 ? { forms: found } : refuse('No forms are saved for this case');
  }),

  'POST /provider/provider/V2/ui/dynamicform/save': session(({ world, read }) => {
    const { registrationid, process, statusid, forms: sent } = read(saving);
    if (process !== (statusid === 39 ? 'FORM' : '')) {
      reject(`process must not be "${process}" for forms of status ${statusid}`);
    }
    if (statusid !== 39) {
      caseBy(world, registrationid, steps[statusid] ?? [], 'changed');
    }
    for (const one of sent) {
      check(one, statusid);
    }
    const ids = sent.map(({ formid }) => formid);
    const others = savedForms(world, registrationid).filter(({ formid }) => !ids.includes(formid));
    const clean = keepFiles(world, sent).map(({ update, ...one }) => one);
    saved(world).set(registrationid, [...others, ...clean]);
    return done();
  }),

  'POST /payer/form/V1/fetch/dependentconfig': session(({ read }) => {
    const { formid, groupId, fieldid, value } = read(dependentQuestion);
    const asked = designBy(formid).groups.find(({ groupid }) => groupid === groupId);
    if (!asked?.subfields.some((each) => each.fieldid === fieldid)) {
      reject(`Form ${formid} has no field ${fieldid} in a group ${groupId}`);
    }
    const brings = dependents[fieldid];
    return { configurations: brings ? [brings(value)] : [] };
  }),
};
