import { useEffect, useReducer, useState } from 'react';
import { useCountdown } from '@/components/fields/useCountdown';
import { type Capture, useRdCapture } from '@/features/capture/useRdCapture';
import { useAppState } from '@/Store/store';
import { useChosenCodes } from '@/Store/useChosenCodes';
import { useStrings } from '@/Store/useStrings';
import { useDeciphered } from '@/services/useDeciphered';
import { validateAadhar } from '@/settings/aadhaar';
import type { Maybe } from '@/settings/records';
import { type ChosenCodes, keepsDigests } from '@/settings/schemes';
import { type AuthRequest, type Check, matchesDigest, type System } from './calls';
import { type Exchange, type ExchangeEvent, fresh, type Identity, reduce } from './machine';
import { type AuthMode, type AuthType, modes, personOf, type Subject, subjectText } from './rules';
import { useWork, workOf } from './work';

/** Where the Aadhaar number comes from, and how much of it is shown. */
export interface AadhaarSource {
  /**
   * The field for the number. The person can change a `plain` or a `hidden` number, but not a `masked` one. With `none`
   * there is no field, and the choice of a mode leads to the consent at once.
   */
  entry: 'masked' | 'plain' | 'hidden' | 'none';
  /**
   * The enciphered number on record. If it is left out, the member's own number is used. Null is for a new person whom
   * the member vouches for: the new person's number is typed, and stays when another member is picked.
   */
  sealed?: Maybe<string>;
  /** The pass phrase of `sealed`, if it is not that of the exchange. */
  passPhrase?: string;
  /** The number itself, if the screen has it already. */
  known?: string;
}

export interface ExchangeOptions {
  /** Undefined until a person is picked. For another person or another purpose the exchange starts again. */
  subject: Subject | undefined;
  authType: AuthType;
  number?: AadhaarSource;
  /** The check that the number must pass after Verify and before the consent. */
  check?: Check | undefined;
  /** False while something else on the screen is missing. Verify is off until then. */
  ready?: boolean;
  /** The person has to tick the consent before each start, not only before the first one. */
  asksEachTime?: boolean;
  /** Set for families that no list knows. Their evidence is sent without `transactionid`. */
  isBrief?: boolean;
  system?: System;
  /** The pass phrase of the exchange, if it is not the transaction id of the login. */
  passPhrase?: string;
  onAccepted?: (identity: Identity) => void;
}

export interface AadhaarExchange {
  state: Exchange;
  send: (event: ExchangeEvent) => void;
  entry: AadhaarSource['entry'];
  aadhaar: string;
  /** Why there is no number to verify. It is set only if the number has to come from the record. */
  problem: 'noAadhaarOnRecord' | 'aadhaarUnreadable' | undefined;
  canVerify: boolean;
  verify: () => void;
  choose: (mode: AuthMode) => void;
  offered: readonly AuthMode[];
  secondsLeft: number;
  capture: Capture | undefined;
}

const RESEND_AFTER = 180;

const everyMode = Object.keys(modes) as AuthMode[];
const captures = everyMode.filter((mode) => modes[mode].capture);

