import { constants } from '../settings/constants';
import type { CaptureType, RdCaptureResult } from './rdServices';

export type { CaptureType, RdCaptureResult } from './rdServices';

/** A browser has no capture app: the sandbox answers in its place. */
async function capture(kind: CaptureType, options: string): Promise<RdCaptureResult> {
  try {
    const answer = await fetch(`${constants.base_url.replace('/revoz', '')}/sandbox/capture`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ kind, options }),
    });
    return (await answer.json()) as RdCaptureResult;
  } catch {
    return { status: 'FAILED', message: '' };
  }
}

export const RdServices = { getFingerPrint: capture, getIris: capture, getFace: capture };
