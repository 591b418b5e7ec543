import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { type CallMeta, once } from '@/services/queries';
import type { MessageReply } from '@/services/replies/mobileReplies';
import { useCountdown } from './useCountdown';

interface Options<Reply, Proof> {
  /** Has a code sent to the person's phone; gets the last answer when another code is asked for. */
  send: (last: Reply | undefined) => Promise<Reply>;
  /** Fails unless it was typed rightly. */
  verify: (code: string, sent: Reply) => Promise<Proof>;
  onProven: (proof: Proof, sent: Reply) => void;
  /** Seconds until another code can be asked for. */
  wait?: number;
  meta?: CallMeta;
}

export interface SentCode {
  /** The answer by which a code is on its way. */
  sent: MessageReply | undefined;
  text: string;
  /** The sixth digit has the code checked. */
  type: (text: string) => void;
  secondsLeft: number;
  ask: () => void;
  /** What was sent proves nothing any more, nor does an answer that is still to come. */
  forget: () => void;
}

/** Proves that the person has the phone at hand, by a code that is sent to it. `CodeEntry` draws it. */
export function useSentCode<Reply extends MessageReply, Proof>({
  send,
  verify,
  onProven,
  wait = 90,
  meta = {},
}: Options<Reply, Proof>): SentCode {
  const [sent, setSent] = useState<Reply>();
  const [text, setText] = useState('');
  const [secondsLeft, restart] = useCountdown(0);
  const asking = useMutation({ mutationFn: () => send(sent), meta });
  const checking = useMutation({
    mutationFn: (typed: { code: string; sent: Reply }) => verify(typed.code, typed.sent),
    meta: { rejected: { button: 'Ok' }, ...meta },
  });
  // Callbacks are given with each call, since those of a forgotten call are not heard.
  const onSent = (reply: Reply): void => {
    setSent(reply);
    // A new code replaces the old one.
    setText('');
    restart(wait);
  };
  return {
    sent,
    text,
    type: (code) => {
      setText(code);
      if (sent && code.length === 6) {
        checking.mutate({ code, sent }, { onSuccess: (proof) => onProven(proof, sent) });
      }
    },
    secondsLeft,
    ask: once(() => asking.mutate(undefined, { onSuccess: onSent })),
    forget: () => {
      asking.reset();
      checking.reset();
      setSent(undefined);
      setText('');
    },
  };
}
