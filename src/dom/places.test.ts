/*
 * Checks the places of names with plain boxes instead of measured elements. Names are placed in
 * the order of their pins, and an earlier one takes room from those after it.
 */
import { type Box, placeNames } from './places';

const box = (left: number, top: number, width: number, height: number): Box => ({
  left,
  top,
  right: left + width,
  bottom: top + height,
});
const frame = box(0, 0, 360, 600);
/**
 * For a pin at (100, 100), left is (100 + 120 - 100) / 2 = 60 and top is the pin's lower edge,
 * 140.
 */
const below = [60, 140];
const right = [120, 100];
const left = [0, 100];
const above = [60, 60];

/** Each pin is 20 wide and 40 high, and each name is 100 wide and 40 high. */
test.each<[what: string, pins: [number, number][], drawn: Box[], names: (number[] | undefined)[]]>([
  ['a name stands below its pin', [[100, 100]], [], [below]],
  ['it stands to the right if a pin is below', [[100, 100]], [box(70, 170, 20, 40)], [right]],
  [
    'it stands to the left if the right is taken too',
    [[100, 100]],
    [box(150, 130, 20, 40)],
    [left],
  ],
  ['it stands above if nothing else is free', [[100, 100]], [box(0, 130, 360, 20)], [above]],
  [
    'it is hidden if all four places are taken',
    [[100, 100]],
    [box(0, 130, 360, 20), box(90, 70, 20, 20)],
    [undefined],
  ],
  [
    'no name crosses an edge of the frame',
    [
      [0, 300],
      [340, 300],
      [200, 0],
      [200, 560],
    ],
    [],
    [
      [20, 300],
      [240, 300],
      [160, 40],
      [220, 560],
    ],
  ],
  [
    'two names do not cover each other',
    [
      [100, 100],
      [160, 100],
    ],
    [],
    [below, [180, 100]],
  ],
])('%s', (_, pins, drawn, names) => {
  const named = pins.map(([x, y]) => ({ pin: box(x, y, 20, 40), width: 100, height: 40 }));
  // The pins have to be in this list, because `placeNames` doesn't count them as taken by itself.
  // A name can still touch its own pin, since boxes that only share an edge don't meet.
  const all = [...drawn, ...named.map(({ pin }) => pin)];
  expect(placeNames(named, all, frame).map((spot) => spot && [spot.left, spot.top])).toEqual(names);
});
