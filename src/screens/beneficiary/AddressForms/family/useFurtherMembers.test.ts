import { act, renderHook } from '@testing-library/react-native';
import type { Match } from '@/features/demographicMatch/rules';
import { useFurtherMembers } from './useFurtherMembers';

const matchOf = (name: string): Match => ({
  name,
  gender: 'F',
  birth: new Date(1950, 2, 5),
  aadhaar: '122222222221',
  txn: name,
  code: 'c-1',
});

test('a closed card takes out exactly its member, in whatever order they were matched', () => {
  const { result } = renderHook(useFurtherMembers);
  const does = (step: (members: typeof result.current) => void): void =>
    act(() => step(result.current));
  const names = () => result.current.entries.map(({ nameOth }) => nameOth);
  const [sita, gita, mira] = [1, 2, 3];

  for (const _ of [sita, gita, mira]) {
    does(({ add }) => add());
  }
  does(({ setMatch }) => setMatch(mira, matchOf('Mira')));
  does(({ setMatch }) => setMatch(gita, matchOf('Gita')));
  does(({ setMatch }) => setMatch(sita, matchOf('Sita')));
  does(({ relate }) => relate(mira, { relationname: 'SISTER', relationcode: 'REL09' }));
  expect(names()).toEqual(['Mira', 'Gita', 'Sita']);

  does(({ close }) => close(gita));
  expect(names()).toEqual(['Mira', 'Sita']);
  expect(result.current.entries[0]).toMatchObject({ relationOth: 'REL09' });
  does(({ setMatch }) => setMatch(mira, undefined));
  expect(names()).toEqual(['Sita']);

  does(({ close }) => close(sita));
  does(({ close }) => close(mira));
  does(({ add }) => add());
  expect(names()).toEqual([]);
  expect(result.current.cards).toHaveLength(1);
});
