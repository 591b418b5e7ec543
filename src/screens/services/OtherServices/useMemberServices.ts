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

/**
 * The schemes are loaded together with the page, without an overlay or an alert. If the person raises a grievance
 * before they are loaded, the app waits for them, and shows an alert if they can't be loaded.
 */
const schemes = queryOptions({
  ...lastingList,
  queryKey: ['schemes with grievances'],
  queryFn: zelvo.getSchemes,
  meta: beside,
});

/** The member's scheme. Without it, the grievance form can't be filled in. */
async function schemeOf(code: string): Promise<GrievanceLookupRow> {
  const scheme = (await queryClient.query(schemes)).find(({ labelCd }) => String(labelCd) === code);
  if (!scheme) {
    throw new Obstacle(...refusals['not applicable']);
  }
  return scheme;
}

/** What a press on each tile does, by the name of the tile. */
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
