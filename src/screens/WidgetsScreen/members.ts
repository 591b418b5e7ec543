/*
 * Supplies the sample family members for the widgets, with the photos read from bundled images.
 * The records name a photo by a short key, which is replaced by the image data while loading, and
 * the query then caches the finished list.
 */
import { useQuery } from '@tanstack/react-query';
import { Asset } from 'expo-asset';
import { readBase64 } from '@/platform/files';
import type { BenMemberRecord } from '@/settings/records';

/**
 * On the native platforms, require gives a number for an image, which expo-asset turns into an
 * address. The keys must match the photo names in the records.
 */
const photos: Readonly<Record<string, number>> = {
  ramesh: require('../../../sandbox/photos/ramesh.png'),
  savita: require('../../../sandbox/photos/savita.png'),
  kusum: require('../../../sandbox/photos/kusum.png'),
  meena: require('../../../sandbox/photos/meena.png'),
};

const common = {
  familyId: '270411883214',
  sourceType: 'REVOZ',
  addr1: 'Ward 4, Pimpalwadi',
  addr2: 'Sonegaon',
};

/** One member for each way in which the widgets show a member. */
const members: readonly BenMemberRecord[] = [
  {
    ...common,
    name: 'RAMESH TUKARAM JADHAV',
    age: 41,
    gender: 'M',
    relation: 'Self',
    cardStatus: 'A',
    aadharStatus: 'V',
    aadharId: 'x',
    aadharDispCode: '6038',
    mobileNumber: '9822014821',
    memberId: '270411883201',
    cardNo: 'P1000001',
    photo: 'ramesh',
  },
  {
    ...common,
    name: 'savita ramesh jadhav',
    age: 36,
    gender: 'F',
    relation: 'Wife',
    cardStatus: 'A',
    aadharStatus: 'I',
    aadharId: 'x',
    cardNo: 'P1000002',
    cardPrintStatus: 'DELIVERED',
    photo: 'savita',
  },
  { name: 'Aarav Ramesh Jadhav', age: 11, gender: 'M', relation: 'Son', cardNo: 'P1000003' },
  {
    name: 'Kusum Tukaram Jadhav',
    age: 68,
    gender: 'F',
    relation: 'Mother',
    cardStatus: 'P',
    cardNo: 'P_1000004',
    photo: 'kusum',
  },
  { name: 'Meena Jadhav', relation: 'Sister', cardStatus: 'R', photo: 'meena' },
  { cardStatus: 'E' },
];

/**
 * Returns a copy with the photo's data in base64. A member without a photo, or with a name not
 * found in the table, is returned unchanged.
 */
const withPhoto = async (member: BenMemberRecord): Promise<BenMemberRecord> => {
  const photo = member.photo && photos[member.photo];
  return photo ? { ...member, photo: await readBase64(Asset.fromModule(photo).uri) } : member;
};

export const useMembers = (): readonly BenMemberRecord[] | undefined =>
  useQuery({
    queryKey: ['members of the widgets page'],
    // The photos are read side by side and the order of members is kept. One failed read fails the
    // whole list, and the hook then has no data to return.
    queryFn: () => Promise.all(members.map(withPhoto)),
    meta: { overlay: false },
  }).data;
