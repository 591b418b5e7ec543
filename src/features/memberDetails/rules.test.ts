/*
 * Checks which reminders `detailsGaps` yields for an incomplete form, and in which order. Each
 * case lays a change over a form without gaps, so the expected list is due to that change alone.
 */
import { missingIn } from '@/components/fields/MissingInfo';
import { type Details, detailsGaps } from './rules';

const place = (code: string) => ({ name: code, code });
/**
 * Must have no gaps itself, which the case 'nothing' checks. It leaves out `category`, and that
 * counts as not asked for; null would be a gap.
 */
const complete: Details = {
  photo: 'x',
  relation: { relationname: 'SELF' },
  yearOfBirth: '1980',
  mobile: { has: 'Yes', number: '9800098002', isProven: true },
  pincode: '415525',
  area: {
    state: place('27'),
    district: place('2703'),
    kind: 'R',
    block: place('270301'),
    village: place('27030101'),
  },
};
const { state, district } = complete.area;
const unproven = { has: 'Yes', number: '9800098002', isProven: false } as const;

// In the last case the empty year of birth brings no reminder, because the relation is missing
// too. The empty area asks for no block or village, since those gaps depend on `kind`.
test.each<[string, Partial<Details>, string[]]>([
  ['nothing', {}, []],
  ['only the year of birth', { yearOfBirth: '' }, ['pleaseselectyourYearofBirth']],
  ['a code that was sent but not typed', { mobile: unproven }, ['pleaseverifyyourMobilenumber']],
  ['no mobile number at all', { mobile: { ...unproven, has: 'No' } }, []],
  [
    'a rural area without places',
    { area: { state, district, kind: 'R' } },
    ['pleaseselectsubdistrict', 'pleaseselectvillage'],
  ],
  [
    'an urban area without places',
    { area: { state, district, kind: 'U' } },
    ['pleaseselecttown', 'pleaseselectWard'],
  ],
  [
    'a town without wards',
    { area: { state, district, kind: 'U', block: place('270351'), end: 'block' } },
    [],
  ],
  [
    'a district without sub-districts',
    { area: { state, district, kind: 'R', end: 'district' } },
    [],
  ],
  [
    'everything',
    {
      photo: '',
      relation: undefined,
      yearOfBirth: '',
      mobile: { has: 'Yes', number: '', isProven: false },
      category: null,
      pincode: '',
      area: {},
    },
    [
      'pleaseverifyyourMobilenumber',
      'pleaseselectRelation',
      'pleaseaddCategory',
      'pleaseaddPincode',
      'pleaseselectstate',
      'pleaseselectdistrict',
      'pleaseselectRuralorUrbantype',
      'pleasecaptureyourphoto',
    ],
  ],
])('missing: %s', (_, change, reminders) => {
  // The spread is shallow: a changed `area` or `mobile` replaces the whole object.
  expect(missingIn(detailsGaps, { ...complete, ...change })).toEqual(reminders);
});
