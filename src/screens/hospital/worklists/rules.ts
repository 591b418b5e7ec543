import type { CaseRecord, StatusCountRow } from '@/services/replies/hospitalReplies';
import { constants } from '@/settings/constants';
import { isBetweenDays } from '@/settings/dates';
import { isSameId } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { themeColors } from '@/settings/theme';
import { caseStatus, dashboardStatusList } from '../statuses';

interface Standing {
  /** The screen that opens a case of this status. */
  opens:
    | 'PreAuth'
    | 'CaseView'
    | 'UnderTreatment'
    | 'InitiateClaim'
    | 'PreAuthQueried'
    | 'ClaimQueried';
  /** What a cancellation ends; missing if a case of this status can't be cancelled. */
  cancels?: 'REGISTRATION' | 'PREAUTH';
}

/** What can be done with a case, by its status. A case of any other status can't be opened or cancelled. */
const standings = new Map<number, Standing>([
  [caseStatus.registered, { opens: 'PreAuth', cancels: 'REGISTRATION' }],
  [caseStatus.submitted, { opens: 'CaseView', cancels: 'PREAUTH' }],
  [caseStatus.approved, { opens: 'UnderTreatment', cancels: 'PREAUTH' }],
  [caseStatus.enhanced, { opens: 'CaseView', cancels: 'PREAUTH' }],
  [caseStatus.discharged, { opens: 'InitiateClaim' }],
  [caseStatus.queried, { opens: 'PreAuthQueried' }],
  [caseStatus.claimQueried, { opens: 'ClaimQueried' }],
  [caseStatus.claimed, { opens: 'CaseView' }],
  [caseStatus.claimRejected, { opens: 'CaseView' }],
  [caseStatus.rejected, { opens: 'CaseView' }],
  [caseStatus.claimRecommended, { opens: 'CaseView' }],
  [caseStatus.claimApproved, { opens: 'CaseView' }],
  [caseStatus.claimUnderReview, { opens: 'CaseView' }],
  [caseStatus.paid, { opens: 'CaseView' }],
]);

/**
 * Says whether a case can be opened and cancelled. The status of the whole list decides that, not the one in the case's
 * own record.
 */
export function controlsOf(
  { currentwalletamount }: CaseRecord,
  status: Maybe<Identifier>,
): Partial<Standing> {
  const { opens, cancels } = standings.get(Number(status)) ?? {};
  const isCovered = currentwalletamount !== null && currentwalletamount !== undefined;
  return { ...(opens && isCovered && { opens }), ...(cancels && { cancels }) };
}

/** The app's names for statuses, by the exact names that the servers give them. */
export type Labels = Readonly<Record<string, string>>;

export interface CountRow extends StatusCountRow {
  /** The name of the status with the number of its cases, such as "Discharged(3)". */
  label: string;
}

/** Keeps the order of the servers, since the place of a row decides its colour. */
export const countRows = (rows: readonly StatusCountRow[], labels: Labels = {}): CountRow[] =>
  rows.map((row) => {
    const sent = row.statusdescription ?? '';
    const isKnown = dashboardStatusList.some((status) => isSameId(status, row.status));
    const statusdescription = (isKnown && labels[sent]) || sent;
    return { ...row, statusdescription, label: `${statusdescription}(${row.count ?? 0})` };
  });

/** The place of a status among the rows. If several rows have it, the last one counts; if none has it, this is -1. */
export const placeOf = (rows: readonly StatusCountRow[], status: Maybe<Identifier>): number =>
  rows.map((row) => String(row.status)).lastIndexOf(String(status));

/** The colour of the row at this place. For -1, which means no row, it is the colour of the first one. */
export const colorAt = (place: number): string =>
  constants.colorArray[Math.max(0, place)] ?? themeColors.color2;

export const tilesOf = (rows: readonly CountRow[]): { row: CountRow; place: number }[] =>
  dashboardStatusList.flatMap((status) =>
    rows.map((row, place) => ({ row, place })).filter(({ row }) => isSameId(row.status, status)),
  );

export const pagesOf = (total: Maybe<Identifier>, size: number): number =>
  Math.ceil((Number(total) || 0) / size);

/** What the clerk searches a page for: a text, or the days of registration as "YYYY/MM/DD". */
export type Wanted = { text: string } | { from: string | null; to: string | null };

const searched = ['name', 'registrationid', 'programid', 'careplan'] as const;

export function narrowed(cases: readonly CaseRecord[], wanted: Wanted): readonly CaseRecord[] {
  if ('text' in wanted) {
    const text = wanted.text.toLowerCase();
    return cases.filter((one) =>
      searched.some((name) =>
        String(one[name] ?? '')
          .toLowerCase()
          .includes(text),
      ),
    );
  }
  const { from, to } = wanted;
  return from || to
    ? cases.filter((one) => isBetweenDays(one.registrationdate, 'DD/MM/YYYY HH:mm:ss', from, to))
    : cases;
}
