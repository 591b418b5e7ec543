/*
 * Runs the login as a chain of server calls around one form: `verify` checks the person and learns
 * their modes, `begin` opens the chosen mode and may send a code, and `submit` logs in with the
 * form and the capture. Each call gets the form as an argument, so a failure is judged by what was
 * sent and not by what has been typed since. Failures of these three calls meet in `goOn`, which
 * empties fields and may fetch a captcha or begin again.
 */
import { useMutation } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';
import type { ScreenProps } from '@/app/routes';
import { missingIn } from '@/components/fields/MissingInfo';
import { useCountdown } from '@/components/fields/useCountdown';
import { type Capture, useRdCapture } from '@/features/capture/useRdCapture';
import { store } from '@/Store/store';
import { withoutSession } from '@/screens/access/accounts/refusals';
import { CallFailure, Obstacle } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { startAgainAt } from '@/services/navigation';
import { once } from '@/services/queries';
import { entriesOf } from '@/settings/helpers';
import { check, logIn, open } from './calls';
import {
  captureFor,
  captureOf,
  consequenceOf,
  emptyForm,
  type Form,
  loginGaps,
  noCaptcha,
  type Step,
  type UserType,
} from './rules';

/** Seconds until another code can be asked for. */
const CODE_WAIT = 180;

/**
 * The step travels with the form because `begin` serves two of them: a failed "init" and a failed
 * "repeat" can have different consequences in `goOn`.
 */
interface Opening {
  form: Form;
  step: Step;
}

/** The form of the login, and what its fields and buttons do. */
export function useLogin(navigation: ScreenProps<'LoginView'>['navigation']) {
  const [form, setForm] = useState(() => emptyForm('user'));
  const [resets, setResets] = useState(0);
  const [secondsLeft, wait] = useCountdown(0);
  const { capture, start, reset } = useRdCapture();
  const [refused, setRefused] = useState<Capture>();
  /** The capture failed, or the servers refused the login with it. Another capture may help. */
  const isInDoubt = capture !== undefined && (capture.step === 'failed' || capture === refused);

  // Merges into the newest form through an updater, so two changes in a row both survive. Without
  // an argument it keeps the fields as they are.
  const change = useCallback(
    (part: Partial<Form> = {}) => setForm((now) => ({ ...now, ...part })),
    [],
  );

  const { mutate: fetchCaptcha } = useMutation({
    mutationFn: () => kwyx.capturedCaptcha({}),
    onSuccess: (captcha) => change({ captcha, captchaText: '' }),
    onError: () => change({ captcha: noCaptcha, captchaText: '' }),
  });

  const clear = useCallback(
    (userType: UserType) => {
      setForm(emptyForm(userType));
      setResets((count) => count + 1);
      fetchCaptcha();
    },
    [fetchCaptcha],
  );

  const { mutate: begin } = useMutation({
    mutationFn: ({ form: asked }: Opening) => open(asked),
    meta: withoutSession,
    onSuccess: (opened, { step }) => {
      change(opened);
      // The wait starts only once the opening has succeeded, so after a failure the countdown is
      // not started again.
      wait(CODE_WAIT);
      // A person who chooses the same mode again wants to repeat the capture.
      if (step === 'init' && isInDoubt && capture.label === opened.mode) {
        // The effect on `form.mode` doesn't run when the same mode is chosen twice, so the capture
        // has to be restarted here.
        start(capture.kind, capture.label);
      }
    },
    onError: (error, { form: asked, step }) => goOn(step, asked, error),
  });

  const { mutate: verify } = useMutation({
    mutationFn: check,
    meta: { ...withoutSession, rejected: { title: ' ', button: 'Ok' } },
    onSuccess: ({ authmodes, userid }, asked) => {
      const modes = entriesOf(authmodes);
      const verified = { isVerified: true, userid, modes };
      change(verified);
      const [only] = modes;
      if (asked.userType === 'ben' && only !== undefined && modes.length === 1) {
        // With a single mode there is nothing to choose, so a "ben" user goes straight on to its
        // opening. The form is put together from `asked` and `verified`, because the state set by
        // `change` can't be read yet in this closure. With two modes, nothing begins until
        // `chooseMode` is called.
        begin({ form: { ...asked, ...verified, mode: only }, step: 'init' });
      }
    },
    onError: (error, asked) => goOn('check', asked, error),
  });

  const { mutate: submit } = useMutation({
    mutationFn: (proven: { form: Form; capture: Capture | undefined }) =>
      logIn(proven.form, proven.capture),
    meta: withoutSession,
    onSuccess: (begun, { form: { init } }) => {
      if (begun) {
        startAgainAt('DashboardScreen');
        return;
      }
      navigation.navigate('OperatorEKYCView', {
        res: { ...store.getState().decryptResponse },
        transactionid: init?.transactionid ?? '',
      });
      // The login stays below the e-KYC screen in the stack, so it is emptied now for the moment
      // the operator comes back.
      clear('user');
    },
    onError: (error, { form: tried, capture: sent }) => {
      // Only a refusal puts the capture in doubt. After other failures, the same capture can be
      // sent again without the advice to choose the mode anew.
      if (error instanceof CallFailure && error.kind === 'refused') {
        setRefused(sent);
      }
      goOn('login', tried, error);
    },
  });

  /** Called after a failed step, when the person has closed the alert. */
  function goOn(step: Step, tried: Form, error: Error): void {
    if (error instanceof Obstacle) {
      // A lasting obstacle empties the form but keeps the user type. Any other obstacle leaves the
      // form as it was, ready for another try.
      if (error.lasting) {
        clear(tried.userType);
      }
      return;
    }
    const { form: lost, next } = consequenceOf(step, tried, error);
    change(lost);
    if (next === 'new captcha') {
      fetchCaptcha();
    } else if (next === 'new init') {
      begin({ form: tried, step: 'repeat' });
    }
  }

  useEffect(() => {
    fetchCaptcha();
  }, [fetchCaptcha]);

  // A capture is dropped when the mode changes, so that one person's finger never proves another person's identity.
  useEffect(() => {
    const kind = captureOf(form.mode);
    if (kind) {
      start(kind, form.mode);
    } else {
      reset();
    }
  }, [form.mode, start, reset]);

  const shownCapture = captureFor(form.mode, capture);
  const [next] = missingIn(loginGaps, { ...form, capture: shownCapture });

  // `chooseMode` doesn't write the mode into the form itself: it arrives with the reply of a
  // successful opening. Missing input comes first in `advice`, and the hint about a doubtful
  // capture shows only when no gap is left.
  return {
    form,
    resets,
    capture: shownCapture,
    secondsLeft,
    next,
    advice: next ?? (isInDoubt ? 'chooseAuthModeAgain' : undefined),
    change,
    clear: once(clear),
    refreshCaptcha: once(() => fetchCaptcha()),
    verify: once(() => verify(form)),
    chooseMode: once((mode: string) => begin({ form: { ...form, mode }, step: 'init' })),
    startAnew: once(() => begin({ form, step: 'repeat' })),
    logIn: once(() => submit({ form, capture })),
  };
}
