/*
 * Tests the cart and save controls of offer cards on an opened recommendation list, with the
 * server replaced by a table of answers keyed by method and path. The tests press buttons by their
 * label, then check which requests went out and what the screen says. Many change the table after
 * the cards are shown, which plays a server whose state moves on while a card still shows the old
 * one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const rice: DiscoveryOffer = {
  id: 'rice',
  kind: 'GOODS',
  productId: 'rice',
  merchantProductId: 'rice--owino',
  title: 'Rice',
  price: 24_000,
  analyticsToken: 'seen',
};
/**
 * A second good for the same cart, needed to show that the lock covers the cart and not one offer.
 */
const soap = { ...rice, id: 'soap', productId: 'soap', merchantProductId: 'soap--owino', title: 'Soap' };
const pilau: DiscoveryOffer = {
  id: 'pilau',
  kind: 'MEAL',
  storeRef: 'kitchen',
  merchantProductId: 'pilau',
  title: 'Pilau',
  price: 12_000,
};
const sofa: DiscoveryOffer = { id: 'sofa', kind: 'USED', listingId: 'sofa', title: 'Sofa', price: 380_000 };

const ADD = 'POST /consumer/cart/items';
const CART = 'GET /consumer/cart';
const RICE = 'GET /consumer/products/rice';
const TYPE = 'GET /consumer/listings/rice--owino/offer';
const SIZES = 'GET /consumer/listings/rice--owino/variants';
const TWO_SIZES = { variants: { variants: [{}, {}] } };

/**
 * Without customization this is a plain line, which a card may change itself.
 */
const line = (quantity: number, more = {}) => ({
  merchant_product_id: 'rice--owino',
  cart_item_id: 'line',
  quantity,
  customization: null,
  ...more,
});
const cartOf = (...items: object[]) => ({ cart: { cart_id: 'cart', version: 3 }, items });

const riceOffer = { merchant_product_id: 'rice--owino', price: '24000', availability_status: 'AVAILABLE' };
/**
 * `offer` changes what the merchant sells, `more` adds fields to the page around it, such as
 * `health_detail`.
 */
const ricePage = (offer = {}, more = {}) => ({
  product: { attributes: {} },
  merchants: [{ ...riceOffer, ...offer }],
  ...more,
});

/**
 * The answer to `ADD` leaves the cart as it was. A test that wants the addition to show must
 * replace the answer for `CART` itself.
 */
const PLENTY: Answers = {
  [CART]: cartOf(),
  [RICE]: ricePage(),
  [TYPE]: { product_type: 'PHYSICAL', customization: null },
  [ADD]: null,
  'GET /consumer/saved-items': { saved_items: [] },
  'GET /consumer/c2c/basket': { items: [] },
  'GET /consumer/delivery-location': {},
  'GET /consumer/orders': [],
  'POST /consumer/home/recommendations/event': null,
};

/** Cards as a customer who shops alone sees them. */
async function showCards(offers: DiscoveryOffer[], answers: Answers = {}, vertical = 'SHOP') {
  // The answers of a test come last and so win. The merged table is also returned, because tests
  // must change this very object to change later answers.
  const all: Answers = {
    ...PLENTY,
    'GET /consumer/home/recommendations': { vertical, items: offers },
    ...answers,
  };
  const opened = await openScreen('HomeRecommendationList', { vertical }, all, { assisted: false });
  await screen.findByLabelText(`Open ${offers[0]?.title}`);
  // Lets the first reads end, so that a tap starts from the cart the test has set up.
  await settle();
  return { ...opened, answers: all };
}

const add = (title: string) => screen.getByRole('button', { name: `Add to cart: ${title}` });

it('adds a good that still is what its card shows, and then changes its quantity', async () => {
  // The cart changes before the answer is given, so the read that follows the write finds quantity
  // 1 and the tap ends as 'added'.
  const { answers, calls } = await showCards([rice], {
    [ADD]: () => {
      answers[CART] = cartOf(line(1));
    },
    'DELETE /consumer/cart/items': () => {
      answers[CART] = cartOf();
    },
  });
  await press('Add to cart: Rice');
  expect(calls(ADD).map(({ body }) => body)).toEqual([{ merchant_product_id: 'rice--owino', quantity: 1 }]);
  expect(calls('POST /consumer/home/recommendations/event').map(({ body }) => body.event)).toContain('click');
  screen.getByLabelText('Quantity 1');

  // 1 - 1 = 0, so the line is deleted and not updated to zero. The body has no cart revision, as
  // the cart holds no build or motors purchase.
  await press('Remove one Rice');
  expect(calls('DELETE /consumer/cart/items').map(({ body }) => body)).toEqual([
    { merchant_product_id: 'rice--owino', cart_item_id: 'line' },
  ]);
  expect(add('Rice')).toBeEnabled();
});

