/*
 * Drives the second-hand checkout through its rendered screen, with prepared answers in place of
 * the server. A test opens the screen with open, picks a destination, presses buttons, and then
 * checks the texts, the current route and the bodies of the requests sent. Many tests swap an
 * answer halfway, so the order of swaps and presses is part of what they check. Much of it is
 * about purchases whose answer is lost, refused or late: they must lead to one order, with the
 * same request sent again.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import type { UsedBasketLine } from '../../api/calls/usedBasket';
import { getDeliveryPin, setDeliveryPinAccount } from '../../session/savedDeliveryPins';
import { type Answers, lateAnswer, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const BASKET = 'GET /consumer/c2c/basket';
const POINTS = 'POST /consumer/c2c/checkout/pickup-points';
const QUOTE = 'POST /consumer/c2c/checkout/quote';
const ORDER = 'POST /consumer/c2c/checkout';

const line = (listing_id: string, more: Partial<UsedBasketLine> = {}): UsedBasketLine => ({
  listing_id,
  title: `Thing ${listing_id}`,
  price: 240_000,
  available: true,
  ...more,
});
const basket = (...items: UsedBasketLine[]) => ({ items });
/**
 * The delivery fee is fixed at 2,000 and the rest is the item: quote(242_000) gives an item_total
 * of 240,000 and the fingerprint "route-242000". A different total therefore also means a
 * different fingerprint.
 */
const quote = (total: number, more: object = {}) => ({
  parts: [{ items: [{ title: 'Phone' }], item_total: total - 2000, delivery_fee: 2000 }],
  total,
  routeFingerprint: `route-${total}`,
  ...more,
});

/**
 * Without a listingId the whole basket is on sale, with one only that thing. Entries in more
 * replace the defaults of the same key, because they are spread last.
 */
async function open(listingId?: string, more: Answers = {}) {
  // The caller gets this same object back. Changing an entry later changes what the next request
  // to that path is answered with, while the screen stays open.
  const answers: Answers = {
    [BASKET]: basket(line('a'), line('b')),
    [POINTS]: {
      town: 'Kampala',
      options: [{ station_id: 's1', name: 'Ntinda Point', address: 'Ntinda Road', town: 'Kampala' }],
      direct_delivery_enabled: true,
    },
    [QUOTE]: quote(242_000),
    [ORDER]: { order_id: 'o1', deliveryPin: '4821' },
    'GET /consumer/saved-locations': [
      { saved_location_id: 'home', label: 'Home', reverse_geocoded_text: 'Wandegeya' },
      { saved_location_id: 'shop', label: 'Shop', confidence: { level: 'NEEDS_REVIEW' } },
    ],
    ...more,
  };
  const opened = await openScreen('UsedCheckout', listingId ? { listingId } : undefined, answers);
  await settle();
  // A function, not a list: it reads the calls afresh, so a test sees the orders sent up to the
  // moment it asks.
  return { answers, ...opened, orders: () => opened.calls(ORDER).map(({ body }) => body) };
}

const button = (name: string) => screen.getByRole('button', { name });
const PAY = 'Continue to payment';
const RETRY = 'Check and retry purchase';

/**
 * Opens the drop-down and picks the first step towards a price: before a point is chosen, no quote
 * is requested. This works only for orders that aren't parts orders, since those show cards
 * instead.
 */
async function collectAt(name: RegExp) {
  await press('Where will you collect?');
  fireEvent.press(screen.getByText(name));
  await settle();
}
const isOrderOpen = ({ container }: Awaited<ReturnType<typeof open>>) =>
  container.getCurrentRoute()?.name === 'OrderDetail';

beforeEach(() => setDeliveryPinAccount('agent:m1:customer-1'));
// The connection state lives outside the screen, so a test that ends offline would otherwise hand
// that on to the next one.
afterEach(() => act(() => setOnline(true)));

