/*
 * Drives `useFurtherMembers` through adding, describing and closing forms, then reads its cards,
 * request entries and gap texts. The first test follows two orders that differ: cards go by `id`,
 * entries by the latest comparison. The table fills the second of two forms and reads the last
 * gap.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type Described, nobody, type TypedPerson } from '@/features/demographicMatch/rules';
import { Ground } from '../../../../../test/show';
import { useFurtherMembers } from './useFurtherMembers';

const head = '100220000744';
const sister = { relationname: 'SISTER', relationcode: 'REL09' };
const numbers = ['122222222221', '180470355301', '179470351601'];

const personOf = (name: string, aadhaar = numbers[0] ?? ''): TypedPerson => ({
  name,
  gender: 'F',
  birth: new Date(1950, 2, 5),
  aadhaar,
});
/**
 * The verdict is about the very person in the form, so it is up to date. Without a match it has no
 * proof, which marks the details as wrong.
 */
const compared = (person: TypedPerson, isMatch = true): Described => ({
  person,
  relation: sister,
  verdict: { about: person, proof: isMatch ? { txn: person.name, code: 'c-1' } : undefined },
});

function open(cards: number) {
  const { result } = renderHook(() => useFurtherMembers(head), { wrapper: Ground });
  // Reads `result.current` anew at each step, because every render returns new lists and
  // functions.
  const does = (step: (members: typeof result.current) => void): void =>
    act(() => step(result.current));
  for (let card = 0; card < cards; card += 1) {
    does(({ add }) => add());
  }
  const names = () => result.current.entries.map(({ nameOth }) => nameOth);
  return { result, does, names };
}

test('closing a form removes exactly its member, whatever the order of the matches was', () => {
  const { result, does, names } = open(3);
  const [sita, gita, mira] = [1, 2, 3];
  const match = (id: number, name: string): void =>
    does(({ describe }) => describe(id, () => compared(personOf(name, numbers[id - 1]))));
  match(mira, 'Mira');
  match(gita, 'Gita');
  match(sita, 'Sita');
  // A new verdict moves its member to the end of the list: 1, 2, 3 stays so after Mira, becomes 1,
  // 3, 2 after Gita and 3, 2, 1 after Sita.
  expect(names()).toEqual(['Mira', 'Gita', 'Sita']);
  expect(result.current.cards.map(({ id }) => id)).toEqual([sita, gita, mira]);

  does(({ close }) => close(gita));
  expect(names()).toEqual(['Mira', 'Sita']);
  expect(result.current.missing).toEqual([]);
  does(({ describe }) => describe(mira, () => nobody));
  expect(names()).toEqual(['Sita']);

  does(({ close }) => close(sita));
  does(({ close }) => close(mira));
  // The list is empty now, so the new form gets `id` 1 again. Sita's old match must not come back
  // with it.
  does(({ add }) => add());
  expect(names()).toEqual([]);
  expect(result.current.cards).toHaveLength(1);
});

/**
 * The verdict is about Gita, but its row puts Mira in the form under the same number. The card
 * belongs to the number, so a new name must not hide it.
 */
const withCard: Described = {
  ...nobody,
  verdict: { about: personOf('Gita'), proof: undefined, hasCard: true },
};

test.each<[string, Described, string]>([
  ['nothing', nobody, ''],
  ['a blank', { ...nobody, person: { ...nobody.person, name: ' ' } }, ''],
  ['a relation alone', { ...nobody, relation: sister }, 'Name'],
  ['a name alone', { ...nobody, person: { ...nobody.person, name: 'Gita' } }, 'Gender'],
  ['a refused name', { ...nobody, person: { ...nobody.person, name: 'Ram & Sita' } }, 'Name'],
  ['details not compared yet', { person: personOf('Gita'), relation: sister }, 'Press “Verify”'],
  ['a wrong detail', compared(personOf('Gita'), false), 'Correct the name, gender, date of birth'],
  [
    'a number that has a card, after a change of the name',
    { ...withCard, person: personOf('Mira') },
    'This member has an insurance card already. “×” on their form takes them out.',
  ],
  ['a match', compared(personOf('Gita')), ''],
  ['a match without a relation', { ...compared(personOf('Gita')), relation: undefined }, 'Relat'],
  [
    'an outdated match',
    { ...compared(personOf('Gita')), person: personOf('Mira') },
    'Press “Verify”',
  ],
  ['the number of the head', compared(personOf('Lata', head)), 'This Aadhaar number is in this'],
  ['a number used twice', compared(personOf('Sita', numbers[1])), 'This Aadhaar number is in'],
])('a form with %s has no gap, or says what is missing', (_, described, gap) => {
  const { result, does } = open(2);
  // Form 1 is a complete match, so by itself it adds no gap. Its number is the one that the last
  // row uses again.
  does(({ describe }) => describe(1, () => compared(personOf('Asha', numbers[1]))));
  does(({ describe }) => describe(2, () => described));
  // Gaps follow the order of the cards, so the last one belongs to form 2. A shared number can be
  // reported on both forms.
  expect(result.current.missing.slice(-1)).toEqual(
    gap ? [expect.stringContaining(`Family Member 2: ${gap}`)] : [],
  );
});
