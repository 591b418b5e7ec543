/*
 * Serves the notifications of the app and changes their status. Both operations work on one list
 * for each world: the first filters it by status, and the second alters its entries in place, so a
 * later request sees the new status.
 */
import dayjs from 'dayjs';
import * as v from 'valibot';
import { type Operations, session } from '../operations';
import { done } from '../otherwise';
import { remembered } from '../worlds';

/**
 * The text carries no time zone, so it is the local time of the server.
 */
const secondsAgo = (seconds: number): string =>
  dayjs().subtract(seconds, 'second').format('YYYY-MM-DDTHH:mm:ss');

const hour = 3600;

/** All users get the same messages. */
const messages = remembered(() => [
  {
    messageid: 901,
    status: 'U',
    feature: 'Card',
    message: 'The card of Ramesh Jadhav is approved and can be downloaded.',
    timestamp: secondsAgo(40),
  },
  {
    messageid: 902,
    status: 'U',
    feature: 'e-KYC',
    message: 'The e-KYC of Kusum Jadhav waits for approval.',
    timestamp: secondsAgo(3 * hour),
  },
  {
    messageid: 903,
    status: 'R',
    feature: 'Camp',
    message: 'Enrolment camp in Pimpode on Sunday, 10 am to 4 pm.',
    timestamp: secondsAgo(30 * hour),
  },
  {
    messageid: 904,
    status: 'R',
    feature: 'Service',
    message: 'Cards could not be printed between 2 pm and 3 pm.',
    timestamp: secondsAgo(200 * hour),
  },
]);

const update = v.object({
  updatestatus: v.string(),
  currentstatus: v.string(),
  messages: v.array(v.object({ messageid: v.number() })),
});

/**
 * The status "A" brings every message, and any other value only those with exactly that status.
 */
export const notifications: Operations = {
  'POST /provider/notification/getmessages': session(({ world, text }) =>
    messages(world).filter(({ status }) => text('status') === 'A' || text('status') === status),
  ),

  'POST /provider/notification/updatemessages': session(({ world, read }) => {
    const { updatestatus, currentstatus, messages: chosen } = read(update);
    for (const message of messages(world)) {
      const isChosen = chosen.some(({ messageid }) => messageid === message.messageid);
      // A message that no longer has currentstatus is skipped. Changing 901 and 903 from "U" to
      // "R" alters only 901.
      if (isChosen && message.status === currentstatus) {
        message.status = updatestatus;
      }
    }
    return done();
  }),
};
