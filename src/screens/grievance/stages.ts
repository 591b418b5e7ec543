import type { Progress, TimelineStep } from '@/components/StepTimeline';
import type { OldGrievanceStatusRecord } from '@/services/replies/zelvoReplies';
import type { StringTable } from '@/settings/AppString';
import { recordOf } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import type { FoundGrievance } from './queries';

/** How far a grievance has come, and the words that tell this to the person who filed it. */
export interface Stage {
  /** The step that the grievance has reached. The four steps are counted from 0. */
  index: number;
  words: (strings: StringTable) => string;
}

const submitted = (strings: StringTable): string => strings.Submitted;
const inProcess: Stage = { index: 1, words: (strings) => strings.InProcess };
const resolved: Stage = { index: 2, words: (strings) => strings.Resolved };

const stages: Readonly<Record<string, Stage>> = {
  Submitted: { index: 0, words: submitted },
  'In Process': inProcess,
  Forwarded: inProcess,
  Query: inProcess,
  'Information Provided': inProcess,
  'Information Requested': { index: 1, words: () => 'Information Requested' },
  Withdrawn: resolved,
  Resolved: resolved,
  Closed: resolved,
  Discarded: resolved,
  Reopened: { index: 3, words: (strings) => strings.Reopened },
};

const stageOf = (status: Maybe<string>): Stage | undefined =>
  Object.hasOwn(stages, status ?? '') ? stages[status ?? ''] : undefined;

/** An old grievance counts as in process as soon as it is filed. */
const oldSubmitted: Stage = { index: 1, words: submitted };

function stageOfOld({ grvStatus, jsonObjOss }: OldGrievanceStatusRecord): Stage | undefined {
  const stage = grvStatus === 'Submitted' ? oldSubmitted : stageOf(grvStatus);
  const { grievProcessDetail } = recordOf(jsonObjOss);
  return recordOf(grievProcessDetail).statusGP === 'Withdrawn'
    ? { ...(stage ?? resolved), index: resolved.index }
    : stage;
}

/** The stage of a grievance. It is undefined if the officers use a status that the app doesn't know. */
export const stageOfFound = ({ current, old }: FoundGrievance = {}): Stage | undefined =>
  old ? stageOfOld(old) : stageOf(recordOf(current?.grievProcessDetail).statusGP);

const labels = ['Submitted', 'In Process', 'Resolved', 'Reopened'];

function progressOf(step: number, index: number): Progress {
  if (step <= index) {
    return 'done';
  }
  return step === 3 && index === 2 ? 'open' : 'waiting';
}

/** The steps of a grievance. When it is resolved, "Reopened" is not shown as a step that the person waits for. */
export const workflowSteps = (index: number): TimelineStep[] =>
  labels.map((label, step) => ({
    label,
    progress: progressOf(step, index),
    isReached: step <= index,
  }));
