import type { DynamicForm } from '@/services/replies/formReplies';
import { riru } from '@/services/riru';
import { entriesOf, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';

/** The servers' list of the forms for a step of a case. Its entries are sent back to load the blank forms. */
interface FormList {
  careplanid: Maybe<Identifier>;
  forms: readonly unknown[];
}

export async function listedForms(
  careplanid: Maybe<Identifier>,
  status: number,
): Promise<FormList> {
  const response = recordOf((await riru.getFormList({ careplanid, status })).response);
  return { careplanid: response.careplanid, forms: entriesOf(response.forms) };
}

/** Loads the blank forms for such a list. An empty list is not sent, because a server may take it for "all". */
export const blankForms = async (
  question: FormList & { statusid?: number },
): Promise<readonly DynamicForm[]> =>
  question.forms.length === 0 ? [] : riru.getFormDesignv2({ ...question });
