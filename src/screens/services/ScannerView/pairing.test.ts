/*
 * Runs a pairing on a fake clock, with decryption, relay, sound and capture replaced, and checks
 * its statuses, messages and pauses. The setup before each test describes a session that works,
 * and a test overrides the step that it is about. `told` collects the statuses, `replies` feeds
 * the polls, and `mockAwake` shows whether the phone is kept awake. The last table checks
 * `sessionIn` by itself.
 */
import { RdServices } from '@/platform/rdServices';
import { PairingWebAppManager } from '@/services/PairingWebAppManager';
import { deployment } from '@/settings/deployment';
import { openPairing, type Pairing } from './pairing';
import { sessionIn } from './replies';

jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));
/** The tags that keep the screen on at the moment. */
const mockAwake = new Set<string>();
// Jest moves this call above the imports and lets its factory use outside variables only if their
// names start with `mock`. The set is read when the functions are called, by which time it exists.
jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: (tag: string) => Promise.resolve(mockAwake.add(tag)),
  deactivateKeepAwake: (tag: string) => Promise.resolve(mockAwake.delete(tag)),
}));

const manager = PairingWebAppManager;
const face = { status: 'SUCCESS', message: "<Resp errCode='0'/>" };
const never = new Promise<never>(() => undefined);
/**
 * Moves the clock and lets waiting promises go on. With 0, no time passes, but steps that wait
 * only for promises get done.
 */
const pass = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);

let told: string[];
let pairing: Pairing;
const refuse = jest.fn();
/** The relay's answers to the next polls. After the last one, the relay answers no more. */
let replies: unknown[];
const post = jest.spyOn(manager, 'PostReq');
const poll = jest.spyOn(manager, 'poll');
const beep = jest.spyOn(manager, 'beepSound');
const decrypt = jest.spyOn(manager, 'DecryptQRData');
const address = jest.spyOn(manager, 'getIPAddress');
const getFace = jest.spyOn(RdServices, 'getFace');

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  told = [];
  replies = [];
  jest.replaceProperty(deployment, 'portalHosts', ['one.example', 'two.example']);
  // A call without a status is noted as "a step", so a refused code leaves a trace in the list
  // too.
  pairing = openPairing((status) => told.push(status?.text ?? 'a step'), refuse);
  decrypt.mockImplementation(async (code) =>
    JSON.stringify({ curl: `https://${code}.example/`, suid: code }),
  );
  address.mockResolvedValue('10.0.0.7');
  beep.mockResolvedValue();
  getFace.mockResolvedValue(face);
  post.mockResolvedValue('{"ret":"Y","nsuid":"phone"}');
  // An `Error` in the list makes the poll fail, and an empty list leaves it open, which halts the
  // loop. The length is tested instead of the reply, because undefined is itself a reply in one of
  // the tables.
  poll.mockImplementation(() => {
    const reply = replies.length > 0 ? replies.shift() : never;
    return reply instanceof Error ? Promise.reject(reply) : Promise.resolve(reply);
  });
});
afterEach(() => {
  pairing.end();
  jest.useRealTimers();
});

/**
 * The scan isn't awaited, because its promise stays open while the session runs and would block
 * the test.
 */
const scan = async (code = 'one'): Promise<void> => {
  void pairing.scan(code);
  await pass();
};

test('a paired phone sends each face that the portal asks for', async () => {
  // The document holds the words of two codes on purpose. It must still lead to a capture, because
  // a command is looked for before the codes.
  const pload = '<PidOptions note="RC:1208 Error:"/>';
  replies = [{ cmd: 'facerd', pload }];
  await scan();
  expect(post).toHaveBeenCalledWith(
    'https://one.example/6',
    '{"ret":"Y","pload":"","phoneno":"","devip":"10.0.0.7"}',
    'one',
  );
  expect(getFace).not.toHaveBeenCalled();
  await pass(4000);
  expect(getFace).toHaveBeenCalledWith('FC', pload);
  expect(post).toHaveBeenLastCalledWith(
    'https://one.example/4',
    JSON.stringify({ ret: 'Y', pload: face.message, nsuid: 'phone' }),
    'one',
  );
  expect(told).toEqual([
    'Waiting for Confirmation...',
    'Ready for Accepting Request',
    'Face RD Request',
    'Ready for Accepting Request',
  ]);
  // Sound 1 follows the read code, 2 the accepted session, and 1 again the request for a face.
  expect(beep.mock.calls).toEqual([[1], [2], [1]]);
  expect(mockAwake.size).toBe(1);
});

