import type { DynamicForm } from '@/services/replies/formReplies';
import { isSameId } from '@/settings/helpers';
import type { Identifier } from '@/settings/records';
import { formIds } from './ids';
import type { FormsReply } from './useCaseForms';

const withId = (forms: readonly DynamicForm[], id: Identifier): DynamicForm | undefined =>
  forms.find(({ formid }) => isSameId(formid, id));

/** Whether the servers ask for a form at this step of a case, even if it is filled already. */
export const isOfStep = (
  reply: Pick<FormsReply, 'designs'> | undefined,
  formid: Identifier,
): boolean => withId(reply?.designs ?? [], formid) !== undefined;

/** Whether a form belongs to the answer to a payer's query. */
export const isAnswer = (
  reply: Pick<FormsReply, 'designs'> | undefined,
  formid: Identifier,
): boolean => isSameId(formid, formIds.queryResponse) || isOfStep(reply, formid);

/** The forms that the servers ask for, in the servers' order. If a form was saved before, it is the saved one. */
export const formsOfStep = ({ saved, designs }: FormsReply): DynamicForm[] =>
  designs.map((design) => withId(saved, design.formid) ?? design);
