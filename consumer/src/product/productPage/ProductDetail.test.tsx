/*
 * Tests the product page as a whole, from opening the screen to the calls that it sends.
 * `openSugar` opens it with a table of answers keyed by method and path, and waits until the
 * offer's type has been asked for. A test that keeps the table can change an answer later, and the
 * next read gets the new one. The cart is often fetched or set through `queries`, to fix what the
 * page knows before the next tap.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { cartQuery } from '../../cart/cartQuery';
import { noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

/**
 * The prices are 5000 and 5001, so a price on the screen tells which shop is shown.
 */
const SHOPS = ['kasozi', 'owino'].map((id, place) => ({
  merchant_product_id: `sugar--${id}`,
  merchant_id: id,
  business_name: id,
  price: String(5000 + place),
  availability_status: 'AVAILABLE',
}));
/**
 * The offers have no details here, and the tests that add to the cart rely on such an offer being
 * orderable.
 */
const SUGAR = {
  product: { product_id: 'sugar', name: 'Sugar 1 kg', category_id: 'food', subcategory_id: 'sugar', attributes: {} },
  merchants: SHOPS,
  offer_details: {},
};
const ADD = 'POST /consumer/cart/items';
const READ = 'GET /consumer/products/sugar';
/**
 * Holds the first shop's offer, the one that the page chooses when a test names none.
 */
const cartOf = (quantity: number) => ({
  items: [{ merchant_product_id: 'sugar--kasozi', quantity, cart_item_id: '1' }],
});

const UNCLEAR = 'We could not confirm the addition. Check your cart before adding more.';

/**
 * Makes a new table for each call, because tests overwrite entries in it.
 */
const answers = (): Record<string, unknown> => ({
  [READ]: SUGAR,
  'GET /consumer/cart': { items: [] },
  'GET /consumer/listings/sugar--kasozi/offer': { product_type: 'PHYSICAL' },
  'GET /consumer/listings/sugar--owino/offer': { product_type: 'PHYSICAL' },
  [ADD]: {},
});

async function openSugar(given: Record<string, unknown>, params: object = {}) {
  const shop = await openScreen('ProductDetail', { productId: 'sugar', ...params }, given);
  await settle(); // the offer's type is asked for when the product is there
  return shop;
}

it('adds once for two quick taps, then leads to the cart until something changes or the page was left', async () => {
  const { calls, container } = await openSugar(answers());
  await press('Increase quantity');
  // The button is looked up once and both taps use its handler from the same render, so a button
  // disabled by a later render would not be enough to stop the second.
  const button = screen.getByRole('button', { name: 'Add to cart' });
  act(() => {
    button.props.onClick();
    button.props.onClick();
  });
  await settle();
  expect(calls(ADD).map(({ body }) => body)).toEqual([{ merchant_product_id: 'sugar--kasozi', quantity: 2 }]);
  expect(screen.getByText('Added to your cart.')).toBeTruthy();
  // A new quantity makes the last addition out of date, so the button adds again. That is the
  // second call counted below.
  await press('Decrease quantity');
  await press('Add to cart');
  await press('Go to cart');
  expect(calls(ADD)).toHaveLength(2);
  expect(container.getCurrentRoute()?.name).toBe('Cart');
  // Coming back from the cart must offer a new addition, not the message of the last one.
  act(() => container.goBack());
  screen.getByRole('button', { name: 'Add to cart' });
});

it('says how many the cart has already, before it adds more', async () => {
  const { queries } = await openSugar({ ...answers(), 'GET /consumer/cart': cartOf(10) });
  // Makes sure that the page has the ten items before the quantity is raised.
  await act(() => queries.fetchQuery(cartQuery));
  await press('Increase quantity');
  screen.getByText('Your cart has 10 already. This adds 2 more.');
  await press('Add to cart');
  // The line about the cart goes after the addition, although the cart still answers with ten.
  expect(screen.queryByText(/^Your cart has/)).toBeNull();
});

