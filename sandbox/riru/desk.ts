import dayjs from 'dayjs';
import type { CasePerson } from '@/services/replies/caseReplies';
import type { DynamicForm } from '@/services/replies/formReplies';
import { Phone } from '../phone';
import { riru } from './';

/** Helpers for tests. They do what a clerk does at a hospital's desk. */

/** An answer whose fields a test can use as any type. */
export type Any = Record<string, never> & Record<number, never>;

export type Ask = <Answer = Any>(path: string, body: object) => Promise<Answer>;

export async function hospital(name: string, login = 'asha'): Promise<{ phone: Phone; ask: Ask }> {
  const phone = new Phone(name);
  await phone.signIn(login);
  return { phone, ask: async (path, body) => (await phone.ask(riru, path, body)) as never };
}

export const today = dayjs().format('DD/MM/YYYY');
const data = `data:application/pdf;base64,${Buffer.from('%PDF-1.4').toString('base64')}`;
export const file = { attachmentname: 'scan.pdf', attachmentcontent: data };

interface Asked {
  type: string;
  required: boolean;
  options: { value: string }[];
}
const answers: Record<string, (field: Asked) => object> = {
  date: () => ({ value: today }),
  radio: ({ options }) => ({ value: options.at(-1)?.value }),
  select: ({ options }) => ({ value: options[0]?.value }),
  text: () => ({ value: '123456' }),
  file: () => ({ attachments: file }),
  photo: () => ({ attachments: file }),
};

/** Fills in the required fields of forms. */
export const filledIn = (forms: unknown): { formid: number }[] =>
  JSON.parse(JSON.stringify(forms), (key, value) =>
    key === 'subfields'
      ? value.map((field: Asked) =>
          field.required ? { ...field, ...answers[field.type]?.(field) } : field,
        )
      : value,
  );

export const personOf = (ask: Ask, id: string): Promise<CasePerson> =>
  ask('/provider/provider/V3/beneficiary/info', { registrationid: id });

export const done = { message: 'success' };
export const refused = (why: string) =>
  expect.objectContaining({
    error: expect.objectContaining({ message: expect.stringMatching(why) }),
  });

/** The blank forms for a step of a case. `status` is RIRU's number for the step. */
export async function designs(ask: Ask, status: number): Promise<DynamicForm[]> {
  const { response } = await ask<{ response: { forms: DynamicForm[] } }>(
    '/payer/form/ui/form/list',
    { careplanid: '2701', status },
  );
  const forms = response.forms.filter(({ formtype }) => formtype === 'careplan');
  const design = { ...response, forms };
  return (await ask<{ forms: DynamicForm[] }>('/payer/form/ui/form/list/design/V2', design)).forms;
}

export const save = (
  ask: Ask,
  registrationid: string,
  statusid: number,
  form: object | undefined,
) =>
  ask('/provider/provider/V2/ui/dynamicform/save', {
    ...{ registrationid, process: '', statusid },
    forms: [{ ...form, update: 'Y' }],
  });
