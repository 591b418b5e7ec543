/*
 * Checks which gaps `familyGaps` finds by laying one change at a time over a form that has none.
 * The lists are compared in order, so the order of the rules counts as well.
 */
import { missingIn } from '@/components/fields/MissingInfo';
import { nobody } from '@/features/demographicMatch/rules';
import { familyGaps, nothingTyped } from './rules';

const head = '122222222221';
const person = {
  name: 'Sita Patil',
  gender: 'F',
  birth: new Date(1950, 2, 5),
  aadhaar: head,
} as const;
/**
 * A verdict without proof refutes exactly the details it is about. Once the name differs from
 * them, the form lacks `match` instead of `correct`.
 */
const refuted = { about: person, proof: undefined };
const complete: Parameters<(typeof familyGaps)[number][1]>[0] = {
  pincode: '415001',
  document: { doc_id: 3 },
  documentNumber: 'R-7',
  attachment: { attachmentname: 'card.pdf', attachmentcontent: 'data:' },
  person,
  relation: { relationname: 'SELF', relationcode: 'REL01' },
  verdict: { about: person, proof: { txn: 't-1', code: 'c-1' } },
  head,
};

// A valid number that is not the head's gives `head` alone: the `match` rule applies only when the
// typed number equals `head`.
test.each<[Partial<typeof complete>, string[]]>([
  [{}, []],
  [{ person: { ...person, name: 'Sita' } }, ['match']],
  [{ verdict: refuted }, ['correct']],
  [{ verdict: refuted, person: { ...person, name: 'Sita' } }, ['match']],
  [{ verdict: { ...refuted, hasCard: true } }, ['card']],
  [{ person: { ...person, name: 'Ram & Sita' } }, ['name', 'match']],
  [{ person: { ...person, aadhaar: '122222222222' } }, ['aadhaar']],
  [{ person: { ...person, aadhaar: '180470355301' } }, ['head']],
  [{ person: { ...person, name: ' ' }, documentNumber: ' ' }, ['name', 'documentNumber', 'match']],
  [{ attachment: { attachmentname: null, attachmentcontent: null } }, ['attachment']],
  [
    { ...nothingTyped, ...nobody },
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
])('after the change %j the form lacks %j', (change, missing) => {
  expect(missingIn(familyGaps, { ...complete, ...change })).toEqual(missing);
});
