/*
 * Drives the reducer through whole exchanges without a server, a store or a component. A road is a
 * text of event names, which is folded into a state from the fresh exchange onwards. The table
 * compares the step that each road ends in, and the tests after it look at the typed number or at
 * the complete state.
 */
import { type ExchangeEvent, fresh, reduce, type Step } from './machine';

const good = { status: 'SUCCESS', message: "<Resp errCode='0'/>" };
const init = { transactionid: 'auth-1' };

/**
 * The reducer counts characters, so full codes have six digits and halfAnOtp has three. The copied
 * text is compared exactly, which is why aB3 and AB3 differ only in case. The step after a mode or
 * a verify comes with the event in `next`, so each needs several variants here.
 */
const events = {
  otpMode: { type: 'mode', mode: 'AADHAAR_OTP', next: 'open' },
  fingerMode: { type: 'mode', mode: 'AADHAAR_FINGERPRINT', next: 'open' },
  modeAlone: { type: 'mode', mode: 'AADHAAR_IRIS', next: 'consent' },
  type: { type: 'type', number: '1' },
  typeAnother: { type: 'type', number: '2' },
  verify: { type: 'verify', next: 'consent' },
  verifyAnew: { type: 'verify', next: 'consent', anew: true },
  verifyWithCheck: { type: 'verify', next: 'checking' },
  pass: { type: 'pass' },
  tick: { type: 'tick', consent: true },
  allow: { type: 'allow' },
  deny: { type: 'deny' },
  start: { type: 'start', init, captcha: undefined },
  startWithCaptcha: { type: 'start', init, captcha: 'aB3' },
  otp: { type: 'otp', text: '111111' },
  halfAnOtp: { type: 'otp', text: '111' },
  code: { type: 'code', text: '222222' },
  copied: { type: 'code', text: 'aB3' },
  miscopied: { type: 'code', text: 'AB3' },
  capture: { type: 'capture', capture: good },
  badCapture: { type: 'capture', capture: { ...good, message: "<Resp errCode='730'/>" } },
  resend: { type: 'resend' },
  refused: { type: 'fail', refused: true },
  lost: { type: 'fail', refused: false },
  accept: {
    type: 'accept',
    identity: {
      mode: 'AADHAAR_OTP',
      aadhaar: '1',
      consent: true,
      transactionid: 'auth-1',
      reply: {},
    },
  },
  restart: { type: 'restart', typed: undefined },
} satisfies Record<string, ExchangeEvent>;

/**
 * The cast accepts every word, so a misspelt name fails only at run time, when reduce reads the
 * type of an undefined event. Names are separated by exactly one space.
 */
const follow = (road: string) =>
  road
    .split(' ')
    .reduce((state, name) => reduce(state, events[name as keyof typeof events]), fresh);

/**
 * Leads from the open step to the evidence step, with no text to copy. A mode has to come before
 * it, because a mode event counts in every step and would drop the start again.
 */
const started = 'verify tick allow start';

