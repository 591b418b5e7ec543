import { isCaptured } from '@/features/capture/rules';
import type { RdCaptureResult } from '@/platform/rdServices';
import type { AadhaarInitReply, AadhaarValidateReply } from '@/services/replies/aadhaarReplies';
import type { Identifier, Maybe } from '@/settings/records';
import type { AuthMode } from './rules';

export type Step =
  /** The person can choose the mode, and type and verify the number. */
  | 'open'
  | 'checking'
  | 'consent'
  | 'starting'
  /** The person types the codes, and a capture is taken if the mode needs one. */
  | 'evidence'
  | 'validating'
  | 'accepted';

/** A person who has proven who they are, with all that the servers may ask about it later. */
export interface Identity {
  readonly mode: AuthMode;
  readonly aadhaar: string;
  readonly consent: boolean;
  /** The id of the start of the authentication. The reply has a `txn` of its own. */
  readonly transactionid: Identifier;
  /** The name of the mode in the answer to the start, if there is one. */
  readonly startMode?: Maybe<string>;
  readonly reply: AadhaarValidateReply;
}

/** The state of an Aadhaar authentication: how far it is, and what the person has given for it. */
export interface Exchange {
  readonly step: Step;
  readonly mode: AuthMode | undefined;
  /** The number that the person has typed. It is undefined while the number of the record is used. */
  readonly typed: string | undefined;
  readonly consent: boolean;
  readonly init: AadhaarInitReply | undefined;
  /** The text that the person copies, if there is one in place of the second code. */
  readonly captcha: string | undefined;
  readonly otp: string;
  /** The second code, from the phone of the signed-in user, or the copied text. */
  readonly code: string;
  readonly capture: RdCaptureResult | undefined;
  readonly identity: Identity | undefined;
}

export type ExchangeEvent =
  /**
   * Starts again for another person. A number in `typed` stays: it is that of a new person, for whom another member now
   * vouches.
   */
  | { type: 'restart'; typed: string | undefined }
  /** If there is no number to verify, the consent is the next step. */
  | { type: 'mode'; mode: AuthMode; next: 'open' | 'consent' }
  | { type: 'type'; number: string }
  /** With `anew` an earlier consent does not count. */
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
  /** `refused` is true if a server said no. After a refused resend, the codes that were sent before stay valid. */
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

/**
 * The step in which each event counts. In any other step the event comes too late, and changes nothing. An event that
 * is not listed here counts in every step.
 */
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

/** Sends the evidence as soon as it is complete, because there is no button for that. */
const withEvidence = (state: Exchange): Exchange =>
  isComplete(state) ? { ...state, step: 'validating' } : state;

function afterFailure(state: Exchange, refused: boolean): Exchange {
  switch (state.step) {
    case 'checking':
      return { ...state, step: 'open' };
    case 'starting':
      // After a refused resend, the codes that were sent before stay valid.
      return refused && state.init
        ? { ...state, step: 'evidence' }
        : { ...state, ...nothingProven, step: 'open' };
    case 'validating':
      return { ...state, ...nothingProven, consent: false, step: 'open' };
    default:
      return state;
  }
}

/** The state of an exchange after an event. No server is called here: `useWork` does that when a step begins. */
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
      // The consent was given for the former number. Another number needs a new consent.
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
        // Each start sends new codes. The servers would refuse the old ones.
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
