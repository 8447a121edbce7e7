/*
 * Drives the cart page against a fake server and checks both what is drawn and which requests went
 * out, in which order. openCart keeps the server's cart in a closure that the PUT answer alters
 * and the GET answer reads; tests replace entries of the returned answers to make later requests
 * fail, hang or bring another cart. Stepper taps are sent after a delay, so a test either waits
 * with pause or does something that sends them early. The state behind orderWork belongs to a
 * customer and outlasts a single test, so what one test puts there has to be undone for the next.
 */
import { paymentWork } from '@marevo/ui/writes';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { AppState, StyleSheet } from 'react-native';
import type { CartItem } from '../api/calls/cart';
import { setAuthToken } from '../api/clientSession';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../testing/openScreen';
import { addOffer } from './changes/addOffer';
import { cartWork } from './changes/CartWork';
import { orderWork } from './placed/OrderWork';

/**
 * The id doubles as the product name, and the offer's id is derived from it: 'Rice' gives
 * 'offer-Rice'. Lines share shop s1 unless told otherwise, and the overrides come last so that
 * they win.
 */
const item = (id: string, more: Partial<CartItem> = {}): CartItem => ({
  cart_item_id: id,
  merchant_product_id: `offer-${id}`,
  merchantId: 's1',
  merchantBusinessName: 'Owino Traders',
  productName: id,
  quantity: 1,
  price_at_add: '24000.00',
  ...more,
});

const PUT = 'PUT /consumer/cart/items';

/** A server that keeps a cart. */
async function openCart(items: CartItem[], given: Answers = {}, options?: { assisted: boolean }) {
  // One object is changed in place, so the GET answer, being a function, gives the state at the
  // time of the request.
  const cart = { cart: { cart_id: 'c1', version: 1, status: 'OPEN' }, items };
  const change = ({ body }: { body: CartItem }) => {
    // Merges the sent body over the matching line, so a PUT carries the new quantity itself and
    // not a difference. An unknown id changes no line, yet the version still goes up.
    cart.items = cart.items.map((one) => (one.cart_item_id === body.cart_item_id ? { ...one, ...body } : one));
    cart.cart = { ...cart.cart, version: cart.cart.version + 1 };
    return {};
  };
  // What the test gives is spread last and replaces the default answers. The tests also assign to
  // this object after the page is open, so it has to be handed on as it is and not copied for
  // them.
  const answers: Answers = { 'GET /consumer/cart': () => cart, [PUT]: change, ...given };
  const shop = await openScreen('Cart', undefined, answers, options);
  await screen.findByTestId('cart-summary');
  return { ...shop, answers, change };
}

const quantity = (id: string) => screen.getByTestId(`cart-item-qty-${id}`);
const plus = (id: string) =>
  fireEvent.press(within(screen.getByTestId(`cart-item-${id}`)).getByLabelText('Increase quantity'));
const minus = (id: string) =>
  fireEvent.press(within(screen.getByTestId(`cart-item-${id}`)).getByLabelText('Decrease quantity'));
/** Waits until the taps on a stepper have gone out. */
const pause = async () => {
  // Real time, not fake timers. 450 ms is longer than the delay after a tap on plus, but shorter
  // than the one after a tap on minus, as the test of calm taps shows.
  await act(async () => void (await new Promise((resolve) => setTimeout(resolve, 450))));
  await settle();
};

/** Opens another page and comes back, so long after a failure that the user has read it. */
async function visitAnotherPage(container: Awaited<ReturnType<typeof openCart>>['container']) {
  // The clock stands three seconds ahead just while the cart is being left, and is restored before
  // coming back. The argument still reads the real time, since a fresh spy calls through.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3000);
  act(() => container.navigate('ProductRequests', {}));
  clock.mockRestore();
  act(() => container.goBack());
  await settle();
  screen.getByTestId('cart-summary');
}

