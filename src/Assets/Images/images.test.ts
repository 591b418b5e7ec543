/*
 * Checks the order of the exported picture lists, where a place matters as much as a picture: page
 * 2 of the policy is at index 0, page 23 at 21.
 */
import images, { dashboardIcons, policyPages } from './';

test('the two dashboard tiles of one colour keep their own pictures and places', () => {
  expect(dashboardIcons).toHaveLength(31);
  expect(dashboardIcons[3]).toEqual(images.icon8B7B11);
  expect(dashboardIcons[30]).toEqual(images.icon_8B7B11);
  expect(images.icon8B7B11).not.toEqual(images.icon_8B7B11);
});

test('the policy has 22 pages, from page 2 to page 23', () => {
  expect(policyPages).toHaveLength(22);
  expect(policyPages[0]).toEqual(images.PolicyPG2);
  expect(policyPages[21]).toEqual(images.PolicyPG23);
});
