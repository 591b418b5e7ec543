import { captureToken, isCaptured, pidOptions } from './rules';

const settings = {
  appMode: 'PROD',
  isPreProdENVActive: false,
  wadh: { fingerprint: 'finger-hash=', iris: 'iris-hash=', face: 'face-hash=' },
};

test('the fingerprint and iris documents are one line each, in the order that capture apps expect', () => {
  expect(pidOptions('fingerprint', settings)).toBe(
    "<?xml version='1.0'?><PidOptions ver='1.0'><Opts fCount='1' fType='2' iCount='0' iType='0' pCount='0' pType='0' " +
      "format='0' pidVer='2.0' timeout='10000' otp='' posh='UNKNOWN' env='P' wadh='finger-hash='/><CustOpts></CustOpts></PidOptions>",
  );
  expect(pidOptions('iris', settings)).toBe(
    "<?xml version='1.0'?><PidOptions ver='1.0'><Opts fCount='0' fType='0' iCount='1' pCount='0' pType='0' " +
      "format='0' pidVer='2.0' timeout='10000' pTimeout='20000' otp='' posh='UNKNOWN' env='P' wadh='iris-hash='/><CustOpts></CustOpts></PidOptions>",
  );
});

test('each face document has four random digits of its own, leading zeros included', () => {
  const random = jest.spyOn(Math, 'random').mockReturnValueOnce(0.0042).mockReturnValueOnce(0.5);
  const documents = [pidOptions('face', settings), pidOptions('face', settings)];
  random.mockRestore();
  expect(documents[0]).toContain('<Param name="txnId" value="0042"/>');
  expect(documents[1]).toContain('<Param name="txnId" value="5000"/>');
  expect(documents[0]).toContain('<PidOptions ver="2.0" env="P">');
  expect(documents[0]).toMatch(/ otp="" wadh="face-hash=" posh=""\/>/);
});

test.each([
  [false, 'TEST', 'P'],
  [true, 'PROD', 'P'],
  [true, 'TEST', 'PP'],
])('pre-production captures %s in app mode %s: environment %s', (on, appMode, env) => {
  const document = pidOptions('fingerprint', { ...settings, appMode, isPreProdENVActive: on });
  expect(document).toContain(` env='${env}' `);
});

test.each([
  [{ status: 'SUCCESS', message: "<Resp errCode='0'/>" }, true],
  [{ status: 'SUCCESS', message: "<Resp errCode='730'/>" }, false],
  [{ status: 'FAILED', message: "<Resp errCode='0'/>" }, false],
  [{ status: 'SUCCESS' }, false],
  [undefined, false],
])('%j is a good capture: %s', (result, good) => {
  expect(isCaptured(result)).toBe(good);
});

test('only the data of a face goes in Base64', () => {
  const result = { status: 'SUCCESS', message: '<PidData/> चेहरा' };
  expect(captureToken('iris', result)).toBe(result.message);
  expect(Buffer.from(captureToken('face', result), 'base64').toString()).toBe(result.message);
});
