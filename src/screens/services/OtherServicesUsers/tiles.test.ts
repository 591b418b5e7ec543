/*
 * Checks which tiles a user gets under an app, with the names joined into one text so that their
 * order counts too.
 */
import { tilesOf } from './tiles';

const ofHospitals =
  'Raise PreAuth, Doctor Search, Hospital Search, Discharge, SOS, Raise Claim, Track Process Status';
const ofPayers = 'Doctor Search, Hospital Search, SOS, Track Process Status';

// An empty last column means no tiles, because joining an empty list gives an empty string.
test.each([
  ['RUVER', 'RIRU-Provider', ofHospitals],
  ['RUVER', 'RIRU-Payer', ofHospitals],
  ['Medical-Superintendent', 'RIRU-Provider', ofHospitals],
  ['WEXLA', 'RIRU-Provider', ofHospitals],
  ['WEXLA', 'RIRU-Payer', ofPayers],
  ['PPD', 'RIRU-Payer', ofPayers],
  ['WEXLA', 'KWYX', ''],
  ['Report-Viewer', 'KWYX', ''],
  ['', '', ''],
])('"%s" under "%s" is offered: %s', (currentUser, selectedCurrentApp, names) => {
  const tiles = tilesOf({ currentUser, selectedCurrentApp });
  expect(tiles.map(({ name }) => name).join(', ')).toBe(names);
});
