import dayjs from 'dayjs';
import { whereabouts } from './places';
import { portraitOf } from './portraits';
import { villagers } from './villagers';
import { wardPeople } from './wards';
import { remembered, type World } from './worlds';

/**
 * The people of the sandbox, around the village of Pimpode in the district of Satara. To add one, add an entry to
 * `cast` if they can sign in, else a line to villagers.ts: those exist for the identity authority only.
 *
 * Their Aadhaar numbers have a valid check digit, but begin with 1, which is never issued.
 */
export interface Person {
  readonly name: string;
  readonly gender: 'Male' | 'Female';
  /** DD-MM-YYYY */
  readonly born: string;
  readonly mobile: string;
  readonly aadhaar: string;
  readonly house: string;
  /** Or the ward: places.ts knows the rest of the way there. */
  readonly village: string;
  readonly pincode: string;
  /** Base64 of a PNG. */
  photo?: string | undefined;
  account?: Account;
  /** What somebody can do here as this person: "Meena Pawar, to …". */
  readonly story?: string;
}

/** A person who can sign in. */
export type User = Person & { account: Account };

/** Without the prefix: as request bodies carry it. */
export const plainId = ({ account }: User): string => account.userid.replace(/^(BEN|USER)/, '');

export interface Account {
  /** With the prefix "USER" or, for beneficiaries, "BEN". */
  readonly userid: string;
  /** Beneficiaries have none: they sign in with their mobile number. */
  readonly login?: string;
  password?: string;
  readonly modes: readonly Mode[];
  ekycFlag: 'Y' | 'N';
  readonly entities: readonly Entity[];
  /** YYYY-MM-DD */
  readonly activeSince: string;
  lastLogin: string;
}

export const modes = [
  'Password',
  'Mobile_OTP',
  'Aadhaar_OTP',
  'Aadhaar_Fingerprint',
  'Aadhaar_Iris',
  'Aadhaar_Faceauth',
] as const;
export type Mode = (typeof modes)[number];

/** Somewhere that a person works, with their roles there by system. */
export interface Entity {
  readonly entityId: string;
  readonly entityName: string;
  readonly entityType: string;
  /** Beneficiaries belong to no cluster. */
  readonly clusterId: string | null;
  readonly stateCode: string;
  readonly parentEntityId: string | null;
  readonly parentEntityName?: string;
  /** Of the entity itself, whatever role is chosen in the menu. */
  readonly roleName?: string;
  readonly appRoleList: Readonly<Record<string, readonly string[]>>;
}

/** One for all who have one. */
export const password = 'Welcome.1';

const serviceCentre = {
  entityId: '52011',
  entityName: 'Common Service Centre, Pimpode',
  entityType: 'CSC',
  clusterId: '27031',
  stateCode: '27',
  parentEntityId: '5027',
  parentEntityName: 'SHA Maharashtra',
} as const;

const hospital = {
  entityId: '61007',
  entityName: 'Krishnamai Rural Hospital, Wai',
  entityType: 'HOSPITAL',
  clusterId: '27031',
  stateCode: '27',
  parentEntityId: '5027',
} as const;

export const agency = 'Maharashtra State Health Agency';

const household: Entity = {
  entityId: '1',
  entityName: 'Beneficiary',
  entityType: 'PB',
  clusterId: null,
  stateCode: '27',
  parentEntityId: null,
  appRoleList: { KWYX: ['PB'] },
};

const lastLogin = (daysAgo: number): string =>
  dayjs().subtract(daysAgo, 'day').subtract(47, 'minute').format('YYYY-MM-DD HH:mm:ss');

