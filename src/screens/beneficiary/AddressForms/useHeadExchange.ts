import { useState } from 'react';
import {
  type AadhaarExchange,
  useAadhaarExchange,
} from '@/features/aadhaarExchange/useAadhaarExchange';
import { useAppState } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { CallFailure } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import type { CardHolder } from '@/services/replies/aadhaarReplies';
import type { Identifier, Maybe } from '@/settings/records';

/** An error status says that the person was not found. A refusal in an ordinary answer has another reason. */
const nobodyFound = (error: unknown): readonly CardHolder[] => {
  if (error instanceof CallFailure && error.isNo && error.rejected) {
    return [];
  }
  throw error;
};

interface HeadExchange {
  exchange: AadhaarExchange;
  /** Who has a card under the number that was typed: there is no consent for it. */
  holder: CardHolder | undefined;
  forgetHolder: () => void;
}

/** The head of a new family proves who they are. They have neither a family's nor a member's id yet. */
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
