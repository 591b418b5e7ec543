import { useState } from 'react';
import { type SentCode, useSentCode } from '@/components/fields/useSentCode';
import { showAlert } from '@/services/alerts';
import type { FamilyLimit } from '@/services/kwyx';
import type { MobileCheckReply } from '@/services/replies/mobileReplies';
import { mobileNumber } from '@/settings/patterns';
import type { Identifier, Maybe } from '@/settings/records';
import { checkCode, checkLimit, sendCode } from './calls';

/** A person's mobile number, and whether it is proven to be theirs. */
export interface Mobile {
  readonly has: 'Yes' | 'No';
  /** Ten digits; empty while what is typed is no number. */
  readonly number: string;
  readonly isProven: boolean;
}

export interface MobileOptions {
  /** What a record has, to begin with. */
  first?: Maybe<Identifier>;
  /** The family that the number would serve, where it must not serve too many. */
  limit?: Omit<FamilyLimit, 'mobileno'>;
  /** No code is sent where that can't be checked. */
  needsLimit?: boolean;
}

export interface MobileProof {
  mobile: Mobile;
  setHas: (has: Mobile['has']) => void;
  setNumber: (number: string) => void;
  /** The code on its way to this very number. The first is sent after a check whether it may serve one person more. */
  code: SentCode;
}

/**
 * Proves that a mobile number is the person's own, by a code. `MobileFields` draws it. The number can be changed until
 * then, and a code or an answer for another one counts for nothing.
 */
export function useMobileProof({ first, limit, needsLimit = false }: MobileOptions): MobileProof {
  const [mobile, setMobile] = useState<Mobile>(() => ({
    has: 'Yes',
    // The field would refuse any other.
    number: mobileNumber.exec(String(first))?.[0] ?? '',
    isProven: false,
  }));
  const change = (part: Partial<Mobile>): void => setMobile((now) => ({ ...now, ...part }));
  const { number } = mobile;
  const code = useSentCode({
    send: async (last?: MobileCheckReply) => {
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
