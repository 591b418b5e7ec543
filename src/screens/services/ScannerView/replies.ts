import { deployment } from '@/settings/deployment';
import type { Identifier, Maybe } from '@/settings/records';

/** The status of the pairing, as the person sees it. */
export interface Status {
  readonly text: string;
  readonly color: string;
  /** The phone is paired already, so there is nothing to scan. */
  readonly isPaired?: true;
}

const red = (text: string): Status => ({ text, color: '#FF0000' });
const yellow = (text: string): Status => ({ text, color: '#FFAB27' });

export const notPaired = red('Device Not Paired');
export const waiting = yellow('Waiting for Confirmation...');
export const ready: Status = {
  text: 'Ready for Accepting Request',
  color: '#64BC26',
  isPaired: true,
};
export const faceRequested: Status = { ...yellow('Face RD Request'), isPaired: true };

const recordIn = (text: string): Record<string, unknown> | undefined => {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' && value !== null ? value : undefined;
  } catch {
    return undefined;
  }
};

/**
 * The content of a code of the portal: the address of its relay, which passes messages between the portal and the
 * phone, and the id of the session.
 */
export interface Session {
  readonly curl: string;
  readonly suid: string;
}

type Trusted = Pick<typeof deployment, 'sandbox' | 'portalHosts'>;

/** The pattern asks for the slash after the host. Without it, what is added to the address could change the host. */
const address = /^(https?):\/\/([a-z\d.-]+)(?::\d+)?\//;

/**
 * Whether an address belongs to the portal. It comes from a scanned code, and faces are sent to it, so only known hosts
 * are accepted. Only the sandbox may use a connection that isn't encrypted.
 */
function isPortal(curl: string, { sandbox, portalHosts }: Trusted): boolean {
  const [, scheme = '', host = ''] = address.exec(curl.toLowerCase()) ?? [];
  return (scheme === 'https' || sandbox) && host !== '' && portalHosts.includes(host);
}

export function sessionIn(pairingData: string, trusted: Trusted = deployment): Session | undefined {
  const { curl, suid } = recordIn(pairingData) ?? {};
  const isSession =
    typeof curl === 'string' && isPortal(curl, trusted) && typeof suid === 'string' && suid !== '';
  return isSession ? { curl, suid } : undefined;
}

const refusals: Readonly<Record<string, Status>> = {
  'RC:1104': red('Already Used Session Request'),
  'RC:1102': red('Session Expired'),
  'RC:1101': red('No Active Session'),
};

/**
 * The relay's reply to the first message of the phone. It has the id that the phone gets, or the reason for a refusal.
 */
export type Acknowledgement =
  | { isAccepted: true; nsuid: Maybe<Identifier> }
  | { isAccepted: false; status: Status; isSilent?: boolean };

export function readAcknowledgement(reply: string): Acknowledgement {
  if (reply.includes('Error:')) {
    return { isAccepted: false, status: red(JSON.stringify(reply)), isSilent: true };
  }
  if (reply.includes('RC:')) {
    return { isAccepted: false, status: refusals[reply] ?? notPaired };
  }
  const answer = recordIn(reply);
  if (answer?.ret === 'Y') {
    return { isAccepted: true, nsuid: answer.nsuid as Maybe<Identifier> };
  }
  return { isAccepted: false, status: answer ? red('Rejected by Remote') : notPaired };
}

/** What the phone does after a reply to a poll. */
export type Next =
  | { to: 'capture'; pidOptions: string }
  /** Polls again after `pause` milliseconds. `isReady`: the reply shows that the session is still open. */
  | { to: 'poll'; pause: number; isReady: boolean; status: Status }
  | { to: 'end'; status: Status };

export const reconnect: Next = {
  to: 'poll',
  pause: 10_000,
  isReady: false,
  status: red('Connection Error: \nRe-Connecting...'),
};

const codes: Readonly<Record<string, Next>> = {
  'Error:': reconnect,
  'RC:1208': { to: 'end', status: red('Session Terminated by Remote') },
  // The relay sends this code if nothing has happened during a whole poll.
  'RC:1205': {
    to: 'poll',
    pause: 2000,
    isReady: true,
    status: { ...yellow('Wait Restart'), isPaired: true },
  },
  'RC:1202': { to: 'end', status: red('Session Expired') },
  'RC:1201': { to: 'end', status: red('No Active Session') },
};

export function readPoll(reply: unknown): Next {
  // A command is looked for first, because the document that comes with it may contain the words of a code.
  const { cmd, pload } = Object(reply);
  if (cmd !== undefined) {
    return cmd === 'facerd'
      ? { to: 'capture', pidOptions: String(pload ?? '') }
      : { to: 'end', status: notPaired };
  }
  const text = JSON.stringify(reply) ?? '';
  const found = Object.keys(codes).find((code) => text.includes(code));
  return (found && codes[found]) || { to: 'end', status: notPaired };
}
