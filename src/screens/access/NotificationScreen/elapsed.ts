import dayjs from 'dayjs';
import {
  getTimeDifferanceString,
  getTimeDifferanceStringInMinutes,
  getTimeDifferanceStringInSeconds,
} from '@/settings/dates';
import type { Maybe } from '@/settings/records';

const FORMAT = 'YYYY-MM-DDTHH:mm:ss';

/** How long ago a time was. After two days, the date is given instead. */
export function elapsed(timestamp: Maybe<string>): string {
  const time = dayjs(timestamp ?? '', FORMAT);
  if (!(timestamp && time.isValid())) {
    return '';
  }
  const hours = getTimeDifferanceString(timestamp, FORMAT);
  const minutes = getTimeDifferanceStringInMinutes(timestamp, FORMAT);
  if (hours >= 48) {
    return time.format('DD-MM-YYYY hh:mm A');
  }
  if (hours >= 24) {
    return 'Yesterday';
  }
  if (hours >= 1) {
    return `${hours} hours ago`;
  }
  if (minutes >= 1) {
    return `${minutes} minutes ago`;
  }
  // The server's clock may be ahead of the phone's, which would make the difference negative.
  return `${Math.max(0, getTimeDifferanceStringInSeconds(timestamp, FORMAT))} seconds ago`;
}