const cast = (): Person[] => [
  {
    name: 'Meena Pawar',
    gender: 'Female',
    born: '14-08-1991',
    mobile: '9000000011',
    aadhaar: '111111111115',
    house: '12',
    village: 'Pimpode',
    pincode: '415525',
    account: {
      userid: 'USER4101',
      login: 'meena',
      password,
      modes,
      ekycFlag: 'Y',
      entities: [
        {
          ...serviceCentre,
          appRoleList: { DRUX: ['Entity-Admin'], KWYX: ['Report-Viewer', 'Operator-KWYX'] },
        },
        {
          ...serviceCentre,
          entityId: '52014',
          entityName: 'Enrolment Camp, Satara',
          entityType: 'CAMP',
          appRoleList: { KWYX: ['Operator-KWYX', 'Agency Operator'] },
        },
      ],
      activeSince: '2022-04-05',
      lastLogin: lastLogin(1),
    },
    story: 'find families, prove who they are and give them their cards',
  },
  {
    name: 'Ramesh Jadhav',
    gender: 'Male',
    born: '02-06-1984',
    mobile: '9000000001',
    aadhaar: '122222222221',
    house: '4',
    village: 'Pimpode',
    pincode: '415525',
    account: {
      userid: 'BEN770001',
      modes: ['Mobile_OTP'],
      ekycFlag: 'Y',
      entities: [household],
      activeSince: '2023-01-26',
      lastLogin: lastLogin(9),
    },
    story: 'look after his own family, as a beneficiary: a code is sent at once',
  },
  {
    name: 'Kusum Jadhav',
    gender: 'Female',
    born: '11-03-1951',
    mobile: '9000000002',
    aadhaar: '144444444444',
    house: '4',
    village: 'Pimpode',
    pincode: '415525',
    account: {
      userid: 'BEN770002',
      modes: ['Mobile_OTP', 'Aadhaar_OTP', 'Aadhaar_Fingerprint'],
      ekycFlag: 'Y',
      entities: [household],
      activeSince: '2023-01-26',
      lastLogin: lastLogin(30),
    },
    story: 'choose between a code and her fingerprint, as a beneficiary',
  },
  {
    name: 'Anil Kale',
    gender: 'Male',
    born: '23-11-1999',
    mobile: '9000000012',
    aadhaar: '155555555559',
    house: '31',
    village: 'Bavdhan',
    pincode: '412803',
    account: {
      userid: 'USER4102',
      login: 'anil',
      password,
      modes,
      ekycFlag: 'N',
      entities: [{ ...serviceCentre, appRoleList: { KWYX: ['Operator-KWYX'] } }],
      activeSince: '',
      lastLogin: lastLogin(0),
    },
    story: 'prove his own identity first: it is his first day as an operator',
  },
  {
    name: 'Sunita Gaikwad',
    gender: 'Female',
    born: '30-01-1988',
    mobile: '9000000013',
    aadhaar: '166666666660',
    house: '7',
    village: 'Bhuinj',
    pincode: '415530',
    account: {
      userid: 'USER4103',
      login: 'sunita',
      password,
      modes: ['Password', 'Mobile_OTP'],
      ekycFlag: 'Y',
      entities: [
        {
          ...serviceCentre,
          entityId: '52020',
          entityName: 'Sahyog Enrolment Agency, Wai',
          entityType: 'AGENCY',
          appRoleList: { KWYX: ['Agency Operator'] },
        },
      ],
      activeSince: '2023-09-18',
      lastLogin: lastLogin(3),
    },
    story: 'deliver cards for an agency, with the role "Agency Operator"',
  },
  {
    name: 'Dr Bhaskar Shinde',
    gender: 'Male',
    born: '19-12-1962',
    mobile: '9000000014',
    aadhaar: '177777777779',
    house: '2',
    village: 'Gangapuri',
    pincode: '412803',
    account: {
      userid: 'USER4104',
      login: 'dr.bhaskar',
      password,
      modes: ['Password', 'Mobile_OTP', 'Aadhaar_Fingerprint'],
      ekycFlag: 'Y',
      entities: [
        {
          ...hospital,
          parentEntityName: agency,
          roleName: 'Medical-Superintendent',
          appRoleList: {
            KWYX: ['Operator-KWYX'],
            'RIRU-Provider': ['Medical-Superintendent', 'RUVER', 'WEXLA'],
          },
        },
      ],
      activeSince: '2021-10-02',
      lastLogin: lastLogin(2),
    },
    story: 'run a hospital: switch the role in the menu to reach its worklists',
  },
  {
    name: 'Asha Lokhande',
    gender: 'Female',
    born: '27-07-1994',
    mobile: '9000000016',
    aadhaar: '189999999905',
    house: '8',
    village: 'Gangapuri',
    pincode: '412803',
    account: {
      userid: 'USER4106',
      login: 'asha',
      password,
      modes: ['Password'],
      ekycFlag: 'Y',
      entities: [
        {
          ...hospital,
          parentEntityName: agency,
          roleName: 'RUVER',
          appRoleList: { 'RIRU-Provider': ['RUVER'] },
        },
        {
          ...hospital,
          entityId: '61012',
          entityName: 'Krishnamai Day Care, Satara',
          parentEntityName: agency,
          roleName: 'RUVER',
          appRoleList: { 'RIRU-Provider': ['RUVER'] },
        },
      ],
      activeSince: '2024-01-08',
      lastLogin: lastLogin(1),
    },
    story: "register patients at the hospital's desk and follow their cases",
  },
  {
    name: 'Nilesh Deshmukh',
    gender: 'Male',
    born: '09-04-1983',
    mobile: '9000000017',
    aadhaar: '189999999807',
    house: '55',
    village: 'Godoli',
    pincode: '415001',
    account: {
      userid: 'USER4107',
      login: 'nilesh',
      password,
      modes: ['Password'],
      ekycFlag: 'Y',
      entities: [
        {
          entityId: '5027',
          entityName: agency,
          entityType: 'SHA',
          clusterId: '27031',
          stateCode: '27',
          parentEntityId: '1',
          parentEntityName: 'Velidor',
          roleName: 'PPD',
          appRoleList: { 'RIRU-Payer': ['PPD'] },
        },
      ],
      activeSince: '2022-11-21',
      lastLogin: lastLogin(5),
    },
    story: 'see as a payer how far the cases of all hospitals are',
  },
  {
    name: 'Farhan Shaikh',
    gender: 'Male',
    born: '05-05-1979',
    mobile: '9000000015',
    aadhaar: '188888888880',
    house: '19',
    village: 'Godoli',
    pincode: '415001',
    account: {
      userid: 'USER4105',
      login: 'farhan',
      password,
      modes: ['Password'],
      ekycFlag: 'Y',
      entities: [{ ...serviceCentre, appRoleList: { DRUX: ['Entity-Admin'] } }],
      activeSince: '2022-07-11',
      lastLogin: lastLogin(14),
    },
    story: 'be turned away: he manages users, and this app is not for him',
  },
  {
    name: 'Savita Jadhav',
    gender: 'Female',
    born: '17-09-1987',
    mobile: '9000000003',
    aadhaar: '133333333331',
    house: '4',
    village: 'Pimpode',
    pincode: '415525',
    story: 'sign up as a new user with her Aadhaar number',
  },
];

