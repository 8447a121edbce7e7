/*
 * Checks that adding a page of offers draws only the new cards.
 */
import { render, screen } from '@testing-library/react-native';
import { ListingCards } from './ListingCards';

it('draws no old card again when a page is added', () => {
  const drawn: string[] = [];
  const listing = (id: string) => ({
    merchant_product_id: id,
    product_id: id,
    // The card reads the name when it draws, so each draw leaves the row's id in the list.
    get name() {
      drawn.push(id);
      return `Rice ${id}`;
    },
    price: '24500',
    merchant_name: 'Owino Traders',
    availability: 'IN_STOCK',
  });
  const onOpen = jest.fn();
  // Four rows fill two whole pairs, so the added rows form a third and leave the first two
  // unchanged.
  const firstPage = ['1', '2', '3', '4'].map(listing);
  const { rerender } = render(<ListingCards rows={firstPage} onOpen={onOpen} />);
  expect(new Set(drawn).size).toBe(4);
  drawn.length = 0;
  rerender(<ListingCards rows={[...firstPage, ...['5', '6'].map(listing)]} onOpen={onOpen} />);
  expect(new Set(drawn)).toEqual(new Set(['5', '6']));
  expect(screen.getAllByTestId(/^listing-/)).toHaveLength(6);
});