test('a failed capture is sent too, and a phone without an IP address sends an empty one', async () => {
  address.mockRejectedValue(new Error('no network'));
  getFace.mockResolvedValue({ status: 'FAILED', message: '' });
  replies = [{ cmd: 'facerd', pload: '' }];
  await scan();
  await pass(4000);
  expect(post.mock.calls.map(([, body]) => JSON.parse(body))).toEqual([
    { ret: 'Y', pload: '', phoneno: '', devip: '' },
    { ret: 'Y', pload: '', nsuid: 'phone' },
  ]);
  // The second poll shows that the session goes on after a failed capture.
  expect(poll).toHaveBeenCalledTimes(2);
});

// The last column counts the sounds: one for the scan and one for the reply, except that a reply
// with "Error:" is silent. A code must match as a whole, so "RC:1104" with a line break after it
// gets the general status.
test.each([
  ['RC:1104', 'Already Used Session Request', 2],
  ['RC:1102', 'Session Expired', 2],
  ['RC:1101', 'No Active Session', 2],
  ['RC:1104\n', 'Device Not Paired', 2],
  ['RC:1999', 'Device Not Paired', 2],
  ['{"ret":"N"}', 'Rejected by Remote', 2],
  ['{}', 'Rejected by Remote', 2],
  ['null', 'Device Not Paired', 2],
  ['<html>Log in to the network</html>', 'Device Not Paired', 2],
  ['', 'Device Not Paired', 2],
  ['Error: "busy"', '"Error: \\"busy\\""', 1],
])('if the first reply of the relay is %j, the phone shows: %s', async (reply, words, beeps) => {
  post.mockResolvedValue(reply);
  await scan();
  expect(told.at(-1)).toBe(words);
  expect(beep).toHaveBeenCalledTimes(beeps);
  expect(poll).not.toHaveBeenCalled();
  expect(mockAwake.size).toBe(0);
});

test.each([
  ['RC:1201', 'No Active Session'],
  ['RC:1202', 'Session Expired'],
  ['RC:1208', 'Session Terminated by Remote'],
  ['RC:1999', 'Device Not Paired'],
  [{ cmd: 'irisrd', pload: '' }, 'Device Not Paired'],
  [{}, 'Device Not Paired'],
  [null, 'Device Not Paired'],
  [undefined, 'Device Not Paired'],
  ['<html>', 'Device Not Paired'],
])('a poll answered by %j ends the pairing with: %s', async (reply, words) => {
  replies = [reply];
  await scan();
  // A whole minute is longer than either pause between polls, so a session that was still running
  // would have polled again.
  await pass(60_000);
  expect(told.at(-1)).toBe(words);
  expect(poll).toHaveBeenCalledTimes(1);
  expect(mockAwake.size).toBe(0);
});

// The pause is 10,000 ms after a failure and 2000 ms after "RC:1205", which is found inside the
// longer reply. Only the latter shows that the session is open, so only then does the next poll
// start with the ready status.
test.each([
  ['an error', 'Error: gateway', 10_000, 'Connection Error: \nRe-Connecting...', false],
  ['no answer', new Error(), 10_000, 'Connection Error: \nRe-Connecting...', false],
  ['a session that waits', 'RC:1205,90000', 2000, 'Wait Restart', true],
])('after %s the relay is asked again', async (_, reply, pause, words, isReady) => {
  replies = [reply];
  await scan();
  expect(told.at(-1)).toBe(words);
  await pass(pause - 1);
  expect(poll).toHaveBeenCalledTimes(1);
  await pass(1);
  expect(poll).toHaveBeenCalledTimes(2);
  expect(told.at(-1)).toBe(isReady ? 'Ready for Accepting Request' : words);
});

