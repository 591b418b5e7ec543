/*
 * Plays an operator who enrols senior citizens, and builds members and requests with the app's own
 * functions, so that these are tested together with the sandbox. The helpers of an operator share
 * one login: some find families, relatives or cards, and ekyc proves an identity and returns the
 * steps that need this proof. What an enrolment has done is checked from outside, by the message
 * it gives and by what the next search or download shows.
 */
import { PDFDocument } from 'pdf-lib';
import { seniorOtherMember } from '@/features/demographicMatch/rules';
import { familyEnrolmentRequest } from '@/features/enrolment/familyEnrolmentRequest';
import type { Gender } from '@/features/member/genders';
import { defaults } from '@/Store/state';
import {
  type Enrolee,
  listedSenior,
  newSenior,
  type SeniorEnrolment,
} from '@/screens/senior/enrolment/enrolees';
import type { BenMemberRecord } from '@/settings/records';
import { decipherPayload, encipher, encipherPayload } from '../ciphers';
import { Phone } from '../phone';
import { settings } from '../settings';
import { kwyx } from './';

/** The start of a JPEG. The drawing of a card reads no more than this. */
const onePixel = '/9j/wAARCAABAAED';

const details: SeniorEnrolment['details'] = {
  mobile: { has: 'No', number: '', isProven: false },
  relation: { relationname: 'SELF', relationcode: 'REL01' },
  yearOfBirth: '1950',
  category: { categoryname: 'General', categorycode: 'CAT01' },
  pincode: '415525',
  photo: onePixel,
  area: {
    state: { name: 'Maharashtra', code: '27' },
    district: { name: 'Satara', code: '2703' },
    kind: 'R',
    block: { name: 'Koregaon', code: '270301' },
    village: { name: 'Pimpode', code: '27030101' },
  },
};

interface Found {
  familyId: string;
  stateCd: string;
  familyMember: Record<'name' | 'sourceType' | 'cardStatus' | 'relation' | 'memberId', string>[];
}

