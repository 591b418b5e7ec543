import type { MemberSeed } from './families';
import { seniorScheme } from './schemes';

/** A member of a family. `story` says what happens when an operator looks for this member. */
type Row = readonly [story: string, ...member: MemberSeed];

const deshpandes: readonly [Row, ...Row[]] = [
  ['has a card to fetch', 'Shankar Deshpande', 'Self', 'approved'],
  ['has a card that is being made', 'Indu Deshpande', 'Wife', 'approved, in production'],
  ['was approved today: the card is not ready', 'Madhu Deshpande', 'Brother', 'approved today'],
  ['waits for approval', 'Sumati Deshpande', 'Sister', 'pending'],
  ['was rejected', 'Raghunath Deshpande', 'Brother', 'rejected'],
  ['has an expired card, which the app has no word for', 'Leela Deshpande', 'Sister', 'expired'],
  ['has a disabled card, and can be enrolled', 'Shripad Deshpande', 'Brother', 'disabled'],
  ['can be enrolled, and gets the card at once', 'Tarabai Deshpande', 'Sister', 'verified'],
  [
    'waits for a card of another list, so that nobody can start the e-KYC',
    'Gopal Deshpande',
    'Brother',
    'pending in another list',
  ],
];

const kulkarnis: readonly [Row, ...Row[]] = [
  ['is listed without relation and guardian', 'Vithal Kulkarni', '', 'identified'],
  ['can be enrolled, and gets the card at once', 'Parvati Kulkarni', 'Wife', 'identified'],
  [
    'is listed under a name like it: somebody has to approve',
    'Sadashiv Kulkarni',
    'Brother',
    'identified',
    'Sadashiv Joshi',
  ],
  [
    'is listed under another name, and rejected',
    'Yamuna Kulkarni',
    'Sister',
    'identified',
    'Vaishali More',
  ],
  [
    'is listed with a relation that no other list has',
    'Kashibai Kulkarni',
    'Sister-in-law',
    'identified',
  ],
  ['is too young', 'Bhaskar Kulkarni', 'Son', 'identified'],
  [
    'gets no word on whether he may be enrolled until it is asked again',
    'Narayan Kulkarni',
    'Brother',
    'identified',
  ],
];

const familyOf = (id: string, [first, ...others]: readonly [Row, ...Row[]]) => {
  const memberOf = ([, ...member]: Row): MemberSeed => member;
  const members: [MemberSeed, ...MemberSeed[]] = [memberOf(first), ...others.map(memberOf)];
  return { id, scheme: seniorScheme, source: seniorScheme, members };
};

/** The families in the lists of the scheme for senior citizens. */
export const seniorFamilies = [
  familyOf('270451887001', deshpandes),
  familyOf('270411887002', kulkarnis),
];

/** People who are in no list of the scheme yet, each with what happens when an operator tries to enrol them. */
const strangers = [
  ['can be enrolled as new', 'Ganpat Bhosale'],
  ['is the wife of Ganpat Bhosale, and can join his family', 'Shantabai Bhosale'],
  ['is the son of Ganpat Bhosale, and can join his family', 'Vilas Bhosale'],
  ['can join no other family: she has a card', 'Radha Kadam'],
  ['lives in Odisha, which takes no part', 'Jagannath Sahu'],
  ['is too young', 'Imran Mulla'],
] as const;

/** The stories, by the people's names in the Aadhaar register. */
export const seniorStories = new Map(
  [...deshpandes, ...kulkarnis, ...strangers].map(([story, name]) => [name, story]),
);

/** The Aadhaar number of a person about whom the register has no answer when it is asked for the first time. */
export const slowlyFound = '177470344200';
