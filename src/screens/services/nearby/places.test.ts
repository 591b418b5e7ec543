/*
 * Tests the pure steps of the nearby searches without a network or a phone: rounding the position,
 * choosing pins, sizing the map, and reading and searching specializations.
 */
import type { Hospital } from '@/services/replies/placeReplies';
import { doctorsMatching, specializationOf } from './doctors';
import { pinsOf, regionAround } from './hospitals';
import { requestAround } from './lookUp';

// Rounding goes down and not towards zero, so -12.3 becomes -13 and -0.2 becomes -1.
test.each([
  [{ latitude: 28.7, longitude: 77.2 }, 28, 77],
  [{ latitude: -12.3, longitude: 77.5 }, -13, 77],
  [{ latitude: -0.2, longitude: 77.9 }, -1, 77],
])('the position %j is sent to servers in whole degrees only', (position, latitude, longitude) => {
  expect(requestAround(position)).toEqual({ pageNo: 1, size: 30, longitude, latitude });
});

const at = (hospLatitude: Hospital['hospLatitude'], hospLongitude: Hospital['hospLongitude']) => ({
  hospName: 'Wai',
  hospLatitude,
  hospLongitude,
});

// Text and numbers both count. Empty or wordy values parse to NaN, 0 stands for an unknown
// position, and 1795 exceeds the 90 degrees of a latitude.
test.each([
  [at('17.95', '73.89'), true],
  [at(17.95, 73.89), true],
  [at('', ''), false],
  [at(null, undefined), false],
  [at('near the station', '73.89'), false],
  [at('0', '0.0'), false],
  [at('1795', '73.89'), false],
])('%j has a pin: %s', (hospital, expected) => {
  expect(pinsOf([hospital])).toHaveLength(expected ? 1 : 0);
});

test('the map shows ten degrees, or the nearest hospitals once they are known', () => {
  const position = { latitude: 18, longitude: 74 };
  // The last pin, at latitude 68, is valid but 50 degrees away.
  const pins = pinsOf([0.1, 0.2, 0.3, 0.4, 0.5, 3, 50].map((away) => at(18 + away, 74)));
  const height = ([[south], [north]]: ReturnType<typeof regionAround>) => north - south;
  // Without a position the middle is 28, 77, and 5 degrees on each side give these corners.
  expect(regionAround(undefined, [])).toEqual([
    [23, 72],
    [33, 82],
  ]);
  // Of the six pins within 5 degrees the nearest five count. The fifth is 0.5 away, so the height
  // is twice that.
  expect(height(regionAround(position, pins))).toBeCloseTo(1);
  // Only the far pin is left and it is ignored, so the full 5 degrees apply on each side.
  expect(height(regionAround(position, pins.slice(6)))).toBe(10);
});

// Broken JSON throws and is caught. A null becomes the text "null", which parses but has no first
// entry.
test.each([
  ['[{"value":"14","label":"Cardiology"},{"label":"Medicine"}]', 'Cardiology'],
  ['[{"label":"Cardio', undefined],
  ['[]', undefined],
  ['null', undefined],
  ['', undefined],
  [null, undefined],
])('the specialization %s is shown as %s', (specialization, expected) => {
  expect(specializationOf({ specialization })).toBe(expected);
});

test('the search for doctors ignores capitals, and accepts doctors without a name', () => {
  const doctors = [{ name: 'Dr. Leela Iyer' }, { specialization: '[{"label":"Surgery"}]' }, {}];
  // "surg" matches within the raw JSON text, and an empty search keeps even the doctor without any
  // fields.
  expect(doctorsMatching(doctors, 'LEELA')).toEqual([doctors[0]]);
  expect(doctorsMatching(doctors, 'surg')).toEqual([doctors[1]]);
  expect(doctorsMatching(doctors, '')).toEqual(doctors);
});
