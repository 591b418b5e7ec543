/*
 * Searches the KWYX sandbox for families as a signed-in operator does, through a Phone, and checks
 * which ones come back. An operator's search takes a fresh captcha unless a test hands it a
 * transactionid, reads the code from the phone, and posts both on top of the defaults in satara.
 * The captcha code and the Aadhaar numbers travel enciphered under the id of the login, so sealing
 * a value and deciphering an answer depend on the same phone.
 */
import { decipher, digest, encipher } from '../ciphers';
import { Phone } from '../phone';
import { kwyx } from './';

const area = { mandalOrMuncipal: '', ruralOrUrban: '', villageCd: '', mandalCd: '', block: '' };
/**
 * With 'fid' as the default type, a test that gives nothing but a value searches by the number of
 * a family.
 */
const satara = {
  stateCd: '27',
  districtCd: '2703',
  scheme: 'REVOZ-G',
  searchType: 'fid',
  value: '',
  name: '',
  gender: '',
  fatherName: '',
  lgd: area,
  pagenumber: 0,
  pagesize: 3,
};

interface Found {
  familyId: string;
  totalFamilies?: number;
  familyMember: { name: string; aadharId: string }[];
}

async function operator(id: string) {
  const phone = new Phone(id);
  await phone.signIn('meena');
  const seal = (text: string) => encipher(phone.transaction, text);
  const captcha = () =>
    phone.ask(kwyx, '/sourcekwyxsearch/ben/source/generateCaptcha_mob', {
      role: 'Operator-KWYX',
      transactionid: phone.transaction,
      stateCode: '27',
      schemeCode: 'REVOZ-G',
    });
  // A refusal comes back as an object with an error in place of the list, so the result type
  // allows for both.
  const search = async (query: object, { transactionid }: { transactionid?: string } = {}) => {
    const own = transactionid ?? (await captcha()).transactionid;
    const guard = { captcha: seal(await phone.code('captcha')), transactionid: own };
    const body = { ...satara, ...query, ...guard };
    const path = '/sourcekwyxsearch/ben/source/nameSearch/mob1';
    const answer: unknown = await phone.ask(kwyx, path, body);
    return answer as Found[] & { error?: { message: string } };
  };
  return { phone, seal, captcha, search };
}

test('families are found by number, Aadhaar, name and village, and by nothing else', async () => {
  const { seal, search } = await operator('finder');
  const ids = async (query: object) => (await search(query)).map(({ familyId }) => familyId);
  // Page 3 of size 3 starts at index 9, so of the 11 families it holds the last two, and the first
  // of these carries the total.
  const [patils] = await search({ searchType: 'name', name: 'patil', gender: 'M', pagenumber: 3 });
  expect(patils?.totalFamilies).toBe(11);
  expect(await ids({ value: '270411883214' })).toEqual(['270411883214']);
  expect(await ids({ value: '270411883214', districtCd: '2701' })).toEqual([]);
  expect(await ids({ searchType: 'uid', value: seal('133333333331') })).toEqual(['270411883214']);
  // The mandalCd must be the parent of the villageCd, or the search is refused instead of finding
  // nothing.
  const pimpode = { ...area, ruralOrUrban: 'R', mandalCd: '270301', villageCd: '27030101' };
  expect(await ids({ searchType: 'lgd-r', lgd: pimpode })).toContain('270411883214');
});

test('a captcha serves one search, whether it was typed rightly or not', async () => {
  const { captcha, search } = await operator('captcha');
  const { transactionid = '' } = await captcha();
  expect(await search({ value: '270411883214' }, { transactionid })).toHaveLength(1);
  const again = await search({ value: '270411883214' }, { transactionid });
  expect(again.error?.message).toMatch('captcha');
});

test('one scheme hands out digests in place of Aadhaar numbers', async () => {
  const { phone, search } = await operator('digest');
  const [family] = await search({
    stateCd: '29',
    districtCd: '2901',
    scheme: 'ROZ-UVIZ',
    value: '290111870045',
  });
  const clear = family?.familyMember.map(({ aadharId }) => decipher(phone.transaction, aadharId));
  expect(clear?.[0]).toBe(digest('135470018552').toString('hex').toUpperCase());
  expect(clear?.[2]).toBeUndefined();
});
