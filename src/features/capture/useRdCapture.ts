import { useCallback, useEffect, useState } from 'react';
import { type RdCaptureResult, RdServices } from '@/platform/rdServices';
import { inTime } from '@/settings/inTime';
import { type CaptureKind, type CaptureStep, isCaptured, pidOptions } from './rules';

export interface Capture {
  readonly kind: CaptureKind;
  /** The name of the device in the text for each step. */
  readonly label: string;
  readonly step: CaptureStep;
  /** What the capture app answered, good or bad. */
  readonly result?: RdCaptureResult;
}

/**
 * How long each step is shown. The person needs this time to read it, and a scanner that was just plugged in needs it
 * to start.
 */
const pause = 2000;
/**
 * How long this app waits for a capture app. Capture apps give up after about twenty seconds, so one that is silent for
 * this long has crashed.
 */
const patience = 60_000;

const services = {
  fingerprint: (options: string) => RdServices.getFingerPrint('F', options),
  iris: (options: string) => RdServices.getIris('I', options),
  face: (options: string) => RdServices.getFace('FC', options),
};

const noAnswer: RdCaptureResult = { status: 'FAILED', message: '' };

async function ask(kind: CaptureKind): Promise<RdCaptureResult> {
  try {
    return (await inTime(services[kind](pidOptions(kind)), patience)) ?? noAnswer;
  } catch {
    return noAnswer;
  }
}

/**
 * Captures a fingerprint, an iris or a face. A new start, `reset` and leaving the screen end the running capture, and
 * its answer is dropped. The screen calls `reset` when another person or another mode is chosen, so that one person's
 * finger never proves who another person is.
 */
export function useRdCapture(): {
  capture: Capture | undefined;
  start: (kind: CaptureKind, label: string) => void;
  reset: () => void;
} {
  const [capture, setCapture] = useState<Capture>();

  useEffect(() => {
    if (!capture || capture.result) {
      return;
    }
    let isCurrent = true;
    const goOn = async (): Promise<void> => {
      if (capture.step === 'searching') {
        setCapture({ ...capture, step: 'capturing' });
        return;
      }
      const result = await ask(capture.kind);
      if (isCurrent) {
        setCapture({ ...capture, step: isCaptured(result) ? 'captured' : 'failed', result });
      }
    };
    const timer = setTimeout(goOn, pause);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [capture]);

  const start = useCallback(
    (kind: CaptureKind, label: string) => setCapture({ kind, label, step: 'searching' }),
    [],
  );
  const reset = useCallback(() => setCapture(undefined), []);
  return { capture, start, reset };
}
