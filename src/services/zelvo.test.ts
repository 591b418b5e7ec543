import { type AppState, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../test/server';
import { zelvo } from './zelvo';

const signedIn: Partial<AppState> = {
  IDMToken: 'anonymous',
  accessToken: 'mine',
  accessTokenTime: 1,
  decryptResponse: { userid: 'BEN7', username: 'Ramesh' },
  isBenUser: true,
  benSelectedStateCode: '27',
  currentUser: 'PB',
  currentUserRole: {},
  deviceUniqueId: 'phone-1',
};

let server: ReturnType<typeof fakeServer>;
beforeEach(() => {
  server = fakeServer();
  store.dispatch(saveTogether(signedIn));
});

test('each look-up goes where it is answered, and names the grievance system', async () => {
  const places = { Satara: 2703 };
  server.answer('/statelist', { body: { StateList: places } });
  server.answer('/getDistrictCodeList', { body: places });
  server.answer('/district', { body: [] });
  server.answer('R%26D%20(ISA)/TPA', { body: [] });
  await zelvo.getStateList();
  await zelvo.getDistrictCodeList({ stateCode: '27' });
  await zelvo.getHospitalsByStateDistrict({ statecode: '27', districtcode: '2703' });
  await zelvo.getLookupValues({ category: 'R&D (ISA)/TPA' });
  expect(server.sent.map(({ url }) => url.replace(/^.*\/revoz/, ''))).toEqual([
    '/drux/drux/fetch/statelist',
    '/drux/drux/state/getDistrictCodeList',
    '/payer/hbp/get/hospitals/by/state/district',
    '/prodzelvo/zelvo/zelvo/getLookupValues?category=R%26D%20(ISA)/TPA',
  ]);
  const [states, districts, ...others] = server.sent.map(({ headers }) => headers);
  expect(states).toEqual({
    Accept: 'application/json',
    'Content-Type': 'application/json; charset=UTF-8',
  });
  expect(districts?.appName).toBe('DRUX');
  const beneficiary = { appName: 'ZELVO', utype: 'user', uid: 'BEN7', scode: '0', urole: 'PB' };
  expect(others).toEqual([beneficiary, beneficiary].map((each) => expect.objectContaining(each)));
});

const refusal = { error: { code: '404', message: 'No such card' } };
const page = '<!DOCTYPE html><title>Log in to this network</title>';

test.each<[string, 'nobody' | 'a failure', unknown, number?]>([
  ['nothing', 'nobody', ''],
  ['null', 'nobody', 'null'],
  ['an empty record', 'nobody', {}],
  ['a refusal in a successful answer', 'nobody', refusal],
  ['a refusal', 'a failure', refusal, 404],
  ['the end of the session', 'a failure', { error: { code: '401', message: 'Expired' } }],
  ['a page of some gateway', 'a failure', page],
])('of the holder of a card, %s tells: %s', async (_, outcome, body, status = 200) => {
  server.answer('/beneficiary/info', { status, body });
  const asked = zelvo.zelvoBeneficiaryInfo({ uuid: 'x', rationCardDetails: { stateCode: '27' } });
  await (outcome === 'nobody'
    ? expect(asked).resolves.toBeNull()
    : expect(asked).rejects.toThrow());
});

test('a number that nobody has is told from an answer that nobody can read', async () => {
  const track = () => zelvo.getGrivience({ grievanceId: 'REVOZ051226/GRV0000001' });
  for (const body of ['', [], '0', 'false']) {
    server.answer('/grievanceStatusV2', { body });
    expect(await track()).toBeNull();
  }
  const found = { grievProcessDetail: { statusGP: 'Submitted' } };
  server.answer('/grievanceStatusV2', { body: found });
  expect(await track()).toEqual(found);
  server.answer('/grievanceStatusV2', { body: page });
  await expect(track()).rejects.toThrow('could not be read');
});
