/*
 * Runs the call that belongs to the current step of an exchange and turns its outcome into the
 * event that moves the exchange on. `workOf` maps steps to jobs, `useWork` starts the job when its
 * step begins, and `settle` gets the event. An error that a job throws becomes `fail`, and a step
 * without a job starts nothing.
 */
import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { CallFailure } from '@/services/failures';
import { type AuthRequest, type Check, finish, type System, start } from './calls';
import type { Exchange, ExchangeEvent, Step } from './machine';
import { tokenOf } from './rules';

export type Work = Partial<Record<Step, () => Promise<ExchangeEvent>>>;

/** The calls that each step makes, and the event that follows from their answer. */
export const workOf = (request: AuthRequest, state: Exchange, checks: readonly Check[]): Work => {
  const { aadhaar = '', passPhrase, mode } = request;
  const { init, code, consent } = state;
  return {
    checking: async () => {
      // The checks run one after another, and the first refusal ends them, so later ones are not
      // called.
      for (const passes of checks) {
        if (!(await passes(aadhaar, passPhrase))) {
          return { type: 'fail', refused: true };
        }
      }
      return { type: 'pass' };
    },
    starting: async () => ({ type: 'start', ...(await start(request)) }),
    ...(init && {
      validating: async () => {
        const reply = await finish(request, init, tokenOf(state), code);
        const { transactionid, authMode: startMode } = init;
        return {
          type: 'accept',
          identity: { mode, aadhaar, consent, transactionid, startMode, reply },
        };
      },
    }),
  };
};

/** Does the work of a step once, when it begins. If the step is left before the answer comes, the answer is dropped. */
export function useWork(
  step: Step,
  work: Work,
  system: System,
  settle: (event: ExchangeEvent) => void,
): void {
  const latest = useRef({ work, settle });
  // It has to stand before the effect that starts the work. Effects run in order, so on a change
  // of step the ref already holds the new job, while a mere new render starts nothing.
  useEffect(() => {
    latest.current = { work, settle };
  });
  const { mutate, reset } = useMutation({
    mutationFn: (run: () => Promise<ExchangeEvent>) => run(),
    meta: { expired: system === 'transaction' ? 'splash' : 'reset' },
  });
  useEffect(() => {
    const run = latest.current.work[step];
    if (run) {
      mutate(run, {
        onSuccess: (event) => latest.current.settle(event),
        onError: (error) => {
          const refused = error instanceof CallFailure && error.kind === 'refused';
          latest.current.settle({ type: 'fail', refused });
        },
      });
    }
    // Runs when the step changes or the screen goes, and detaches the callbacks of the call under
    // way.
    return reset;
  }, [step, mutate, reset]);
}
