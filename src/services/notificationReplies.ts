import * as v from 'valibot';
import { identifier, text } from './replyFields';

export const notifications = v.array(
  v.object({
    messageid: identifier,
    /** "U" for an unread one. */
    status: text,
    feature: text,
    message: text,
    /** The phone's local time, as "YYYY-MM-DDTHH:mm:ss". */
    timestamp: text,
  }),
);
export type Notification = v.InferOutput<typeof notifications>[number];
