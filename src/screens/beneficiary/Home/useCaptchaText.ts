import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { store } from '@/Store/store';
import { CallFailure } from '@/services/failures';
import { kwyx } from '@/services/kwyx';

/** The captcha for the check whether a family may be enrolled. It can be used until the server makes a new one. */
export function useCaptchaText() {
  const [text, setText] = useState('');
  const { mutate, isPending } = useMutation({
    mutationFn: (schemeCode: string) => {
      const { currentUserRole, validateResponse } = store.getState();
      return kwyx.getCaptchaForNewMember({
        role: 'user',
        schemeCode,
        stateCode: String(currentUserRole.stateCode),
        transactionid: validateResponse.transactionid ?? '',
      });
    },
    meta: { expired: 'stay', rejected: { button: 'Ok' } },
    onSuccess: ({ captcha }) => setText(String(captcha)),
    onError: (error) => {
      // The server may have made a new captcha whose text was lost. The old text would then be refused.
      if (error instanceof CallFailure && error.rejected) {
        setText('');
      }
    },
  });
  return { text, get: mutate, isMissing: text === '' && !isPending };
}
