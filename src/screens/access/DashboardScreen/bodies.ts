import type { AppState } from '@/Store/state';
import { constants } from '@/settings/constants';

export type Body =
  'OperatorDashboard' | 'OtherServicesUsers' | 'NotificationScreen' | 'MyProfileScreen';

const searchers = ['Operator-KWYX', 'Agency Operator', 'PB'];

type Session = Pick<AppState, 'selectedMenuTab' | 'currentUser' | 'selectedCurrentApp'>;

/** "WEXLA" is the name of a role in two systems. Only in KWYX does it look for families. */
const looksForFamilies = ({ currentUser, selectedCurrentApp }: Session): boolean =>
  searchers.includes(currentUser) ||
  (currentUser === 'WEXLA' && selectedCurrentApp === constants.App_Name);

/** What the dashboard shows above its tabs. */
export function bodyOf(session: Session): Body | undefined {
  const bodies: Record<string, Body> = {
    HOME: looksForFamilies(session) ? 'OperatorDashboard' : 'OtherServicesUsers',
    NOTI: 'NotificationScreen',
    PROFILE: 'MyProfileScreen',
    SERVICES: 'OtherServicesUsers',
  };
  return bodies[session.selectedMenuTab];
}