it('takes no tap for the old number while the server still shows the cart as it was', async () => {
  const { answers, calls, container } = await showCards([rice]);
  // The server accepts the addition but still returns an empty cart: 0 is found where 1 is
  // expected, so the change ends as 'late' and the button stays disabled.
  await press('Add to cart: Rice');
  expect(add('Rice')).toBeDisabled();
  act(() => container.navigate('Cart'));
  await screen.findByText('Adding to your cart…');
  act(() => container.goBack());
  // From here on the server shows the addition. Nothing is pressed after this, so the card has to
  // catch up by itself, for which the longer timeout leaves room.
  answers[CART] = cartOf(line(1));
  await screen.findByLabelText('Quantity 1', {}, { timeout: 2000 });
  expect(calls(ADD)).toHaveLength(1);
});

const choices = { product_type: 'PHYSICAL', customization: { options: [{}] } };
/**
 * Below the 24000 on the card. With a minimum of 1 the campaign price holds for a single piece,
 * with 3 it does not.
 */
const campaign = (min_quantity: number) => ({ campaign_label: { min_quantity, campaign_price: '20000' } });

// Each row breaks one condition of `isGoodAsShown` and leaves the other answers as they are, so a
// failing row points at its own condition.
it.each<[string, Answers]>([
  ['costs something else', { [RICE]: ricePage({ price: '25000' }) }],
  ['is in a campaign now', { [RICE]: ricePage(campaign(1)) }],
  ['is sold out', { [RICE]: ricePage({ availability_status: 'UNAVAILABLE' }) }],
  ['is no longer sold there', { [RICE]: ricePage({ merchant_product_id: 'another' }) }],
  ['is a medicine', { [RICE]: ricePage({}, { health_detail: { preferred_questions: [] } }) }],
  ['comes with choices', { [TYPE]: choices }],
  ['comes in sizes', { [SIZES]: TWO_SIZES }],
  ['may come in sizes', { [SIZES]: refusal(503, 'Busy') }],
  ['can not join a meal', { [CART]: cartOf({ ...line(1), merchant_product_id: 'meal', isRestaurant: true }) }],
])('opens the page of a good that %s', async (_, answers) => {
  const { calls, container } = await showCards([rice], answers);
  await press('Add to cart: Rice');
  expect(container.getCurrentRoute()?.name).toBe('ProductDetail');
  // Opening the page is not enough: nothing may have been added on the way.
  expect(calls(ADD)).toEqual([]);
});

it('adds one more of the size that is in the cart', async () => {
  // Two sizes would lead a new customer of this good to its page. The line in the cart settles the
  // size, and as it has an id, the change is a PUT.
  const { calls } = await showCards([rice], { [SIZES]: TWO_SIZES, [CART]: cartOf(line(1)) });
  await press('Add one Rice');
  expect(calls('PUT /consumer/cart/items')).toHaveLength(1);
});

it('adds a good whose campaign asks for several pieces at its own price', async () => {
  // One piece is fewer than the 3 the campaign asks for, so the price still is the one on the
  // card.
  const { calls } = await showCards([rice], { [RICE]: ricePage(campaign(3)) });
  await press('Add to cart: Rice');
  expect(calls(ADD)).toHaveLength(1);
});

it('changes nothing more after a lost answer until the cart has been read', async () => {
  // Without an answer the good may or may not be in the cart, so a second tap could add it twice.
  const { answers, calls } = await showCards([rice], { [ADD]: noAnswer });
  await press('Add to cart: Rice');
  screen.getByText('Could not confirm the cart change. Check your cart before trying again.');
  expect(add('Rice')).toBeDisabled();
  // The lost request did go through. Reading the cart shows that, clears the note and needs no
  // second POST.
  answers[CART] = cartOf(line(1));
  await press('Check cart');
  screen.getByLabelText('Quantity 1');
  expect(screen.queryByRole('alert')).toBeNull();
  expect(calls(ADD)).toHaveLength(1);
});

