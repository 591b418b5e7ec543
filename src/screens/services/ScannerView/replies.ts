import { deployment } from '@/settings/deployment';
import type { Identifier, Maybe } from '@/settings/records';

/** What the person reads of the pairing. */
export interface Status {
  readonly text: string;
  readonly color: string;
  /** The portal has the phone already: there is nothing to scan. */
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

/** The portal's session that a code names, and where its relay is. */
export interface Session {
  readonly curl: string;
  readonly suid: string;
}

type Trusted = Pick<typeof deployment, 'sandbox' | 'portalHosts'>;

/** With the slash behind the host: what is added to the address must not lead to another one. */
const address = /^(https?):\/\/([a-z\d.-]+)(?::\d+)?\//;

/** The address comes from outside, and faces are sent to it. Only the sandbox may do without an encrypted way. */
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

/** What follows from the relay's reply to the phone's introduction: the id that it gives the phone, or why there is none. */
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

/** What follows from a reply to a poll. */
export type Next =
  | { to: 'capture'; pidOptions: string }
  /** Another poll after so many milliseconds; `isReady`: the session is known to live. */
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
  // The relay's answer when nothing has happened for as long as it holds a poll.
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
  // A command first: the document that comes with it may hold anything, the words of a code too.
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
