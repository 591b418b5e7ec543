import { pageWindow } from './pageWindow';

test.each([
  // no pages, or only a few
  [0, 1, []],
  [1, 1, [1]],
  [3, 2, [1, 2, 3]],
  [3, 7, [1, 2, 3]],
  // one of the first pages
  [4, 1, [1, 2, 3]],
  [4, 2, [1, 2, 3]],
  [5, 2, [1, 2, 3]],
  [6, 3, [1, 2, 3]],
  // a page in the middle
  [7, 4, [4, 5, 6]],
  [10, 5, [5, 6, 7]],
  [10, 7, [7, 8, 9]],
  // one of the last pages
  [4, 4, [1, 2, 3]],
  [5, 3, [2, 3, 4]],
  [6, 4, [3, 4, 5]],
  [10, 8, [7, 8, 9]],
  [10, 10, [7, 8, 9]],
  // the page no longer exists, because each page now has more rows
  [10, 11, []],
])('with %i pages, the row on page %i is %j', (pages, current, shown) => {
  expect(pageWindow(pages, current)).toEqual(shown);
});