it('says what several cost in all, at the price for so many and with their options, if the cart has none yet', async () => {
  // The campaign price counts from three items, so two still cost the ordinary 5000 each.
  const campaign_label = { name: 'Harvest', campaign_price: '4000', reference_price: '5000', min_quantity: 3 };
  // A required choice without a default: no total can be given until it is made.
  const bag = { key: 'bag', label: 'Bag', type: 'CHOICE', required: true, values: ['Paper', 'Jute'], prices: [0, 500] };
  const given: Record<string, unknown> = {
    ...answers(),
    [READ]: { ...SUGAR, merchants: [{ ...SHOPS[0], campaign_label }] },
    'GET /consumer/listings/sugar--kasozi/offer': { product_type: 'PHYSICAL', customization: { options: [bag] } },
  };
  const { queries } = await openSugar(given);
  await press('Increase quantity');
  expect(screen.queryByText(/ for 2$/)).toBeNull();
  await press(/^Jute/);
  // Two at 5000 plus 500 for jute come to 11,000. The third brings the campaign price: three times
  // 4000 plus 500 is 13,500.
  screen.getByText('UGX 11,000 for 2');
  await press('Increase quantity');
  screen.getByText('UGX 13,500 for 3');
  // With items in the cart already, the total for this addition alone is no longer shown.
  given['GET /consumer/cart'] = cartOf(10);
  await act(() => queries.fetchQuery(cartQuery));
  await settle();
  expect(screen.queryByText(/ for 3$/)).toBeNull();
});

it('says how to get more building materials than can be added at once', async () => {
  // The `build_purchase` field gives the page its typed number of items, even with no pack known.
  await openSugar({ ...answers(), [READ]: { ...SUGAR, build_purchase: { pack: null } } });
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Number of items'), text);
  type('2000');
  screen.getByText('For more, add 999 first, then the rest.');
  type('999');
  expect(screen.queryByText(/^For more/)).toBeNull();
});

it('names the size in the cart, since one is chosen before anybody taps one', async () => {
  // The server marks this size as selected, so it goes into the cart without a tap by the buyer.
  const size = { merchant_product_id: 'sugar--kasozi', options: { Size: '30' }, selected: true, orderable: true };
  const dimensions = [{ key: 'Size', label: 'Size', values: ['30'] }];
  const variants = { variants: { dimensions, variants: [size] } };
  await openSugar({ ...answers(), 'GET /consumer/listings/sugar--kasozi/variants': variants });
  expect(screen.getAllByText('Size: 30')).toHaveLength(1);
  await press('Add to cart');
  // The second mention comes with the message after the addition; the first is that of the size
  // choice.
  expect(screen.getAllByText('Size: 30')).toHaveLength(2);
});

it('promises no delivery PIN for a code, such as airtime', async () => {
  const code = { product_type: 'DIGITAL', digital: { delivery_label: 'Code' } };
  await openSugar({ ...answers(), 'GET /consumer/listings/sugar--kasozi/offer': code });
  // Waits for proof that the type has been read. Before that the PIN text may still stand, and its
  // absence would prove nothing.
  screen.getByText(/^Code/);
  expect(screen.queryByText(/delivery PIN/)).toBeNull();
});

it('says before and after an addition that a meal in the cart is ordered alone', async () => {
  // The flag `isRestaurant` is what marks this item as a meal.
  const meal = { merchant_product_id: 'pilau', quantity: 1, cart_item_id: '2', isRestaurant: true };
  const { queries } = await openSugar({ ...answers(), 'GET /consumer/cart': { items: [meal] } });
  await act(() => queries.fetchQuery(cartQuery));
  await settle();
  screen.getByText('Your cart has food, which is ordered alone. Order it before you add this.');
  await press('Add to cart');
  // Once both are in the cart, ordering first no longer helps, so the advice changes to taking one
  // of them out.
  screen.getByText('Food is ordered alone. Take out the food or this item before you order.');
});

