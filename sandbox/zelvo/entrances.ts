import { cases } from '../riru/cases';
import { patientBy, patientNamed } from '../riru/patients';
import type { World } from '../worlds';
import { schemeRow } from './lookups';

const withCard = { cardStatus: 'A', aadharStatus: 'V' };

const filers: readonly (readonly [who: string, parameters: Readonly<Record<string, unknown>>])[] = [
  [
    'Somebody with a card',
    { selectedMasterScheme: schemeRow('REVOZ'), selectedScheme: 'REVOZ-G', Beninfo: withCard },
  ],
  [
    'Somebody without a card',
    { selectedMasterScheme: schemeRow('REVOZ'), selectedScheme: 'REVOZ-G', Beninfo: {} },
  ],
  [
    'Somebody in a force',
    { selectedMasterScheme: schemeRow('CAPF'), selectedScheme: 'BGF', Beninfo: withCard },
  ],
];

/** Links that open the grievance form. They work after somebody has signed in to the app. */
export const formAddresses = (app: string): [who: string, address: string][] =>
  filers.map(([who, parameters]) => {
    const fields = Object.entries(parameters).map(([name, value]) => [name, JSON.stringify(value)]);
    return [who, `${app}?${new URLSearchParams([['route', 'RegisterGrievance'], ...fields])}`];
  });

/** Card numbers that the grievance form can look up, each with its holder and their last stay in a hospital. */
export function schemeIds(world: World): [cardNo: string, who: string][] {
  const card = (name: string): string => patientNamed(world, name)[0]?.member.cardNo ?? '';
  const stays = (['approved', 'discharged'] as const).flatMap((status) =>
    cases(world)
      .filter((one) => one.status === status)
      .slice(0, 1)
      .map(({ cardNo }): [string, string] => [
        cardNo,
        `${patientBy(world, cardNo).member.name}, ${status === 'approved' ? 'in a hospital' : 'discharged'}`,
      ]),
  );
  return [
    [card('Ramesh'), 'Ramesh Jadhav, never in a hospital'],
    ...stays,
    [card('Mahesh'), 'Mahesh Nalawade, of a force'],
  ];
}
