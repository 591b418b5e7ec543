import { ResultCode, startActivityAsync } from 'expo-intent-launcher';
import { inOtherApp } from './otherApps';

export interface RdCaptureResult {
  /** "SUCCESS" when the service delivered data. */
  status: string;
  /** The captured PID data as the service wrote it, or why there is none. */
  message: string;
}

interface CaptureApp {
  action: string;
  /** The names under which the capture app takes its options and gives its data. */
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

/** Callers look for errCode='0' with single quotes, and capture apps write either kind. */
const singleQuoted = (pidData: string): string =>
  pidData.replace(/errCode\s*=\s*"([^"]*)"/, "errCode='$1'");

/** The capture service is another app on the phone: it takes the options and answers with the data. */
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
