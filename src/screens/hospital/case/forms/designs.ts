import type { DynamicForm } from '@/services/replies/formReplies';
import { riru } from '@/services/riru';
import { entriesOf, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';

/** What the servers list for a step of a case; by these entries the blank forms are asked for. */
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

/** Where nothing is listed, nothing is asked for: a server may take an empty list for "all". */
export const blankForms = async (
  question: FormList & { statusid?: number },
): Promise<readonly DynamicForm[]> =>
  question.forms.length === 0 ? [] : riru.getFormDesignv2({ ...question });
