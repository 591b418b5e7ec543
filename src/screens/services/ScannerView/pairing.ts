import { RdServices } from '@/platform/rdServices';
import { stayAwake } from '@/platform/stayAwake';
import { PairingWebAppManager } from '@/services/PairingWebAppManager';
import { inTime } from '@/settings/inTime';
import type { Identifier, Maybe } from '@/settings/records';
import {
  faceRequested,
  notPaired,
  readAcknowledgement,
  readPoll,
  ready,
  reconnect,
  type Session,
  type Status,
  sessionIn,
  waiting,
} from './replies';

/** For the phone to be turned to the person whose face is wanted. */
const BEFORE_CAPTURE = 4000;
/** Capture apps give up after some twenty seconds; one that is silent for so long has crashed. */
const CAPTURE = 60_000;

/** Hears of each step, and of what it says to the person, if anything. */
type Show = (status?: Status) => void;

export interface Pairing {
  /** Takes up the session that a code of the portal names, in place of the one before it, which any other code leaves alone. */
  scan: (code: string) => Promise<void>;
  end: () => void;
}

/** Makes the phone the face camera of the web portal, for one of its sessions at a time. `refuse` hears of other codes. */
export function openPairing(show: Show, refuse: () => void): Pairing {
  let running = new AbortController();
  return {
    async scan(code) {
      const before = running;
      void PairingWebAppManager.beepSound(1);
      const session = sessionIn(await PairingWebAppManager.DecryptQRData(code).catch(() => ''));
      if (before.signal.aborted) {
        return;
      }
      if (!session) {
        show();
        refuse();
        return;
      }
      before.abort();
      running = new AbortController();
      const { signal } = running;
      // A phone that sleeps can't open the capture app.
      const sleep = stayAwake();
      signal.addEventListener('abort', sleep);
      await serve(session, show, signal);
      sleep();
    },
    end: () => running.abort(),
  };
}

async function serve({ curl, suid }: Session, show: Show, signal: AbortSignal): Promise<void> {
  /** Once the pairing has ended, nothing that still arrives is heard, so that nothing follows from it. */
  const heard = async <Answer>(work: Promise<Answer>): Promise<Answer> => {
    try {
      return await work;
    } finally {
      if (signal.aborted) {
        await new Promise(() => undefined);
      }
    }
  };
  const pause = (milliseconds: number): Promise<void> =>
    heard(new Promise((resolve) => setTimeout(resolve, milliseconds)));
  const post = (door: number, content: object): Promise<string> =>
    heard(PairingWebAppManager.PostReq(`${curl}${door}`, JSON.stringify(content), suid));

  const capture = async (pidOptions: string, nsuid: Maybe<Identifier>): Promise<void> => {
    show(faceRequested);
    void PairingWebAppManager.beepSound(1);
    await pause(BEFORE_CAPTURE);
    const { message } = await heard(inTime(RdServices.getFace('FC', pidOptions), CAPTURE));
    // A capture that failed goes too: the portal has to know.
    await post(4, { ret: 'Y', pload: message, nsuid });
  };

  /** Does what the portal asks for until there is nothing more to come; gives the last word. */
  const obey = async (nsuid: Maybe<Identifier>): Promise<Status> => {
    for (let isReady = true; ; ) {
      if (isReady) {
        show(ready);
      }
      const reply = PairingWebAppManager.poll(`${curl}2`, suid, signal);
      const next = await heard(reply.then(readPoll, () => reconnect));
      if (next.to === 'end') {
        return next.status;
      }
      if (next.to === 'capture') {
        await capture(next.pidOptions, nsuid);
      } else {
        isReady = next.isReady;
        show(next.status);
        await pause(next.pause);
      }
    }
  };

  try {
    show(waiting);
    const devip = await heard(PairingWebAppManager.getIPAddress().catch(() => ''));
    const answer = readAcknowledgement(await post(6, { ret: 'Y', pload: '', phoneno: '', devip }));
    const lastWord = answer.isAccepted ? obey(answer.nsuid) : answer.status;
    if (answer.isAccepted || !answer.isSilent) {
      void PairingWebAppManager.beepSound(2);
    }
    show(await lastWord);
  } catch {
    show(notPaired);
  }
}
