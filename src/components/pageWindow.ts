/**
 * The page numbers that a list's bar offers in a row; the last page stands apart behind them when there are more than
 * three. Pages before the row are reached by the arrow. None for a page that a list with larger pages no longer has.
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
