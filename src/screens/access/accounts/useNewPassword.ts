import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { drux } from '@/services/drux';
import { once } from '@/services/queries';
import type { Identifier, Maybe } from '@/settings/records';
import type { NewPassword } from './newPassword';
import { granted, withoutSession } from './refusals';

/** Changes a user's password. `transactionid` is the id of the user's login, which may be unfinished. */
export function useNewPassword(transactionid: Maybe<Identifier>) {
  const [entries, setEntries] = useState<NewPassword>({});
  const { mutate: send, isSuccess } = useMutation({
    mutationFn: async () =>
      granted(await drux.updatePwd({ password: entries.password ?? '', transactionid })),
    meta: withoutSession,
  });
  return {
    entries,
    change: (part: NewPassword): void => setEntries((now) => ({ ...now, ...part })),
    clear: (): void => setEntries({}),
    send: once(() => send()),
    isChanged: isSuccess,
  };
}
