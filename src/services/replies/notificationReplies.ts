import * as v from 'valibot';
import { list, maybeIdentifier, text } from './replyFields';

const notification = v.object({
  messageid: maybeIdentifier,
  /** "U" if nobody has read the notification yet. */
  status: text,
  feature: maybeIdentifier,
  message: maybeIdentifier,
  /** The phone's local time, as "YYYY-MM-DDTHH:mm:ss". */
  timestamp: text,
});
export type Notification = v.InferOutput<typeof notification>;
export const notifications = list(notification);
