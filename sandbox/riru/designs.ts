import * as v from 'valibot';
import { reject } from '../operations';
import { attachment, seededFile } from './files';

const field = v.looseObject({
  fieldid: v.number(),
  label: v.string(),
  type: v.string(),
  required: v.boolean(),
  value: v.nullish(v.union([v.string(), v.number()])),
  options: v.nullish(v.array(v.object({ label: v.string(), value: v.string() }))),
  validation: v.nullish(v.string()),
  attachments: v.nullish(attachment),
});
export type Field = v.InferOutput<typeof field>;

export const form = v.looseObject({
  formid: v.number(),
  formdesc: v.string(),
  formtype: v.string(),
  update: v.optional(v.literal('Y')),
  groups: v.array(
    v.looseObject({ groupid: v.number(), groupdesc: v.string(), subfields: v.array(field) }),
  ),
});
export type Form = v.InferOutput<typeof form>;

export const fieldsOf = ({ groups }: Form): Field[] => groups.flatMap(({ subfields }) => subfields);

type Rest = Partial<Pick<Field, 'required' | 'options' | 'validation' | 'value'>> & {
  dependencyapplicable?: 'Y';
};

const attached = /^(file|photo)$/;

const ask = (fieldid: number, type: string, label: string, rest: Rest = {}): Field => ({
  fieldid,
  label,
  type,
  required: false,
  value: null,
  options: [],
  validation: null,
  dependencyapplicable: 'N',
  // The servers write "no file" as a record with empty fields, or as null.
  attachments: attached.test(type) ? { attachmentname: null, attachmentcontent: null } : null,
  ...rest,
});

const must = { required: true };

const choice = (...options: readonly (string | readonly [value: string, label: string])[]) => ({
  options: options.map((option) => {
    const [value = '', label = value] = typeof option === 'string' ? [option] : option;
    return { label, value };
  }),
});
const yesOrNo = choice(['Y', 'Yes'], ['N', 'No']);

const group = (groupid: number, groupdesc: string, ...subfields: Field[]) => {
  return { groupid, groupdesc, subfields };
};

const design = (
  formid: number,
  formdesc: string,
  groups: Form['groups'],
  formtype = 'careplan',
): Form => ({ formid, formdesc, formtype, groups });

export const CONSENT = 100024;
export const DEATH = 100025;
export const QUERY_RESPONSE = 100023;
/** The app sends these forms with `update: "Y"`, so that they replace the saved form. */
const fixed = [100020, 100008, 100011, 100010, QUERY_RESPONSE];
export const isUpdated = (formid: number): boolean =>
  fixed.includes(formid) || [...discharges, supportDocuments].some((one) => one.formid === formid);

const consent = design(CONSENT, 'Authentication Consent', [
  group(
    100050,
    'Consent of the patient',
    ask(100301, 'file', 'Signed consent form', must),
    ask(100302, 'file', 'Identity paper'),
    ask(100303, 'text', 'Remarks on the identity', must),
    // The app shows no radio buttons in a consent, so it must not wait for this required field.
    ask(100304, 'radio', 'Signed before a witness', { ...must, ...yesOrNo }),
  ),
]);

const admission = design(100020, 'Admission Details', [
  group(
    100038,
    'Admission',
    ask(100075, 'date', 'Admission date', must),
    ask(100074, 'date', 'Surgery date'),
    ask(100073, 'select', 'Admission type', { ...must, ...choice('Planned', 'Emergency') }),
    ask(100076, 'date', 'Expected day of discharge'),
  ),
]);

const findings = design(100008, 'General Findings', [
  group(
    100039,
    'Vital signs',
    ask(100019, 'text', 'Temperature (F)', must),
    ask(100020, 'text', 'Pulse rate (per minute)', must),
    ask(100305, 'text', 'Blood pressure', { validation: '/^\\d{2,3}\\/\\d{2,3}$/' }),
    ask(100021, 'text', 'Height (cm)', must),
    ask(100022, 'text', 'Weight (kg)'),
    ask(100023, 'text', 'BMI'),
  ),
]);

const family = design(100011, 'Family History', [
  group(
    100040,
    'Illnesses in the family',
    ask(100306, 'radio', 'Diabetes', { ...must, ...yesOrNo }),
    ask(100307, 'radio', 'Heart disease', { ...must, ...yesOrNo }),
    ask(100308, 'text', 'Others'),
  ),
]);

