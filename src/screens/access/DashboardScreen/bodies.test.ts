/*
 * Runs bodyOf through a table of tab, role and app. The HOME rows show that the role is matched
 * with its exact case and that WEXLA gets a different page depending on the app. A tab without a
 * page gives undefined.
 */
import { bodyOf } from './bodies';

test.each([
  ['HOME', 'WEXLA', 'KWYX', 'OperatorDashboard'],
  ['HOME', 'WEXLA', 'RIRU-Provider', 'OtherServicesUsers'],
  ['HOME', 'Operator-KWYX', '', 'OperatorDashboard'],
  ['HOME', 'Agency Operator', 'RIRU-Payer', 'OperatorDashboard'],
  ['HOME', 'PB', 'KWYX', 'OperatorDashboard'],
  ['HOME', 'operator-kwyx', 'KWYX', 'OtherServicesUsers'],
  ['HOME', '', '', 'OtherServicesUsers'],
  ['NOTI', 'PB', 'KWYX', 'NotificationScreen'],
  ['PROFILE', 'RUVER', 'RIRU-Provider', 'MyProfileScreen'],
  ['SERVICES', 'PB', 'KWYX', 'OtherServicesUsers'],
  ['', 'PB', 'KWYX', undefined],
])('tab "%s", role "%s" of "%s": %s', (selectedMenuTab, currentUser, app, body) => {
  expect(bodyOf({ selectedMenuTab, currentUser, selectedCurrentApp: app })).toBe(body);
});
