import { type Beep, beep } from '@/platform/beep';
import { ipAddress } from '@/platform/ipAddress';
import { deployment } from '@/settings/deployment';
import { aesUtil } from './ciphers';
import { sendRequest } from './http';

/** How long the relay may hold a poll until it has something to say, and how long the phone waits for that. */
const HOLD = 50_000;
const PATIENCE = 60_000;

/** The relay belongs to the portal, so it gets none of the app's own headers. */
const headersFor = (suid: string): Record<string, string> => ({
  'Content-Type': 'application/json',
  suid,
});

/** What pairing the phone with the web portal takes, but for the order of its steps. */
export const PairingWebAppManager = {
  /** The pairing data in a code of the portal, as JSON; fails for any other code. */
  DecryptQRData: (code: string): Promise<string> => aesUtil.decrypt(deployment.pairingPhrase, code),

  getIPAddress: (): Promise<string> => ipAddress(),

  beepSound: (kind: Beep): Promise<void> => beep(kind),

  /** Gives the relay's reply as text; fails where none has come, or one with an error status. */
  async PostReq(address: string, body: string, suid: string): Promise<string> {
    const headers = headersFor(suid);
    const reply = await sendRequest({ method: 'POST', address, headers, body });
    return typeof reply === 'string' ? reply : JSON.stringify(reply);
  },

  /** Gives what the relay wants of the phone, as soon as it wants something. */
  poll: (address: string, suid: string, signal: AbortSignal): Promise<unknown> =>
    sendRequest({
      method: 'GET',
      address,
      headers: { ...headersFor(suid), wtimeout: String(HOLD) },
      patience: PATIENCE,
      signal,
    }),
};