it('tells why the server refused, and lets the customer try again', async () => {
  // A refusal is a clear outcome: nothing was added, so the button works again without a check of
  // the cart.
  await showCards([rice], { [ADD]: refusal(409, 'Only 2 are left.') });
  await press('Add to cart: Rice');
  screen.getByText('Only 2 are left.');
  expect(screen.queryByRole('button', { name: 'Check cart' })).toBeNull();
  expect(add('Rice')).toBeEnabled();
});

it('changes nothing when the cart is not what the card showed', async () => {
  const { answers, calls } = await showCards([rice]);
  // The card was drawn with 0 in the cart. The live read finds 4, ends as 'outdated' before any
  // write, and still puts the fresh cart on the card.
  answers[CART] = cartOf(line(4));
  await press('Add to cart: Rice');
  screen.getByText('Your cart changed. Check the quantity and try again.');
  screen.getByLabelText('Quantity 4');
  expect(calls(ADD)).toEqual([]);
});

it('makes one change of a cart at a time', async () => {
  // Replaced once the request goes out. Until the test calls it, the addition of rice stays open
  // and holds the lock.
  let answer: (value: null) => void = () => undefined;
  const { calls } = await showCards([rice, soap], {
    [ADD]: () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  });
  await press('Add to cart: Rice');
  await press('Add to cart: Soap');
  screen.getByText('Another cart change is in progress.');
  act(() => answer(null));
  await settle();
  // The tap on soap was dropped, not queued: nothing follows once the first change has ended.
  expect(calls(ADD)).toHaveLength(1);
});

it('tells the server at which price and to which cart a meal is added', async () => {
  // Passes every check of `isMealAsShown`: on sale, at the price of the card, and with nothing to
  // choose or to read first.
  const dish = { merchant_product_id: 'pilau', price: '12000', sold_out: false, menu_price_valid: true, options: [] };
  const kitchen = { merchant_id: 'kitchen', open_now: true, sections: [{ items: [dish] }] };
  const { calls, answers } = await showCards([pilau], { 'GET /consumer/restaurants/kitchen': kitchen }, 'EATS');
  await press('Add to cart: Pilau');
  // The price goes out as the number on the card, and the revision is that of the cart read just
  // before the write.
  expect(calls(ADD)[0]?.body).toEqual({
    merchant_product_id: 'pilau',
    quantity: 1,
    expected_food_unit_price: 12_000,
    food_cart_revision: { cart_id: 'cart', version: 3 },
  });
  answers['GET /consumer/restaurants/kitchen'] = { ...kitchen, open_now: false };
  await press('Add to cart: Pilau');
  expect(calls(ADD)).toHaveLength(1);
});

it('puts a second-hand thing into the basket, and keeps it on the device', async () => {
  // The POST answers with the whole basket, which goes straight to the card; unlike the cart, it
  // is not read again after the change.
  const { calls } = await showCards(
    [sofa],
    { 'POST /consumer/c2c/basket': { items: [{ listing_id: 'sofa' }] } },
    'MARKET',
  );
  await press('Add to basket: Sofa');
  expect(calls('POST /consumer/c2c/basket')[0]?.body).toEqual({ listingId: 'sofa' });
  screen.getByRole('button', { name: 'Remove one Sofa' });
  // Second-hand things are kept on the device, which the label says, and no answer for a save
  // request is needed.
  await press('Save Sofa on this device');
  screen.getByRole('button', { name: 'Remove saved Sofa on this device', selected: true });
});

it('saves a product unless another device has done so', async () => {
  const saved = { saved_items: [{ saved_item_id: 's1', product_id: 'rice' }] };
  const { answers, calls } = await showCards([rice], { 'POST /consumer/saved-items': noAnswer });
  // The save gets no answer, and the list read afterwards is still empty, so the button goes on
  // offering to save.
  await press('Save Rice');
  screen.getByText('Could not confirm Save.');
  // Now the server has the product, but the card has not read the list again and still says
  // 'Save'.
  answers['GET /consumer/saved-items'] = saved;
  fireEvent.press(screen.getByRole('button', { name: 'Save Rice' }));
  await settle();
  screen.getByRole('button', { name: 'Remove saved Rice' });
  // This one is the lost request. The second tap read the list first, found the product there and
  // sent nothing.
  expect(calls('POST /consumer/saved-items')).toHaveLength(1);
});