it('counts each tap at once and sends quick ones as one change', async () => {
  const { calls } = await openCart([item('Rice'), item('Beans', { merchantId: 's2' })]);
  plus('Rice');
  plus('Rice');
  // Checked before any pause, so the number comes from the taps and not from the server. The total
  // follows it: 3 × 24,000 for rice and 24,000 for beans make 96,000.
  expect(quantity('Rice')).toHaveTextContent('3');
  expect(screen.getByTestId('cart-total')).toHaveTextContent('UGX 96,000');
  expect(screen.getByTestId('cart-checkout')).toBeDisabled();
  screen.getByText('Updating your cart…');
  await pause();
  // Two taps from 1 make a single request that names the end result, 3.
  expect(calls(PUT).map(({ body }) => body)).toEqual([
    { merchant_product_id: 'offer-Rice', cart_item_id: 'Rice', quantity: 3 },
  ]);
  expect(screen.getByTestId('cart-checkout')).toBeEnabled();
  expect(screen.queryByText('Updating your cart…')).toBeNull();
  // The two lines come from shops s1 and s2, and the label stands once for each.
  expect(screen.getAllByText('Delivered separately')).toHaveLength(2);
});

it('keeps each shop where it was seen, also when its first thing is taken out', async () => {
  // Sugar and Rice share shop s1, with Beans of s2 between them. Once Sugar is gone, Beans is the
  // first line, so grouping afresh by line order would put s2 on top.
  const { answers, queries } = await openCart([item('Sugar'), item('Beans', { merchantId: 's2' }), item('Rice')]);
  const shops = () => screen.getAllByTestId(/^cart-merchant-/).map(({ props }) => props.testID);
  expect(shops()).toEqual(['cart-merchant-s1', 'cart-merchant-s2']);
  answers['GET /consumer/cart'] = { items: [item('Beans', { merchantId: 's2' }), item('Rice')] };
  await act(() => queries.invalidateQueries({ queryKey: ['cart'] }));
  await settle();
  expect(screen.queryByText('Sugar')).toBeNull();
  expect(shops()).toEqual(['cart-merchant-s1', 'cart-merchant-s2']);
});

it('lowers a quantity by calm taps in one change, and at once for whoever reaches for the checkout', async () => {
  const { calls } = await openCart([item('Rice', { quantity: 5 })]);
  minus('Rice');
  await pause();
  minus('Rice');
  await pause();
  // Both taps have had their 450 ms and nothing has gone out: lowering waits longer than raising,
  // which leaves time for slow taps to be gathered.
  expect(calls(PUT)).toHaveLength(0);
  // The closed button itself takes no touch.
  const around = screen.getByTestId('cart-checkout').parent as Parameters<typeof fireEvent>[0];
  // Reaching for the checkout has to send the waiting change without further delay, so the touch
  // is caught by the element around the disabled button. The one request carries 5 − 2 = 3.
  fireEvent(around, 'startShouldSetResponderCapture');
  await settle();
  expect(calls(PUT).map(({ body }) => body.quantity)).toEqual([3]);
  expect(screen.getByTestId('cart-checkout')).toBeEnabled();
});

it('sends the last tap as soon as the app is left, after the one that is on its way', async () => {
  // Holds the resolver of the latest PUT, so the test decides when the server answers.
  let answer: (given: object) => void = () => undefined;
  const { calls } = await openCart([item('Rice', { quantity: 3 })], {
    [PUT]: () => new Promise((resolve) => (answer = resolve)),
  });
  const sent = () => calls(PUT).map(({ body }) => body.quantity);
  const lowerAndLeave = async () => {
    minus('Rice');
    act(() => {
      // Calls the registered listeners directly, which relies on AppState.addEventListener being a
      // mock in the test setup. The event name in the first place is skipped.
      for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) tell('background');
    });
    await settle();
  };
  await lowerAndLeave();
  await lowerAndLeave();
  // The second tap has to wait although the app is in the background: sent side by side, 2 and 1
  // could reach the server in the wrong order and leave 2.
  expect(sent()).toEqual([2]);
  act(() => answer({}));
  await settle();
  expect(sent()).toEqual([2, 1]);
});