/** Everybody whom the identity authority knows. */
export const people = remembered((): Person[] =>
  [...cast(), ...villagers(), ...wardPeople()].map((person) => ({
    ...person,
    photo: portraitOf(person.name),
  })),
);

export const personByAadhaar = (world: World, aadhaar: string): Person | undefined =>
  people(world).find((person) => person.aadhaar === aadhaar);

const isUser = (person: Person): person is User => person.account !== undefined;

export const users = (world: World): User[] => people(world).filter(isUser);

/** A user as the app gets them at the end of a login. */
export function userRecord({ name, gender, born, aadhaar, village, account }: User): object {
  const { userid, ekycFlag, entities, activeSince, lastLogin: lastLoginTime } = account;
  account.lastLogin = dayjs().format('YYYY-MM-DD HH:mm:ss');
  return {
    userid,
    username: name,
    ekycFlag,
    gender,
    yearofbirth: born,
    state: village && whereabouts(village).state.name,
    aadharLastFourDig: aadhaar.slice(-4),
    activesince: activeSince,
    lastLoginTime,
    entityapprolelist: entities,
  };
}

/** Operators are known by their user id and by their mobile number. */
export const operatorBy = (world: World, login: string): User | undefined =>
  users(world).find(
    ({ account, mobile }) => account.login && (account.login === login || mobile === login),
  );

export const nameTaken = (world: World, login: string): boolean =>
  users(world).some(({ account }) => account.login === login);

/** Anybody with a mobile number may sign in to ask whether they are a beneficiary. */
export function beneficiaryBy(world: World, mobile: string): User {
  const known = users(world).find((user) => user.mobile === mobile && !user.account.login);
  if (known) {
    return known;
  }
  const guest: User = {
    name: 'Guest',
    gender: 'Male',
    born: 'GUEST',
    mobile,
    aadhaar: '',
    house: '',
    village: '',
    pincode: '',
    account: {
      userid: `BEN${mobile}`,
      modes: ['Mobile_OTP'],
      ekycFlag: 'Y',
      entities: [household],
      activeSince: '',
      lastLogin: lastLogin(0),
    },
  };
  people(world).push(guest);
  return guest;
}
