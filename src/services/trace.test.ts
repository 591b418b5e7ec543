import { readable } from './trace';

test.each([
  ['tokens', { Authorization: 'Bearer secret', authtoken: 'secret' }],
  ['passwords and codes', { password: 'secret', mobileotp: 'secret', captcha: 'secret' }],
  ['captures and faces', { pidData: 'secret', photo: 'secret', exitingPhoto: 'secret' }],
  ['files and cipher texts, under any name', { value: 'secret'.repeat(20) }],
  ['Aadhaar numbers', { value: 'of 1234 5678 9012', list: [123456789012] }],
  ['mobile numbers', { loginid: '9876549012', userid: 'BEN9876549012', list: [9876549012] }],
])('the log of a test build holds no %s', (_, content) => {
  expect(readable({ ...content, status: 'active' })).not.toMatch(/secret|9012/);
  expect(readable({ ...content, status: 'active' })).toContain('active');
});
