import { useState } from 'react';
import {
  type AadhaarExchange,
  useAadhaarExchange,
} from '@/features/aadhaarExchange/useAadhaarExchange';
import { useAppState } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { isRefusal } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import type { CardHolder } from '@/services/replies/aadhaarReplies';
import type { Identifier, Maybe } from '@/settings/records';

/**
 * A refusal with an error status means that nobody has a card under the typed number, even if it has no message. A
 * refusal in an ordinary answer has another reason, so it stays a failure.
 */
const nobodyFound = (error: unknown): readonly CardHolder[] => {
  if (isRefusal(error) && error.rejected) {
    return [];
  }
  throw error;
};

interface HeadExchange {
  exchange: AadhaarExchange;
  /** The person who already has a card under the typed number. The head can't go on with such a number. */
  holder: CardHolder | undefined;
  forgetHolder: () => void;
}

/** The e-KYC of the head of a new family. Neither the family nor the head has an id yet. */
export function useHeadExchange(stateCode: Maybe<Identifier>): HeadExchange {
  const schemeCode = useAppState('selectedSchemeCode');
  const [holder, setHolder] = useState<CardHolder>();
  const exchange = useAadhaarExchange({
    subject: { ids: [stateCode, schemeCode, 'null', 'null'], purpose: 'F' },
    authType: 'EKYC',
    number: { entry: 'plain' },
    isBrief: true,
    check: async (aadhaar, passPhrase) => {
      const sealed = await aesUtil.encrypt(passPhrase, aadhaar);
      const [first] = await kwyx.checkUserExist(sealed).catch(nobodyFound);
      setHolder(first);
      return first === undefined;
    },
  });
  return { exchange, holder, forgetHolder: () => setHolder(undefined) };
}
