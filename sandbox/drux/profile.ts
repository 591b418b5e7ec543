import { type Operations, session } from '../operations';
import { checkOwnIds } from '../sessions';

export const profile: Operations = {
  'POST /drux/drux/profile/photo': session((call) => {
    checkOwnIds(call);
    return { photo: call.person.photo ?? null };
  }),
};
