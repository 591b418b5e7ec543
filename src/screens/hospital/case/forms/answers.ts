import type { DynamicForm } from '@/services/replies/formReplies';
import { isSameId } from '@/settings/helpers';
import type { Identifier } from '@/settings/records';
import { formIds } from './ids';
import type { FormsReply } from './useCaseForms';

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
): boolean => isSameId(formid, formIds.queryResponse) || isOfStep(reply, formid);

/** What the servers ask for, in their order; what is filled of it as it is on file. */
export const formsOfStep = ({ saved, designs }: FormsReply): DynamicForm[] =>
  designs.map((design) => withId(saved, design.formid) ?? design);
