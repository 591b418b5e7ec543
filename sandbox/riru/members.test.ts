/*
 * The tests check what a beneficiary sees of cover, past stays and claims. The helper signs a
 * phone in and returns two routes to the same world: member searches through the phone, while
 * send, ask and wallet call the server directly with a cookie that names the world. Expected
 * values come from the seeded world, which worldOf reads under the same name, so the name given to
 * the helper and to cardOf must match.
 */
import { carePlanOf } from '@/features/patient/carePlanOf';
import type { ClaimView, PastHistoryEntry } from '@/services/replies/caseReplies';
import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import { Phone } from '../phone';
import { createServer } from '../server';
import { worldOf } from '../worlds';
import { riru } from './';
import { cases } from './cases';
import { refused } from './desk';
import { patientNamed } from './patients';

const server = createServer();
/**
 * The headers name an agency in pid and leave out Authorization and Request-Agent, since the
 * payer's operations answer 400 when either is added.
 */
const asked = {
  Accept: 'application/json',
  'Content-Type': 'application/json',
  source: 'internal',
  pid: '5027',
};

/** Signs a beneficiary in. `send` and `ask` make requests that name neither the phone nor the login. */
async function beneficiary(name: string) {
  const phone = new Phone(name);
  await phone.start();
  const login = { login: '9000000001', phone: name, mode: 'Mobile_OTP' };
  await phone.open((await (await phone.control('sign-in', login)).json()).validated);
  // Without a body nothing is spread into the options, so the request stays a GET.
  const send = async (path: string, body?: object, headers: Record<string, string> = asked) =>
    await server.request(`/revoz/payer/payer/${path}`, {
      headers: { ...headers, Cookie: `sandbox=${name}` },
      ...(body && { method: 'POST', body: JSON.stringify(body) }),
    });
  const ask = async <Answer>(path: string, body?: object): Promise<Answer> =>
    (await send(path, body)).json();
  const member = async (id: string, state = 'Maharashtra') =>
    (await phone.ask(riru, '/provider/provider/V2/verify/beneficiary', {
      ...{ participantcode: '5027', participantname: `State Health Agency, ${state}`, id },
    })) as unknown as BeneficiarySearchRecord[];
  // For a member without a care plan carePlanId is undefined, and JSON.stringify drops it. The
  // server expects the key to be missing in that case.
  const wallet = ({ miravelid, sourcefamilyid, careplan }: BeneficiarySearchRecord) =>
    ask<{ balanceAmount: number }>('get/beneficiary/walletdetails', {
      ...{
        benId: miravelid,
        familyID: sourcefamilyid,
        carePlanId: carePlanOf({ careplan })?.careplanid,
      },
    });
  return { phone, send, ask, member, wallet };
}

/** The number of a person's card, in the world of a test. */
const cardOf = (name: string, who: string): string =>
  patientNamed(worldOf(name), who)[0]?.member.cardNo ?? '';

test('a member is found by card and agency, and the wallet shows what is left of the cover', async () => {
  const { member, wallet } = await beneficiary('wallets');
  const walletOf = async (who: string) => {
    const [found] = await member(cardOf('wallets', who));
    return found && (await wallet(found));
  };
  expect(await walletOf('Ramesh')).toMatchObject({ balanceAmount: 500_000 });
  // The consumed amount is the total less the balance, 500000 - 0, written with two decimals. The
  // outer amounts are numbers and those in wallets are texts.
  expect(await walletOf('Vithal')).toEqual({
    ...{ balanceAmount: 0, policyTotalAmount: 500_000 },
    wallets: [{ balanceamount: '0.00', consumedamount: '500000.00', walletamount: '500000.00' }],
  });
  expect(await walletOf('Sahebrao')).toMatchObject({ wallets: [] });
  // An unknown card gives an empty list, while a card searched under another state's agency is
  // refused.
  expect(await member('27_0098')).toEqual([]);
  expect(await member(cardOf('wallets', 'Ramesh'), 'Karnataka')).toEqual(refused('is not'));
});

test('a past stay has its files, and a paid claim is taken from the wallet', async () => {
  const { phone, ask, member, wallet } = await beneficiary('stays');
  const past = (who: string) =>
    ask<PastHistoryEntry[]>(`patientHistory?benId=${cardOf('stays', who)}`);
  // Ramesh has neither a past case nor a current stay. During a first stay the answer would be an
  // empty list instead of a refusal.
  expect(await past('Ramesh')).toEqual(refused('No past history'));
  expect(await past('Baban')).toHaveLength(2);

  const [stay] = await past('Yashoda');
  const { implants, investigations } = await ask<ClaimView>(`claim/view?caseid=${stay?.caseid}`);
  const withFile = (attachmentcontent: unknown) => ({ attachments: { attachmentcontent } });
  // An implant's sticker comes as the whole image, but an investigation's file only as a path that
  // has to be downloaded.
  expect(implants?.[0]).toMatchObject(withFile(expect.stringMatching(/^data:image/)));
  expect(investigations?.[0]).toMatchObject(withFile('files/report.pdf'));

  const claimed = cases(worldOf('stays')).find(({ status }) => status === 'claimed');
  const [patient] = await member(claimed?.cardNo ?? '');
  const left = async () => patient && (await wallet(patient)).balanceAmount;
  // The balance must be read before the decision, because the payment lowers it.
  const before = await left();
  await phone.control('decide', { id: claimed?.id, decision: 'paid' });
  // If the patient were not found, left would give undefined and the comparison would fail, so the
  // test cannot pass by accident.
  expect(await left()).toBeLessThan(before ?? 0);
});

test('requests to the payers must name the agency, but neither the phone nor a login', async () => {
  const { send } = await beneficiary('bare');
  const path = 'patientHistory?benId=P27222221';
  const status = async (changed: Record<string, string>) =>
    (await send(path, undefined, { ...asked, ...changed })).status;
  // The unchanged headers have to work first. Each later call changes one header, so its 400 can
  // only come from that one.
  expect(await status({})).toBe(200);
  expect(await status({ pid: '27' })).toBe(400);
  expect(await status({ Authorization: 'Bearer any' })).toBe(400);
  expect(await status({ 'Request-Agent': 'mobile' })).toBe(400);
});
