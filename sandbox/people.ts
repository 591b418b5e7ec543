import dayjs from 'dayjs';
import { whereabouts } from './places';
import { portraitOf } from './portraits';
import { villagers } from './villagers';
import { wardPeople } from './wards';
import { remembered, type World } from './worlds';

/**
 * The people of the sandbox, who live around the village Pimpode in the district Satara. Together they are the Aadhaar
 * register. To add a person who can sign in, add an entry to `cast`. To add anybody else, add a line to villagers.ts.
 *
 * Their Aadhaar numbers have a valid check digit, but begin with 1, as no real number does.
 */
export interface Person {
  readonly name: string;
  readonly gender: 'Male' | 'Female';
  /** DD-MM-YYYY */
  readonly born: string;
  readonly mobile: string;
  readonly aadhaar: string;
  readonly house: string;
  /** A village, or a ward of a town. places.ts finds its district and state. */
  readonly village: string;
  readonly pincode: string;
  /** Base64 of a PNG, or of the photo that was sent with a sign-up. */
  photo?: string | undefined;
  account?: Account;
  /** What can be tried as this person. The sandbox's page writes "to" before it. */
  readonly story?: string;
}

/** A person who can sign in. */
export type User = Person & { account: Account };

/** The user id without its prefix, as request bodies hold it. */
export const plainId = ({ account }: User): string => account.userid.replace(/^(BEN|USER)/, '');

export interface Account {
  /** The user id with its prefix, which is "BEN" for beneficiaries and "USER" for all others. */
  readonly userid: string;
  /** Missing for beneficiaries, who sign in with their mobile number. */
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

/** An organisation for which a person works, with their roles there in each system. */
export interface Entity {
  readonly entityId: string;
  readonly entityName: string;
  readonly entityType: string;
  /** Null for beneficiaries, who belong to no cluster. */
  readonly clusterId: string | null;
  readonly stateCode: string;
  readonly parentEntityId: string | null;
  readonly parentEntityName?: string;
  /** The person's role at the entity itself. It doesn't change when another role is chosen in the menu. */
  readonly roleName?: string;
  readonly appRoleList: Readonly<Record<string, readonly string[]>>;
}

/** The password of everybody who has one. */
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

/** Everybody in the Aadhaar register. */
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

/** The record of a user that the app receives at the end of a login. */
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

/** Finds an operator by the user id or by the mobile number. */
export const operatorBy = (world: World, login: string): User | undefined =>
  users(world).find(
    ({ account, mobile }) => account.login && (account.login === login || mobile === login),
  );

export const nameTaken = (world: World, login: string): boolean =>
  users(world).some(({ account }) => account.login === login);

/**
 * Finds a beneficiary by the mobile number. Anybody may sign in this way, so an unknown number gets a guest account.
 */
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
