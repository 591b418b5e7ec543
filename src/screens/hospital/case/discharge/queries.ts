import { queryOptions } from '@tanstack/react-query';
import type { CasePerson } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { caseStatus } from '../../statuses';
import { type Id, silent } from '../facts/queries';
import { blankForms, listedForms } from '../forms/designs';

/** The discharge types of a care plan. Each of them is a blank form. */
export const dischargeTypes = (careplanid: Id) =>
  queryOptions({
    queryKey: ['discharge types', careplanid],
    queryFn: async () => blankForms(await listedForms(careplanid, caseStatus.approved)),
    meta: silent,
  });

/** The letter that the patient takes home: a PDF in Base64, or an empty text if the payer writes none. */
export const letter = (
  { name, programid, hospitalid, hospitalname }: Partial<CasePerson>,
  packagecode: readonly Id[],
) => {
  const asked = { name, programid, hospitalid, hospitalname, packagecode };
  return queryOptions({
    queryKey: ['letter', asked],
    queryFn: async () =>
      (await riru.generatePatra({ ...asked, action: 'PELVARIN' })).attachmentcontent ?? '',
    meta: silent,
  });
};
