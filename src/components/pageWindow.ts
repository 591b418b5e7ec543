/**
 * The page numbers that a long list shows in a row. If there are more than three pages, the last one is shown apart
 * from the row. The arrow leads to the pages before the row. The row is empty if the current page no longer exists,
 * because each page now has more rows.
 */
export function pageWindow(pages: number, current: number): number[] {
  if (pages <= 3) {
    return [1, 2, 3].slice(0, Math.max(0, pages));
  }
  if (current > pages) {
    return [];
  }
  const nearEnd = current >= pages - 2;
  const middle = current > 3 ? current : 1;
  const first = nearEnd ? pages - 3 : middle;
  return [first, first + 1, first + 2];
}