it('keeps the notice of what has sold out where it stands while the cart is changed', async () => {
  // Builds the server's answer about stock. With needs_review false the notice has to go, even
  // though the item list is the same.
  const check = (needs_review: boolean) => ({
    needs_review,
    summary: { unavailable: 1 },
    items: [{ key: 'a', product_name: 'Rice', blocks_checkout: true, available_quantity: 1 }],
  });
  const { answers } = await openCart([item('Rice', { quantity: 3 })], {
    'GET /consumer/cart/availability': check(true),
  });
  // Cart draws the availability notice only while wasRefused is set, so the test sets it by hand
  // instead of placing an order.
  act(() => orderWork('customer-1').set({ wasRefused: true }));
  await settle();
  const notice = screen.getByText(/^Only 1 available/);
  // The first answer never comes and the second is a failure. Each tap raises the cart's version
  // and with it the notice's cartKey, so a new check starts both times.
  for (const answer of [new Promise(() => undefined), refusal(503, 'Busy')]) {
    answers['GET /consumer/cart/availability'] = () => answer;
    plus('Rice');
    await pause();
    // toBe compares the element itself: a notice that was taken away and drawn again with the same
    // words would fail here.
    expect(screen.getByText(/^Only 1 available/)).toBe(notice);
  }
  answers['GET /consumer/cart/availability'] = check(false);
  plus('Rice');
  await pause();
  expect(screen.queryByText(/^Only 1 available/)).toBeNull();
  // The mark belongs to the customer and not to this screen, so it would otherwise show the notice
  // in later tests.
  act(() => orderWork('customer-1').set({ wasRefused: false }));
});

it('shows what the server holds after a refusal, and looks after a lost answer', async () => {
  // A 409 is a definite no: the server's cart was not touched, so the tapped 2 falls back to 1 and
  // the reason is shown.
  const refused = { [PUT]: () => refusal(409, 'Only 1 of Rice is left.') };
  const { answers, change } = await openCart([item('Rice')], refused);
  plus('Rice');
  await pause();
  screen.getByText('Only 1 of Rice is left.');
  expect(quantity('Rice')).toHaveTextContent('1');

  answers[PUT] = () => refusal(409, '');
  plus('Rice');
  await pause();
  screen.getByText('Could not update that item. Your cart has not changed.');

  // The server makes the change, but its answer is lost. Reading the cart again finds the wanted
  // 2, so there is nothing left to tell the user.
  answers[PUT] = (sent: { body: CartItem }) => {
    change(sent);
    return noAnswer();
  };
  plus('Rice');
  await pause();
  expect(quantity('Rice')).toHaveTextContent('2');
  expect(screen.queryByRole('alert')).toBeNull();

  // This time the change is lost too. The tap asked for 3 and the cart still holds 2, so the
  // outcome counts as unconfirmed.
  answers[PUT] = noAnswer;
  plus('Rice');
  await pause();
  screen.getByText('We could not confirm this change. Check your cart before continuing.');
  expect(quantity('Rice')).toHaveTextContent('2');

  answers[PUT] = () => refusal(409, 'Only 2 of Rice are left.');
  plus('Rice');
  await pause();
  // A clear refusal does not settle the earlier doubt, so both are told together until the user
  // has the cart checked.
  screen.getByText(/^Only 2 of Rice are left. We could not confirm an earlier change/);
  await press('Check my cart');
  expect(screen.queryByRole('alert')).toBeNull();
});

it('shows the cart as it is by now when somebody else has taken the line out', async () => {
  const { answers } = await openCart([item('Rice'), item('Beans')]);
  // The line vanishes from the server's cart in the same moment as the refusal, so the page can
  // learn of it only by reading the cart again.
  answers[PUT] = () => {
    answers['GET /consumer/cart'] = { cart: { cart_id: 'c1', version: 2, status: 'OPEN' }, items: [item('Beans')] };
    return refusal(404, 'This item is no longer in the cart.');
  };
  plus('Rice');
  await pause();
  screen.getByText('This item is no longer in the cart.');
  expect(screen.queryByTestId('cart-item-Rice')).toBeNull();
});

it('locks food after a doubtful change until the cart was read', async () => {
  const meals = [item('Pilau', { isRestaurant: true }), item('Soda', { isRestaurant: true })];
  // Unlike a 409, a 500 leaves open whether the change was made.
  await openCart(meals, { [PUT]: () => refusal(500, 'Busy') });
  screen.getByText('Choose delivery or collection · 2 meals');
  plus('Pilau');
  await pause();
  screen.getByText('We could not confirm this change. Check your cart before continuing.');
  expect(screen.getByTestId('cart-checkout')).toBeDisabled();
  // Soda was not tapped, yet it is locked as well: for meals the doubt covers the whole cart and
  // not just the line.
  expect(screen.getByTestId('cart-remove-Soda')).toBeDisabled();
  await press('Check my cart');
  expect(screen.getByTestId('cart-checkout')).toBeEnabled();
});

