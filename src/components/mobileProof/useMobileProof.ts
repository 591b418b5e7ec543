import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { showAlert } from '../../services/alerts';
import type { FamilyLimit } from '../../services/kwyx';
import type { MobileCheckReply } from '../../services/mobileReplies';
import { useCountdown } from '../useCountdown';
import { checkCode, checkLimit, sendCode } from './calls';

const RESEND_AFTER = 180;

/** What is known of somebody's mobile number. */
export interface Mobile {
  readonly has: 'Yes' | 'No';
  /** Ten digits; empty while what is typed is no number. */
  readonly number: string;
  readonly isProven: boolean;
}

export interface MobileProof {
  mobile: Mobile;
  setHas: (has: Mobile['has']) => void;
  setNumber: (number: string) => void;
  /** Sends a code, after the check whether the number may serve one person more. */
  verify: () => void;
  /** The code that is on its way to this very number. */
  sent: MobileCheckReply | undefined;
  resend: () => void;
  secondsLeft: number;
  code: string;
  /** Six digits are checked at once. */
  setCode: (code: string) => void;
}

interface Sent {
  readonly number: string;
  readonly reply: MobileCheckReply;
}

/**
 * Proves that a mobile number is somebody's own, by a code. `MobileFields` draws it. The number can be changed until
 * then, and a code or an answer for another one counts for nothing.
 */
export function useMobileProof(limit?: Omit<FamilyLimit, 'mobileno'>): MobileProof {
  const [has, setHas] = useState<Mobile['has']>('Yes');
  const [number, setNumber] = useState('');
  const [sent, setSent] = useState<Sent>();
  const [proven, setProven] = useState('');
  const [code, setCode] = useState('');
  const [secondsLeft, wait] = useCountdown(0);

  const { mutate: send } = useMutation({
    mutationFn: async (isFirst: boolean): Promise<Sent> => {
      if (isFirst && limit) {
        await checkLimit({ ...limit, mobileno: number });
      }
      return { number, reply: await sendCode(number) };
    },
    onSuccess: (next) => {
      setSent(next);
      wait(RESEND_AFTER);
    },
  });
  const { mutate: check } = useMutation({
    mutationFn: async ({ typed, to }: { typed: string; to: Sent }) => {
      await checkCode(to.reply, typed);
      return to.number;
    },
    meta: { rejected: { button: 'Ok' } },
    onSuccess: (own) => {
      setProven(own);
      void showAlert(' ', 'Your Mobile number verified sucessfully', ['Ok']);
    },
  });

  const current = sent?.number === number ? sent : undefined;
  return {
    mobile: { has, number, isProven: number !== '' && proven === number },
    setHas,
    setNumber: (typed) => {
      setNumber(typed);
      setCode('');
    },
    verify: () => send(true),
    sent: current?.reply,
    resend: () => send(false),
    secondsLeft,
    code,
    setCode: (typed) => {
      setCode(typed);
      if (typed.length === 6 && current) {
        check({ typed, to: current });
      }
    },
  };
}
