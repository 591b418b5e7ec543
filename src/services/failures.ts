export const offlineMessage = 'It seems your device not connected to internet';
export const noAnswerMessage = 'Server is not responding, please try after some time';
const unreadableMessage = "The server's answer could not be read, please try after some time";

export type FailureKind =
  /** The phone has no connection, so nothing was sent. */
  | 'offline'
  /** The server has refused the request and has said why. */
  | 'refused'
  /** There was no answer, or an error without a reason. */
  | 'unreachable'
  /** The answer doesn't have the form that the call expects. */
  | 'unreadable';

interface Details {
  code?: string;
  status?: number;
  /** The unchanged body of the answer. */
  data?: unknown;
}

/**
 * These statuses ask for a login or for another try, or a gateway sends them while its server is down. They say nothing
 * about the request itself.
 */
const passingStatuses = [401, 408, 429, 502, 503, 504];

/** The reason why a call has failed. The person who uses the app reads its message. */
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

  /** Whether the session has ended. The servers have two codes for this. */
  get sessionExpired(): boolean {
    return this.code === '401' || this.code === 'KWYXM00200';
  }

  /** Whether the call has certainly changed nothing, because it was never sent or the session had ended. */
  get isVoid(): boolean {
    return this.kind === 'offline' || this.sessionExpired;
  }

  /**
   * Whether there was no answer, one with an error status, or one that can't be used. A refusal with the status of a
   * success doesn't count.
   */
  get rejected(): boolean {
    return this.kind !== 'offline' && !(this.status && this.status < 300);
  }

  /**
   * Whether the server has judged the request. It hasn't if the server itself failed, if it asks for another try, or if
   * the session has expired.
   */
  private get isJudged(): boolean {
    const { status = 0 } = this;
    return !this.sessionExpired && status < 500 && !passingStatuses.includes(status);
  }

  /** Whether the server itself has said no. For a search, this may mean that there is nothing to find. */
  get isNo(): boolean {
    return this.kind === 'refused' && this.isJudged;
  }

  /**
   * Whether the server has said no with a plain text in place of a record. Such a text usually comes from a gateway, so
   * it only counts for servers that are known to answer in this way.
   */
  get isBareNo(): boolean {
    const { kind, data } = this;
    return (
      (kind === 'unreachable' || kind === 'unreadable') &&
      this.isJudged &&
      typeof data === 'string' &&
      /^\s*[^\s<]/.test(data)
    );
  }

  static readonly offline = (): CallFailure =>
    new CallFailure('offline', `Sorry, ${offlineMessage}`);
  static readonly unreadable = (data: unknown): CallFailure =>
    new CallFailure('unreadable', unreadableMessage, { data });
}

/**
 * A problem that is no failed call, such as a missing permission. It holds the title, the message and the button of its
 * alert.
 */
export class Obstacle extends Error {
  readonly title: string;
  readonly button: string;
  /** Another try would meet the same problem. */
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
 * Finds the server's error in the body of an answer. The message is a text in one of two fields, or the first entry of
 * a list. If the answer has no error status, `error` itself may be the message. Beside an error status, a text in
 * `error` is only the name of that status.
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
 * The error status with which the server itself has answered. It is undefined if there was no answer, if a gateway
 * answered in the server's place, if the server asks for another try, or if the session has expired.
 */
export const errorStatusOf = (error: unknown): number | undefined => {
  const { status = 0, sessionExpired = false } = error instanceof CallFailure ? error : {};
  const isOwn = status >= 400 && !sessionExpired && !passingStatuses.includes(status);
  return isOwn ? status : undefined;
};

/**
 * Whether the server itself has refused the request: with an error in its answer, or with an error status alone. This is
 * false if there was no answer, if a gateway answered in the server's place, if the server asks for another try, or if
 * the session has expired.
 */
export const isRefusal = (error: unknown): error is CallFailure =>
  error instanceof CallFailure && (error.isNo || errorStatusOf(error) !== undefined);

/**
 * For calls that may find nothing. If the server says no, the result is `none`; any other failure stays a failure. Some
 * servers answer with an error status if they have nothing: `isNone` says which of these failures count as a no.
 */
export const orNone =
  <None>(none: None, isNone: (failure: CallFailure) => boolean = () => false) =>
  (error: unknown): None => {
    if (isRefusal(error) && (error.isNo || isNone(error))) {
      return none;
    }
    throw error;
  };

/** Like `orNone`, but for past cases. For them, a server may also send the plain text "No past history found". */
export const orNoPast = orNone<readonly never[]>([], ({ isBareNo }) => isBareNo);
