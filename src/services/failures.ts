export const offlineMessage = 'It seems your device not connected to internet';
export const noAnswerMessage = 'Server is not responding, please try after some time';
const unreadableMessage = "The server's answer could not be read, please try after some time";

export type FailureKind =
  /** Nothing was sent: the phone has no connection. */
  | 'offline'
  /** The server said no, with its own words. */
  | 'refused'
  /** No answer, or one without a word of why. */
  | 'unreachable'
  /** An answer that is not what this call answers. */
  | 'unreadable';

interface Details {
  code?: string;
  status?: number;
  /** The body of the answer, as it came. */
  data?: unknown;
}

/**
 * Statuses that ask for a login or another try, or that a gateway gives while its server is down. They tell nothing
 * else.
 */
const passingStatuses = [401, 408, 429, 502, 503, 504];

/** Why a call brought nothing. Its message is written for the person in front of the phone. */
export class CallFailure extends Error {
  readonly kind: FailureKind;
  readonly code: string | undefined;
  readonly status: number | undefined;
  readonly data: unknown;

  constructor(kind: FailureKind, message: string, { code, status, data }: Details = {}) {
    super(message);
    this.kind = kind;
    this.code = code;
    this.status = status;
    this.data = data;
  }

  /** The codes by which the servers tell that the session has ended. */
  get sessionExpired(): boolean {
    return this.code === '401' || this.code === 'KWYXM00200';
  }

  /** The call has had no effect: it was never sent, or the session had ended. */
  get isVoid(): boolean {
    return this.kind === 'offline' || this.sessionExpired;
  }

  /** No answer, one with an error status, or one that can't be used: more than a plain no. */
  get rejected(): boolean {
    return this.kind !== 'offline' && !(this.status && this.status < 300);
  }

  /** The server has judged the request. It hasn't if it failed itself, or if it asks for a login or another try. */
  private get isJudged(): boolean {
    const { status = 0 } = this;
    return !this.sessionExpired && status < 500 && !passingStatuses.includes(status);
  }

  /** The server's own no, which may tell that there is nothing. */
  get isNo(): boolean {
    return this.kind === 'refused' && this.isJudged;
  }

  /** A no in a bare text, which is mostly a gateway's: only where servers are known to write so does it count. */
  get isBareNo(): boolean {
    const { kind, data } = this;
    return (
      kind === 'unreachable' && this.isJudged && typeof data === 'string' && /^\s*[^\s<]/.test(data)
    );
  }

  static readonly offline = (): CallFailure =>
    new CallFailure('offline', `Sorry, ${offlineMessage}`);
  static readonly unreadable = (data: unknown): CallFailure =>
    new CallFailure('unreadable', unreadableMessage, { data });
}

/** What stands in the way though no call failed. It brings the whole alert with it. */
export class Obstacle extends Error {
  readonly title: string;
  readonly button: string;
  /** Another try would only meet it again. */
  readonly lasting: boolean;

  constructor(title: string, message: string, { button = 'Dismiss', lasting = false } = {}) {
    super(message);
    this.title = title;
    this.button = button;
    this.lasting = lasting;
  }
}

const field = (record: unknown, name: string): unknown =>
  typeof record === 'object' && record !== null
    ? (record as Record<string, unknown>)[name]
    : undefined;

/**
 * The server's error in a body: its words come as one text in either of two places, or as a list of which the first
 * counts. In an answer that is no failure otherwise, the error itself may be the words; beside an error status it only
 * names that.
 */
export function errorIn(body: unknown, ok: boolean): { code?: string; message: string } {
  const error = field(body, 'error');
  const code = field(error, 'code');
  const list = field(error, 'errorMessage');
  const text = field(error, 'message') || field(error, 'error');
  const message = text || (Array.isArray(list) ? list[0] : list) || (ok && error);
  return {
    message: typeof message === 'string' ? message : '',
    ...(typeof code === 'string' || typeof code === 'number' ? { code: String(code) } : {}),
  };
}

/**
 * The error status that the server itself answered with, with words or without. It is undefined where no answer came,
 * where a gateway answered in the server's place, where the server asks for another try, and where the session has
 * expired.
 */
export const errorStatusOf = (error: unknown): number | undefined => {
  const { status = 0, sessionExpired = false } = error instanceof CallFailure ? error : {};
  const isOwn = status >= 400 && !sessionExpired && !passingStatuses.includes(status);
  return isOwn ? status : undefined;
};

/**
 * For what may have nothing: the server's own no gives `none`, and any other failure stays one. Some servers answer
 * with an error status if they have nothing: `isNone` says which of these failures count as a no.
 */
export const orNone =
  <None>(none: None, isNone: (failure: CallFailure) => boolean = () => false) =>
  (error: unknown): None => {
    if (
      error instanceof CallFailure &&
      (error.isNo || (errorStatusOf(error) !== undefined && isNone(error)))
    ) {
      return none;
    }
    throw error;
  };

/** The same for earlier cases: there "No past history found" comes as a bare text too. */
export const orNoPast = (error: unknown): readonly never[] =>
  error instanceof CallFailure && error.isBareNo ? [] : orNone([])(error);
