import { fromByteArray } from 'base64-js';
import type { RdCaptureResult } from '@/platform/rdServices';
import { deployment } from '@/settings/deployment';
import { getRandomNumber } from '@/settings/helpers';

export type CaptureKind = 'fingerprint' | 'iris' | 'face';
export type CaptureStep = 'searching' | 'capturing' | 'captured' | 'failed';

interface Settings {
  readonly appMode: string;
  readonly isPreProdENVActive: boolean;
  readonly wadh: Readonly<Record<CaptureKind, string>>;
}

/** The request to a capture app, in the format of the identity authority. Each capture needs a new one. */
export function pidOptions(
  kind: CaptureKind,
  { appMode, isPreProdENVActive, wadh }: Settings = deployment,
): string {
  const env = isPreProdENVActive && appMode !== 'PROD' ? 'PP' : 'P';
  const touch = (fields: string): string =>
    `<?xml version='1.0'?><PidOptions ver='1.0'><Opts ${fields} otp='' posh='UNKNOWN' env='${env}' wadh='${wadh[kind]}'/><CustOpts></CustOpts></PidOptions>`;
  switch (kind) {
    case 'fingerprint':
      return touch(
        "fCount='1' fType='2' iCount='0' iType='0' pCount='0' pType='0' format='0' pidVer='2.0' timeout='10000'",
      );
    case 'iris':
      return touch(
        "fCount='0' fType='0' iCount='1' pCount='0' pType='0' format='0' pidVer='2.0' timeout='10000' pTimeout='20000'",
      );
    case 'face':
      return `<?xml version="1.0" encoding="UTF-8"?>
<PidOptions ver="2.0" env="${env}">
  <Opts fCount="" fType="" iCount="" iType="" pCount="" pType="" format="" pidVer="2.0" timeout="" otp="" wadh="${wadh.face}" posh=""/>
  <CustOpts>
    <Param name="txnId" value="${getRandomNumber(4)}"/>
    <Param name="purpose" value="auth"/>
    <Param name="language" value="en"/>
  </CustOpts>
</PidOptions>`;
  }
}

/** Whether a capture is good. A capture app may report success and still mark the data as faulty. */
export const isCaptured = (result: Partial<RdCaptureResult> | null | undefined): boolean =>
  result?.status === 'SUCCESS' && result.message?.includes("errCode='0'") === true;

/** The captured data in the form that the servers expect. */
export const captureToken = (kind: CaptureKind, { message }: RdCaptureResult): string =>
  kind === 'face' ? fromByteArray(new TextEncoder().encode(message)) : message;

/** The text and the colour for a step of a capture. */
export const statusOf = (step: CaptureStep, label: string): { text: string; color: string } =>
  ({
    searching: { text: `Searching for ${label} Device and RD Service`, color: '#FFAB27' },
    capturing: { text: `Capturing ${label} data`, color: '#64BC26' },
    captured: { text: `Captured ${label} successfully`, color: '#64BC26' },
    failed: {
      text: 'Caputure Failed. Please check device connectivity and RD Service App on you phone.',
      color: '#FF0000',
    },
  })[step];