it('buys one thing of the basket at the price on screen, once, and keeps its PIN', async () => {
  const shop = await open('a');
  screen.getByText('Buy this item');
  expect(screen.queryByText('Thing b')).toBeNull();
  // No pickup point is chosen yet, so the checkout has no offer and usePurchase gives no pay
  // function. The note about making an order depends on the same condition.
  expect(button(PAY)).toBeDisabled();
  expect(screen.queryByText(/^This makes the order\./)).toBeNull();
  await collectAt(/Ntinda Point/);
  screen.getByText(/^This makes the order\./);
  screen.getByText('Phone: UGX 240,000 · delivery UGX 2,000');
  screen.getByText('Total: UGX 242,000');
  fireEvent.press(button(PAY));
  // Pressed again straight after the first time, before the order is answered. Work is already
  // running by then, so this must not send a second order.
  fireEvent.press(button(PAY));
  await settle();
  // The same destination and listingIds go into the quote and the order, so what is bought is what
  // was priced. The order only adds the expected total as a string, the fingerprint of the quote
  // and a request id.
  const request = { deliveryMethod: 'PUDO', destinationStationId: 's1', listingIds: ['a'] };
  expect(shop.calls(QUOTE).map(({ body }) => body)).toEqual([request]);
  expect(shop.orders()).toEqual([
    {
      ...request,
      expectedTotal: '242000',
      routeFingerprint: 'route-242000',
      clientRequestId: expect.stringMatching(/^\d{13}-[0-9a-z]+-[0-9a-z]+-attempt$/),
    },
  ]);
  expect(shop.container.getCurrentRoute()).toMatchObject({ name: 'OrderDetail', params: { orderId: 'o1' } });
  expect(await getDeliveryPin('o1')).toBe('4821');
});

it('opens the page of an order that the server shows a moment later', async () => {
  const order = { order_id: 'o1', state: 'NEW', created_at: '2026-03-02T09:05:00Z', commerce_model: 'C2C' };
  // The first read of the order is refused, as if the server didn't know it yet.
  const shop = await open('a', { 'GET /consumer/orders/o1': () => refusal(404, 'No such order.') });
  await collectAt(/Ntinda Point/);
  await press(PAY);
  // Swapped only after the payment, so that the early read has already met the refusal. The page
  // is open by now and must recover without showing an error.
  shop.answers['GET /consumer/orders/o1'] = { order, lines: [], c2c_collection: [] };
  expect(isOrderOpen(shop)).toBe(true);
  // The next read comes after a pause, so this waits longer than the usual second.
  await waitFor(() => expect(screen.queryByLabelText('Loading the order')).toBeNull(), { timeout: 8000 });
  expect(screen.queryByText('Could not load this order')).toBeNull();
});

it('sends the same purchase again after a lost answer, also when the checkout was left meanwhile', async () => {
  const shop = await open('a', { [ORDER]: lateAnswer });
  await collectAt(/Ntinda Point/);
  await press(PAY);
  // The purchase is still held while its outcome is unknown, so isFree is false and neither the
  // basket nor the way of delivery may change.
  for (const name of [PAY, 'Remove: Thing a', 'Collect from PUDO']) expect(button(name)).toBeDisabled();

  // The thing has left the basket, so the order was made. Its answer holds the PIN, so the app asks for it again.
  shop.answers[BASKET] = basket();
  shop.answers[ORDER] = refusal(500, 'Marevo is busy.');
  await act(async () => shop.container.goBack());
  await act(async () => shop.container.navigate('UsedCheckout', { listingId: 'a' }));
  await settle();
  screen.getByText('This item is no longer in your basket');
  // Counted before the two presses on the retry button. More than one try shows that the app has
  // already sent the purchase again by itself.
  const tries = shop.orders().length;
  expect(tries).toBeGreaterThan(1);
  await press(RETRY);
  shop.answers[ORDER] = { order_id: 'o1' };
  await press(RETRY);
  expect(isOrderOpen(shop)).toBe(true);
  const [first, ...others] = shop.orders();
  // Each press adds one order: with tries at 2 there are 4 in all, so 3 follow the first. They
  // must equal it down to clientRequestId, because retry sends the held purchase and builds no new
  // one.
  expect(others).toEqual(Array(tries + 1).fill(first));
});