it('no longer says that it is in the cart once it has left it', async () => {
  const given = answers();
  const { queries } = await openSugar(given);
  // Changed before the tap, so that the cart read after the addition holds the item.
  given['GET /consumer/cart'] = cartOf(1);
  await press('Add to cart');
  await act(() => queries.fetchQuery(cartQuery));
  await settle();
  screen.getByText('Added to your cart.');
  // Empties the cart in the cache, as if the item had been taken out elsewhere. The page must
  // follow the cart and not its own memory of the addition.
  queries.setQueryData(cartQuery.queryKey, { items: [] });
  await settle();
  expect(screen.queryByText('Added to your cart.')).toBeNull();
  screen.getByRole('button', { name: 'Add to cart' });
});

// With no answer, the page has to judge from the cart before and after. A fresh empty cart that
// now holds the item proves the addition, but one read 60 seconds ago does not. A refusal is a
// clear answer, so its own text is shown even though the cart holds the item.
it.each([
  ['the cart holds it', cartOf(1), noAnswer, 'Added to your cart.'],
  ['the cart does not', { items: [] }, noAnswer, UNCLEAR],
  ['somebody may have added it since the cart was read', cartOf(1), noAnswer, UNCLEAR, 60_000],
  ['too many calls', cartOf(1), refusal(429, 'Wait a minute.'), 'Wait a minute.'],
])('after an addition without an answer: %s', async (_, cart, answer, text, age = 0) => {
  const given = answers();
  const { queries } = await openSugar(given);
  // Sets the cart known before the tap together with its age. The answers below replace the table
  // afterwards, so they hold for the addition and what is read after it.
  queries.setQueryData(['cart'], { items: [] }, { updatedAt: Date.now() - age });
  given['GET /consumer/cart'] = cart;
  given[ADD] = answer;
  await press('Add to cart');
  expect(screen.getByText(text)).toBeTruthy();
});

it('shows what the server refused, and keeps the quantity', async () => {
  await openSugar({ ...answers(), [ADD]: refusal(409, 'Only 1 is left.') });
  await press('Increase quantity');
  await press('Add to cart');
  expect(screen.getByText('Only 1 is left.')).toBeTruthy();
  // The buyer can lower the number and try again without starting from one.
  expect(screen.getByLabelText('Quantity 2')).toBeTruthy();
});

it('stays with the chosen shop when the product is read again', async () => {
  const given = answers();
  const { queries } = await openSugar(given);
  await press('Compare shops (2)');
  await press(/owino/);
  // The chosen shop vanishes from the next answer. The page must say so and not move the buyer to
  // the other shop, whose price was not chosen.
  given[READ] = { ...SUGAR, merchants: [SHOPS[0]] };
  await act(() => queries.invalidateQueries({ queryKey: ['product-detail'] }));
  await settle();
  expect(screen.getByText('This offer is no longer available')).toBeTruthy();
  await press('Compare shops (1)');
  // A new choice by hand is what leads out of the lost offer.
  await press(/kasozi/);
  expect(screen.getByText('Buy from this shop')).toBeTruthy();
});

