import { randomBytes } from 'node:crypto';
import { settings } from './settings';
import { remembered, type World } from './worlds';

/** The kinds of capture: fingerprint, iris and face. The app sends the same letters to the capture services. */
export type Kind = 'F' | 'I' | 'FC';

const { fingerprint, iris, face } = settings.wadh;
const wadh: Readonly<Record<Kind, string>> = { F: fingerprint, I: iris, FC: face };

const captures = remembered(() => new Map<string, Kind>());

/** Answers like the app that takes captures on a phone. */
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

/** Accepts a capture only once, so that the capture of one person can't prove the identity of another. */
export const acceptCapture = (world: World, kind: Kind, message: string): boolean =>
  captures(world).get(dataOf(message)) === kind && captures(world).delete(dataOf(message));
