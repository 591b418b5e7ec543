import { validateAadhar } from '@/settings/aadhaar';
import type { Person } from './people';

/**
 * The patients of the hospital: thirteen families of four, by their surname. They are so many that the hospital's lists
 * have several pages.
 */
const households = {
  Mohite: ['Ashok', 'Sarika', 'Vaibhav', 'Indu'],
  Salunkhe: ['Baban', 'Chhaya', 'Deepak', 'Elizabeth'],
  Nikam: ['Fakira', 'Geeta', 'Harish', 'Ila'],
  Sawant: ['Jalindar', 'Kamal', 'Lahu', 'Mira'],
  Phalke: ['Namdev', 'Ojasvi', 'Pandurang', 'Rekha'],
  Yadav: ['Sahebrao', 'Trupti', 'Umesh', 'Vandana'],
  Barge: ['Waman', 'Yashoda', 'Amol', 'Bharati'],
  Jagtap: ['Chandrakant', 'Durga', 'Ganesh', 'Hirabai'],
  Kharat: ['Ishwar', 'Jija', 'Kailas', 'Leela'],
  Mane: ['Maruti', 'Nirmala', 'Onkar', 'Padma'],
  Chavan: ['Raju', 'Shobha', 'Tanaji', 'Usha'],
  Ghorpade: ['Vishnu', 'Anita', 'Bapu', 'Chitra'],
  Shirke: ['Dagadu', 'Zumbar', 'Hanmant', 'Gita'],
} as const;

/** This family has the scheme for towns, whose care plan has no extras. */
const inTown: keyof typeof households = 'Mohite';
/** The only child among these patients. */
const child = 'Ila Nikam';

const relations = ['Self', 'Wife', 'Son', 'Daughter'] as const;
const born = ['1961', '1966', '1990', '1996'] as const;

export const wardSurnames = Object.keys(households);
export const villagePhone = '9000000300';

/** How many of these families gave the mobile number of the village's phone. */
const sharing = 4;

/** Makes an Aadhaar number. It begins with 1, as no real number does, and ends with a valid check digit. */
const aadhaarOf = (place: number): string =>
  Array.from({ length: 10 }, (_, digit) => `17${String(place).padStart(9, '0')}${digit}`).find(
    validateAadhar,
  ) ?? '';

export const wardPeople = (): Person[] =>
  Object.entries(households).flatMap(([surname, names], family) =>
    names.map((name, place) => {
      const at = family * names.length + place;
      return {
        name: `${name} ${surname}`,
        gender: place % 2 === 0 ? 'Male' : 'Female',
        born: `15-0${place + 1}-${`${name} ${surname}` === child ? 2016 : born[place]}`,
        mobile: family < sharing ? villagePhone : `90000004${String(at).padStart(2, '0')}`,
        aadhaar: aadhaarOf(at),
        house: String(family + 1),
        village: 'Ravivar Peth',
        pincode: '412803',
      };
    }),
  );

type Row = readonly [name: string, relation: string, standing: 'approved'];

/** The families of `households`, in the form that families.ts needs. */
export const wardFamilies = Object.entries(households).map(
  ([surname, [head, ...others]], family) => {
    const row = (name: string, place: number): Row => [
      `${name} ${surname}`,
      relations[place] ?? '',
      'approved',
    ];
    const members: [Row, ...Row[]] = [
      row(head, 0),
      ...others.map((name, place) => row(name, place + 1)),
    ];
    return {
      id: `2704119${String(family + 1).padStart(5, '0')}`,
      ...(surname === inTown && { scheme: 'REVOZ-S' }),
      members,
    };
  },
);
