import { ResultCode, startActivityAsync } from 'expo-intent-launcher';
import { inOtherApp } from './otherApps';

export interface RdCaptureResult {
  /** "SUCCESS" when the service delivered data. */
  status: string;
  /** The captured PID data, as the capture app wrote them. After a failure it may be a reason, or empty. */
  message: string;
}

interface CaptureApp {
  action: string;
  /** The names of the fields in which the capture app takes its options and gives its data. */
  options: string;
  data: string;
}

const authority = 'in.gov.uidai.rdservice';
const apps = {
  F: { action: `${authority}.fp.CAPTURE`, options: 'PID_OPTIONS', data: 'PID_DATA' },
  I: { action: `${authority}.iris.CAPTURE`, options: 'PID_OPTIONS', data: 'PID_DATA' },
  FC: { action: `${authority}.face.CAPTURE`, options: 'request', data: 'response' },
} as const satisfies Record<string, CaptureApp>;

export type CaptureType = keyof typeof apps;

/**
 * Capture apps write the error code in double or single quotes, but the app's code looks for errCode='0' with single
 * quotes.
 */
const singleQuoted = (pidData: string): string =>
  pidData.replace(/errCode\s*=\s*"([^"]*)"/, "errCode='$1'");

/** Opens the capture app for fingers, irises or faces, hands over the options and gives the captured data. */
async function capture(type: CaptureType, pidOptions: string): Promise<RdCaptureResult> {
  const { action, options, data } = apps[type];
  try {
    const answer = await inOtherApp(() =>
      startActivityAsync(action, { extra: { [options]: pidOptions } }),
    );
    const pidData = (answer.extra as Record<string, unknown> | undefined)?.[data];
    return answer.resultCode === ResultCode.Success && typeof pidData === 'string'
      ? { status: 'SUCCESS', message: singleQuoted(pidData) }
      : { status: 'FAILED', message: '' };
  } catch {
    // No capture app is installed, or another capture is still running.
    return { status: 'FAILED', message: '' };
  }
}

export const RdServices = { getFingerPrint: capture, getIris: capture, getFace: capture };