// An event that comes in the wrong step is ignored, so a road may end where an earlier event left
// it. For example, `refused` after both codes meets the validating step and clears the consent.
// The next verify leads to the consent step, and allow changes nothing there without a new tick. A
// `lost` in the starting step keeps the consent, so there the same verify and allow reach the
// starting step.
test.each<[what: string, road: string, step: Step]>([
  ['the second code completes the one-time password', `otpMode ${started} otp code`, 'validating'],
  ['the one-time password may come after the code', `otpMode ${started} code otp`, 'validating'],
  ['half a code completes nothing', `otpMode ${started} code halfAnOtp`, 'evidence'],
  ['a capture completes the code', `fingerMode ${started} code capture`, 'validating'],
  ['a typed password proves no finger', `fingerMode ${started} otp code`, 'evidence'],
  ['an accepted answer ends the exchange', `otpMode ${started} otp code accept`, 'accepted'],
  [
    'a code typed after the accepted answer changes nothing',
    `otpMode ${started} otp code accept code otp`,
    'accepted',
  ],
  [
    'another mode starts again after the accepted answer',
    `otpMode ${started} otp code accept fingerMode`,
    'open',
  ],
  [
    'another person starts again after the accepted answer',
    `otpMode ${started} otp code accept restart`,
    'open',
  ],
  ['nothing is sent without a tick', 'otpMode verify allow', 'consent'],
  [
    'a tick counts for the next start too',
    'otpMode verify tick allow lost verify allow',
    'starting',
  ],
  [
    'a tick does not count again if each start needs its own',
    'otpMode verify tick allow lost verifyAnew allow',
    'consent',
  ],
  [
    'a tick does not count for another number',
    'otpMode type verify tick allow lost typeAnother verify allow',
    'consent',
  ],
  [
    'the same number again needs no other tick',
    'otpMode type verify tick allow lost type verify allow',
    'starting',
  ],
  ['a denial goes back to the number', 'otpMode verify tick deny', 'open'],
  ['a check comes before the consent', 'otpMode verifyWithCheck tick allow', 'checking'],
  [
    'a number that passes the check leads to the consent',
    'otpMode verifyWithCheck pass',
    'consent',
  ],
  ['a number that fails the check can be corrected', 'otpMode verifyWithCheck refused', 'open'],
  ['without a number the consent comes at once', 'modeAlone tick allow', 'starting'],
  [
    'a failed capture asks for the consent again',
    `fingerMode ${started} badCapture verify allow`,
    'consent',
  ],
  ['a resend asks for no other consent', `otpMode ${started} resend start`, 'evidence'],
  [
    'a refused resend leaves the codes sent before',
    `otpMode ${started} otp resend refused code`,
    'validating',
  ],
  [
    'a new code does not go out with an old one',
    `otpMode ${started} otp resend start code`,
    'evidence',
  ],
  [
    'a new capture does not go out with an old code',
    `fingerMode ${started} code badCapture verify tick allow start capture`,
    'evidence',
  ],
  ['a resend without an answer goes back to the number', `otpMode ${started} resend lost`, 'open'],
  ['a refused start goes back to the number', 'otpMode verify tick allow refused', 'open'],
  [
    'a refused proof needs a new consent',
    `otpMode ${started} otp code refused verify allow`,
    'consent',
  ],
  [
    'a text that is copied wrongly completes nothing',
    'modeAlone tick allow startWithCaptcha capture miscopied',
    'evidence',
  ],
  [
    'the text that is copied rightly completes the capture',
    'modeAlone tick allow startWithCaptcha capture copied',
    'validating',
  ],
  [
    'an answer to a start is dropped after another mode was chosen',
    'otpMode verify tick allow fingerMode start',
    'open',
  ],
])('%s', (_, road, step) => {
  expect(follow(road).step).toBe(step);
});

// In the first two roads the number comes in the consent and evidence steps and is dropped, so
// `typed` keeps its undefined value. In the third, the refusal opens the exchange again before the
// number comes.
test('the number is locked from Verify on, and open again after a failure', () => {
  expect(follow('otpMode verify type').typed).toBeUndefined();
  expect(follow(`otpMode ${started} type`).typed).toBeUndefined();
  expect(follow(`otpMode ${started} otp code refused type`).typed).toBe('1');
});

// The password is only half typed, so the exchange is still in the evidence step and holds both
// texts when the mode changes.
test('another mode drops every proof given before, and keeps the number and the consent', () => {
  const state = follow(`otpMode type ${started} halfAnOtp code fingerMode`);
  expect(state).toEqual({ ...fresh, mode: 'AADHAAR_FINGERPRINT', typed: '1', consent: true });
});

// The road goes as far as the accepted answer, so that there is an identity to clear as well. The
// number goes too, because this restart carries none.
test('another person starts with an empty exchange', () => {
  expect(follow(`fingerMode type ${started} code capture accept restart`)).toEqual(fresh);
});
