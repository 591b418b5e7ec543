import { type Family, families, type Member } from '../families';
import { reject } from '../operations';
import { villagePhone, wardSurnames } from '../wards';
import { remembered, type World } from '../worlds';

/** The care plan of each scheme. It decides what is paid for the patient. */
export const careplans = {
  'REVOZ-G': {
    careplanid: '2701',
    careplancode: 'RVZ-MH-G',
    careplandesc: 'REVOZ Gramin Maharashtra',
  },
  'REVOZ-S': {
    careplanid: '2702',
    careplancode: 'RVZ-MH-S',
    careplandesc: 'REVOZ Shahari Maharashtra',
  },
} as const;
type CarePlan = (typeof careplans)[keyof typeof careplans];

/**
 * A member who can be a hospital's patient. That is everybody whose card has a number, even if it was made just now.
 */
export interface Patient {
  readonly member: Member;
  readonly family: Family;
  readonly careplan: CarePlan | undefined;
}

const planOf = ({ scheme }: Family): CarePlan | undefined =>
  Object.entries(careplans).find(([code]) => code === scheme)?.[1];

export const patients = (world: World): Patient[] =>
  families(world).flatMap((family) =>
    family.members
      .filter(({ cardNo, cardStatus }) => cardStatus === 'A' && /^P\d+$/.test(cardNo))
      .map((member) => ({ member, family, careplan: planOf(family) })),
  );

export const patientBy = (world: World, cardNo: string): Patient =>
  patients(world).find(({ member }) => member.cardNo === cardNo) ??
  reject(`There is no card ${cardNo}`);

/** Finds patients by any part of their name. */
export const patientNamed = (world: World, name: string): Patient[] =>
  patients(world).filter(({ member }) => member.name.includes(name.toUpperCase()));

interface Wallet {
  /** In rupees, with paise. */
  balance: string;
  readonly total: string;
}

const cover = '500000.00';

/**
 * What is left of the cover, for the families of wards.ts in their order. After the last amount the list starts again.
 */
const balances = ['45000.75', '160000.00', '265000.50', '390000.00', '480000.00', cover];
/** The surname of a family whose insurer has not reported its wallet, so that its cases can't be opened. */
const untold = 'Yadav';

const wallets = remembered((world) => {
  const all = new Map<string, Wallet | undefined>();
  for (const { id, members } of families(world)) {
    const place = wardSurnames.findIndex((name) =>
      members[0]?.name.endsWith(` ${name.toUpperCase()}`),
    );
    const balance = balances[place % balances.length] ?? cover;
    all.set(id, wardSurnames[place] === untold ? undefined : { balance, total: cover });
  }
  // The cover of the Kadam family is used up.
  all.set('270411884560', { balance: '0.00', total: cover });
  return all;
});

/** The wallet that all members of a family share. */
export const walletOf = (world: World, family: string): Wallet | undefined =>
  wallets(world).has(family) ? wallets(world).get(family) : { balance: cover, total: cover };

/** The numbers of the national health account, by the number of the card. */
export const healthNumbers = (world: World): Map<string, string> =>
  new Map(
    ['Vithal Kadam', 'Radha Kadam', 'Ashok Mohite'].flatMap((name, place) =>
      patientNamed(world, name).map(({ member }) => [member.cardNo, `9127004400110${place}`]),
    ),
  );

/** What to type into a hospital's search for patients, and who is found. */
export function findable(world: World): [number: string, who: string][] {
  const card = (name: string): string => patientNamed(world, name)[0]?.member.cardNo ?? '';
  return [
    [card('Ramesh'), 'Ramesh Jadhav, who can prove who he is'],
    [card('Aarav'), 'Aarav Jadhav, who has no Aadhaar number on record'],
    [card('Mahesh'), 'Mahesh Nalawade, whose card has no care plan'],
    [
      healthNumbers(world).get(card('Radha')) ?? '',
      "Radha Kadam, who is in a hospital and whose family's cover is used up",
    ],
    [villagePhone, 'many who gave the same mobile number'],
  ];
}
