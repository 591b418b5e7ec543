import { encipher } from '../ciphers';
import { drux } from '../drux';
import { Phone, type Reply } from '../phone';
import { cases, type Status } from '../riru/cases';
import { createServer } from '../server';
import { settings } from '../settings';
import { worldOf } from '../worlds';
import { zelvo } from './';

async function signedIn(name: string) {
  const phone = new Phone(name);
  await phone.signIn('meena');
  const get = async (path: string, query: object) => {
    const search = new URLSearchParams({ ...query });
    return (await phone.get(zelvo, `/zelvo/zelvo/${path}?${search}`)).json();
  };
  const ask = (path: string, body: unknown) => phone.ask(zelvo, path, body);
  return { phone, get, ask };
}

type Found = Reply & { jsonObjOss: Record<string, object>; grievProcessDetail: object };

test('a grievance is filed with rows of the lists, found by its number, given a document and withdrawn', async () => {
  const { phone, get, ask } = await signedIn('filing');
  const by = await get('getGrievByLookupValues', { selectedScheme: 'REVOZ' });
  const petitioner = await get('getSchemeGrievByMpgIdV2', {
    selectedScheme: 'REVOZ-HYSTERECTOMY',
    grievanceBy: by[1].labelValue,
  });
  expect(petitioner.labelUId).toBe(100_003);
  const [type] = await get('getGrievanceTypesofGB', { schemegrievByMpgId: petitioner.labelId });
  const [subType] = await get('getGrievanceSubTypes', { grievanceTypeId: type.labelId });
  const against = await get('getGrievanceAgainstValue', { gtgstMpgId: subType.labelId });
  const request = {
    grievanceFor: 'others',
    petitionerDetails: {
      petitionerId: petitioner.labelUId,
      petitionerLabel: petitioner.labelValue,
      ...{ petitionerStateCd: 27, petitionerStateLabel: 'Maharashtra' },
      ...{ petitionerDistrictCd: 2703, petitionerDistrictLabel: 'Satara' },
      ...{ name: 'Sonabai Gavit', pincode: '415525', address: 'Pimpode', contactNo: '9000000001' },
      grievanceByFeildDetails: { gender: 'Female', yearofBirth: 1950 },
      petitionByDetails: {
        ...{ name: 'Meena Pawar', yearofBirth: '1991', pincode: '415525', address: 'Pimpode' },
        ...{ stateName: 'Maharashtra', DistrictName: 'Satara' },
      },
    },
    grievanceAgainstDetails: {
      natureofGrievanceDetails: {
        grievanceAgainstId: against.labelUId,
        grievanceAgainstLabel: against.labelValue,
        grievanceTypeId: type.labelUId,
        grievanceTypeLabel: type.labelValue,
        grievancesubTypeId: subType.labelUId,
        grievancesubTypeLabel: subType.labelValue,
        grievanceDescription: 'No answer for a year',
        uploadfiles: { supportedDoc: [], supAudioRVideo: [] },
      },
      reportedAgainstDetails: {
        entityType: against.labelValue,
        ...{ entityStateCd: 27, entityStateLabel: 'Maharashtra' },
        ...{ entityDistrictCd: 2701, entityDistrictLabel: 'Pune' },
      },
      grievanceSubTypeFieldDetails: { registrationNo: '77' },
    },
    ...{ schemeName: 'REVOZ', sosFlag: 0, caseType: 'Complaint', modeOfGrievance: 'online' },
    workflowCode: against.workflowCode,
    grievanceSubTypeMpgIdPk: subType.labelId,
    isCaseRelatedtoHysterectomy: 'No',
  };
  const elsewhere = { ...request.petitionerDetails, petitionerStateCd: 29 };
  const register = (body: object) => ask('/zelvo/zelvo/RegisterGrievanceV2', body);
  expect((await register({ ...request, petitionerDetails: elsewhere })).error?.message).toMatch(
    'no such district',
  );
  const { responseMsg: grievanceId = '' } = await register(request);
  expect(grievanceId).toMatch(/^[A-Z]{3,7}\d{6}\/[A-Z]{3}\d{7}$/);

  const track = async () =>
    (await ask('/zelvo/zelvo/grievanceStatusV2', { grievanceId })) as unknown as Found;
  expect((await track()).jsonObjOss).toMatchObject({
    gbDtlsoss: {
      petitionerName: petitioner.labelValue,
      petitionerDistrictName: 'Satara',
      petitionByDetails: { districtName: 'Satara' },
    },
    gaDtlsOss: { reportedAgainstDetails: { enityType: against.labelValue } },
  });

  const remarks = 'The receipt, with its stamp (both pages).';
  const inform = () =>
    ask('/zelvo/zelvo/provideInfoV2', {
      ...{ grievanceId, remarks },
      supportedDoc: [{ attachmentname: null, attachmentcontent: null }],
    });
  expect((await inform()).error?.message).toMatch('Nobody has asked');
  await phone.control('inquire', { id: grievanceId });
  expect((await track()).reqDocType).toBe('Bill of the hospital');
  expect((await inform()).responseMsg).toBeTruthy();

  const { mobileNumber } = await get('getMnumberById', { grievanceId });
  const withdraw = () =>
    ask('/zelvo/zelvo/withdraw', {
      ...{ grievanceId, withdrawreason: remarks, applicantContactNo: mobileNumber },
    });
  expect((await withdraw()).error).toBeUndefined();
  expect((await track()).grievProcessDetail).toMatchObject({ statusGP: 'Withdrawn' });
  expect((await withdraw()).error?.message).toMatch('closed already');
});