it('takes further taps on a meal while an earlier one is on its way', async () => {
  let answer = () => {};
  // The server applies the first change only when answer is called, so the cart it holds stays at
  // 1 during the next two taps.
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const { calls, change } = await openCart([item('Pilau', { isRestaurant: true })], {
    [PUT]: (sent: { body: CartItem }) => late.then(() => change(sent)),
  });
  plus('Pilau');
  await pause();
  plus('Pilau');
  plus('Pilau');
  answer();
  await pause();
  // The first tap sends 2. The two that follow wait for its answer and go out together as 4, so 3
  // is never sent.
  expect(calls(PUT).map(({ body }) => body.quantity)).toEqual([2, 4]);
  expect(quantity('Pilau')).toHaveTextContent('4');
  expect(screen.getByTestId('cart-checkout')).toBeEnabled();
});

it('orders no food while other goods are in the cart', async () => {
  const pilau = item('Pilau', { isRestaurant: true, foodPhotoUrl: '/pilau.jpg' });
  await openCart([pilau, item('Rice', { productPhotoUrl: '/rice.jpg' })]);
  // Hidden elements are searched too, since a placeholder kept out of the accessibility tree would
  // otherwise go unnoticed.
  expect(screen.queryByText('No food photo', { includeHiddenElements: true })).toBeNull();
  screen.getByText('Your cart has items from different stores. Remove the other items before ordering food.');
  screen.getByText('Choose delivery or collection · 1 meal');
  expect(screen.getByTestId('cart-checkout')).toBeDisabled();
  // Removing the other goods is the way out of this state, so that button has to stay open while
  // the checkout is closed.
  expect(screen.getByTestId('cart-remove-Rice')).toBeEnabled();
});

it('changes building materials by a typed number, made to the cart on screen', async () => {
  const cement = item('Cement', { build_purchase: { pack: { quantity: 50, unit: 'KG' } } });
  const { calls } = await openCart([cement]);
  await press('1 item · Change');
  // An open quantity editor blocks the checkout, as the number on the way would otherwise be
  // missing from the order.
  expect(screen.getByTestId('cart-checkout')).toBeDisabled();
  within(screen.getByTestId('cart-summary')).getByText('Update or cancel your quantity change before continuing.');
  fireEvent.changeText(screen.getByLabelText('Number of items'), '12a');
  screen.getByText('Enter a whole number from 1 to 999.');
  // A ready-made amount is sent with this one press. 25 packs of 50 kg give the 1,250 kg below.
  await press('25 items');
  screen.getByText('Total contents: 1,250 kg');
  // The request names the cart and version that were on screen, here c1 at version 1, so the
  // server can tell which state the change was meant for.
  expect(calls(PUT)[0]?.body).toMatchObject({ quantity: 25, cart_revision: { cart_id: 'c1', version: 1 } });
  expect(screen.queryByLabelText('Number of items')).toBeNull();
});

it('finds no fault with a number that the cart holds already, though so many can no longer be typed', async () => {
  // 1997 lies above the limit of 999 but is already in the cart, so the editor opens without
  // complaint. The limit applies once another number is typed, such as 2000.
  await openCart([item('Brick', { quantity: 1997, build_purchase: { pack: null } })]);
  await press('1997 items · Change');
  expect(screen.queryByText(/^Enter a whole number/)).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Number of items'), '2000');
  screen.getByText('Enter a whole number from 1 to 999.');
});

it('says why building materials were not changed, and stays open unless the cart can not be read', async () => {
  const cement = item('Cement', { build_purchase: { pack: null } });
  const { answers } = await openCart([cement], { [PUT]: () => refusal(409, 'Only 40 of Cement are left.') });
  // Can be run twice because the refusal leaves the quantity at 1, which brings the "1 item"
  // button back.
  const changeTo50 = async () => {
    await press('1 item · Change');
    await press('50 items');
    screen.getByText('Only 40 of Cement are left.');
  };
  await changeTo50();
  screen.getByText('1 item · Change');
  expect(screen.queryByRole('button', { name: 'Check my cart' })).toBeNull();
  expect(screen.getByTestId('cart-checkout')).toBeEnabled();

  // The refusal is the same as before, but now the cart can not be read after it. What it holds is
  // then unknown, so the line is locked and the user is offered another check.
  answers['GET /consumer/cart'] = refusal(500, 'Busy');
  await changeTo50();
  expect(screen.getByTestId('cart-remove-Cement')).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Check my cart' })).toBeEnabled();
});

