import type { DynamicForm } from '@/services/formReplies';
import { isSameId } from '@/settings/helpers';
import type { Identifier } from '@/settings/records';
import type { FormsReply } from './useCaseForms';

/** In which a hospital answers what a payer has asked. */
export const ANSWER = '100023';

const withId = (forms: readonly DynamicForm[], id: Identifier): DynamicForm | undefined =>
  forms.find(({ formid }) => isSameId(formid, id));

/** Whether the servers ask for a form at this step of a case, filled already or not. */
export const isOfStep = (
  reply: Pick<FormsReply, 'designs'> | undefined,
  formid: Identifier,
): boolean => withId(reply?.designs ?? [], formid) !== undefined;

/** Whether it answers what a payer has asked. */
export const isAnswer = (
  reply: Pick<FormsReply, 'designs'> | undefined,
  formid: Identifier,
): boolean => isSameId(formid, ANSWER) || isOfStep(reply, formid);

/** What the servers ask for, in their order; what is filled of it as it is on file. */
export const formsOfStep = ({ saved, designs }: FormsReply): DynamicForm[] =>
  designs.map((design) => withId(saved, design.formid) ?? design);