const personal = design(100010, 'Personal History', [
  group(
    100041,
    'Habits',
    ask(100309, 'select', 'Diet', { ...must, ...choice('Vegetarian', 'Mixed') }),
    ask(100310, 'radio', 'Tobacco', { ...must, ...yesOrNo }),
  ),
]);

/** A form with almost every type of field. */
const clinical = design(100031, 'Clinical Details', [
  group(
    100051,
    'Complaints',
    ask(100311, 'text', 'Chief complaint', must),
    ask(100312, 'date', 'Since when', must),
    ask(100313, 'select', 'Severity', { ...must, ...choice(['1', 'Mild'], ['2', 'Severe']) }),
    ask(100314, 'text', 'Indoor number (six digits)', { ...must, validation: '/^[0-9]{6}$/' }),
    ask(100315, 'file', 'Case paper', must),
    ask(100316, 'radio', 'Known allergy', { ...must, ...yesOrNo, dependencyapplicable: 'Y' }),
    ask(100317, 'caption', 'For the use of the office'),
  ),
  group(100052, 'Further remarks', ask(100318, 'text', 'Remarks')),
]);

const gallBladder = design(
  100061,
  'Gall Bladder Checklist',
  [
    group(
      100061,
      'Before the operation',
      ask(100321, 'radio', 'Stones seen in the ultrasound', { ...must, ...yesOrNo }),
      ask(100322, 'text', 'Number of attacks in the last year', must),
      ask(100323, 'date', 'Last attack on'),
    ),
  ],
  'Procedure',
);

const angiogram = design(
  100071,
  'Coronary Angiogram',
  [group(100071, 'Findings', ask(100331, 'text', 'Narrowed vessels'))],
  'Investigation',
);

const mustChoose = (...options: readonly string[]) => ({ ...must, ...choice(...options) });

/** The forms for the ways in which a patient can leave the hospital. */
const discharges = [
  design(100005, 'Discharge Information', [
    group(
      100042,
      'Discharge',
      ask(100101, 'date', 'Last day of treatment'),
      ask(100012, 'date', 'Discharge date', must),
      ask(101799, 'select', 'Condition', mustChoose('Recovered', 'Improved')),
      ask(100341, 'radio', 'Follow-up needed', {
        ...{ ...must, ...yesOrNo },
        dependencyapplicable: 'Y',
      }),
    ),
    group(
      100043,
      'Papers',
      ask(100343, 'file', 'Discharge summary', must),
      ask(100097, 'photo', 'Photo of the patient', must),
    ),
  ]),
  design(DEATH, 'Death', [
    group(
      100044,
      'Death of the patient',
      ask(100098, 'date', 'Date of death', must),
      ask(100011, 'radio', 'When', mustChoose('Before the operation', 'During it', 'Later')),
      ask(100344, 'text', 'Cause of death', must),
      ask(100345, 'file', 'Death summary', must),
    ),
  ]),
  design(100137, 'Transfer to Another Hospital', [
    group(
      100045,
      'Transfer',
      ask(100012, 'date', 'Day of the transfer', must),
      ask(100115, 'select', 'Condition', mustChoose('Stable', 'Critical')),
      ask(100346, 'select', 'Reason', {
        ...mustChoose('No bed in intensive care', 'Wish of the family', 'Other'),
        dependencyapplicable: 'Y',
      }),
      ask(101403, 'file', 'Photo of the patient', must),
    ),
  ]),
  design(100136, 'Left Against Medical Advice', [
    group(
      100046,
      'Departure',
      ask(100012, 'date', 'Left on', must),
      ask(100115, 'select', 'Condition', mustChoose('Stable', 'Critical')),
      ask(101403, 'photo', 'Photo of the patient'),
    ),
  ]),
];
export const isDischarge = ({ formid }: Form): boolean =>
  discharges.some((each) => each.formid === formid);

const supportDocuments = design(100022, 'Support Documents', [
  group(
    100047,
    'Bill',
    ask(103012, 'text', 'Hospital bill number', must),
    ask(100351, 'file', 'Hospital bill', must),
    ask(100352, 'radio', 'Drugs bought outside', { ...yesOrNo, dependencyapplicable: 'Y' }),
  ),
  group(100048, 'Further papers', ask(100354, 'file', 'Feedback of the patient')),
]);

/** The form in which a hospital answers the payer's query on a request or on a claim. */
const queryResponse = design(QUERY_RESPONSE, 'Query Response', [
  group(
    100053,
    'Answer to the payer',
    ask(100361, 'text', 'Answer', must),
    ask(100362, 'radio', 'With a further document', { ...yesOrNo, dependencyapplicable: 'Y' }),
  ),
]);