it.each([{ isRestaurant: true }, {}])(
  'still says what was refused after a change that was tapped before: %j',
  async (kind) => {
    const { answers, change } = await openCart([item('Pilau', kind), item('Soda', kind)]);
    // Accepts Soda and refuses Pilau, so one success and one refusal come from taps made in a row.
    answers[PUT] = (sent: { body: CartItem }) =>
      sent.body.cart_item_id === 'Soda' ? change(sent) : refusal(409, 'Only 1 of Pilau is left.');
    plus('Pilau');
    plus('Soda');
    await pause();
    expect([quantity('Pilau'), quantity('Soda')].map(({ props }) => props.children)).toEqual([1, 2]);
    // Soda's success comes from a tap made before the refusal was shown, so it must not wipe the
    // message away. The next tap on Soda does.
    screen.getByText('Only 1 of Pilau is left.');
    plus('Soda');
    await pause();
    expect(screen.queryByText('Only 1 of Pilau is left.')).toBeNull();
  },
);

it('sends only the removal when a line is taken away right after a tap on its stepper', async () => {
  const remove = 'DELETE /consumer/cart/items';
  const { calls } = await openCart([item('Rice', { quantity: 2 }), item('Soap')], { [remove]: {} });
  minus('Rice');
  await press('Remove Rice');
  await pause();
  // The tap would have sent quantity 1 for a line that is being removed. The full pause shows that
  // it was dropped and not merely delayed.
  expect([calls(PUT), calls(remove)].map(({ length }) => length)).toEqual([0, 1]);
});

it('opens the way to the checkout when the line whose quantity is typed is removed', async () => {
  const build = { build_purchase: { pack: null } };
  const left = { cart: { cart_id: 'c1', version: 2, status: 'OPEN' }, items: [item('Hammer', build)] };
  const { answers } = await openCart([item('Cement', build), item('Hammer', build)]);
  // The answer to the next read is swapped only when the removal arrives, as on a real server.
  answers['DELETE /consumer/cart/items'] = () => {
    answers['GET /consumer/cart'] = left;
  };
  // Opens the editor, which closes the checkout. It has to be forgotten along with its line, or
  // the checkout would stay closed with no editor left to finish.
  fireEvent.press(screen.getByTestId('cart-item-qty-Cement'));
  fireEvent.press(screen.getByTestId('cart-remove-Cement'));
  await settle();
  expect(screen.queryByTestId('cart-item-Cement')).toBeNull();
  expect(screen.getByTestId('cart-checkout')).toBeEnabled();
});

type Shop = Awaited<ReturnType<typeof openCart>>;
const ACCEPT = 'POST /consumer/product-request-offers/o1/accept';
const ADD = 'POST /consumer/cart/items';
const ASK = 'POST /consumer/assistant/turn';
const offer = { offer_id: 'o1', merchant_name: 'Kasozi', price: 90000, status: 'SUBMITTED', can_accept: true };
const pilau = { merchant_product_id: 'Pilau', name: 'Pilau', price: '12000', menu_price_valid: true, options: [] };
/**
 * Answers for the pages outside the cart. The menu is a function so that checked_at is the time of
 * the request and not the time at which the tests were loaded.
 */
const ELSEWHERE: Answers = {
  [ADD]: {},
  [ACCEPT]: {},
  [ASK]: { messages: [] },
  'GET /consumer/product-requests': {
    requests: [{ request_id: 'r1', product_name: 'Fan', status: 'OFFERS_AVAILABLE', offers: [offer] }],
  },
  'GET /consumer/restaurants/kitchen': () => ({
    merchant_id: 'kitchen',
    open_now: true,
    checked_at: new Date().toISOString(),
    sections: [{ menu_section_id: null, name: 'Food', items: [pilau] }],
  }),
};

/**
 * These pages load their content first, so the button has to be waited for before it is pressed.
 */
const pressOnceThere = async (name: string) => {
  await screen.findByRole('button', { name });
  await press(name);
};

