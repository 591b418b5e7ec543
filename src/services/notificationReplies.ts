import * as v from 'valibot';

export const notifications = v.array(
  v.looseObject({
    messageid: v.union([v.string(), v.number()]),
    /** "U" for an unread one. */
    status: v.nullish(v.string()),
    feature: v.nullish(v.string()),
    message: v.nullish(v.string()),
    /** The phone's local time, as "YYYY-MM-DDTHH:mm:ss". */
    timestamp: v.nullish(v.string()),
  }),
);
export type Notification = v.InferOutput<typeof notifications>[number];
