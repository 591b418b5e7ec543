import { queryOptions } from '@tanstack/react-query';
import type { CasePerson } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { caseStatus } from '../../statuses';
import { type Id, silent } from '../facts/queries';
import { blankForms, listedForms } from '../forms/designs';

/** The ways in which patients may leave under a care plan: each is a blank form. */
export const dischargeTypes = (careplanid: Id) =>
  queryOptions({
    queryKey: ['discharge types', careplanid],
    queryFn: async () => blankForms(await listedForms(careplanid, caseStatus.approved)),
    meta: silent,
  });

/** What the patient takes home, a PDF in Base64; empty where the payer writes no letter. */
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
