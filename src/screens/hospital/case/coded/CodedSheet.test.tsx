/*
 * Plays the adding of a drug through the real sheet, with the two catalogue searches replaced by
 * fixed answers. It goes from the search to the chosen term, its formulation, quantity and price,
 * and then looks at what reaches `add`. The term is changed halfway, after a formulation was
 * chosen for the first one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { riru } from '@/services/riru';
import { show } from '../../../../../test/show';
import type { Case } from '../useCase';
import { CodedSheet } from './CodedSheet';

afterEach(() => jest.restoreAllMocks());

test('a drug is added with its own formulation, never with that of the one chosen before', async () => {
  const drugs = ['Paracetamol', 'Ibuprofen'].map((term) => ({ id: term, term, conceptId: term }));
  const search = jest.spyOn(riru, 'getDrugs').mockResolvedValue(drugs);
  // Only Paracetamol has a formulation, so a "Syrup" in the result could come from nowhere but the
  // earlier choice.
  jest
    .spyOn(riru, 'getFormulation')
    .mockImplementation(async (of) => (of === 'Paracetamol' ? ['Syrup'] : []));
  const add = jest.fn();
  const at = { kept: new Map(), coded: { add } } as unknown as Case;
  show(<CodedSheet at={at} list="drugs" onClose={jest.fn()} />);
  const type = (label: string, text: string) =>
    fireEvent.changeText(screen.getByLabelText(label), text);
  // The picker is disabled until its entries have arrived, so it must be waited for before the
  // press.
  const choose = async (picker: string | RegExp, entry: string) => {
    await waitFor(() => expect(screen.getByLabelText(picker)).toBeEnabled());
    fireEvent.press(screen.getByLabelText(picker));
    fireEvent.press(screen.getByLabelText(entry));
  };

  // Spaces alone start no search, but a space behind other text is sent along, as "p " shows.
  type('Drug Name', '  ');
  fireEvent.press(screen.getByLabelText('Search'));
  expect(search).not.toHaveBeenCalled();
  type('Drug Name', 'p ');
  await act(async () => fireEvent.press(screen.getByLabelText('Search')));
  expect(search.mock.calls[0]?.[0]).toBe('p ');

  await choose(/^Select drug/, 'Paracetamol');
  await choose(/^Formulation/, 'Syrup');
  await choose(/Paracetamol/, 'Ibuprofen');
  // Each pair has one fault: no price, a comma in the wrong place, or a quantity that is not
  // whole.
  for (const [quantity, price] of [
    ['2', ''],
    ['2', '12,50'],
    ['2.5', '10'],
  ] as const) {
    type('Quantity', quantity);
    type('Unit Price', price);
    fireEvent.press(screen.getByText('ADD'));
    expect(add).not.toHaveBeenCalled();
  }
  type('Quantity', '2');
  // A comma between thousands and a point at the end are accepted, and the price is added as
  // "1500".
  type('Unit Price', '1,500.');
  fireEvent.press(screen.getByText('ADD'));
  expect(add.mock.calls).toEqual([
    [
      'drugs',
      { term: drugs[1], quantity: '2', units: '1500', formulation: '', specificationname: '' },
    ],
  ]);
});
