/*
 * Drives CompareCard through its fields against canned answers, and checks both what is shown and
 * which queries were sent. The first test types goods, turns a page and changes the quantity; the
 * second starts from a product of the catalogue.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { openPart, press, settle } from '../testing/openScreen';
import { CompareCard } from './CompareCard';

/**
 * The total is fixed at two sacks, 2 × 112000 = 224000, whatever quantity a query names. That it
 * vanishes after a change is therefore the card's doing.
 */
const offer = {
  wholesale_offer_id: 'o1',
  product_name: 'Super Rice 25 kg',
  wholesaler: 'Owino Traders',
  trade_unit: 'SACK',
  unit_price: '112000.00',
  goods_total: '224000.00',
  in_stock: 40,
  enough_stock: true,
  meets_shop_minimum: true,
};
/**
 * Offset 30 is the last page here: without a next_offset, "More results" must go.
 */
const answers = {
  'GET /compare': ({ query }: { query: string }) => ({
    offers: [offer],
    next_offset: query.includes('offset=30') ? undefined : 30,
  }),
};

it('shows prices only for the goods and the quantity that stand in the fields', async () => {
  const { calls } = await openPart(<CompareCard />, answers);
  fireEvent.changeText(screen.getByLabelText('What goods?'), ' rice ');
  await press('See prices');
  await press('More results');
  expect(screen.getByText('UGX 224,000 for goods')).toBeVisible();
  expect(screen.queryByText('More results')).toBeNull();

  await press('Increase quantity');
  expect(screen.queryByText('UGX 224,000 for goods')).toBeNull();
  await press('See prices');
  // Raising the quantity sends nothing until the button is pressed, and the new search starts at
  // offset 0 again.
  expect(calls('GET /compare').map(({ query }) => query)).toEqual([
    'q=rice&quantity=1&offset=0&limit=30',
    'q=rice&quantity=1&offset=30&limit=30',
    'q=rice&quantity=2&offset=0&limit=30',
  ]);
});

it('asks at once for a product of the catalogue, and not for half a sack', async () => {
  const product = { id: 'rice-25', name: 'Super Rice 25 kg', quantity: 10, offerId: 'o1' };
  const { calls } = await openPart(<CompareCard product={product} />, answers);
  expect(calls('GET /compare')[0]?.query).toBe('q=&quantity=10&offset=0&limit=30&product_id=rice-25');
  fireEvent.changeText(screen.getByLabelText('Quantity'), '1.5');
  await settle();
  expect(screen.getByRole('button', { name: 'See prices' })).toBeDisabled();
});
