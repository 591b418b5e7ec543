import { useCallback, useEffect, useState } from 'react';
import { type RdCaptureResult, RdServices } from '@/platform/rdServices';
import { inTime } from '@/settings/inTime';
import { type CaptureKind, type CaptureStep, isCaptured, pidOptions } from './rules';

export interface Capture {
  readonly kind: CaptureKind;
  /** Names the device in the words of each step. */
  readonly label: string;
  readonly step: CaptureStep;
  /** What the capture app answered, good or bad. */
  readonly result?: RdCaptureResult;
}

/** Long enough to read each step, and for a scanner that was just plugged in. */
const pause = 2000;
/** Capture apps give up after some twenty seconds; one that is silent for so long has crashed. */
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
 * Captures a fingerprint, iris or face. Starting again, `reset` and leaving the screen end a capture under way: its
 * answer is then dropped. The screen resets it when another person or another way to prove oneself is chosen, so
 * that one person's finger never proves the next one's identity.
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