it.each([
  ['has left the basket', basket()],
  ['still lies there', basket(line('a', { available: false }))],
])(
  'leads from "Review prices again" to an order without an answer, with its PIN: what was bought %s',
  async (_, now) => {
    const shop = await open('a', { [ORDER]: lateAnswer });
    await collectAt(/Ntinda Point/);
    await press(PAY);
    // Without the basket the app can't tell whether the thing was bought, so the search ends
    // without a result. The purchase must stay held, since letting it go would allow a second
    // order.
    shop.answers[BASKET] = refusal(503, 'Marevo is busy.');
    await press('Review prices again');
    // Nobody knows yet whether there is an order, so the customer can still try again.
    screen.getByText('Could not check your order. Try again.');
    screen.getByRole('button', { name: RETRY });
    shop.answers[BASKET] = now;
    shop.answers[ORDER] = { order_id: 'o1', deliveryPin: '4821' };
    await press('Review prices again');
    expect(isOrderOpen(shop)).toBe(true);
    expect(await getDeliveryPin('o1')).toBe('4821');
    const [first, ...others] = shop.orders();
    // Two orders were sent in the whole test, and they are alike. The search that failed on the
    // basket sent none.
    expect(others).toEqual([first]);
  },
);

it('finds an order whose connection broke, also while its thing still seems to lie in the basket', async () => {
  // Switched on before the screen opens, so that the waits of the app and the timer below run on
  // one clock.
  jest.useFakeTimers({ advanceTimers: true });
  const shop = await open('a', { [ORDER]: noAnswer });
  await collectAt(/Ntinda Point/);
  await press(PAY);
  // Coming back online makes usePurchase look for the order by itself; no button is pressed here.
  act(() => setOnline(true));
  shop.answers[ORDER] = { order_id: 'o1', deliveryPin: '4821' };
  // The thing leaves the basket after 2 seconds. At 1 second the order must not be open yet, and
  // by 6 seconds a repeated look must have found it.
  setTimeout(() => Object.assign(shop.answers, { [BASKET]: basket() }), 2000);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(isOrderOpen(shop)).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  await settle();
  expect(isOrderOpen(shop)).toBe(true);
  expect(await getDeliveryPin('o1')).toBe('4821');
  jest.useRealTimers();
});

// In both cases the retry is refused with 403. After a 409 it is certain that no order exists, but
// after a 500 the later refusal says nothing about the first try, so the outcome stays unclear.
it.each([
  ['No order was created.', 409],
  // The first try may have made an order all the same.
  [/^Check whether your order was created/, 500],
])('says after a refusal what became of the order: %s', async (text, first) => {
  const shop = await open('a', {
    [ORDER]: refusal(first, 'Not now.'),
    'GET /consumer/c2c/listings/a': { title: 'Thing a' },
  });
  await collectAt(/Ntinda Point/);
  await press(PAY);
  shop.answers[ORDER] = refusal(403, 'You may not buy this.');
  await press(RETRY);
  screen.getByText('You may not buy this.');
  screen.getByText(text);
  await act(async () => shop.container.navigate('UsedListing', { listingId: 'a' }));
  await settle();
  // The same words must also stand on the page of the thing, outside the checkout.
  screen.getByText(text);
  await press('Open checkout');
  await press('Review prices again');
});

it('makes a new purchase only after the prices were reviewed', async () => {
  const shop = await open('a', { [ORDER]: refusal(409, 'The price has changed.') });
  await collectAt(/Ntinda Point/);
  await press(PAY);
  screen.getByText('The price has changed.');
  // The price is part of the key of the quote query. Going from 240,000 to 250,000 therefore asks
  // for a new quote, although the destination and the things are the same.
  shop.answers[BASKET] = basket(line('a', { price: 250_000, price_changed: true }));
  shop.answers[QUOTE] = quote(252_000);
  await press('Review prices again');
  // The search found no order, so the purchase was let go, and with it the whole card with its
  // retry button disappears.
  expect(screen.queryByRole('button', { name: RETRY })).toBeNull();
  screen.getByText('Price changed. Review the current price.');
  screen.getByText('Total: UGX 252,000');
  shop.answers[ORDER] = { order_id: 'o1' };
  await press(PAY);
  const [before, now] = shop.orders();
  expect(now.expectedTotal).toBe('252000');
  // A retry would keep the request id. A new one shows that this counts as a separate purchase at
  // the new price.
  expect(now.clientRequestId).not.toBe(before.clientRequestId);
});

it('shows no price for a pickup point that is no longer on offer', async () => {
  const { answers, queries } = await open('a');
  await collectAt(/Ntinda Point/);
  screen.getByText('Total: UGX 242,000');
  // The customer has moved the place of delivery to another town.
  answers[POINTS] = { town: 'Gulu', options: [{ station_id: 's2', name: 'Pece Point' }] };
  await act(() => queries.invalidateQueries({ queryKey: ['c2c-checkout-pickup-points'] }));
  await settle();
  screen.getByText(/Collect in/);
  expect(screen.queryByText(/^Total/)).toBeNull();
});

