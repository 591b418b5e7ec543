import { randomBytes } from 'node:crypto';
import { settings } from './settings';
import { remembered, type World } from './worlds';

/** What is captured, as the app names it to the capture services: fingerprint, iris or face. */
export type Kind = 'F' | 'I' | 'FC';

const { fingerprint, iris, face } = settings.wadh;
const wadh: Readonly<Record<Kind, string>> = { F: fingerprint, I: iris, FC: face };

const captures = remembered(() => new Map<string, Kind>());

/** Answers as the capture app of a phone does. */
export function capture(world: World, kind: Kind, options: string): object {
  if (!options.includes(wadh[kind])) {
    return failedCapture('100', `These are not the options of capture type ${kind}`);
  }
  const data = randomBytes(96).toString('base64');
  captures(world).set(data, kind);
  return { status: 'SUCCESS', message: pidData('0', 'Success', data) };
}

export const failedCapture = (code: string, reason: string): object => ({
  status: 'FAILED',
  message: pidData(code, reason, ''),
});

const pidData = (code: string, reason: string, data: string): string =>
  `<?xml version="1.0"?><PidData><Resp errCode='${code}' errInfo='${reason}' qScore='78'/>` +
  `<DeviceInfo dpId='SANDBOX' rdsId='SANDBOX.001' rdsVer='1.0.0'/><Data type='X'>${data}</Data></PidData>`;

const dataOf = (message: string): string => /<Data[^>]*>([^<]*)/.exec(message)?.[1] ?? '';

/** Once accepted, a capture is spent: what proved one person must never prove the next one. */
export const acceptCapture = (world: World, kind: Kind, message: string): boolean =>
  captures(world).get(dataOf(message)) === kind && captures(world).delete(dataOf(message));
