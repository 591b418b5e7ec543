/*
 * Presses both arrows of the page bar once and compares the pages they ask for. A disabled arrow
 * adds nothing to the list.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { show } from '../../test/show';
import { ProviderPagination } from './Pagination';

test.each([
  ['the first of three', 1, 3, [2]],
  ['the last of three', 3, 3, [2]],
  ['beyond the last, since pages were made larger', 12, 4, [11]],
  ['beyond the last of an empty list', 2, 0, [1]],
  ['the first of an empty list', 1, 0, []],
])('the arrows on a page that is %s', (_, currentPage, totalnumOfPage, reached) => {
  // The mock leaves `currentPage` as it is, so both presses start from the same page.
  const setCurrentPage = jest.fn();
  show(
    <ProviderPagination
      {...{ currentPage, setCurrentPage, totalnumOfPage }}
      items={[10]}
      mode={10}
      setMode={jest.fn()}
    />,
  );
  fireEvent.press(screen.getByLabelText('Previous page'));
  fireEvent.press(screen.getByLabelText('Next page'));
  expect(setCurrentPage.mock.calls.flat()).toEqual(reached);
});