// The first row carries the quantity 2 over to the other colour. In the second an addition comes
// first, so the count returns to 1.
it.each([
  ['number', 2, () => undefined],
  ['shop, and begins again with one once this colour is in the cart', 1, () => press('Add to cart')],
])('stays in another colour with the chosen %s', async (_, quantity, before) => {
  // Each colour is a product of its own with its own offer, both from the same shop. Choosing one
  // therefore leads to another product page.
  const inColour = (product_id: string, Colour: string, selected: boolean) => ({
    product_id,
    merchant_product_id: `${product_id}--owino`,
    options: { Colour },
    selected,
    orderable: true,
    availability_label: 'In stock',
    label: Colour,
    price: '5001',
  });
  const { container } = await openSugar(
    {
      ...answers(),
      [READ]: { ...SUGAR, offer_details: { 'sugar--owino': {} } },
      'GET /consumer/products/brown-sugar': {
        ...SUGAR,
        product: { ...SUGAR.product, product_id: 'brown-sugar', name: 'Brown sugar 1 kg' },
        merchants: [{ ...SHOPS[1], merchant_product_id: 'brown-sugar--owino' }],
      },
      'GET /consumer/listings/brown-sugar--owino/offer': { product_type: 'PHYSICAL' },
      'GET /consumer/listings/sugar--owino/variants': {
        variants: {
          dimensions: [{ key: 'Colour', label: 'Colour', values: ['white', 'brown'] }],
          variants: [inColour('sugar', 'white', true), inColour('brown-sugar', 'brown', false)],
        },
      },
    },
    { merchantProductId: 'sugar--owino' },
  );
  await press('Increase quantity');
  await before();
  act(() => screen.getByRole('radio', { name: 'Colour brown' }).props.onClick());
  // The route carries the offer as well as the product, which keeps the shop, and the quantity,
  // which would otherwise be lost with the old page.
  const brown = { productId: 'brown-sugar', merchantProductId: 'brown-sugar--owino', quantity };
  expect(container.getCurrentRoute()).toMatchObject({ name: 'ProductDetail', params: brown });
  // The colour before stays on the page until the chosen one has been read, but can't be put into the cart.
  for (const text of ['Sugar 1 kg', 'Colour: brown', 'Checking price and availability…']) screen.getByText(text);
  await settle();
  expect(screen.getByText('Brown sugar 1 kg')).toBeTruthy();
  expect(screen.getByLabelText(`Quantity ${quantity}`)).toBeTruthy();
});

it('puts the chosen size into the cart where the sizes are offers of one product', async () => {
  // Both sizes share one `product_id`, so a change of size chooses another offer without reading
  // another product.
  const inSize = (Size: string, chosen: string) => ({
    product_id: 'sugar',
    merchant_product_id: `sugar-${Size}`,
    options: { Size },
    selected: Size === chosen,
    orderable: true,
  });
  const variantsOf = (chosen: string) => ({
    variants: {
      dimensions: [{ key: 'Size', label: 'Size', values: ['1', '5'] }],
      variants: ['1', '5'].map((size) => inSize(size, chosen)),
    },
  });
  // Both offers belong to the first shop and differ just in their id.
  const merchants = ['1', '5'].map((size) => ({ ...SHOPS[0], merchant_product_id: `sugar-${size}` }));
  const { calls } = await openSugar(
    {
      ...answers(),
      [READ]: { ...SUGAR, merchants },
      'GET /consumer/listings/sugar-1/offer': { product_type: 'PHYSICAL' },
      'GET /consumer/listings/sugar-5/offer': { product_type: 'PHYSICAL' },
      'GET /consumer/listings/sugar-1/variants': variantsOf('1'),
      // This answer never comes: the page keeps the sizes that it knows.
      'GET /consumer/listings/sugar-5/variants': () => new Promise(() => undefined),
    },
    { merchantProductId: 'sugar-1' },
  );
  await press('Increase quantity');
  act(() => screen.getByRole('radio', { name: 'Size 5' }).props.onClick());
  await settle();
  // The size is known from the answer for the first offer, since the one for the second never
  // arrives.
  screen.getByText('Size: 5');
  await press('Add to cart');
  // The id is that of the new size and the quantity is still 2, so neither waited for the missing
  // answer.
  expect(calls(ADD).map(({ body }) => body)).toEqual([{ merchant_product_id: 'sugar-5', quantity: 2 }]);
});

