import { useEffect } from 'react';
import { belongings, keyOf } from '@/Store/belongings';
import { store } from '@/Store/store';
import type { BenMemberRecord } from '@/settings/records';
import type { Form } from './form';

/** Filled forms that were closed because the session had ended. */
const forms = belongings<Form>();

/** The Aadhaar number can't be part of this key, because the servers encipher it anew for each login. */
const keyFor = (member: BenMemberRecord | undefined): string =>
  keyOf(JSON.stringify([member?.uId, member?.memberId, member?.name]));

export const interruptedForm = (member: BenMemberRecord | undefined): Form | undefined =>
  forms.get(keyFor(member));

/**
 * Keeps the form if the end of the session closes it. It is there again when the same user opens it for the same member.
 * If it is closed in any other way, it is gone. `form` is undefined while nothing could be lost.
 */
export function useInterruption(member: BenMemberRecord | undefined, form: Form | undefined): void {
  useEffect(() => {
    const key = keyFor(member);
    forms.delete(key);
    return () => {
      // This is read from the store, because the screen may close before it is drawn without the session.
      if (form && !store.getState().isLogin) {
        forms.set(key, form);
      }
    };
  }, [member, form]);
}
