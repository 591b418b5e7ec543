import { specialities, doctors as staff } from '../riru/treatments';

/** Hospitals, each with its name, latitude, longitude, address, telephone number and rating. */
const known = [
  [
    'Primary Health Centre, Bhuinj',
    '17.9187',
    '73.9992',
    'Main Road, Bhuinj, Satara 415530',
    '',
    '3.6',
  ],
  [
    'Krishnamai Rural Hospital, Wai',
    '17.9523',
    '73.8907',
    'Ganpati Ali, Wai, Satara 412803',
    '02167000100',
    '4.4',
  ],
  [
    'Shivaji Memorial Hospital, Satara',
    '17.6868',
    '74.0005',
    'Sadar Bazar, Satara 415001',
    '02162000200',
    '4.1',
  ],
  [
    'Rural Hospital, Koregaon',
    '17.7021',
    '74.1604',
    'Station Road, Koregaon, Satara 415501',
    '02163000300',
    '3.9',
  ],
  // This hospital has no telephone number, no rating and no e-mail address.
  [
    'Primary Health Centre, Pimpode',
    '17.8911',
    '74.1036',
    'Bazar Peth, Pimpode, Satara 415525',
    null,
    0,
  ],
  [
    'Hillside Chest Hospital, Panchgani',
    '17.9247',
    '73.8003',
    'Mahabaleshwar Road, Panchgani, Satara 412805',
    '02168000400',
    '4.6',
  ],
  [
    'Cottage Hospital, Phaltan',
    '17.9846',
    '74.4355',
    'Ring Road, Phaltan, Satara 415523',
    '02166000500',
    '3.8',
  ],
  [
    'Sahyadri Trauma Centre, Karad',
    '17.2850',
    '74.1843',
    'Highway 48, Karad, Satara 415110',
    '02164000600',
    '4.3',
  ],
  // This hospital has words where the map needs numbers, so the map can't show it.
  [
    'Day Care Centre, Wathar',
    'near the station',
    '',
    'Wathar, Satara 415524',
    '02163000700',
    '3.2',
  ],
] as const;

/** The hospitals around Wai, as PLUQ sends them. */
export const hospitals = known.map(
  ([hospName, hospLatitude, hospLongitude, hospAddress, hospContactNumber, hospRating], place) => ({
    hospitalId: 61006 + place,
    hospName,
    hospLatitude,
    hospLongitude,
    hospAddress,
    hospContactNumber,
    hospEmailId:
      hospRating === 0 ? '' : `${hospName.split(' ')[0]?.toLowerCase()}@hospitals.example`,
    hospRating,
  }),
);

const specialization = (code: string): string =>
  JSON.stringify(
    specialities
      .filter((speciality) => speciality[1] === code)
      .map(([value, , label]) => ({ value, label })),
  );

/**
 * The doctors of the hospital in Wai. The first one has no telephone number. The specialization of the last one is JSON
 * that was cut off, because the app must survive that too.
 */
export const doctors = [
  {
    name: 'Dr. Vaishali Mane',
    experience: '4 years',
    highestQualification: 'M.B.B.S.',
    specialization: '',
    mobileNumber: '',
    university: 'Pune',
    regNumber: 'MMC-2019/10233',
  },
  ...staff.map(([name, regNumber, highestQualification, mobileNumber, code], place) => ({
    name,
    experience: `${2026 - Number(regNumber.slice(4, 8))} years`,
    highestQualification,
    specialization: specialization(code).slice(0, place === staff.length - 1 ? -9 : undefined),
    mobileNumber,
    university: 'Mumbai',
    regNumber,
  })),
];
