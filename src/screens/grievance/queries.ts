import { queryOptions } from '@tanstack/react-query';
import type { CallMeta } from '@/services/queries';
import { zelvo } from '@/services/zelvo';
import type { GrievanceStatusRecord, OldGrievanceStatusRecord } from '@/services/zelvoReplies';

/** Old numbers are still in use beside those of today, and have records of their own. */
const isOldNumber = (number: string): boolean => /^\d{6}\/\d{6}$/.test(number);

export const isGrievanceNumber = (number: string): boolean =>
  isOldNumber(number) || /^[A-Z]{3,7}\d{6}\/[A-Z]{3}\d{7}$/.test(number);

export const longestNumber = 24;

/** At most one of them; none where no grievance has the number. */
export interface FoundGrievance {
  current?: GrievanceStatusRecord | null;
  old?: OldGrievanceStatusRecord | null;
}

/** Everything about one grievance: what is asked for anew once something has been done with it. */
export const allOf = (number: string): string[] => ['grievance', number];

export const grievance = (number: string) =>
  queryOptions({
    queryKey: [...allOf(number), 'record'],
    queryFn: async (): Promise<FoundGrievance> =>
      isOldNumber(number)
        ? { old: await zelvo.getGrivienceold({ grievId: number }) }
        : { current: await zelvo.getGrivience({ grievanceId: number }) },
    meta: { expired: 'stay' },
  });

/** Runs beside the person, who is told of a failure where the answer would stand. */
const beside = { alert: false, expired: 'stay', overlay: false } satisfies CallMeta;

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
  const nature = jsonObjOss?.gaDtlsOss?.natureofGrievanceDetails;
  const path = nature && { path: String(nature.uploadfilespath ?? '') };
  return queryOptions({
    queryKey: [...allOf(number), 'files', path],
    queryFn: () => zelvo.downloadFilesV2({ grievanceId: number, ...path }),
    enabled: path?.path !== '',
    meta: beside,
  });
}
