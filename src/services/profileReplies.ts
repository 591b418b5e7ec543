import * as v from 'valibot';
import { maybeIdentifier, text } from './replyFields';

/** An empty record would pass for a profile without values, and be saved as one. */
export const healthProfile = v.pipe(
  v.record(v.string(), v.unknown()),
  v.minEntries(1),
  v.object({
    /** In centimetres. */
    height: maybeIdentifier,
    /** In kilograms. */
    weight: maybeIdentifier,
    blood_group: text,
    ben_email_id: text,
  }),
);
export type HealthProfile = v.InferOutput<typeof healthProfile>;

export const updateReply = v.literal('Success');
