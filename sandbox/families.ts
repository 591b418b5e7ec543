import dayjs from 'dayjs';
import { digest, encipher } from './ciphers';
import { type Person, people } from './people';
import { whereabouts } from './places';
import { digestScheme } from './schemes';
import { seniorFamilies } from './seniors';
import { wardFamilies } from './wards';
import { remembered, type World } from './worlds';

/**
 * The families of the source lists. All searches, e-KYCs, cards and deliveries read and change these records, so that a
 * change to a member shows in the next search. To add a family, add an entry to `seeds`. Its members are people of the
 * Aadhaar register (people.ts), by name.
 */
export interface Family {
  readonly id: string;
  /** The id of the family in the records of its state. */
  readonly stateId: string;
  readonly master: string;
  readonly scheme: string;
  /** The list that the family comes from. It decides what may be done for the members. */
  readonly source: string;
  readonly house: string;
  /** A village, or a ward of a town. */
  readonly village: string;
  readonly members: Member[];
  /** What can be tried with this family. The sandbox's page writes "To" before it. */
  readonly story?: string;
}

export interface Member {
  readonly id: string;
  readonly name: string;
  readonly gender: 'M' | 'F' | 'O';
  /** The list that this member comes from, mostly that of the family. */
  source: string;
  readonly yearOfBirth: string;
  /** The relation to the head of the family, mostly one of `relations` in additions.ts. */
  readonly relation: string;
  readonly father: string;
  readonly pincode: string;
  mobile: string;
  /** Empty if the list has no Aadhaar number for this member. */
  aadhaar: string;
  aadharStatus: 'V' | 'I' | 'U' | '';
  cardStatus: string;
  cardNo: string;
  cardPrintStatus: string;
  photo: string;
}

type Standing = Pick<Member, 'aadharStatus'> &
  Partial<Pick<Member, 'source' | 'cardStatus' | 'cardPrintStatus' | 'cardNo' | 'photo'>>;

/** The states of a member's identity and card that `seeds` can name. */
const standings = {
  verified: { aadharStatus: 'V' },
  identified: { aadharStatus: 'I' },
  unidentified: { aadharStatus: 'U' },
  approved: { aadharStatus: 'V', cardStatus: 'A' },
  'approved, no photo': { aadharStatus: 'V', cardStatus: 'A', photo: '' },
  'approved, in production': { aadharStatus: 'V', cardStatus: 'A', cardNo: '27_0098' },
  'approved, delivered': { aadharStatus: 'V', cardStatus: 'A', cardPrintStatus: 'DELIVERED' },
  "approved, at the printer's": { aadharStatus: 'V', cardStatus: 'A', cardPrintStatus: 'PRINTING' },
  'approved today': { aadharStatus: 'V', cardStatus: 'A', cardNo: '' },
  'approved, identified only': { aadharStatus: 'I', cardStatus: 'A' },
  'approved, no Aadhaar': { aadharStatus: 'U', cardStatus: 'A' },
  pending: { aadharStatus: 'V', cardStatus: 'P' },
  'pending in another list': { aadharStatus: 'V', cardStatus: 'P', source: 'RATION' },
  rejected: { aadharStatus: 'V', cardStatus: 'R' },
  disabled: { aadharStatus: 'V', cardStatus: 'D' },
  expired: { aadharStatus: 'V', cardStatus: 'E' },
  suspicious: { aadharStatus: 'V', cardStatus: 'S' },
} satisfies Record<string, Standing>;

export type MemberSeed = readonly [
  /** The name in the Aadhaar register. */
  name: string,
  relation: string,
  standing: keyof typeof standings,
  /** The name in the family's list, if it is not that of the Aadhaar register. */
  listedAs?: string,
];

type Seed = Pick<Family, 'id'> &
  Partial<Pick<Family, 'master' | 'scheme' | 'source' | 'story'>> & {
    readonly members: readonly [MemberSeed, ...MemberSeed[]];
  };

