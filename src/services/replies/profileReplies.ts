import * as v from 'valibot';
import { maybeIdentifier, maybeRecord, neededText } from './replyFields';

const profile = v.object({
  /** In centimetres. */
  height: maybeIdentifier,
  /** In kilograms. */
  weight: maybeIdentifier,
  blood_group: maybeIdentifier,
  ben_email_id: maybeIdentifier,
});
export type HealthProfile = v.InferOutput<typeof profile>;
export const healthProfile = maybeRecord(profile);

/** An empty answer doesn't say that a profile was added, so it is a failure. */
export const additionReply = v.union([
  neededText,
  v.pipe(v.record(v.string(), v.unknown()), v.minEntries(1)),
]);

export const updateReply = v.literal('Success');
