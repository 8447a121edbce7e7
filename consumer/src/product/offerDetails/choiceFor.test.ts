/*
 * Tries `choiceFor` with one colour after another, each time starting from a red S that is on
 * screen.
 */
import type { ListingVariant } from '../../records/goods/listings';
import { choiceFor } from './choiceFor';

/**
 * The ids are built from the options, so the table below can name a result as "blue-L".
 */
const variant = (Colour: string, Size: string, orderable = true, selected = false): ListingVariant => ({
  product_id: `${Colour}-${Size}`,
  merchant_product_id: `${Colour}-${Size}--shop`,
  options: { Colour, Size },
  selected,
  orderable,
  availability_label: 'Sold Out',
  label: `${Colour} ${Size}`,
  price: '1000',
});

const shown = variant('red', 'S', false, true);
/**
 * Blue is sold out in S but orderable in L, green comes only in L, grey is only sold out, and
 * white doesn't exist.
 */
const all = [
  shown,
  variant('blue', 'S', false),
  variant('blue', 'L'),
  variant('green', 'L'),
  variant('grey', 'S', false),
];

// Blue without `exactOnly` moves on to L with a note; with it, the sold-out S gives its label in
// lower case. Green has no S at all, so its move to L carries no note.
it.each([
  ['red', false, 'red-S', undefined], // on screen, though sold out
  ['blue', false, 'blue-L', 'out of stock in this combination'],
  ['blue', true, undefined, 'sold out'],
  ['green', false, 'green-L', undefined],
  ['green', true, undefined, 'not available'],
  ['grey', false, undefined, 'sold out'],
  ['white', false, undefined, 'not available'],
])('%s, exact %s: leads to %s', (colour, exactOnly, productId, note) => {
  const choice = choiceFor(all, shown, 'Colour', colour, exactOnly);
  expect([choice.variant?.product_id, choice.note]).toEqual([productId, note]);
});
