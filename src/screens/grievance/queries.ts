import { queryOptions } from '@tanstack/react-query';
import { CallFailure } from '@/services/failures';
import { beside, queryClient } from '@/services/queries';
import type {
  GrievanceStatusRecord,
  OldGrievanceStatusRecord,
} from '@/services/replies/zelvoReplies';
import { zelvo } from '@/services/zelvo';
import { recordOf } from '@/settings/helpers';

/** Old numbers are still in use beside those of today, and have records of their own. */
const isOldNumber = (number: string): boolean => /^\d{6}\/\d{6}$/.test(number);

export const isGrievanceNumber = (number: string): boolean =>
  isOldNumber(number) || /^[A-Z]{3,7}\d{6}\/[A-Z]{3}\d{7}$/.test(number);

/** At most one of them; none where no grievance has the number. */
export interface FoundGrievance {
  current?: GrievanceStatusRecord | null;
  old?: OldGrievanceStatusRecord | null;
}

/** Everything about one grievance. */
const allOf = (number: string): string[] => ['grievance', number];

/** Something was done with a grievance, or may have been: `catchUp` will ask for it anew. */
export const outdate = (number: string): void =>
  void queryClient.invalidateQueries({ queryKey: allOf(number), refetchType: 'none' });

export const catchUp = (number: string): void =>
  void queryClient.refetchQueries({
    queryKey: allOf(number),
    predicate: ({ state }) => state.isInvalidated,
  });

/**
 * What failed may be done all the same, by a try whose answer was lost or by the officers. A server that says no can tell
 * at once; with any other, the person isn't held up before they return to the grievance.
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

/** In Base64. */
export const statusPdf = (number: string) =>
  queryOptions({
    queryKey: [...allOf(number), 'pdf'],
    queryFn: async () => {
      const ask = isOldNumber(number) ? zelvo.downloadOldPdf : zelvo.downloadPdf;
      return (await ask({ grievanceId: number })).attachmentcontent;
    },
    meta: beside,
  });

/** The papers and recordings that were sent with a grievance. */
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