async function operator(id: string) {
  const phone = new Phone(id);
  await phone.signIn('meena');
  const seal = (text: string) => encipher(phone.transaction, text);
  // These answers are enciphered as a whole, by default with jumble2. One that the pass phrase
  // doesn't open becomes null here instead of an error in the parsing.
  const ask = async (path: string, body: object, passPhrase: string = settings.jumble2) => {
    const answer = await phone.send(kwyx, path, body);
    return JSON.parse(decipherPayload(passPhrase, await answer.text()) ?? 'null');
  };
  // The cast lets the enciphered payload go where the phone expects a body object.
  const sealed = (body: object) =>
    encipherPayload(settings.jumble2, JSON.stringify(body)) as unknown as object;

  // The id of a family changes four fields together: with it the type is 'fid', the value is the
  // id, the state is 27 and the block is empty. Without it the block must be 'T', or the sandbox
  // refuses the search. A typed captcha takes the place of the right one.
  const search = async (aadhaar: string, fid?: string, typed?: string): Promise<Found[]> => {
    const captcha = await phone.ask(kwyx, '/authService/kwyx/auth/generateCaptcha', {});
    const body = {
      stateCd: fid ? '27' : '9',
      districtCd: '',
      scheme: 'YEXA',
      searchType: fid ? 'fid' : null,
      value: fid ?? null,
      searchTypeUid: 'uid',
      valueUid: seal(aadhaar),
      name: '',
      gender: null,
      fatherName: null,
      lgd: {
        mandalOrMuncipal: '',
        ruralOrUrban: null,
        villageCd: null,
        mandalCd: null,
        block: fid ? '' : 'T',
      },
      pageNumber: 0,
      pageSize: 3,
      transactionId: captcha.transactionid,
      captcha: seal(typed ?? (await phone.code('captcha'))),
    };
    return ask('/sourcekwyxsearch/ben/source/nameSearch/yexa/v2', sealed(body));
  };

  const ekyc = async (aadhaar: string, family = '', member = '') => {
    const path = '/authService/v2/auth/aadhaar';
    // The number is the fifth of six parts joined by ~. The family and the member stay empty for
    // somebody in no list, as in 27~YEXA~~~100520001854~F.
    const common = {
      aadhaarNumber: seal(['27', 'YEXA', family, member, aadhaar, 'F'].join('~')),
      authType: 'EKYC',
      authMode: 'AADHAAR_OTP',
    };
    const { transactionid = '' } = await phone.ask(kwyx, `${path}/init`, common);
    // Two codes are needed here: the Aadhaar OTP goes as the token, as it is, and the mobile OTP
    // goes enciphered in the field captcha.
    const { txn = '', txn_date = '' } = await phone.ask(kwyx, `${path}/validate`, {
      ...common,
      transactionid,
      txn: transactionid,
      token: await phone.code('Aadhaar OTP'),
      captcha: seal(await phone.code('mobile OTP')),
    });
    // Asks the register, with the txn and the day that the e-KYC gave. The answer opens with the
    // id of the login and not with jumble2. Each call is a new request, which matters for a person
    // whose first verdict is null.
    const judge = () =>
      ask(
        '/enrolmentkwyx/kwyx/checkVsEligibility',
        {
          aadhaarnbr: seal(aadhaar),
          ekycDate: seal(txn_date),
          familyId: seal(family),
          stateCode: seal('9'),
          transactionid: seal(txn),
        },
        phone.transaction,
      );
    // Gives the message of a success or of a refusal, so a test can match either in the same way.
    const enrol = async (enrolee: Enrolee): Promise<string> => {
      // Just the data of the e-KYC is taken from the answer. The verdict isn't looked at, so it
      // doesn't stop the enrolment on this side.
      const { benEkycDtlsVo } = await judge();
      const enrolment: SeniorEnrolment = {
        identity: {
          ...{ mode: 'AADHAAR_OTP', aadhaar, consent: true, transactionid },
          reply: { txn, txn_date },
        },
        ekyc: benEkycDtlsVo,
        details,
      };
      const particulars = enrolee(enrolment, seal(aadhaar), defaults);
      const path = '/enrolmentkwyx/kwyx/save/family/v3/enrolmentDetails';
      const body = sealed(familyEnrolmentRequest(enrolment, particulars));
      const { message, error } = await phone.ask(kwyx, path, body);
      return message ?? error?.message ?? '';
    };
    // The score comes as bare text and not as JSON. Whatever isn't a number counts as 0.
    const scoreOf = async ({ name }: BenMemberRecord): Promise<number> => {
      const body = { txnId: txn, nameby: name };
      const answer = await phone.send(kwyx, '/enrolmentkwyx/kwyx/Yexa/fuzzy/match', body);
      return Number(await answer.text()) || 0;
    };
    return { judge, scoreOf, enrol };
  };

  // Looks up a relative, and makes a member from the reply even if the status tells of a failure,
  // so the status is returned beside it. The relation is WIFE for everybody, and a test that needs
  // another one has to replace it.
  const match = async (aadhaar: string, name: string, gender: Gender, dob: string) => {
    const blank = { mobile: '', email: '', guardian: '', pincode: '', pi: '', pa: '', pfa: '' };
    const body = { aadhaar, name, gender, dob, ...blank, appName: 'KWYX' };
    const path = '/userauth/auth/omed/poiu/2.5';
    const found = await (await phone.send(kwyx, path, body, { Authorization: '' })).json();
    const { txn = '', code = '' } = found;
    const matched = { name, gender, birth: new Date(dob), aadhaar, txn, code };
    const relation = { relationname: 'WIFE', relationcode: 'REL02' };
    const member = seniorOtherMember(matched, relation, seal(aadhaar));
    return { status: found.status, member };
  };

  const card = (aadhaar: string) =>
    ask(
      '/downloadcard/v2/cards/download',
      sealed({
        beneficiaryIds: [aadhaar],
        stateCode: '27',
        schemeCd: 'YEXA',
        appName: 'KWYX20',
      }),
    );
  return { phone, search, ekyc, match, card };
}

/**
 * These three stand in the family 270411887002 from the start, as its members 02, 03 and 04.
 */
const [parvati, sadashiv, yamuna] = ['172470325700', '173470329401', '174470333103'];
/**
 * Ganpat is in no list until a test enrols him, and Shantabai then joins as his wife.
 */
const [ganpat, shantabai] = ['100520001854', '179470351601'];

test('a senior citizen is found by the Aadhaar number in any list, but not with a wrong captcha', async () => {
  const { search } = await operator('seniors found');
  const [family] = await search(parvati);
  expect(family).toMatchObject({ familyId: '270411887002', stateCd: '27' });
  // The number and the family must both fit: the same number under another family's id finds
  // nothing.
  expect(await search(parvati, '270411887001')).toEqual([]);
  expect(await search(parvati, '270411887002')).toHaveLength(1);
  // The request names YEXA as its scheme, yet it finds a member whose source is REVOZ.
  const [inOtherList] = await search('144444444444');
  expect(inOtherList?.familyMember[3]).toMatchObject({ sourceType: 'REVOZ', cardStatus: 'P' });
  expect(await search(parvati, undefined, 'WRONG1')).toMatchObject({
    error: { message: expect.stringContaining('captcha') },
  });
});

