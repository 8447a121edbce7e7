/*
 * Tests the variant picker inside the whole product screen, fed from a table of canned answers.
 * `openShoes` opens the page on blue-8 and returns that table, so a test can change what a later
 * request gets.
 */
import { act, screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, refusal, settle } from '../../testing/openScreen';

/**
 * Each id is a colour and a size. Blue has no size 6, and green-8 exists but can't be ordered; the
 * second test relies on green-8 being out of reach.
 */
const OFFERS = ['blue-8', 'green-8', 'green-6'];
const variantsOf = (chosen: string) => `GET /consumer/listings/${chosen}/variants`;

/**
 * Marks the offer asked for as selected, because an answer without a selected variant gives the
 * picker nothing to show.
 */
const colours = (chosen: string) => ({
  variants: {
    dimensions: [
      { key: 'Colour', label: 'Colour', values: ['blue', 'green'] },
      { key: 'Size', label: 'Size', values: ['6', '8'] },
    ],
    variants: OFFERS.map((id) => {
      const [Colour, Size] = id.split('-');
      const state = { selected: id === chosen, orderable: id !== 'green-8', availability_label: 'Sold out' };
      return { product_id: 'shoes', merchant_product_id: id, options: { Colour, Size }, ...state };
    }),
  },
});

async function openShoes(answers: Answers) {
  const given: Answers = {
    'GET /consumer/products/shoes': {
      product: { product_id: 'shoes', name: 'School shoes', attributes: {} },
      merchants: OFFERS.map((id) => ({ merchant_product_id: id, merchant_id: 'owino', price: '55000' })),
      offer_details: {},
    },
    'GET /consumer/cart': { items: [] },
    'GET /consumer/listings/blue-8/offer': { product_type: 'PHYSICAL' },
    ...answers,
  };
  // The test's own answers were spread last, so they replace the defaults above.
  await openScreen('ProductDetail', { productId: 'shoes', merchantProductId: 'blue-8' }, given);
  await settle();
  return given;
}

it('says that sizes could not be read, and nothing where there are none', async () => {
  const given = await openShoes({ [variantsOf('blue-8')]: refusal(503, 'Busy') });
  screen.getByText('Could not load sizes and colours.');
  // Changes the table the screen is already using, so the next read gets a 404 in place of the
  // 503.
  given[variantsOf('blue-8')] = refusal(404, 'No variants.');
  await press('Try again');
  await settle();
  expect(screen.queryByText('Could not load sizes and colours.')).toBeNull();
});

it('names the size that another colour does not keep, until the next choice', async () => {
  // Each tap moves the page to another offer, which reads its variants under its own address.
  await openShoes(Object.fromEntries(OFFERS.map((id) => [variantsOf(id), colours(id)])));
  const tap = async (name: string) => {
    act(() => screen.getByRole('radio', { name }).props.onClick());
    await settle();
  };
  // From blue-8, green-8 can't be ordered, so the first orderable green is taken: green-6. The
  // size that was lost is 8.
  await tap('Colour green');
  screen.getByText('Not available in 8. Check what is chosen now.');
  // From green-6, size 8 leads past green-8 to blue-8, so now green is lost.
  await tap('Size 8');
  screen.getByText('Not available in green. Check what is chosen now.');
});
