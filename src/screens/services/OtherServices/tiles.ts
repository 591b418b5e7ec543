import type { ServiceTile } from '@/screens/services/ServiceTiles';
import { isVerifiedHolder } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';

/** `isOwn`: the tile is about the member's own cover or health. It needs an approved card and a verified Aadhaar. */
const all = [
  {
    name: 'Access Personal Health Record',
    icon: 'Accesspersonalhealthrecord',
    isOwn: true,
  },
  { name: 'Doctor Search', icon: 'DoctorSearch', isOwn: false },
  { name: 'Enhance Profile', icon: 'EnhanceProfile', isOwn: true },
  { name: 'Hospital Search', icon: 'HospitalSearch', isOwn: false },
  { name: 'Raise Grievance', icon: 'RaiseGrievance', isOwn: false },
  { name: 'SOS', icon: 'sos', isOwn: false },
  { name: 'Track Grievance Status', icon: 'TrackGrievanceStatus', isOwn: false },
  { name: 'Feedback', icon: 'Voiceofcustomerfeedback', isOwn: false },
  { name: 'Wallet Details', icon: 'Wallet', isOwn: true },
] as const satisfies readonly (ServiceTile & { isOwn: boolean })[];

export type MemberTile = (typeof all)[number];

/** The tiles for a member, in the order in which they are shown. */
export const tilesFor = (member: BenMemberRecord): readonly MemberTile[] =>
  isVerifiedHolder(member) ? all : all.filter(({ isOwn }) => !isOwn);