const seeds: readonly Seed[] = [
  {
    id: '270411883214',
    story: 'download a card, do an e-KYC, link an Aadhaar number and take in a daughter, Gauri',
    members: [
      ['Ramesh Jadhav', 'Self', 'approved', 'Ramesh Tukaram Jadhav'],
      ['Savita Jadhav', 'Wife', 'identified', 'Savita Ramesh Jadhav'],
      ['Aarav Jadhav', 'Son', 'approved, no Aadhaar', 'Aarav Ramesh Jadhav'],
      ['Kusum Jadhav', 'Mother', 'pending', 'Kusum Tukaram Jadhav'],
    ],
  },
  {
    id: '270411883377',
    story: 'see every status that a card can have',
    members: [
      ['Shankar Shelar', 'Self', 'approved, in production'],
      ['Tara Shelar', 'Wife', 'approved, no photo'],
      ['Vikas Shelar', 'Son', 'approved, identified only'],
      ['Nanda Shelar', 'Daughter-in-law', 'verified'],
      ['Sagar Shelar', 'Son', 'rejected'],
      ['Rupali Shelar', 'Daughter-in-law', 'disabled'],
      ['Manda Shelar', 'Sister', 'expired'],
      ['Balu Shelar', 'Brother', 'identified'],
      ['Kisan Shelar', 'Brother', 'suspicious'],
      ['Anjali Shelar', 'Granddaughter', 'approved, delivered'],
      ['Omkar Shelar', 'Grandson', 'unidentified'],
    ],
  },
  {
    id: '270411884102',
    story: 'meet names that match the Aadhaar register nearly, hardly and not at all',
    members: [
      ['Dattatray Waghmare', 'Self', 'identified', 'Datta Waghmare'],
      ['Sushila Waghmare', 'Wife', 'identified', 'Sushila Bhosale'],
      ['Pooja Waghmare', 'Daughter', 'identified', 'Vaishali More'],
    ],
  },
  {
    id: '270411884560',
    story: "hand over cards: one has gone out before, and one is still at the printer's",
    members: [
      ['Vithal Kadam', 'Self', 'approved'],
      ['Radha Kadam', 'Wife', 'approved'],
      ['Rohan Kadam', 'Son', 'approved, delivered'],
      ['Parvati Kadam', 'Mother', "approved, at the printer's"],
    ],
  },
  {
    id: '270411885520',
    source: 'RATION',
    story: 'be told that their list is closed: no e-KYC is done for it',
    members: [['Sonabai Gavit', 'Self', 'identified']],
  },
  {
    id: '270451880016',
    scheme: 'REVOZ-S',
    story: 'find a family in a ward of a town',
    members: [
      ['Yusuf Momin', 'Self', 'verified'],
      ['Rehana Momin', 'Wife', 'unidentified'],
    ],
  },
  {
    id: '290111870045',
    scheme: digestScheme,
    story: 'type an Aadhaar number that the list holds only as a digest',
    members: [
      ['Basavaraj Hiremath', 'Self', 'approved'],
      ['Shantala Hiremath', 'Wife', 'identified'],
      ['Kiran Hiremath', 'Son', 'unidentified'],
    ],
  },
  {
    id: 'BGF204417',
    master: 'CAPF',
    scheme: 'BGF',
    story: 'serve the household of somebody in a force',
    members: [
      ['Mahesh Nalawade', 'Self', 'approved'],
      ['Kavita Nalawade', 'Wife', 'identified'],
    ],
  },
  {
    id: 'PB7730021',
    master: 'PB',
    scheme: 'PB',
    story: 'serve a pensioner',
    members: [['Prabhakar Joshi', 'Self', 'identified']],
  },
  {
    id: 'SM5510078',
    master: 'SM',
    scheme: 'SM',
    story: 'serve a fishing crew, whose state stays open',
    members: [['Laxman Koli', 'Self', 'identified']],
  },
  {
    id: '270411886001',
    members: [
      ['Suresh Patil', 'Self', 'identified'],
      ['Mangal Patil', 'Wife', 'identified'],
    ],
  },
  { id: '270411886002', members: [['Anand Patil', 'Self', 'verified']] },
  {
    id: '270411886003',
    members: [
      ['Bhimrao Patil', 'Self', 'identified'],
      ['Vimal Patil', 'Wife', 'unidentified'],
    ],
  },
  { id: '270411886004', members: [['Chetan Patil', 'Self', 'identified']] },
  { id: '270411886005', members: [['Dilip Patil', 'Self', 'pending']] },
  { id: '270411886006', members: [['Eknath Patil', 'Self', 'identified']] },
  { id: '270411886007', members: [['Gautam Patil', 'Self', 'unidentified']] },
  {
    id: '270411886008',
    story: 'be told that no card has been made yet: it was approved only today',
    members: [
      ['Hemant Patil', 'Self', 'approved today'],
      ['Jayashree Patil', 'Wife', 'identified'],
    ],
  },
  { id: '270411886009', members: [['Keshav Patil', 'Self', 'identified']] },
  { id: '270411886010', members: [['Madhav Patil', 'Self', 'identified']] },
  { id: '270411886011', members: [['Nitin Patil', 'Self', 'identified']] },
];

