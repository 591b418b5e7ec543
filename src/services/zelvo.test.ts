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

test('each list of the grievance form comes from the right server', async () => {
  server.answer('/statelist', { body: { StateList: { Maharashtra: 27 } } });
  await zelvo.getStateList();
  await zelvo.getDistrictCodeList({ stateCode: '27' });
  await zelvo.getHospitalsByStateDistrict(places);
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
    'Cache-Control': 'no-store',
    'Content-Type': 'application/json; charset=UTF-8',
  });
  expect(districts?.appName).toBe('DRUX');
  const beneficiary = { appName: 'ZELVO', utype: 'user', uid: 'BEN7', scode: '0', urole: 'PB' };
  expect(others).toEqual([beneficiary, beneficiary].map((each) => expect.objectContaining(each)));
});

const refusal = { error: { code: '404', message: 'There is nothing' } };
const page = '<!DOCTYPE html><title>Log in to this network</title>';
const places = { statecode: '27', districtcode: '2703' };
const card = { uuid: 'x', rationCardDetails: { stateCode: '27' } };
const grievanceId = 'REVOZ051226/GRV0000001';

test.each<[string, string, () => Promise<unknown>, unknown]>([
  ['the holder of a card', '/beneficiary/info', () => zelvo.zelvoBeneficiaryInfo(card), null],
  [
    'the last stay in a hospital',
    '/casestatus/info',
    () => zelvo.getCasestatusInfo({ programid: 'x', statecode: '27' }),
    null,
  ],
  [
    'the row for people who file a grievance about an operation',
    '/getSchemeGrievByMpgIdV2?selectedScheme=REVOZ-HYSTERECTOMY&grievanceBy=x',
    () => zelvo.findPetitionerTypes({ selectedScheme: 'REVOZ-HYSTERECTOMY', grievanceBy: 'x' }),
    [],
  ],
  ['hospitals', '/state/district', () => zelvo.getHospitalsByStateDistrict(places), []],
  ['files', '/downloadFilesV2', () => zelvo.downloadFilesV2({ grievanceId }), {}],
  [
    'the phone number of the person who has filed',
    `/getMnumberById?grievanceId=${grievanceId}`,
    () => zelvo.getMnumberById({ grievanceId }),
    {},
  ],
])(
  'the search for %s finds nothing if the server says so, and fails if the server is in trouble',
  async (_, path, ask, none) => {
    for (const body of ['', 'null', {}, 'No record(s) found', refusal]) {
      server.answer(path, { body });
      expect(await ask()).toEqual(none);
    }
    server.answer(path, { status: 404, body: refusal });
    expect(await ask()).toEqual(none);
    const failures = [
      { status: 500, body: refusal },
      { body: { error: { code: '401', message: 'Expired' } } },
      { body: page },
      'no answer' as const,
    ];
    for (const failure of failures) {
      server.answer(path, failure);
      await expect(ask()).rejects.toThrow();
    }
  },
);

test.each<[unknown, string]>([
  ['', ''],
  ['null', ''],
  [[], ''],
  ['Registered', ''],
  [{ responseMsg: null }, ''],
  [{ responseMsg: 'Success' }, ''],
  [{ responseMsg: 'REVOZ051226/GRV0000001' }, 'REVOZ051226/GRV0000001'],
  [{ responseMsg: ' UGN: REVOZ051226/GRV0000001\n' }, 'REVOZ051226/GRV0000001'],
  [{ responseMsg: 'Your grievance number is 051226/000001' }, '051226/000001'],
  [{ responseMsg: 4711 }, '4711'],
  ['REVOZ051226/GRV0000001', 'REVOZ051226/GRV0000001'],
])('if the answer is %j, the grievance is registered with the number "%s"', async (body, ugn) => {
  server.answer('/RegisterGrievanceV2', { body });
  expect(await zelvo.registerGrievance({})).toBe(ugn);
});

const isOpen = 'You have 2 open grievances';

test.each([
  [{ error: 'The grievance has no type' }, 'The grievance has no type'],
  [{ responseMsg: isOpen }, isOpen],
  [isOpen, isOpen],
  [{ responseMsg: 'Failed' }, 'Failed'],
  [page, 'could not be read'],
])(
  'if the answer is %j, the grievance is not registered, and the person reads "%s"',
  async (body, words) => {
    server.answer('/RegisterGrievanceV2', { body });
    const failure = await zelvo.registerGrievance({}).catch((error: unknown) => error);
    expect(failure).toMatchObject({ message: expect.stringContaining(words) });
  },
);

test('an unknown number gives null, and an unreadable answer is a failure', async () => {
  const track = () => zelvo.getGrivience({ grievanceId: 'REVOZ051226/GRV0000001' });
  for (const body of ['', [], '0', 'false']) {
    server.answer('/grievanceStatusV2', { body });
    expect(await track()).toBeNull();
  }
  const found = { grievProcessDetail: { statusGP: 'Submitted', resolve: '' }, jsonObjOss: '' };
  server.answer('/grievanceStatusV2', { body: found });
  expect(await track()).toEqual(found);
  server.answer('/grievanceStatusV2', { body: page });
  await expect(track()).rejects.toThrow('could not be read');
});
