import { useNavigation } from '@react-navigation/native';
import { queryOptions, useMutation, useQuery } from '@tanstack/react-query';
import { lastingList } from '@/components/fields/serverList';
import { refusals } from '@/features/member/refusals';
import { store } from '@/Store/store';
import { useSosDial } from '@/screens/services/useSosDial';
import { Obstacle } from '@/services/failures';
import { beside, once, queryClient, staysOpen } from '@/services/queries';
import type { GrievanceLookupRow } from '@/services/replies/zelvoReplies';
import { zelvo } from '@/services/zelvo';
import type { BenMemberRecord } from '@/settings/records';
import type { MemberTile } from './tiles';

/** Asked for with the page, silently: who raises a grievance waits for it, and hears why it does not come. */
const schemes = queryOptions({
  ...lastingList,
  queryKey: ['schemes with grievances'],
  queryFn: zelvo.getSchemes,
  meta: beside,
});

/** The member's scheme: the grievance form can't be filled in without it. */
async function schemeOf(code: string): Promise<GrievanceLookupRow> {
  const scheme = (await queryClient.query(schemes)).find(({ labelCd }) => String(labelCd) === code);
  if (!scheme) {
    throw new Obstacle(...refusals['not applicable']);
  }
  return scheme;
}

/** What the tiles of a member do, by their names. */
export function useMemberServices(member: BenMemberRecord): Record<MemberTile['name'], () => void> {
  const navigation = useNavigation();
  const dial = useSosDial();
  useQuery(schemes);
  const { mutate: raiseGrievance } = useMutation({
    mutationFn: () => schemeOf(store.getState().selectedMasterSchemeCode),
    meta: staysOpen,
    onSuccess: (selectedMasterScheme) =>
      navigation.navigate('RegisterGrievance', {
        selectedMasterScheme,
        selectedScheme: store.getState().selectedSchemeCode,
        Beninfo: member,
      }),
  });
  return {
    'Access Personal Health Record': () =>
      navigation.navigate('PersonalHealthRecord', { BeninfoItem: member }),
    'Doctor Search': () => navigation.navigate('DemoDoctorSearch'),
    'Enhance Profile': () => navigation.navigate('BeneficiaryProfile', { Beninfo: member }),
    'Hospital Search': () => navigation.navigate('DemoHmMap'),
    'Raise Grievance': once(() => raiseGrievance()),
    SOS: dial,
    'Track Grievance Status': () => navigation.navigate('FeedbackComponent'),
    Feedback: () => navigation.navigate('FeedbackView'),
    'Wallet Details': () => navigation.navigate('WalletBal', { BeninfoItem: member }),
  };
}
