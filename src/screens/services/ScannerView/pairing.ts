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

/** How many milliseconds the user has to turn the phone to the person whose face is wanted. */
const BEFORE_CAPTURE = 4000;
/**
 * How many milliseconds a capture may take. Capture apps give up after some twenty seconds, so one that is silent for
 * longer than this has crashed.
 */
const CAPTURE = 60_000;

/** Called at each step of the pairing, with the status for the person if there is a new one. */
type Show = (status?: Status) => void;

export interface Pairing {
  /**
   * Starts the session that a code of the portal names, and ends the one before it. Any other code is refused, and the
   * running session goes on.
   */
  scan: (code: string) => Promise<void>;
  end: () => void;
}

/**
 * Makes the phone the face camera of the web portal, for one session at a time. `refuse` is called after a code that is
 * not the portal's.
 */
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
  /** Waits for an answer. If the pairing has ended meanwhile, this waits for ever, so that no further step follows. */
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
    // A failed capture is sent too, because the portal has to know of it.
    await post(4, { ret: 'Y', pload: message, nsuid });
  };

  /** Does what the portal asks for until the session ends. Returns the status that is shown at the end. */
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