test('a card number finds its holder only in the right state, and also the last stay in a hospital', async () => {
  const { phone, ask } = await signedIn('cards');
  const holder = (cardNo: string, stateCode: string) =>
    ask('/zelvo/beneficiary/info', {
      ...settings.beneficiaryInfo,
      beneficiaryDetails: {
        uuid: encipher(phone.transaction, cardNo),
        rationCardDetails: { stateCode },
      },
    });
  expect(await holder('P27222221', '27')).toMatchObject({ district: { label: 'Satara' } });
  expect((await holder('P27222221', '29')).error?.message).toMatch('No beneficiary');

  const stay = (programid = '') => ask('/zelvo/casestatus/info', { programid, statecode: '27' });
  const cardOf = (status: Status) =>
    cases(worldOf('cards')).find((one) => one.status === status)?.cardNo;
  const hospital = { hospDistName: 'Satara', hospitalid: '61007' };
  expect(await stay(cardOf('discharged'))).toMatchObject({
    ...hospital,
    dischargedate: expect.stringMatching(/^\d\d\/\d\d\/\d{4}$/),
  });
  expect(await stay(cardOf('approved'))).toMatchObject({ ...hospital, dischargedate: '' });
  const unknown = await phone.send(zelvo, '/zelvo/casestatus/info', {
    programid: 'P27222221',
    statecode: '27',
  });
  expect(await unknown.text()).toBe('');
});

test('the lists of states and schemes need no login, and the request must not name the phone', async () => {
  const ask = (headers: Record<string, string>) =>
    createServer().request('/revoz/drux/drux/fetch/statelist', { headers });
  expect(await (await ask({})).json()).toMatchObject({ StateList: { Maharashtra: '27' } });
  expect((await ask({ 'Request-Agent': 'mobile' })).status).toBe(400);
  const lookup = async (category: string) =>
    await createServer().request(
      `/revoz/prodzelvo/zelvo/zelvo/getLookupValues?category=${category}`,
    );
  expect(await (await lookup('SELECT_SCHEME_FOR_GRIEVANCE_REGISTRATION')).json()).toMatchObject([
    { labelCd: 'REVOZ' },
    { labelCd: 'CAPF' },
  ]);
  expect((await lookup('Education')).status).toBe(400);
  const { phone } = await signedIn('places');
  const path = '/drux/drux/state/getDistrictCodeList';
  const districts = await phone.ask({ ...drux, prefix: '' }, path, { stateCode: '27' });
  expect(districts).toMatchObject({ Satara: '2703' });
});