it.each([
  [
    'an offer',
    ADD,
    ({ queries }: Shop) => act(async () => void addOffer(queries, { merchant_product_id: 'Rice', quantity: 1 })),
  ],
  [
    'what a shop offers for a request',
    ACCEPT,
    async ({ container }: Shop) => {
      act(() => container.navigate('ProductRequests', {}));
      await pressOnceThere('Accept and go to cart');
    },
  ],
  [
    'a meal',
    ADD,
    async ({ container }: Shop) => {
      act(() => container.navigate('RestaurantMenu', { storeRef: 'kitchen' }));
      await pressOnceThere('Choose food');
      await press(/^Add food/);
    },
  ],
  [
    'what is asked of the assistant',
    ASK,
    async ({ container }: Shop) => {
      act(() => container.navigate('Assistant'));
      fireEvent.changeText(
        await screen.findByLabelText('Message Marevo AI', {}, { timeout: 30_000 }),
        'Add 2 kg of rice',
      );
      await press('Send');
    },
  ],
])('adds %s only after what was tapped before, which would undo it', async (_, add, addElsewhere) => {
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // The stepper's change is held open, which makes it visible whether the addition waits for it.
  const shop = await openCart([item('Rice')], { ...ELSEWHERE, [PUT]: () => late }, { assisted: false });
  const sent = () => [shop.calls(PUT), shop.calls(add)].map(({ length }) => length);
  plus('Rice');
  await addElsewhere(shop);
  await settle();
  // The tap has gone out and the addition is waiting. Once the first is answered, the addition
  // follows and the counts become 1 and 1.
  expect(sent()).toEqual([1, 0]);
  answer();
  await settle();
  expect(sent()).toEqual([1, 1]);
});

it('tells of a refusal until its user has gone on to another page, which may change the cart', async () => {
  const refused = { ...ELSEWHERE, [PUT]: () => refusal(409, 'Only 1 of Rice is left.') };
  const { container } = await openCart([item('Rice')], refused, { assisted: false });
  plus('Rice');
  await pause();
  screen.getByText('Only 1 of Rice is left.');
  await visitAnotherPage(container);
  expect(screen.queryByText('Only 1 of Rice is left.')).toBeNull();
});

it('holds up only the order while the assistant answers', async () => {
  const { calls, queries } = await openCart([item('Rice')], { [ADD]: {} });
  // Stands in for a question whose answer never comes. The addition below still has to get
  // through, while the checkout stays closed.
  act(() => void cartWork(queries).add(() => new Promise(() => undefined), { action: 'ask' }));
  await act(() => addOffer(queries, { merchant_product_id: 'offer-Soap', quantity: 1 }));
  await settle();
  expect(calls(ADD)).toHaveLength(1);
  screen.getByText('Marevo AI is still answering…');
  expect(screen.getByTestId('cart-checkout')).toBeDisabled();
});

it('sends nothing for the next customer that was tapped for this one', async () => {
  const { calls } = await openCart([item('Rice')], {}, { assisted: false });
  plus('Rice');
  // The customer changes while the tap is still waiting for its delay. Sending it now would change
  // the cart of customer-2.
  setAuthToken('next-token', 'customer-2');
  await pause();
  expect(calls(PUT)).toEqual([]);
});

it('announces above the lines only an order that nobody has seen: others come and go by themselves', async () => {
  await openCart([item('Rice')], {
    'GET /consumer/orders': [{ order_id: 'left', state: 'NEW', created_at: '2026-03-02T09:05:00Z' }],
    'GET /consumer/orders/left/payment': { order_id: 'left', paid: false, amount_due: '24000', attempts: [] },
  });
  await settle();
  act(() => orderWork('customer-1').follow({ orderId: 'new' }));
  // getAllByText gives the texts in page order, so the list shows what stands above "Summary" (the
  // order just followed) and what stands below it (the order read from the server).
  const texts = screen.getAllByText(/was placed\.$|^Summary$|^It is not paid yet/).map(({ children }) => children[0]);
  expect(texts).toEqual([
    'Order #NEW was placed.',
    'Summary',
    'Order #LEFT was placed.',
    'It is not paid yet. Open it to pay.',
  ]);
  // Neither is paid, so neither is good news yet.
  const colours = screen.getAllByText(/was placed\.$/).map(({ props }) => StyleSheet.flatten(props.style).color);
  expect(colours[0]).toBe(colours[1]);
});