// In the second row the first message is still answered, so the failure falls on the face. The
// third row ends only because a capture has a time limit.
test.each([
  ['to the first message', () => post.mockRejectedValue(new Error())],
  ['to a face', () => post.mockResolvedValueOnce('{"ret":"Y"}').mockRejectedValue(new Error())],
  ['from the capture app', () => getFace.mockReturnValue(never)],
])('without an answer %s, the phone is not paired any more', async (_, lose) => {
  lose();
  replies = [{ cmd: 'facerd' }];
  await scan();
  // First comes the pause before the capture, then the full 60,000 ms that a capture may take.
  await pass(4000);
  await pass(60_000);
  expect(told.at(-1)).toBe('Device Not Paired');
  expect(mockAwake.size).toBe(0);
});

test('a second code ends the session of the first, and leaving the screen ends everything', async () => {
  await scan('one');
  replies = [{ cmd: 'facerd', pload: '' }];
  await scan('two');
  const [, , first] = poll.mock.calls[0] ?? [];
  expect(first?.aborted).toBe(true);
  expect(told.at(-1)).toBe('Face RD Request');
  expect(mockAwake.size).toBe(1);
  pairing.end();
  // The second session was in its pause before the capture. Its timer still runs out, but an ended
  // session takes no further step, so no face is captured.
  await pass(60_000);
  expect(mockAwake.size).toBe(0);
  expect(getFace).not.toHaveBeenCalled();
  expect(poll).toHaveBeenCalledTimes(2);
});

// Both reads start from the same running session. The first one replaces it, and the second then
// finds it aborted and stops without a refusal.
test('a code that is read twice is answered once', async () => {
  void pairing.scan('one');
  await scan('one');
  expect(post).toHaveBeenCalledTimes(1);
  expect(poll).toHaveBeenCalledTimes(1);
});

// In the third row the host is a known one, so the code is refused only for its missing session
// id.
test.each([
  ['no code of the portal', async () => Promise.reject(new Error('not hex'))],
  ['an address elsewhere', async () => '{"curl":"https://three.example/","suid":"1"}'],
  ['no session', async () => '{"curl":"https://two.example/"}'],
  ['nothing', async () => 'null'],
])('a code with %s is refused, and the running session goes on', async (_, read) => {
  await scan();
  decrypt.mockImplementation(read);
  await scan();
  // The status for waiting is cut off. "a step" comes from the refusal, which closes the scanner
  // without a new status.
  expect(told.slice(1)).toEqual(['Ready for Accepting Request', 'a step']);
  expect(post).toHaveBeenCalledTimes(1);
  expect(poll.mock.calls[0]?.[2].aborted).toBe(false);
  expect(refuse).toHaveBeenCalledTimes(1);
});

test.each([
  ['https://portal.example/relay/', false, true],
  ['HTTPS://Portal.Example:8443/relay/', false, true],
  ['http://portal.example/relay/', false, false],
  ['http://portal.example:8091/relay/', true, true],
  ['ftp://portal.example/', true, false],
  ['portal.example/', true, false],
  ['https://portal.example', false, false],
  ['https://evil.example/', false, false],
  ['https://evil.example/portal.example/', false, false],
  ['https://portal.example.evil.example/', false, false],
  ['https://evil-portal.example/', false, false],
  ['https://portal.example@evil.example/', false, false],
  ['https://evil.example\\@portal.example/', false, false],
])('faces may be sent to %s (in the sandbox: %s): %s', (curl, sandbox, may) => {
  const trusted = { sandbox, portalHosts: ['portal.example'] };
  expect(sessionIn(JSON.stringify({ curl, suid: '1' }), trusted) !== undefined).toBe(may);
});