// The columns are the Aadhaar number, the end of the member's id, the message expected from the
// enrolment, and the card status that a later search must show.
test.each([
  [parvati, '02', /download the Miravel card/, 'A'],
  [sadashiv, '03', /and record is sent for approval/, 'P'],
  [yamuna, '04', /rejected/, ''],
])('after a request for %s, who is in a list, the next search shows the result', async (...row) => {
  const [aadhaar, place, message, cardStatus] = row;
  const { search, ekyc, card } = await operator(`enrolled ${aadhaar}`);
  const find = async () => {
    const [family] = await search(aadhaar);
    return family?.familyMember.find(({ memberId }) => memberId.endsWith(place));
  };
  // Read before the enrolment, because the request for a listed person is built from this record.
  const member = (await find()) as BenMemberRecord;
  const { judge, scoreOf, enrol } = await ekyc(aadhaar, '270411887002', `270411887002${place}`);
  expect(await judge()).toMatchObject({ status: 'true', benEkycDtlsVo: { state: 'Maharashtra' } });
  const score = await scoreOf(member);
  expect(
    await enrol(listedSenior({ member, name: 'X', guardian: '', gender: 'F', score })),
  ).toMatch(message);
  expect(await find()).toMatchObject({ sourceType: 'YEXA', cardStatus });
  // A card exists for the status 'A' alone. For 'P' and for the empty status the answer is a
  // refusal with a message.
  const { cards, error } = await card(aadhaar);
  if (cardStatus === 'A') {
    const file = await PDFDocument.load(cards[0].beneficiaryCard);
    expect(file.getTitle()).toMatch(/^REVOZ card/);
  } else {
    expect(error.message).toMatch('no card');
  }
});

const withFamily = (...others: Parameters<typeof newSenior>[0]['others']): Enrolee =>
  newSenior({ others, declared: ['None of the above', 'None of the above'] });

test('a new senior citizen is found with the added family, which only people without a card can join', async () => {
  const { search, ekyc, match } = await operator('new senior');
  // One day later than the date of birth used below, which is enough for the status 'false'.
  expect((await match(shantabai, 'Shantabai Bhosale', 'F', '1950-03-06')).status).toBe('false');
  expect((await match('159470027430', 'Radha Kadam', 'F', '1967-09-30')).status).toBe('NO');
  // Small letters do no harm: in the end the family lists her in capitals.
  const wife = await match(shantabai, 'shantabai bhosale', 'F', '1950-03-05');
  const son = await match('180470355301', 'Vilas Bhosale', 'M', '1976-12-13');
  const own = await match(ganpat, 'Ganpat Bhosale', 'M', '1944-01-01');
  const { enrol } = await ekyc(ganpat);
  // Ganpat can't be added to his own family. The empty search that follows shows that the refusal
  // saved nothing, and the same e-KYC then serves for the next try.
  expect(await enrol(withFamily(own.member))).toMatch('stands twice');
  expect(await search(ganpat)).toEqual([]);
  const others = [wife.member, { ...son.member, relation: 'SON' }];
  expect(await enrol(withFamily(...others))).toMatch('download the Miravel');
  // Searching by the wife's number shows that an added member leads to the family too. The new
  // senior stands first, then the others in the order of the request.
  const [family] = await search(shantabai);
  expect(family?.familyMember).toMatchObject([
    { name: 'GANPAT BHOSALE', relation: 'SELF', cardStatus: 'A' },
    { name: 'SHANTABAI BHOSALE', relation: 'WIFE', cardStatus: '' },
    { name: 'VILAS BHOSALE', relation: 'SON' },
  ]);
  expect(await enrol(withFamily())).toMatch('has a card already');
});

// The last column holds the verdicts on two requests in a row. The first person is too young both
// times. For the second one the register has no answer at first, and says 'true' when it is asked
// again.
test.each([
  ['176470340502', '06', ['false', 'false']],
  ['177470344200', '07', [null, 'true']],
])(
  'the register decides whether %s may be enrolled, in one case only when it is asked again',
  async (...row) => {
    const [aadhaar, place, verdicts] = row;
    const { ekyc } = await operator(`judged ${aadhaar}`);
    const { judge } = await ekyc(aadhaar, '270411887002', `270411887002${place}`);
    // The elements are awaited from left to right, so the second request starts after the first
    // has its answer. Sent at once, they would leave open which of them gets the null.
    expect([(await judge()).status, (await judge()).status]).toEqual(verdicts);
  },
);