it('says of a thing that is gone that its own customer has ordered it, and not paid yet', async () => {
  const gone = { title: 'Phone', available: false };
  // Both things get the same answer, so only the customer's own purchase can make their pages
  // differ.
  const answers = { 'GET /consumer/c2c/listings/a': gone, 'GET /consumer/c2c/listings/b': gone };
  const shop = await open('a', answers);
  await collectAt(/Ntinda Point/);
  await press(PAY);
  const lookAt = async (listingId: string) => {
    await act(async () => shop.container.goBack());
    await act(async () => shop.container.navigate('UsedListing', { listingId }));
    await settle();
    screen.getByText('This item is no longer available.');
  };
  await lookAt('b');
  expect(screen.queryByText('It is not paid yet. Open it to pay.')).toBeNull();
  await lookAt('a');
  screen.getByText('It is not paid yet. Open it to pay.');
  await press('See my order');
  expect(shop.container.getCurrentRoute()).toMatchObject({ name: 'OrderDetail', params: { orderId: 'o1' } });
});

it('leads to an order that was made after its checkout had been left', async () => {
  // Takes the resolve function once the order is requested, so the test decides when the server
  // answers.
  let answer: (result: object) => void = () => undefined;
  const shop = await open('a', {
    [ORDER]: () => new Promise((resolve) => (answer = resolve)),
    'GET /consumer/c2c/listings/a': { title: 'Thing a' },
  });
  await collectAt(/Ntinda Point/);
  await press(PAY);
  await act(async () => shop.container.goBack());
  await act(async () => shop.container.navigate('UsedListing', { listingId: 'a' }));
  await settle();
  screen.getByText('Your order is still being sent.');
  await act(async () => answer({ order_id: 'o7' }));
  await settle();
  // The checkout is no longer in front, so the order is only noted and the customer is not pulled
  // away from the current page.
  expect(isOrderOpen(shop)).toBe(false);
  await press('See my order');
  expect(shop.container.getCurrentRoute()).toMatchObject({ name: 'OrderDetail', params: { orderId: 'o7' } });
});

it('asks for no price before everything in the basket can be bought', async () => {
  const shop = await open(undefined, { [BASKET]: basket(line('a'), line('b', { available: false })) });
  screen.getByText('No longer available');
  // One thing that can't be bought keeps the whole basket from being ready, so not even the pickup
  // points are requested.
  expect(shop.calls(POINTS)).toEqual([]);
  // The answer is lost, but the thing is gone.
  shop.answers['DELETE /consumer/c2c/basket/b'] = () => {
    shop.answers[BASKET] = basket(line('a'));
    return lateAnswer();
  };
  await press('Remove: Thing b');
  await collectAt(/Ntinda Point/);
  screen.getByText('Total: UGX 242,000');

  shop.answers[BASKET] = basket();
  shop.answers['DELETE /consumer/c2c/basket/a'] = basket();
  await press('Remove: Thing a');
  screen.getByText('Your basket is empty');
  await press('Keep shopping');
  expect(shop.container.getCurrentRoute()?.name).toBe('Used');
});

it('names what else waits in the basket, and what must leave it before it can be paid', async () => {
  await open('a', { [BASKET]: basket(line('a'), line('b', { available: false }), line('c')) });
  // Three things lie in the basket and one is being bought, which leaves two others.
  screen.getByText('2 more items in your basket. Here you buy only this one.');
  await press('My basket');
  expect(button(PAY)).toBeDisabled();
  screen.getByText("To go on, remove what can't be bought any more: Thing b");
});

it('brings things to a saved place that stands right on the map', async () => {
  // With payment_enabled false the price is still shown, but the checkout makes no offer, so the
  // payment button stays disabled.
  const shop = await open('a', { [QUOTE]: quote(245_000, { payment_enabled: false }) });
  await press('Deliver to my location (same city)');
  screen.getByText('Check "Shop" on the map under "My places" first.');
  await press('Delivery location');
  // The text has to match as a whole, so the hint that mentions "Shop" inside a longer sentence
  // doesn't count here.
  expect(screen.queryByText('Shop')).toBeNull();
  fireEvent.press(screen.getByText('Home'));
  await settle();
  expect(shop.calls(QUOTE)[0]?.body).toMatchObject({ deliveryMethod: 'DIRECT', destinationSavedLocationId: 'home' });
  screen.getByText('Wandegeya');
  screen.getByText('Total: UGX 245,000');
  expect(button(PAY)).toBeDisabled();
});

