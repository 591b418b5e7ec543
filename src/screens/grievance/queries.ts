import { queryOptions } from '@tanstack/react-query';
import { CallFailure } from '@/services/failures';
import { beside, queryClient } from '@/services/queries';
import type {
  GrievanceStatusRecord,
  OldGrievanceStatusRecord,
} from '@/services/replies/zelvoReplies';
import { zelvo } from '@/services/zelvo';
import { recordOf } from '@/settings/helpers';

/** Older grievances have numbers in another format, and records with other fields. */
const isOldNumber = (number: string): boolean => /^\d{6}\/\d{6}$/.test(number);

export const isGrievanceNumber = (number: string): boolean =>
  isOldNumber(number) || /^[A-Z]{3,7}\d{6}\/[A-Z]{3}\d{7}$/.test(number);

/** The record of the grievance that was searched for, as `current` or as `old`. If there is none, both are missing. */
export interface FoundGrievance {
  current?: GrievanceStatusRecord | null;
  old?: OldGrievanceStatusRecord | null;
}

/** The start of the query keys for everything about one grievance. */
const allOf = (number: string): string[] => ['grievance', number];

/** Marks a grievance as out of date, because somebody has changed it or may have. `catchUp` then loads it again. */
export const outdate = (number: string): void =>
  void queryClient.invalidateQueries({ queryKey: allOf(number), refetchType: 'none' });

export const catchUp = (number: string): void =>
  void queryClient.refetchQueries({
    queryKey: allOf(number),
    predicate: ({ state }) => state.isInvalidated,
  });

/**
 * A grievance may have changed although a call failed: the answer may have been lost, or the officers may have acted.
 * If the server has refused the call, the grievance is loaded again at once. After other failures it is loaded when the
 * person returns to it, so that they needn't wait before.
 */
export function doubt(number: string, error: unknown): void {
  if (!(error instanceof CallFailure) || error.kind === 'offline') {
    return;
  }
  outdate(number);
  if (error.isNo) {
    catchUp(number);
  }
}

export const grievance = (number: string) =>
  queryOptions({
    queryKey: [...allOf(number), 'record'],
    queryFn: async (): Promise<FoundGrievance> =>
      isOldNumber(number)
        ? { old: await zelvo.getGrivienceold({ grievId: number }) }
        : { current: await zelvo.getGrivience({ grievanceId: number }) },
    meta: { expired: 'stay' },
  });

/** The status of a grievance as a PDF, in Base64. */
export const statusPdf = (number: string) =>
  queryOptions({
    queryKey: [...allOf(number), 'pdf'],
    queryFn: async () => {
      const ask = isOldNumber(number) ? zelvo.downloadOldPdf : zelvo.downloadPdf;
      return (await ask({ grievanceId: number })).attachmentcontent;
    },
    meta: beside,
  });

/** The documents and recordings that were sent with a grievance. */
export function filesOf(number: string, { jsonObjOss }: GrievanceStatusRecord) {
  const { natureofGrievanceDetails: nature } = recordOf(recordOf(jsonObjOss).gaDtlsOss);
  const path = nature ? { path: String(nature.uploadfilespath ?? '') } : undefined;
  return queryOptions({
    queryKey: [...allOf(number), 'files', path],
    queryFn: () => zelvo.downloadFilesV2({ grievanceId: number, ...path }),
    enabled: path?.path !== '',
    meta: beside,
  });
}
