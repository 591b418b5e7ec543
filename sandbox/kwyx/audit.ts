/*
 * Accepts the app's note of a login or logout: it checks the sender's ids and the form of the
 * entry, then answers without using the entry further.
 */
import * as v from 'valibot';
import { type Operations, session } from '../operations';
import { done } from '../otherwise';
import { checkOwnIds } from '../sessions';

/**
 * The location needs a comma and one space, as in "18.5, 73.8".
 */
const entry = v.object({
  userrole: v.string(),
  location: v.pipe(v.string(), v.regex(/^-?\d+(\.\d+)?, -?\d+(\.\d+)?$/)),
  action: v.picklist(['Login', 'Logout']),
  browserName: v.literal('Mobile App'),
  applicationName: v.string(),
  operatingSystem: v.picklist(['Android', 'iOS']),
});

export const audit: Operations = {
  'POST /authService/kwyx/auth/audit/storeLoginLogoutDetails': session(
    (call) => {
      checkOwnIds(call);
      call.read(entry);
      return done();
    },
    { app: 'chosen' },
  ),
};
