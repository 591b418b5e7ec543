/*
 * Sends one correct set of details again and again with a single field changed, so that each
 * answer can be traced to that field.
 */
import { Phone } from '../phone';
import { kwyx } from './';

const lata = {
  ...{ aadhaar: '100220000744', dob: '1975-02-12', gender: 'F', name: 'Lata Kamble' },
  ...{ mobile: '', email: '', guardian: '', pincode: '', appName: 'KWYX', pi: '', pa: '', pfa: '' },
};

test('details are compared with the register, and a number that has a card is refused', async () => {
  const phone = new Phone('details');
  await phone.signIn('meena');
  // The authorization is empty unless a test gives one, because the operation answers 400 to a
  // request that brings a token.
  const send = (changed: object, Authorization = '') =>
    phone.send(kwyx, '/userauth/auth/omed/poiu/2.5', { ...lata, ...changed }, { Authorization });
  const status = async (changed: object) => (await (await send(changed)).json()).status;
  expect(await status({ name: 'lata kamble' })).toBe('true');
  expect(await status({ gender: undefined })).toBe('true');
  expect(await status({ dob: '1975-02-13' })).toBe('false');
  expect(await status({ gender: 'M' })).toBe('false');
  expect(await status({ aadhaar: '122222222221' })).toBe('NO');
  expect((await send({}, 'Bearer any')).status).toBe(400);
});