it('offers no goods again that were ordered, also where the server still names their cart', async () => {
  // The status decides here: the item list still holds Rice, but a cart marked ORDERED has to be
  // drawn as empty.
  const cart = { cart_id: 'c1', version: 2, status: 'ORDERED' };
  await openScreen('Cart', undefined, { 'GET /consumer/cart': { cart, items: [item('Rice')] } });
  screen.getByText('Your cart is empty.');
});

it.each([
  ['an empty cart', []],
  ['a cart with goods', [item('Rice')]],
  ['a cart with meals', [item('Pilau', { isRestaurant: true })]],
])('leads from %s to the second-hand things that wait in their own basket', async (_, items) => {
  // Three things are in the basket, but the sold one is not available, so the link counts 2.
  const basket = { items: [{ listing_id: 'bed' }, { listing_id: 'table' }, { listing_id: 'sold', available: false }] };
  const answers = { 'GET /consumer/cart': { items }, 'GET /consumer/c2c/basket': basket };
  const { container } = await openScreen('Cart', undefined, answers);
  await press('My basket: 2 second-hand items');
  expect(container.getCurrentRoute()?.name).toBe('UsedCheckout');
});

it('leads to the order that the customer has made of the cart on her own phone', async () => {
  const { answers, queries } = await openCart([item('Rice')], { 'GET /consumer/orders': [] });
  // Changes the same object that the page is served from: the cart is gone and an order has
  // appeared, without a tap on this device.
  Object.assign(answers, {
    'GET /consumer/cart': { cart: null, items: [] },
    'GET /consumer/orders': [{ order_id: 'hers', state: 'NEW', created_at: '2026-03-02T09:05:00Z' }],
    'GET /consumer/orders/hers/payment': { order_id: 'hers', paid: false, amount_due: '24000', attempts: [] },
  });
  // The frame around all pages has the orders read again once a cart has gone.
  await act(() => queries.invalidateQueries());
  await settle();
  screen.getByText('Order #HERS was placed.');
  // Marks the order as dealt with, so that it is not announced in the tests that follow.
  act(() => orderWork('customer-1').note('hers', { isSeen: true, isSettled: true }));
});

it.each([
  ['is being checked', 'PROCESSING', true],
  ['is being checked', 'PROCESSING', false],
  ['may have gone through', 'NOT_STARTED', false],
])('asks nobody to pay again whose payment %s (%s, seen: %s)', async (what, status, isSeen) => {
  await openCart([item('Rice')], {
    'GET /consumer/orders/begun/payment': {
      order_id: 'begun',
      paid: false,
      status,
      amount_due: '24000',
      attempts: [],
    },
  });
  act(() => {
    // Records that a payment was sent from here. With it, even NOT_STARTED from the server is no
    // proof that nothing was paid, so the page must not ask for payment.
    paymentWork('begun').noteSent();
    // These two orders were brought in by an earlier test for the same customer and would
    // otherwise show "Open it to pay" here.
    for (const id of ['left', 'new']) orderWork('customer-1').note(id, { isSeen: true, isSettled: true });
    orderWork('customer-1').follow({ orderId: 'begun', isSeen });
  });
  await settle();
  screen.getByText(new RegExp(`^Its payment ${what}`));
  expect(screen.queryByText(/Open it to pay/)).toBeNull();
});

it('shows what was added while the cart was read for the first time', async () => {
  const cartOf = (...items: CartItem[]) => ({ cart: { cart_id: 'c1', version: 1, status: 'OPEN' }, items });
  let answer = () => {};
  // The first read is held back and will answer with the empty cart, as it was before the
  // addition.
  const firstRead = new Promise((resolve) => (answer = () => resolve(cartOf())));
  const answers: Answers = { 'GET /consumer/cart': () => firstRead };
  answers[ADD] = () => {
    answers['GET /consumer/cart'] = cartOf(item('Rice'));
  };
  const { queries } = await openScreen('Cart', undefined, answers);
  await act(() => addOffer(queries, { merchant_product_id: 'offer-Rice', quantity: 1 }));
  // The outdated empty answer arrives after the addition is done. It must not win over the newer
  // cart, which holds one Rice.
  answer();
  await settle();
  expect(quantity('Rice')).toHaveTextContent('1');
});
