import type { CaptureType, RdCaptureResult } from './rdServices';
import { askSandbox } from './sandbox';

export type { CaptureType, RdCaptureResult } from './rdServices';

/** A browser has no capture app, so the sandbox answers in its place. */
const capture = (kind: CaptureType, options: string): Promise<RdCaptureResult> =>
  askSandbox<RdCaptureResult>('capture', { kind, options }).catch(() => ({
    status: 'FAILED',
    message: '',
  }));

export const RdServices = { getFingerPrint: capture, getIris: capture, getFace: capture };
