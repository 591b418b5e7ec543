import type { CaseRecord, StatusCountRow } from '@/services/replies/hospitalReplies';
import { constants } from '@/settings/constants';
import { isBetweenDays } from '@/settings/dates';
import { isSameId } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { themeColors } from '@/settings/theme';
import { caseStatus, dashboardStatusList } from '../statuses';

interface Standing {
  /** The screen on which work on such a case goes on. */
  opens:
    | 'PreAuth'
    | 'CaseView'
    | 'UnderTreatment'
    | 'InitiateClaim'
    | 'PreAuthQueried'
    | 'ClaimQueried';
  /** What is cancelled, as long as that can be done. */
  cancels?: 'REGISTRATION' | 'PREAUTH';
}

/** A case of any other status is never opened or cancelled. */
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

/** What can be done with a case of a list. The status that was asked for decides, not the case's own. */
export function controlsOf(
  { currentwalletamount }: CaseRecord,
  status: Maybe<Identifier>,
): Partial<Standing> {
  const { opens, cancels } = standings.get(Number(status)) ?? {};
  const isCovered = currentwalletamount !== null && currentwalletamount !== undefined;
  return { ...(opens && isCovered && { opens }), ...(cancels && { cancels }) };
}

/** What the app calls a status, by the servers' exact words for it. */
export type Labels = Readonly<Record<string, string>>;

export interface CountRow extends StatusCountRow {
  /** With the number of cases. */
  label: string;
}

/** In the servers' order, since the place of a row tells its colour. */
export const countRows = (rows: readonly StatusCountRow[], labels: Labels = {}): CountRow[] =>
  rows.map((row) => {
    const sent = row.statusdescription ?? '';
    const isKnown = dashboardStatusList.some((status) => isSameId(status, row.status));
    const statusdescription = (isKnown && labels[sent]) || sent;
    return { ...row, statusdescription, label: `${statusdescription}(${row.count ?? 0})` };
  });

/** The place of a status among the rows, the last one if it has several; -1 for none. */
export const placeOf = (rows: readonly StatusCountRow[], status: Maybe<Identifier>): number =>
  rows.map((row) => String(row.status)).lastIndexOf(String(status));

/** The fixed colour of a row; of the first one where a status has none. */
export const colorAt = (place: number): string =>
  constants.colorArray[Math.max(0, place)] ?? themeColors.color2;

export const tilesOf = (rows: readonly CountRow[]): { row: CountRow; place: number }[] =>
  dashboardStatusList.flatMap((status) =>
    rows.map((row, place) => ({ row, place })).filter(({ row }) => isSameId(row.status, status)),
  );

export const pagesOf = (total: Maybe<Identifier>, size: number): number =>
  Math.ceil((Number(total) || 0) / size);

/** What a person looks for on a page: a text, or the days of registration as "YYYY/MM/DD". */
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