/** Lets the person at the phone prove that an Aadhaar number is theirs. `ExchangePanel` draws the steps. */
export function useAadhaarExchange(options: ExchangeOptions): AadhaarExchange {
  const { subject, authType, check, ready = true, system = 'identification' } = options;
  const { asksEachTime: anew = false, isBrief = false } = options;
  const login = useAppState('validateResponse').transactionid ?? '';
  const passPhrase = options.passPhrase ?? login;
  const language = useAppState('localLang') || 'ENG';
  const chosen = useChosenCodes();
  const [state, send] = useReducer(reduce, fresh);
  const { mode, init } = state;

  const person = subject && personOf(subject, chosen);
  const [former, setFormer] = useState(person);
  if (person !== former) {
    setFormer(person);
    send({ type: 'restart', typed: options.number?.sealed === null ? state.typed : undefined });
  }

  const { entry, aadhaar, problem, digest } = useNumber(options, passPhrase, chosen, state.typed);
  const checks = [digest, check].filter((each) => each !== undefined);
  const request: AuthRequest | undefined = subject &&
    mode && {
      system,
      passPhrase,
      subject: subjectText(subject, aadhaar, chosen),
      aadhaar: 'userId' in subject ? undefined : aadhaar,
      authType,
      mode,
      isBrief,
    };
  useWork(state.step, request ? workOf(request, state, checks) : {}, system, (event) => {
    send(event);
    if (event.type === 'accept') {
      options.onAccepted?.(event.identity);
    }
  });

  const [secondsLeft, wait] = useCountdown(0);
  useEffect(() => wait(init ? RESEND_AFTER : 0), [init, wait]);

  return {
    state,
    send,
    entry,
    aadhaar,
    problem,
    canVerify: ready && subject !== undefined && aadhaar.length >= 12 && validateAadhar(aadhaar),
    verify: () => send({ type: 'verify', next: checks.length > 0 ? 'checking' : 'consent', anew }),
    choose: (chosenMode) =>
      send({ type: 'mode', mode: chosenMode, next: entry === 'none' ? 'consent' : 'open' }),
    // If the app is in English, the transaction system offers no one-time password.
    offered: system === 'transaction' && language === 'ENG' ? captures : everyMode,
    secondsLeft,
    capture: useCaptures(state, send),
  };
}

/**
 * The Aadhaar number to verify. A record holds the enciphered number. In one state it holds only the digest, so the
 * person has to type the number.
 */
function useNumber(
  { subject, number = { entry: 'masked' } }: ExchangeOptions,
  passPhrase: string,
  chosen: ChosenCodes,
  typed: string | undefined,
): Pick<AadhaarExchange, 'entry' | 'aadhaar' | 'problem'> & { digest: Check | undefined } {
  const member = subject && 'member' in subject ? subject.member : undefined;
  const sealed = number.sealed === undefined ? member?.aadharId : number.sealed;
  const isDigest = member !== undefined && keepsDigests(chosen);
  const onRecord = useDeciphered(number.passPhrase ?? passPhrase, isDigest ? null : sealed);
  const entry = isDigest && number.entry === 'masked' ? 'plain' : number.entry;
  return {
    entry,
    aadhaar: typed ?? number.known ?? onRecord.text,
    problem:
      isOnRecord(subject, entry) && !number.known
        ? problemOf(sealed, onRecord.hasFailed)
        : undefined,
    digest: isDigest && isCompared(number.entry, sealed) ? matchesDigest(sealed) : undefined,
  };
}

const problemOf = (sealed: Maybe<string>, hasFailed: boolean): AadhaarExchange['problem'] => {
  if (!sealed) {
    return 'noAadhaarOnRecord';
  }
  return hasFailed ? 'aadhaarUnreadable' : undefined;
};

/**
 * Whether the number has to come from the record, because it can't be typed. A user who does their own e-KYC needs no
 * number here, because the servers know it.
 */
const isOnRecord = (subject: Subject | undefined, entry: AadhaarSource['entry']): boolean =>
  entry === 'masked' || (entry === 'none' && subject !== undefined && !('userId' in subject));

/**
 * Whether the number is compared with the digest on record. A number that is typed for the first time may have no
 * digest there.
 */
const isCompared = (entry: AadhaarSource['entry'], sealed: Maybe<string>): boolean =>
  entry === 'masked' || (entry === 'plain' && Boolean(sealed));

/** Takes a new capture for each start of an authentication, and drops it when the authentication ends. */
function useCaptures(
  { init, mode }: Exchange,
  send: (event: ExchangeEvent) => void,
): Capture | undefined {
  const { capture, start: begin, reset } = useRdCapture();
  const strings = useStrings();
  const kind = mode && modes[mode].capture;
  const label = mode ? strings[modes[mode].label] : '';
  useEffect(() => {
    if (init && kind) {
      begin(kind, label);
    }
    return reset;
  }, [init, kind, label, begin, reset]);
  const result = capture?.result;
  useEffect(() => {
    if (result) {
      send({ type: 'capture', capture: result });
    }
  }, [result, send]);
  return capture;
}
