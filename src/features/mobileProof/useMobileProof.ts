import { useState } from 'react';
import { type SentCode, useSentCode } from '@/components/fields/useSentCode';
import { showAlert } from '@/services/alerts';
import type { FamilyLimit } from '@/services/kwyx';
import type { SentCodeReply } from '@/services/replies/mobileReplies';
import { mobileNumber } from '@/settings/patterns';
import type { Identifier, Maybe } from '@/settings/records';
import { checkCode, checkLimit, sendCode } from './calls';

/** A person's mobile number, and whether it is proven to be theirs. */
export interface Mobile {
  readonly has: 'Yes' | 'No';
  /** Ten digits. It is empty while the typed text is no mobile number. */
  readonly number: string;
  readonly isProven: boolean;
}

export interface MobileOptions {
  /** The number in the person's record, with which the field begins. */
  first?: Maybe<Identifier>;
  /** The person's family, if the number must not be used for too many people. */
  limit?: Omit<FamilyLimit, 'mobileno'>;
  /** No code is sent if the servers can't check the `limit`. */
  needsLimit?: boolean;
}

export interface MobileProof {
  mobile: Mobile;
  setHas: (has: Mobile['has']) => void;
  setNumber: (number: string) => void;
  /** The code that proves the number. If there is a `limit`, the servers check it before the first code is sent. */
  code: SentCode;
}

/**
 * Proves with a code that a mobile number belongs to the person. `MobileFields` draws it. The number can be changed
 * until it is proven. A code for the former number then counts for nothing.
 */
export function useMobileProof({ first, limit, needsLimit = false }: MobileOptions): MobileProof {
  const [mobile, setMobile] = useState<Mobile>(() => ({
    has: 'Yes',
    // A record may have something else than a mobile number, which the field would refuse.
    number: mobileNumber.exec(String(first))?.[0] ?? '',
    isProven: false,
  }));
  const change = (part: Partial<Mobile>): void => setMobile((now) => ({ ...now, ...part }));
  const { number } = mobile;
  const code = useSentCode({
    send: async (last?: SentCodeReply) => {
      if (!last && limit) {
        const { familyid, statecd, schemecd } = limit;
        await checkLimit({ familyid, statecd, mobileno: number, schemecd }, needsLimit);
      }
      return sendCode(number);
    },
    verify: (typed, sent) => checkCode(sent, typed),
    onProven: () => {
      change({ isProven: true });
      void showAlert(' ', 'Your Mobile number verified sucessfully', ['Ok']);
    },
    wait: 180,
  });
  return {
    mobile,
    setHas: (has) => change({ has }),
    setNumber: (typed) => {
      change({ number: typed, isProven: false });
      code.forget();
    },
    code,
  };
}
