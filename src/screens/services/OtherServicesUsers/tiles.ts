import type { AppState } from '@/Store/state';
import type { ServiceTile } from '@/screens/services/ServiceTiles';

interface Tile extends ServiceTile {
  opens:
    | 'DashboardScreenPro'
    | 'DemoDoctorSearch'
    | 'DemoHmMap'
    | 'Discharge'
    | 'RaiseClaims'
    | 'TrackClaim'
    | 'the dialler';
}

const preAuth: Tile = { name: 'Raise PreAuth', icon: 'PreauthForm', opens: 'DashboardScreenPro' };
const doctors: Tile = { name: 'Doctor Search', icon: 'DoctorSearch', opens: 'DemoDoctorSearch' };
const hospitals: Tile = { name: 'Hospital Search', icon: 'HospitalSearch', opens: 'DemoHmMap' };
const discharge: Tile = { name: 'Discharge', icon: 'Claimformdischarge', opens: 'Discharge' };
const sos: Tile = { name: 'SOS', icon: 'sos', opens: 'the dialler' };
const claim: Tile = { name: 'Raise Claim', icon: 'RaiseClaim', opens: 'RaiseClaims' };
const track: Tile = { name: 'Track Process Status', icon: 'Trackclaims', opens: 'TrackClaim' };

type Session = Pick<AppState, 'currentUser' | 'selectedCurrentApp'>;

/** "WEXLA" is the name of a role in two systems. Only in "RIRU-Provider" is it the help desk of a hospital. */
const worksForHospital = ({ currentUser, selectedCurrentApp }: Session): boolean =>
  ['RUVER', 'Medical-Superintendent'].includes(currentUser) ||
  (currentUser === 'WEXLA' && selectedCurrentApp === 'RIRU-Provider');

/** The tiles for a role, in the order in which they are shown. */
export function tilesOf(session: Session): readonly Tile[] {
  if (worksForHospital(session)) {
    return [preAuth, doctors, hospitals, discharge, sos, claim, track];
  }
  return session.selectedCurrentApp === 'RIRU-Payer' ? [doctors, hospitals, sos, track] : [];
}