const opinion = design(100026, 'Opinion of the Treating Doctor', [
  group(
    100054,
    'Opinion',
    ask(100364, 'select', 'Treatment is', mustChoose('Urgent', 'Planned')),
    ask(100365, 'text', 'Reasons'),
  ),
]);

const billing = design(100027, 'Statement on the Bill', [
  group(100055, 'Bill', ask(100366, 'text', 'Paid by the patient', must)),
]);

/** The forms that the scheme needs, by RIRU's number for the step of a case. */
const wanted: Readonly<Record<number, readonly Form[]>> = {
  39: [consent],
  34: [consent, admission, findings, clinical, family, personal],
  11: discharges,
  19: [supportDocuments],
  12: [queryResponse, opinion],
  21: [queryResponse, billing],
};
export const wantedForms = (status: number): readonly Form[] => wanted[status] ?? [];

/** The forms that a procedure or an investigation needs, by its code. */
const brought: Readonly<Record<string, Form>> = { GS031B: gallBladder, IMG03: angiogram };
export const formsBroughtBy = (codes: readonly string[]): Form[] =>
  codes.flatMap((code) => brought[code] ?? []);

export const designBy = (id: number): Form =>
  [...Object.values(wanted).flat(), ...Object.values(brought)].find(
    ({ formid }) => formid === id,
  ) ?? reject(`There is no form ${id}`);

const allergy = [
  ask(100319, 'text', 'Allergic to', must),
  ask(100320, 'date', 'Last reaction on'),
] as const;

const brings =
  (wanted: string, ...fields: Field[]) =>
  (value: string) => ({ action: value === wanted ? 'add' : 'remove', fields });

/** The fields that a choice adds or removes, by the id of the field with the choice. */
export const dependents: Readonly<Record<number, (value: string) => object>> = {
  100316: brings('Y', ...allergy),
  100341: brings('Y', ask(100342, 'text', 'Follow-up after how many days', must)),
  100346: brings('Other', ask(100347, 'text', 'Which other reason', must)),
  100362: brings('Y', ask(100363, 'file', 'Document', must)),
  100352: brings('Y', ask(100353, 'file', 'Bills of the pharmacy', must)),
};

const drawn = /^(date|radio|text|select|file|photo)$/;
/** The app shows only these types of fields in a consent. */
const drawnInConsent = /^(file|text)$/;

const isFilled = ({ type, value, attachments }: Field): boolean =>
  attached.test(type) ? Boolean(attachments?.attachmentcontent) : String(value ?? '').trim() !== '';

export const missingIn = (one: Form): Field | undefined =>
  fieldsOf(one).find(
    (each) =>
      each.required &&
      (one.formid === CONSENT ? drawnInConsent : drawn).test(each.type) &&
      !isFilled(each),
  );

/** Finds a value that no screen of the app would accept. */
export function faultIn({ label, type, value, options, validation }: Field): string | undefined {
  const text = String(value ?? '');
  const pattern = /^\/(.*)\/(\w*)$/.exec(validation ?? '');
  const isWrong =
    (type === 'date' && !/^\d\d\/\d\d\/\d{4}$/.test(text)) ||
    (/^(radio|select)$/.test(type) && !options?.some((option) => option.value === text)) ||
    (pattern && !new RegExp(pattern[1] ?? '', pattern[2]).test(text));
  return text !== '' && isWrong ? `"${label}" can't be "${text}"` : undefined;
}

/** Fills a form with values, by the ids of its fields. For a file, the value is the file's name. */
export const filled = (one: Form, values: Readonly<Record<number, string>>): Form => ({
  ...one,
  groups: one.groups.map((each) => ({
    ...each,
    subfields: each.subfields.map((asked) => {
      const value = values[asked.fieldid] ?? null;
      return attached.test(asked.type) && value
        ? { ...asked, attachments: { ...seededFile, attachmentname: value } }
        : { ...asked, value };
    }),
  })),
});

/**
 * The body mass index of a form: `told` was sent by the app, `true` is calculated here. Without a height or a weight
 * both are 0.
 */
export function bodyMassOf(one: Form): { told: number; true: number } {
  const [height = 0, weight = 0, told = 0] = [100021, 100022, 100023].map((id) =>
    Number(fieldsOf(one).find(({ fieldid }) => fieldid === id)?.value ?? 0),
  );
  const mass = height > 0 ? (weight / height ** 2) * 10_000 : 0;
  return { told, true: Number(mass.toFixed(2)) };
}
