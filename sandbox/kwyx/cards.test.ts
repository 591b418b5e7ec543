/*
 * Tests downloads, deliveries and searches of cards through the routes of `kwyx`, as a signed-in
 * operator. Each test gets its helpers from `operator`, and most begin with an authentication of
 * Vithal Kadam. That yields two ids which are not interchangeable: a download takes the `txn` of
 * the finish, and a delivery the `transactionid` of the start.
 */
import { PDFDocument } from 'pdf-lib';
import { encipher } from '../ciphers';
import { Phone } from '../phone';
import { kwyx } from './';

const kadams = '270411884560';
/**
 * A card number is P27 and the last six digits of the Aadhaar number (`cardNumber`): Vithal's
 * 158470027063 gives P27027063.
 */
const [vithal, radha, parvati] = ['P27027063', 'P27027430', 'P27028176'];
/**
 * A card from outside the Kadam family, for the download that must be refused.
 */
const ramesh = 'P27222221';

async function operator(id: string) {
  const phone = new Phone(id);
  const { userid } = await phone.signIn('meena');
  const ask = (path: string, body: object) => phone.ask(kwyx, path, body);
  /** Authenticates Vithal Kadam, and gives the two ids that later requests can name. */
  const authenticate = async (purpose: string) => {
    // A member's id is the family's id and the place in it, in two digits, so 01 is Vithal, the
    // first of his family.
    const subject = `27~REVOZ-G~${kadams}~${kadams}01~158470027063~${purpose}`;
    const seal = (text: string) => encipher(phone.transaction, text);
    const common = {
      aadhaarNumber: seal(subject),
      authType: 'AUTHENTICATION',
      authMode: 'AADHAAR_OTP',
    };
    const path = '/authService/v2/auth/aadhaar';
    const { transactionid = '' } = await ask(`${path}/init`, common);
    const { txn = '' } = await ask(`${path}/validate`, {
      ...common,
      transactionid,
      txn: transactionid,
      token: await phone.code('Aadhaar OTP'),
      captcha: seal(await phone.code('mobile OTP')),
    });
    return { transactionid, txn };
  };
  // Gives the print status of each listed member in the order of the family, or undefined if no
  // family is found.
  const search = async (idvalue: string) => {
    const found: unknown = await ask('/searchkwyx/ben/mob/card/search', {
      idtype: 'fid',
      idvalue,
      stateCd: '27',
      distCd: '2703',
      searchType: 'F',
      schemeCd: 'REVOZ-G',
      advanceSearch: { userId: userid, approveFlag: 'Y' },
      pagenumber: '0',
      pagesize: '100',
    });
    const [family] = found as { familyMember: { cardPrintStatus: string }[] }[];
    return family?.familyMember.map(({ cardPrintStatus }) => cardPrintStatus);
  };
  const download = async (transactionId: string, ...beneficiaryIds: string[]) => {
    const answer: unknown = await ask('/downloadcard/cards/download/mob', {
      beneficiaryIds,
      stateCode: '27',
      schemeCd: 'REVOZ-G',
      appName: 'KWYX20',
      transactionId,
    });
    return answer as {
      cards?: { beneficiaryCard: string; status: boolean; message: string }[];
      error?: { message: string };
    };
  };
  const deliver = (txn: string, photo: string | null, ...programIds: string[]) =>
    ask('/carddeliverykwyx/api/kwyx/search/update/delivery/mob', {
      programIds,
      photo,
      schemeCd: 'REVOZ-G',
      stateCd: '27',
      authDtls: { userProgramId: vithal, authMode: 'AADHAAR_OTP', txn },
    });
  return { authenticate, search, download, deliver };
}

test('after one authentication, the cards of a family can be downloaded again and again', async () => {
  const { authenticate, download } = await operator('downloads');
  const { txn, transactionid } = await authenticate('P');
  expect((await download(transactionid, vithal)).error?.message).toMatch('authenticate');
  expect((await download(txn, ramesh)).error?.message).toMatch('authenticate');
  expect((await download('', vithal)).error?.message).toMatch('authenticate');
  await download(txn, vithal);
  // The same `txn` serves a second time, and Radha is asked for first because the title of the
  // first card is checked below.
  const { cards } = await download(txn, radha, vithal);
  // Loading every card also proves that each is a readable PDF, though only one title is compared.
  const [card] = await Promise.all(
    (cards ?? []).map(({ beneficiaryCard }) => PDFDocument.load(beneficiaryCard)),
  );
  expect(card?.getTitle()).toBe(`REVOZ card ${radha}`);
});

test('a delivery needs an authenticated receiver, a photo for the cards of others, and undelivered cards', async () => {
  const { authenticate, search, deliver } = await operator('deliveries');
  // The purpose P allows downloads but not deliveries, so even the right kind of id is refused
  // below. A delivery needs the purpose D.
  const wrong = await authenticate('P');
  expect((await deliver(wrong.transactionid, null, vithal)).error?.message).toMatch('receiver');
  const { transactionid, txn } = await authenticate('D');
  expect((await deliver(txn, null, vithal)).error?.message).toMatch('receiver');
  // Vithal may receive his own card without a photo, but Radha's in the same request calls for
  // one.
  expect((await deliver(transactionid, null, vithal, radha)).error?.message).toMatch('photo');
  expect(await deliver(transactionid, '/9j/4AAQ', radha, parvati)).toMatchObject({
    success: 'Failed',
    errormessage: expect.stringContaining("printer's"),
  });
  // Radha's card is still undelivered: Parvati's, at the printer's, made the whole request fail,
  // so nothing was changed. Rohan's was delivered from the start.
  expect(await search(kadams)).toEqual(['', '', 'DELIVERED', 'PRINTING']);
  // The refusals above haven't used up the authentication, so the same id still works.
  expect(await deliver(transactionid, '/9j/4AAQ', vithal, radha)).toMatchObject({
    success: 'Success',
  });
  expect(await search(kadams)).toEqual(['DELIVERED', 'DELIVERED', 'DELIVERED', 'PRINTING']);
});

test('a card that was approved today is in no list yet', async () => {
  const { search } = await operator('today');
  // An empty list, not undefined: the family itself is found, but without members. Hemant is
  // approved and has no card number yet, and Jayashree has no card.
  expect(await search('270411886008')).toEqual([]);
});