function familyOf(world: World, seed: Seed): Family {
  const { id, master = 'REVOZ', scheme = 'REVOZ-G', source = master, story } = seed;
  const listed = seed.members.map(([name, ...rest]) => {
    const person = people(world).find((each) => each.name === name);
    return [person ?? nobody(name), ...rest] as const;
  });
  const [[{ house, village, name: head }]] = listed as [(typeof listed)[number]];
  return {
    id,
    stateId: `RC${id.slice(-7)}`,
    master,
    scheme,
    source,
    house,
    village,
    members: listed.map(([person, relation, standing, name = person.name], place) => ({
      source,
      ...memberOf(person, standings[standing]),
      id: `${id}${String(place + 1).padStart(2, '0')}`,
      name: name.toUpperCase(),
      relation: relation.toUpperCase(),
      father: place === 0 ? '' : head.toUpperCase(),
    })),
    ...(story && { story }),
  };
}

function nobody(name: string): never {
  throw new Error(`The register has no ${name}`);
}

/** The fields of a member that follow from the person and from the state of their card. */
export function memberOf(
  { gender, born, mobile, aadhaar, pincode, photo = '' }: Person,
  standing: Standing,
) {
  const hasCard = standing.cardStatus === 'A';
  return {
    gender: gender === 'Male' ? ('M' as const) : ('F' as const),
    yearOfBirth: born.slice(-4),
    mobile,
    pincode,
    aadhaar: standing.aadharStatus === 'U' ? '' : aadhaar,
    cardStatus: '',
    cardNo: hasCard ? cardNumber(aadhaar) : '',
    cardPrintStatus: '',
    photo,
    ...standing,
  };
}

export const cardNumber = (aadhaar: string): string => `P27${aadhaar.slice(-6)}`;

export const families = remembered((world) =>
  [...seeds, ...wardFamilies, ...seniorFamilies].map((seed) => familyOf(world, seed)),
);

/** The cards of an Aadhaar number, including a card that waits for approval. No number gets a second card. */
export const cardsOf = (world: World, aadhaar: string) =>
  families(world).flatMap(({ id: familyId, members }) =>
    members
      .filter((member) => member.aadhaar === aadhaar && /^[AP]$/.test(member.cardStatus))
      .map(({ name, cardNo }) => ({ name, familyId, cardNo })),
  );

export const hasCard = (world: World, aadhaar: string): boolean =>
  cardsOf(world, aadhaar).length > 0;

/** Adds a family that was enrolled. `members` says who has a card and who still needs an e-KYC. */
export function addFamily(
  world: World,
  scheme: string,
  village: string,
  members: readonly [MemberSeed, ...MemberSeed[]],
): Family {
  const id = `27041198${String(families(world).length).padStart(4, '0')}`;
  const family = { ...familyOf(world, { id, scheme, members }), village };
  families(world).push(family);
  return family;
}

/**
 * A family in the form that the app receives. The Aadhaar numbers are enciphered with the transaction id of the login.
 */
export function familyRecord(family: Family, transaction: string): object {
  const { id, source, house, village } = family;
  const { area, district, state } = whereabouts(village);
  const address = `House ${house}, ${village}, ${area.name}, ${district.name}`;
  return {
    familyId: id,
    stateCd: state.code,
    sourceType: source,
    address,
    familyMember: family.members.map((member) => memberRecord(member, family, transaction)),
  };
}

function memberRecord(member: Member, family: Family, transaction: string): object {
  const { id, name, gender, source, relation, father, pincode, ...more } = member;
  const { aadhaar, yearOfBirth, mobile, ...card } = more;
  const { village, area, district, state } = whereabouts(family.village);
  const known =
    family.scheme === digestScheme ? digest(aadhaar).toString('hex').toUpperCase() : aadhaar;
  return {
    familyId: family.id,
    memberId: id,
    uId: `S${id}`,
    kwyxMemberId: card.cardStatus && `K${id}`,
    kwyxFamilyId: card.cardStatus && `K${family.id}`,
    name,
    gender,
    dob: yearOfBirth,
    age: dayjs().year() - Number(yearOfBirth),
    relation,
    fatherOrGuardianName: father,
    mobileNumber: mobile,
    addr1: `House ${family.house}, ${village.name}`,
    addr2: area.name,
    pin: pincode,
    stateCode: state.code,
    districtCode: district.code,
    sourceType: source,
    sourceOfData: 'S',
    aadharId: aadhaar && encipher(transaction, known),
    aadharDispCode: aadhaar.slice(-4),
    enrlStatus: card.cardStatus ? 'Y' : 'N',
    zazizId: null,
    apiFlag: 'N',
    ...card,
  };
}