it('follows "Deliver here" under "My places", also to a town that only has pickup points', async () => {
  // The delivery location as the server reports it, with the given place as the active one.
  const deliverTo = (id: string) => ({ active: { saved_location_id: id, label: id }, basis: 'SAVED_LOCATION' });
  const places = ['home', 'work', 'village'].map((id) => ({ saved_location_id: id, label: id }));
  const shop = await open('a', {
    'GET /consumer/saved-locations': places,
    'GET /consumer/delivery-location': deliverTo('home'),
  });
  await press('Deliver to my location (same city)');
  const deliverHere = async (id: string) => {
    await press('My places');
    shop.answers['PUT /consumer/delivery-location'] = deliverTo(id);
    fireEvent.press(within(screen.getByTestId(`saved-location-${id}`)).getByText('Deliver here'));
    await settle();
    await act(async () => shop.container.goBack());
    await settle();
  };
  await deliverHere('work');
  await press('Delivery location');
  fireEvent.press(screen.getByText('home'));
  await settle();
  await deliverHere('village');
  await deliverHere('work');
  const brought = shop.calls(QUOTE).map(({ body }) => body.destinationSavedLocationId);
  // The first home is taken from the delivery location, work follows from "Deliver here", and the
  // second home is picked by hand. After that, village and work each replace the choice made by
  // hand, because the delivery location has changed since.
  expect(brought).toEqual(['home', 'work', 'home', 'village', 'work']);

  // Gulu offers no direct delivery. The method falls back to PUDO although the customer had chosen
  // delivery, and a pickup point must be picked before there is a new price.
  shop.answers[POINTS] = { town: 'Gulu', options: [{ station_id: 's2', name: 'Gulu Point' }] };
  await deliverHere('village');
  await collectAt(/Gulu Point/);
  expect(shop.calls(QUOTE).at(-1)?.body).toMatchObject({ destinationStationId: 's2' });
  expect(screen.queryByText('Deliver to my location (same city)')).toBeNull();
});

// Both towns answer without an error; only the number of options decides which sentence appears.
// The way to the saved places is there in both cases.
it.each([
  ['has no pickup point', 'There is no pickup point here yet. Choose a place in another town.', []],
  [
    'is not the right one',
    'To collect in another town, choose a place there.',
    [{ station_id: 's3', name: 'Lira Point' }],
  ],
])('leads on to the places where the chosen town %s', async (_, text, options) => {
  const { container } = await open('a', { [POINTS]: { town: 'Lira', options } });
  screen.getByText(text);
  await press('My places');
  expect(container.getCurrentRoute()?.name).toBe('SavedLocations');
});

it('shows where vehicle parts can be collected as buttons, and what their sellers state', async () => {
  const compatibility = {
    evidence: 'SELLER_DECLARED',
    fit_verified: false,
    profile: { mode: 'VEHICLE', primary_fields: ['part_number'] },
    facts: { part_number: 'D2118-02' },
  };
  // Having motors_purchase at all makes this a parts order, which changes the title, the payment
  // button and the way to choose a point.
  await open('a', { [BASKET]: basket(line('a', { condition: 'OPEN_BOX', motors_purchase: { compatibility } })) });
  for (const text of ['Buy this part', 'Box opened', 'Part number: D2118-02']) screen.getByText(text);
  // A card is pressed directly, with no list to open first. Its label joins name and address with
  // a dot.
  await press('Ntinda Point · Ntinda Road');
  expect(button('Continue to pay')).toBeEnabled();
});

it('keeps the basket on screen without a connection, and sells nothing', async () => {
  const shop = await open('a');
  await collectAt(/Ntinda Point/);
  // A basket read from now on would fail, so what stays on screen comes from the answer received
  // before.
  shop.answers[BASKET] = noAnswer;
  await act(async () => setOnline(false));
  screen.getByText('Connect to the internet to continue.');
  screen.getByText('Thing a');
  for (const name of [PAY, 'Remove: Thing a']) expect(button(name)).toBeDisabled();
});
