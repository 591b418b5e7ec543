import type { Gap } from '@/components/fields/MissingInfo';
import type { Capture } from '@/features/capture/useRdCapture';
import { CallFailure } from '@/services/failures';
import type { CaptchaReply, CheckReply, InitReply } from '@/services/replies/loginReplies';

/** As the servers call them: beneficiaries, and everybody who works with the app. */
export type UserType = 'ben' | 'user';

export interface Form {
  readonly userType: UserType;
  /** The picture that stands between a robot and the check of an id. */
  readonly captcha: CaptchaReply | undefined;
  readonly captchaText: string;
  readonly id: string;
  readonly isVerified: boolean;
  /** What the check calls the user. */
  readonly userid: CheckReply['userid'];
  readonly modes: readonly string[];
  /** How the user proves who they are; it counts once the servers have opened a login for it. */
  readonly mode: string;
  readonly init: InitReply | undefined;
  readonly password: string;
  readonly code: string;
  /** Another picture, which belongs to the login that is open. */
  readonly loginPicture: string;
  readonly loginCaptchaText: string;
}

/** Stands for a picture that could not be had. */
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
 * How far the capture is that a mode asks for. A server may offer a mode that this app does not know: nothing can be
 * captured for it, and the person has to be told.
 */
export function captureFor(mode: string, capture: Capture | undefined): Capture | undefined {
  const isKnown = mode === '' || mode === 'Password' || isByCode(mode) || captureOf(mode);
  return isKnown ? capture : { kind: 'fingerprint', label: mode, step: 'failed' };
}

const isComplete = (captchaText: string): boolean => captchaText.length === 6;

type Attempt = Form & { capture: Capture | undefined };

/** Also a capture that went wrong may be sent: the servers decide. */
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
  /** What the failure takes from the form. */
  readonly form?: Partial<Form>;
  readonly next?: 'new captcha' | 'new init';
}

/** `silent`: rejected without a word of why. */
type Trouble = 'offline' | 'refused' | 'rejected' | 'silent';

const unverified = { isVerified: false, modes: [] };
const noMode = { mode: '', init: undefined, loginPicture: '' };
const noProof = { mode: '', password: '', code: '', loginCaptchaText: '' };

/** What a failed step costs the person. Where nothing stands, the form stays and the step can be tried again. */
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
    // The id must be checked again, and its captcha is spent.
    rejected: { form: { ...noMode, ...unverified }, next: 'new captcha' },
  },
  // An operator's modes outlive a new start that is rejected.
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
