/*
 * Answers two token requests: one gives an installed app its anonymous token, the other renews the
 * login of a signed-in user. Each handler checks the whole request first, because reject and
 * expired throw and so end it before a token is made.
 */
import { expired, type Operations, open, reject, session } from '../operations';
import { plainId } from '../people';
import { giveAnonymousToken, renew, sessionOf } from '../sessions';
import { settings } from '../settings';

export const tokens: Operations = {
  'POST /configkwyx/kwyx/token/data': open(
    ({ world, device, deciphered }) => {
      const request = deciphered(settings.jumble);
      // For the device "ab12", the text "ab12Mo" with 15 digits leaves "Mo" and the digits.
      const stamp = request.slice(device.length);
      if (!(request.startsWith(device) && /^(Su|Mo|Tu|We|Th|Fr|Sa)\d{15}$/.test(stamp))) {
        reject('The body must hold the device id and the time, from the weekday on');
      }
      return giveAnonymousToken(world, device);
    },
    { app: 'none', refusal: (message, code) => ({ error: code, error_description: message }) },
  ),

  'POST /authService/kwyx/auth/token/refreshToken': session(
    ({ world, text, person, mode, transaction, start }) => {
      const role = person.account.userid.startsWith('BEN') ? 'ben' : 'user';
      if (text('role') !== role || text('userid') !== plainId(person)) {
        reject(`role and userid must be "${role}" and "${plainId(person)}"`);
      }
      // An unknown token gives undefined, which equals no transaction, so it counts as expired
      // too.
      if (sessionOf(world, text('authtoken'))?.transaction !== transaction) {
        expired();
      }
      return { token: renew(world, { person, mode, start, transaction }) };
    },
    { app: 'chosen' },
  ),
};
