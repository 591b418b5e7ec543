import type { Gap } from '@/components/fields/MissingInfo';
import type { Capture } from '@/features/capture/useRdCapture';
import { CallFailure } from '@/services/failures';
import type { CaptchaReply, CheckReply, InitReply } from '@/services/replies/loginReplies';

/** The servers' names for the kinds of users: `ben` is a beneficiary, `user` is everybody who works with the app. */
export type UserType = 'ben' | 'user';

export interface Form {
  readonly userType: UserType;
  /** The captcha for the check of the id. */
  readonly captcha: CaptchaReply | undefined;
  readonly captchaText: string;
  readonly id: string;
  readonly isVerified: boolean;
  /** The servers' own id of the user. It comes with the answer to the check. */
  readonly userid: CheckReply['userid'];
  readonly modes: readonly string[];
  /** The way in which the user proves who they are. It is set once the servers have opened a login for it. */
  readonly mode: string;
  readonly init: InitReply | undefined;
  readonly password: string;
  readonly code: string;
  /** The picture of a second captcha, which belongs to the open login. */
  readonly loginPicture: string;
  readonly loginCaptchaText: string;
}

/** Takes the place of a captcha that could not be loaded. */
export const noCaptcha: CaptchaReply = { captcha: '', transactionid: '' };

export const emptyForm = (userType: UserType): Form => ({
  userType,
  captcha: undefined,
  captchaText: '',
  id: '',
  isVerified: false,
  userid: undefined,
  modes: [],
  mode: '',
  init: undefined,
  password: '',
  code: '',
  loginPicture: '',
  loginCaptchaText: '',
});

export const isByCode = (mode: string): boolean => mode === 'Aadhaar_OTP' || mode === 'Mobile_OTP';

const captures = {
  Aadhaar_Fingerprint: 'fingerprint',
  Aadhaar_Iris: 'iris',
  Aadhaar_Faceauth: 'face',
} as const;

export const captureOf = (mode: string) =>
  captures[mode as keyof typeof captures] as Capture['kind'] | undefined;

/**
 * The capture that a mode asks for. A server may offer a mode that this app doesn't know. Nothing can be captured for
 * such a mode, so it is shown as a failed capture.
 */
export function captureFor(mode: string, capture: Capture | undefined): Capture | undefined {
  const isKnown = mode === '' || mode === 'Password' || isByCode(mode) || captureOf(mode);
  return isKnown ? capture : { kind: 'fingerprint', label: mode, step: 'failed' };
}

const isComplete = (captchaText: string): boolean => captchaText.length === 6;

type Attempt = Form & { capture: Capture | undefined };

/** Whether the capture is still missing. A failed capture may be sent too, because the servers judge it. */
const lacksCapture = ({ mode, capture }: Attempt): boolean =>
  !(mode === 'Password' || isByCode(mode) || capture?.result?.message);

/** What the person has to do before LOGIN can be pressed. */
export const loginGaps = [
  ['getNewPicture', ({ isVerified, captcha }) => !isVerified && captcha === noCaptcha],
  ['typeCaptcha', ({ isVerified, captchaText }) => !(isVerified || isComplete(captchaText))],
  [
    'typeMobileNumber',
    ({ isVerified, id, userType }) => !isVerified && id === '' && userType === 'ben',
  ],
  ['typeLoginId', ({ isVerified, id }) => !isVerified && id === ''],
  ['pressVerify', ({ isVerified }) => !isVerified],
  ['chooseAuthMode', ({ mode }) => mode === ''],
  ['typePassword', ({ mode, password }) => mode === 'Password' && password === ''],
  ['typeOTP', ({ mode, code }) => isByCode(mode) && code.length !== 6],
  ['chooseAuthModeAgain', (form) => lacksCapture(form) && form.capture?.step === 'failed'],
  ['waitForCapture', lacksCapture],
  ['typeCaptcha', ({ loginCaptchaText }) => !isComplete(loginCaptchaText)],
] as const satisfies readonly Gap<Attempt>[];

export type Step = 'check' | 'init' | 'repeat' | 'login';

export interface Consequence {
  /** The part of the form that is reset after the failure. */
  readonly form?: Partial<Form>;
  readonly next?: 'new captcha' | 'new init';
}

/** How a step failed. `silent`: it was rejected without a reason. */
type Trouble = 'offline' | 'refused' | 'rejected' | 'silent';

const unverified = { isVerified: false, modes: [] };
const noMode = { mode: '', init: undefined, loginPicture: '' };
const noProof = { mode: '', password: '', code: '', loginCaptchaText: '' };

/** What happens after a failed step. Where the table has no entry, the form stays and the step can be tried again. */
const consequences: Readonly<
  Record<Step | 'password', Readonly<Partial<Record<Trouble, Consequence>>>>
> = {
  check: {
    offline: { form: unverified },
    refused: { next: 'new captcha' },
    rejected: { form: unverified, next: 'new captcha' },
  },
  init: {
    offline: { form: noMode },
    // The id must be checked again, which takes a new captcha.
    rejected: { form: { ...noMode, ...unverified }, next: 'new captcha' },
  },
  // If the servers reject another start of an operator's login, the list of modes stays.
  repeat: {
    offline: { form: noMode },
    rejected: { form: { ...noMode, isVerified: false }, next: 'new captcha' },
  },
  password: {
    refused: { form: noProof },
    rejected: { form: noProof },
  },
  login: {
    silent: { next: 'new init' },
  },
};

function troubleOf(failure: Error): Trouble {
  if (!(failure instanceof CallFailure)) {
    return 'refused';
  }
  if (failure.kind === 'offline' || !failure.rejected) {
    return failure.kind === 'offline' ? 'offline' : 'refused';
  }
  const error = (failure.data as { error?: { message?: unknown } } | null | undefined)?.error;
  return error?.message ? 'rejected' : 'silent';
}

export function consequenceOf(
  step: Step,
  { userType, mode }: Pick<Form, 'userType' | 'mode'>,
  failure: Error,
): Consequence {
  const isOperator = userType === 'user';
  const rows = {
    check: 'check',
    init: 'init',
    repeat: isOperator ? 'repeat' : 'init',
    login: isOperator && mode === 'Password' ? 'password' : 'login',
  } as const;
  const row = consequences[rows[step]];
  const trouble = troubleOf(failure);
  return row[trouble] ?? (trouble === 'silent' ? row.rejected : undefined) ?? {};
}
