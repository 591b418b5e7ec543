import { pageWindow } from './pageWindow';

test.each([
  // no pages, and few of them
  [0, 1, []],
  [1, 1, [1]],
  [3, 2, [1, 2, 3]],
  [3, 7, [1, 2, 3]],
  // the first ones
  [4, 1, [1, 2, 3]],
  [4, 2, [1, 2, 3]],
  [5, 2, [1, 2, 3]],
  [6, 3, [1, 2, 3]],
  // on the way
  [7, 4, [4, 5, 6]],
  [10, 5, [5, 6, 7]],
  [10, 7, [7, 8, 9]],
  // the last ones
  [4, 4, [1, 2, 3]],
  [5, 3, [2, 3, 4]],
  [6, 4, [3, 4, 5]],
  [10, 8, [7, 8, 9]],
  [10, 10, [7, 8, 9]],
  // larger pages have left the list shorter
  [10, 11, []],
])('of %i pages, page %i stands among %j', (pages, current, shown) => {
  expect(pageWindow(pages, current)).toEqual(shown);
});
