import { isCaptured } from '@/features/capture/rules';
import type { RdCaptureResult } from '@/platform/rdServices';
import type { AadhaarInitReply, AadhaarValidateReply } from '@/services/replies/aadhaarReplies';
import type { Identifier, Maybe } from '@/settings/records';
import type { AuthMode } from './rules';

export type Step =
  /** The mode can be chosen and the number be typed and verified. */
  | 'open'
  | 'checking'
  | 'consent'
  | 'starting'
  /** The codes are typed and the capture is taken. */
  | 'evidence'
  | 'validating'
  | 'accepted';

/** A person who has proven who they are, with all that the servers may ask about it later. */
export interface Identity {
  readonly mode: AuthMode;
  readonly aadhaar: string;
  readonly consent: boolean;
  /** Of the start of the authentication; the reply has a `txn` of its own. */
  readonly transactionid: Identifier;
  /** What the answer to the start calls the mode, if it names it. */
  readonly startMode?: Maybe<string>;
  readonly reply: AadhaarValidateReply;
}

export interface Exchange {
  readonly step: Step;
  readonly mode: AuthMode | undefined;
  /** Undefined while the number is what the record holds. */
  readonly typed: string | undefined;
  readonly consent: boolean;
  readonly init: AadhaarInitReply | undefined;
  /** Text to copy, where that stands in for the code on a phone. */
  readonly captcha: string | undefined;
  readonly otp: string;
  /** The second factor: the code on the phone of the signed-in user, or the copied text. */
  readonly code: string;
  readonly capture: RdCaptureResult | undefined;
  readonly identity: Identity | undefined;
}

export type ExchangeEvent =
  /** Another person: only a number that is not theirs stays. */
  | { type: 'restart'; typed: string | undefined }
  /** The consent follows at once where there is no number to verify. */
  | { type: 'mode'; mode: AuthMode; next: 'open' | 'consent' }
  | { type: 'type'; number: string }
  /** Anew: what was allowed before does not count. */
  | { type: 'verify'; next: 'checking' | 'consent'; anew?: boolean }
  | { type: 'pass' }
  | { type: 'tick'; consent: boolean }
  | { type: 'allow' }
  | { type: 'deny' }
  | { type: 'start'; init: AadhaarInitReply; captcha: string | undefined }
  | { type: 'otp'; text: string }
  | { type: 'code'; text: string }
  | { type: 'capture'; capture: RdCaptureResult }
  | { type: 'resend' }
  | { type: 'accept'; identity: Identity }
  /** Refused: a server said no, and what it said before still holds. */
  | { type: 'fail'; refused: boolean };

const nothingProven = {
  init: undefined,
  captcha: undefined,
  otp: '',
  code: '',
  capture: undefined,
  identity: undefined,
} as const;

export const fresh: Exchange = {
  step: 'open',
  mode: undefined,
  typed: undefined,
  consent: false,
  ...nothingProven,
};

/** The one step in which an event counts. At any other it is late, and changes nothing. */
const timely: Partial<Record<ExchangeEvent['type'], Step>> = {
  type: 'open',
  verify: 'open',
  pass: 'checking',
  tick: 'consent',
  allow: 'consent',
  deny: 'consent',
  start: 'starting',
  otp: 'evidence',
  code: 'evidence',
  capture: 'evidence',
  resend: 'evidence',
  accept: 'validating',
};

const isComplete = ({ mode, otp, capture, code, captcha }: Exchange): boolean =>
  (mode === 'AADHAAR_OTP' ? otp.length === 6 : isCaptured(capture)) &&
  (captcha === undefined ? code.length === 6 : code === captcha);

/** The last missing piece sends the evidence: there is no button for it. */
const withEvidence = (state: Exchange): Exchange =>
  isComplete(state) ? { ...state, step: 'validating' } : state;

function afterFailure(state: Exchange, refused: boolean): Exchange {
  switch (state.step) {
    case 'checking':
      return { ...state, step: 'open' };
    case 'starting':
      // A refused resend leaves the codes that were sent before.
      return refused && state.init
        ? { ...state, step: 'evidence' }
        : { ...state, ...nothingProven, step: 'open' };
    case 'validating':
      return { ...state, ...nothingProven, consent: false, step: 'open' };
    default:
      return state;
  }
}

/** What an event makes of an exchange. Whatever a step sends or asks is the hook's work, when the step begins. */
export function reduce(state: Exchange, event: ExchangeEvent): Exchange {
  if ((timely[event.type] ?? state.step) !== state.step) {
    return state;
  }
  switch (event.type) {
    case 'restart':
      return { ...fresh, typed: event.typed };
    case 'mode':
      return { ...state, ...nothingProven, mode: event.mode, step: event.next };
    case 'type':
      // Consent was given for the number that stood there: another number needs it anew.
      return {
        ...state,
        typed: event.number,
        consent: state.consent && event.number === state.typed,
      };
    case 'verify':
      return { ...state, consent: state.consent && !event.anew, step: event.next };
    case 'pass':
      return { ...state, step: 'consent' };
    case 'tick':
      return { ...state, consent: event.consent };
    case 'allow':
      return state.consent ? { ...state, init: undefined, step: 'starting' } : state;
    case 'deny':
      return { ...state, consent: false, step: 'open' };
    case 'start':
      return {
        ...state,
        // Each start sends new codes, for which the old ones would only be refused.
        ...nothingProven,
        init: event.init,
        captcha: event.captcha,
        step: 'evidence',
      };
    case 'otp':
      return withEvidence({ ...state, otp: event.text });
    case 'code':
      return withEvidence({ ...state, code: event.text });
    case 'capture':
      return isCaptured(event.capture)
        ? withEvidence({ ...state, capture: event.capture })
        : { ...state, consent: false, step: 'open' };
    case 'resend':
      return { ...state, step: 'starting' };
    case 'accept':
      return { ...state, ...nothingProven, identity: event.identity, step: 'accepted' };
    case 'fail':
      return afterFailure(state, event.refused);
  }
}
