import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { type CallMeta, once } from '@/services/queries';
import type { MessageReply } from '@/services/replies/mobileReplies';
import { useCountdown } from './useCountdown';

interface Options<Reply, Proof> {
  /** Makes the servers send a code to the person's phone. When another code is asked for, it gets their last answer. */
  send: (last: Reply | undefined) => Promise<Reply>;
  /** Fails if the typed code is wrong. */
  verify: (code: string, sent: Reply) => Promise<Proof>;
  onProven: (proof: Proof, sent: Reply) => void;
  /** Seconds until another code can be asked for. */
  wait?: number;
  meta?: CallMeta;
}

export interface SentCode {
  /** The server's answer when it has sent a code. Undefined while there is no code. */
  sent: MessageReply | undefined;
  text: string;
  /** Takes the typed digits. The sixth digit starts the check of the code. */
  type: (text: string) => void;
  secondsLeft: number;
  ask: () => void;
  /** Drops the code that was sent, and any answer that is still to come. */
  forget: () => void;
}

/** Checks that the person has the phone at hand, with a code that is sent to it. `CodeEntry` draws the field for it. */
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
  // The callbacks are passed to each `mutate`, because those are no longer called after `forget`.
  const onSent = (reply: Reply): void => {
    setSent(reply);
    // The typed digits belong to the old code.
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
