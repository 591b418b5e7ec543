import { type Beep, beep } from '@/platform/beep';
import { ipAddress } from '@/platform/ipAddress';
import { deployment } from '@/settings/deployment';
import { aesUtil } from './ciphers';
import { sendRequest } from './http';

/**
 * The relay is the portal's server for messages to the phone. `HOLD` is how long it may wait with its answer until it
 * has a task for the phone, and `PATIENCE` is how long the phone waits for this answer.
 */
const HOLD = 50_000;
const PATIENCE = 60_000;

/** The relay belongs to the portal, and not to the scheme's servers. So it gets none of the app's usual headers. */
const headersFor = (suid: string): Record<string, string> => ({
  'Content-Type': 'application/json',
  suid,
});

/** The single steps of connecting the phone with the web portal. `pairing.ts` says in which order they are done. */
export const PairingWebAppManager = {
  /**
   * Deciphers a QR code of the portal. The result is JSON with the data for the connection. Fails for any other code.
   */
  DecryptQRData: (code: string): Promise<string> => aesUtil.decrypt(deployment.pairingPhrase, code),

  getIPAddress: (): Promise<string> => ipAddress(),

  beepSound: (kind: Beep): Promise<void> => beep(kind),

  /**
   * Sends a message to the relay and gives its answer as text. Fails if there is no answer, or one with an error
   * status.
   */
  async PostReq(address: string, body: string, suid: string): Promise<string> {
    const headers = headersFor(suid);
    const reply = await sendRequest({ method: 'POST', address, headers, body });
    return typeof reply === 'string' ? reply : JSON.stringify(reply);
  },

  /** Waits until the relay has a task for the phone, and gives the task. */
  poll: (address: string, suid: string, signal: AbortSignal): Promise<unknown> =>
    sendRequest({
      method: 'GET',
      address,
      headers: { ...headersFor(suid), wtimeout: String(HOLD) },
      patience: PATIENCE,
      signal,
    }),
};
