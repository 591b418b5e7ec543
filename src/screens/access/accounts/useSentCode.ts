import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { useCountdown } from '../../../components/useCountdown';
import type { CodeReply } from '../../../services/accountReplies';
import { once } from '../../../services/queries';
import { meta } from './answers';

/** Seconds until another code can be asked for. */
const WAIT = 90;

interface Exchange<Proof> {
  /** Has a code sent to somebody's phone. */
  send: () => Promise<CodeReply>;
  /** Asks whether it was typed rightly. */
  verify: (code: string, sent: CodeReply) => Promise<Proof>;
  onProven: (proof: Proof, sent: CodeReply) => void;
}

/** Proves that a phone is somebody's own: the sixth digit of the code that was sent there has it checked. */
export function useSentCode<Proof>({ send, verify, onProven }: Exchange<Proof>) {
  const [sent, setSent] = useState<CodeReply>();
  const [text, setText] = useState('');
  const [secondsLeft, wait] = useCountdown(0);
  const { mutate: ask } = useMutation({
    mutationFn: send,
    meta,
    onSuccess: (reply) => {
      setSent(reply);
      // A new code replaces the old one.
      setText('');
      wait(WAIT);
    },
  });
  const { mutate: check } = useMutation({
    mutationFn: (typed: { code: string; sent: CodeReply }) => verify(typed.code, typed.sent),
    meta,
    onSuccess: (proof, typed) => onProven(proof, typed.sent),
  });
  return {
    sent,
    text,
    secondsLeft,
    ask: once(() => ask()),
    type: (code: string): void => {
      setText(code);
      if (sent && code.length === 6) {
        check({ code, sent });
      }
    },
    /** What was sent proves nothing any more. */
    forget: (): void => setSent(undefined),
  };
}