it('says before it can be bought, and where shops are compared, what is not new, what is left and what a pack holds', async () => {
  const facts = (value: string, label: string, strength: string) => ({
    condition: { value, label, definition: '' },
    specifications: [{ key: 'strength', label: 'Strength', value: strength }],
  });
  // The second shop has no `availability`, so its 'In stock' further down comes from the status of
  // the offer itself.
  const details = {
    'sugar--kasozi': {
      facts: facts('REFURBISHED', 'Refurbished', '500 mg'),
      availability: { state: 'LOW_STOCK', label: 'Only 3 left', orderable: true },
    },
    'sugar--owino': { facts: facts('NEW', 'New', '120 mg') },
  };
  const health_detail = { medicine: false, preferred_questions: [{ key: 'strength', label: 'Strength' }] };
  await openSugar({ ...answers(), [READ]: { ...SUGAR, offer_details: details, health_detail } });
  // Matches are listed in the order of the screen, so the first three show that stock and
  // condition stand above the button.
  const above = screen.getAllByText(/^(Refurbished|Only 3 left|Add to cart)$/).map(({ props }) => props.children);
  expect(above.slice(0, 3)).toEqual(['Only 3 left', 'Refurbished', 'Add to cart']);
  await press('Compare shops (2)');
  for (const text of ['Refurbished · Only 3 left', '500 mg', 'In stock', '120 mg']) screen.getByText(text);
});

it('asks for all that "Add to cart" waits for at once, where the search has named the offer', async () => {
  // The product is never answered, so a call for the offer shows that it did not wait for the
  // product.
  const given = { ...answers(), [READ]: () => new Promise(() => undefined) };
  const { calls } = await openSugar(given, { merchantProductId: 'sugar--kasozi' });
  expect(calls('GET /consumer/listings/sugar--kasozi/offer')).toHaveLength(1);
});

it('shows only the shop that it was opened for', async () => {
  // The page is opened with 'ow' but the profile answers with 'owino', so the offers must be
  // matched by the id in the profile.
  const profile = { merchant_id: 'owino', business_name: 'owino' };
  await openSugar({ ...answers(), 'GET /consumer/merchants/ow/profile': profile }, { merchantId: 'ow' });
  expect(screen.getAllByText('UGX 5,001')).not.toHaveLength(0);
  // With one shop left there is nothing to compare.
  expect(screen.queryByText(/Compare shops/)).toBeNull();
});

// A 404 says that the item is gone for good, while a 503 says just that it couldn't be loaded. The
// last case has no `health_detail`, so the product is kept out of Health.
it.each([
  ['gone', { [READ]: refusal(404, 'Gone') }, {}, 'This item is no longer available.'],
  ['of a shop that is gone', {}, { merchantId: 'm' }, 'This item is no longer available.'],
  ['not answered', { [READ]: refusal(503, 'Busy') }, {}, "Couldn't load this item"],
  ['not for Health', {}, { presentation: 'HEALTH' }, 'This item is not available in Health.'],
])('says that a product is %s', async (_, given, params, text) => {
  await openSugar({ ...answers(), ...given }, params);
  expect(screen.getByText(text)).toBeTruthy();
});

it('adds nothing without a connection, and reads again when it returns', async () => {
  const { calls } = await openSugar(answers());
  // The connection is cut after the page has loaded, so the product stays on view and just the
  // addition is blocked.
  act(() => setOnline(false));
  expect(screen.getByText('Reconnect to add this item.')).toBeTruthy();
  await press('Add to cart');
  act(() => setOnline(true));
  await settle();
  // The tap made offline is not sent later. The product has been read twice: on opening and after
  // the connection came back.
  expect([calls(ADD).length, calls(READ).length]).toEqual([0, 2]);
});

it('offers an agent neither the assistant nor a chat with the shop', async () => {
  await openSugar(answers());
  // Shows first that the row of buttons is there, so the missing 'Ask' texts don't merely mean an
  // unfinished page.
  screen.getByText('Save for later');
  expect(screen.queryByText(/^Ask /)).toBeNull();
});
