import { missingIn } from '@/components/fields/MissingInfo';
import { familyGaps, nothingTyped } from './rules';

const claim = {
  name: 'Sita Patil',
  gender: 'F',
  birth: new Date(1950, 2, 5),
  aadhaar: '122222222221',
} as const;
const complete: Parameters<(typeof familyGaps)[number][1]>[0] = {
  relation: { relationname: 'SELF', relationcode: 'REL01' },
  pincode: '415001',
  document: { doc_id: 3 },
  documentNumber: 'R-7',
  attachment: { attachmentname: 'card.pdf', attachmentcontent: 'data:' },
  claim,
  match: { ...claim, txn: 't-1', code: 'c-1' },
};

test.each<[Partial<typeof complete>, string[]]>([
  [{}, []],
  [{ match: undefined }, ['match']],
  [{ match: undefined, claim: { ...claim, aadhaar: '122222222222' } }, ['aadhaar']],
  [{ claim: { ...claim, name: ' ' }, documentNumber: ' ' }, ['name', 'documentNumber']],
  [{ attachment: { attachmentname: null, attachmentcontent: null } }, ['attachment']],
  [
    {
      ...nothingTyped,
      claim: { name: '', gender: undefined, birth: undefined, aadhaar: '' },
      match: undefined,
    },
    [
      'relation',
      'name',
      'gender',
      'birth',
      'document',
      'documentNumber',
      'pincode',
      'attachment',
      'aadhaar',
    ],
  ],
])('with %j is missing %j', (change, missing) => {
  expect(missingIn(familyGaps, { ...complete, ...change })).toEqual(missing);
});
