/*
 * Runs the restaurant page against faked server answers, from choosing a dish to the cart, and
 * checks both what is on screen and which bodies were posted. Most cases open the page with open,
 * fill in one standard meal with chooseRice, and then change an answer, the connection or the
 * route. Answers may be functions, so a case can alter the server's state between two reads. The
 * menu state, the narrowing of the menu and the line of opening hours are tested directly, without
 * a screen.
 */
import { setAuthChallengeHandler, setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setAuthToken } from '../../api/clientSession';
import type { MealOption } from '../../records/restaurants/mealOption';
import type { MenuDish, RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { type Answers, noAnswer, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';
import { openingHoursLine } from '../openingTexts';
import { firstMenuState, type MenuState, menuState } from './menuState';
import { shownMenu } from './shownMenu';

const MENU = 'GET /consumer/restaurants/kitchen';
const CART = 'GET /consumer/cart';
const ADD = 'POST /consumer/cart/items';

const dish = (id: string, fields: Partial<MenuDish> = {}): MenuDish => ({
  merchant_product_id: id,
  name: id,
  price: '12000',
  sold_out: false,
  menu_price_valid: true,
  options: [],
  ...fields,
});

/**
 * One required choice with a surcharge and one optional text, so that price, validation and
 * remembered choices can all be tested on a single dish.
 */
const rice = dish('Rice', {
  options: [
    { key: 'size', label: 'Size', type: 'CHOICE', required: true, values: ['Small', 'Large'], prices: [0, 3000] },
    { key: 'note', label: 'Note', type: 'TEXT', required: false },
  ],
});

/**
 * The time is taken at each call, so a menu built inside an answer function is fresh whenever it
 * is read.
 */
const menu = (items: MenuDish[] = [rice], fields: Partial<RestaurantMenuRecord> = {}): RestaurantMenuRecord => ({
  merchant_id: 'kitchen',
  name: 'Wandegeya Kitchen',
  open_now: true,
  review_count: 0,
  checked_at: new Date().toISOString(),
  sections: [{ menu_section_id: null, name: 'Food', items }],
  ...fields,
});

async function open(answers: Answers = {}, { dishId, assisted }: { dishId?: string; assisted?: boolean } = {}) {
  const cart = { cart: { cart_id: 'c1', version: 4, status: 'OPEN' }, items: [] };
  // Writes the defaults into the caller's own object, so a test can still change an answer after
  // opening. The spread at the end puts the caller's answers back over the defaults.
  const all = Object.assign(answers, { [MENU]: () => menu(), [CART]: cart, [ADD]: {}, ...answers });
  const shop = await openScreen('RestaurantMenu', { storeRef: 'kitchen', dishId }, all, { assisted });
  // This button is drawn once the menu has arrived, so finding it means that the page is ready.
  await screen.findByText('About this restaurant');
  return shop;
}

/** Two large meals with a note. */
async function chooseRice() {
  await press('Choose food');
  fireEvent.press(screen.getByRole('radio', { name: 'Large, add UGX 3,000' }));
  await press('Add extras or a note (optional)');
  fireEvent.changeText(screen.getByLabelText('Note (optional)'), 'Hot');
  await press('One more');
}

/**
 * Found by its test id, because the text on the button includes a total that changes with the
 * choices.
 */
const addButton = () => screen.getByTestId('dish-add-Rice');

/**
 * The price is for one meal, 12,000 plus 3,000 for the large size, and is not multiplied by the
 * quantity. The revision is that of the cart which open serves.
 */
const RICE = {
  merchant_product_id: 'Rice',
  quantity: 2,
  expected_food_unit_price: 15_000,
  customization: { size: 'Large', note: 'Hot' },
  food_cart_revision: { cart_id: 'c1', version: 4 },
};

it('adds what was chosen once, at the price and to the cart that were seen', async () => {
  const line = { cart_item_id: 'a', merchantId: 'kitchen', quantity: 2, price_at_add: '15000' };
  const answers: Answers = {
    // Changes the cart as the server would, so the next read finds two meals and version 5.
    [ADD]: () => {
      answers[CART] = { cart: { cart_id: 'c1', version: 5, status: 'OPEN' }, items: [line] };
    },
  };
  const { calls } = await open(answers);
  await chooseRice();
  fireEvent.press(addButton());
  // The second tap comes before the first has settled and must not post again, hence the single
  // body expected below.
  fireEvent.press(addButton());
  await settle();
  screen.getByText('Rice added to your cart.');
  // Two meals at 15,000 make 30,000. The dot after UGX matches whichever space character the
  // formatter puts there.
  expect(screen.getByTestId('restaurant-go-cart')).toHaveTextContent(/^View cart · 2 · UGX.30,000$/);
  expect(calls(ADD).map(({ body }) => body)).toEqual([RICE]);
});

it('knows the cart that it has read until the server refuses to show it', async () => {
  const items = [{ cart_item_id: 'a', merchantId: 'kitchen', quantity: 2, price_at_add: '15000' }];
  const answers: Answers = { [CART]: { cart: { cart_id: 'c1', version: 4, status: 'OPEN' }, items } };
  const { queries } = await open(answers);
  const readWith = async (answer: unknown) => {
    answers[CART] = answer;
    await act(() => queries.invalidateQueries({ queryKey: ['cart'] }));
    return screen.getByTestId('restaurant-go-cart');
  };
  // A read that gets no answer says nothing about the cart, so the count from the earlier read
  // stays.
  expect(await readWith(noAnswer)).toHaveTextContent(/^View cart · 2/);
  act(() => setOnline(true));
  // A refusal is an answer: the customer may not see this cart, so its count and total go.
  expect(await readWith(refusal(403, 'Not yours.'))).toHaveTextContent('View cart');
});

it('asks a customer without an area for one only once they add a meal', async () => {
  // Resolves to false, as when the customer declines to choose an area.
  const ask = jest.fn(async () => false);
  setAuthChallengeHandler(ask);
  // Reading the cart already fails for want of an area when the page opens, yet that alone must
  // not bring up the question.
  await open({ [CART]: () => refusal(409, 'No area.', { name: 'AreaSelectionRequiredError' }) });
  await chooseRice();
  expect(ask).not.toHaveBeenCalled();
  fireEvent.press(addButton());
  await settle();
  expect(ask).toHaveBeenCalledTimes(1);
  // The handler is set outside the rendered screen, so it would otherwise remain for the tests
  // that follow.
  setAuthChallengeHandler(null);
});

it('no longer says what was added once its page was left', async () => {
  const { container } = await open();
  await chooseRice();
  await press(/^Add food/);
  screen.getByText('Rice added to your cart.');
  act(() => container.navigate('Cart'));
  act(() => container.goBack());
  await settle();
  screen.getByRole('button', { name: /^Choose food/ });
  expect(screen.queryByText(/added to your cart/i)).toBeNull();
});

it('empties the search once a dish was added, for the next one', async () => {
  // Rice and seven stews make eight dishes, the fewest for which the search field is drawn.
  await open({ [MENU]: () => menu([rice, ...[1, 2, 3, 4, 5, 6, 7].map((place) => dish(`Stew ${place}`))]) });
  const search = 'Find food on this menu';
  fireEvent.changeText(screen.getByLabelText(search), 'rice');
  await chooseRice();
  await press(/^Add food/);
  expect(screen.getByLabelText(search)).toHaveProp('value', '');
});

it('sends nothing when the dish is no longer what was seen, and keeps what was chosen', async () => {
  // Read anew by each menu answer, so assigning to it changes the price between looking and
  // adding.
  let price = '12000';
  const { calls } = await open({ [MENU]: () => menu([{ ...rice, price }]) });
  await chooseRice();
  price = '13000';
  // Adding reads the menu again first. The offer now differs from the one chosen, so it stops
  // before anything is posted.
  await press(/^Add food/);
  screen.getByText('This food has changed. Check the meal again.');
  await press('Check meal again');
  screen.getByText('Usually from UGX 13,000');
  expect(calls(ADD)).toHaveLength(0);
  // The size, note and quantity were kept: 13,000 plus 3,000, twice, is 32,000.
  await press(/^Add food · UGX.32,000/);
  expect(calls(ADD).map(({ body }) => body)).toEqual([{ ...RICE, expected_food_unit_price: 16_000 }]);
});

it('asks before it replaces what another seller has in the cart', async () => {
  // Starts as a refusal and is later set to an empty success, so the same dish can first be turned
  // down and then accepted.
  let answer: unknown = () => refusal(409, 'One restaurant.', { reason_code: 'ONE_RESTAURANT_PER_ORDER' });
  // Neither line names this restaurant as its merchant, so both count as goods from elsewhere.
  const items = [
    { cart_item_id: 'a', productName: 'Screen repair', quantity: 1, price_at_add: '95000' },
    { cart_item_id: 'b', productName: 'School shoes', variantOptions: { Size: '34' }, quantity: 2, price_at_add: '9' },
  ];
  const { calls } = await open({
    [CART]: { cart: { cart_id: 'c1', version: 4, status: 'OPEN' }, items },
    [ADD]: () => (typeof answer === 'function' ? answer() : answer),
  });
  await chooseRice();
  await press(/^Add food/);
  screen.getByText('Your cart has other items. Adding Rice will remove them.');
  screen.getByText('In your cart: 1 × Screen repair, 2 × School shoes (34)');
  // While the question is open, the answer has to come from its card and not from a second try at
  // the dish.
  expect(addButton()).toBeDisabled();
  await press('Keep my cart');
  expect(screen.queryByText('Start a new cart?')).toBeNull();

  await press('Choose food');
  await press(/^Add food/);
  answer = {};
  await press('Empty cart and add');
  screen.getByText('Rice added to your cart.');
  // Keeping the cart lost none of the choices, so the second body equals the first. The third
  // still names version 4, so consent to empty the cart covers just the cart that the customer was
  // asked about.
  expect(calls(ADD).map(({ body }) => body)).toEqual([RICE, RICE, { ...RICE, replace_cart: true }]);
});

it('asks no more about a cart that was emptied meanwhile, and keeps the dish open as it was chosen', async () => {
  const answers: Answers = {
    [ADD]: () => refusal(409, 'One restaurant.', { reason_code: 'ONE_RESTAURANT_PER_ORDER' }),
  };
  const { container, queries } = await open(answers);
  await chooseRice();
  await press(/^Add food/);
  // Has the cart read again while the restaurant page lies beneath it, then returns to that page.
  const visitCart = async () => {
    act(() => container.navigate('Cart'));
    await act(() => queries.invalidateQueries({ queryKey: ['cart'] }));
    await settle();
    act(() => container.goBack());
    await settle();
  };
  // The cart still has version 4 after this visit, so the question stands.
  await visitCart();
  screen.getByText('Start a new cart?');
  // Differs from the earlier cart in its version alone, as both have no items.
  answers[CART] = { cart: { cart_id: 'c1', version: 5, status: 'OPEN' }, items: [] };
  await visitCart();
  expect(screen.queryByText('Start a new cart?')).toBeNull();
  expect(screen.getByLabelText('Note (optional)')).toHaveDisplayValue('Hot');
  expect(addButton()).toBeEnabled();
});

// In each of these cases the server may have added the meal before the answer failed, so trying
// again at once could add it twice.
it.each([
  ['a lost connection', noAnswer],
  ['408', () => refusal(408, 'Too slow.')],
  ['500', () => refusal(500, 'Broken.')],
])('after %s it adds nothing more until the cart was read', async (_, answer) => {
  let isCartBroken = false;
  const cart = () => (isCartBroken ? refusal(500, 'Broken.') : { items: [] });
  const { calls } = await open({ [ADD]: answer, [CART]: cart });
  await chooseRice();
  await press(/^Add food/);
  screen.getByText('We could not confirm the addition. Check your cart before adding more.');
  expect(addButton()).toBeDisabled();
  // Saying that the cart was checked is not enough: the read behind the button has to succeed
  // before adding is possible again.
  isCartBroken = true;
  await press("I've checked my cart");
  expect(addButton()).toBeDisabled();
  isCartBroken = false;
  await press("I've checked my cart");
  expect(calls(ADD)).toHaveLength(1);
  // The cart that was read does not hold the meal, so the choices are kept for another try.
  await press('Choose food');
  expect(screen.getByLabelText('Note (optional)')).toHaveDisplayValue('Hot');
});

it('opens a dish anew whose addition has gone through without an answer', async () => {
  const answers: Answers = {
    [ADD]: () => {
      // The cart now contains the dish at a newer version, which shows that the lost answer was a
      // success.
      const items = [{ cart_item_id: 'a', merchant_product_id: 'Rice', merchantId: 'kitchen', quantity: 2 }];
      answers[CART] = { cart: { cart_id: 'c1', version: 5, status: 'OPEN' }, items };
      return noAnswer();
    },
  };
  await open(answers);
  await chooseRice();
  await press(/^Add food/);
  await press("I've checked my cart");
  await press('Choose food');
  // The required size is empty again, so the earlier choices were dropped along with the finished
  // addition.
  screen.getByText('Choose Size.');
});

// These refusals are clear answers that nothing was added, so the customer may try again without
// checking the cart.
it.each([400, 429])('keeps the choices after a refusal with %d', async (status) => {
  await open({ [ADD]: () => refusal(status, 'Not now.') });
  await chooseRice();
  await press(/^Add food/);
  screen.getByText('Not now.');
  expect(addButton()).toBeEnabled();
  expect(screen.getByRole('radio', { name: /^Large/ })).toBeChecked();
});

// Works on the state function alone: a dish is opened, filled in and left, and then opened again
// with different options.
it('opens each dish as it was left until it is added, as far as that is still offered', () => {
  const extras: MealOption = {
    key: 'extras',
    label: 'Extras',
    type: 'MULTI',
    required: false,
    values: ['Egg', 'Ghee'],
  };
  const [size, note] = rice.options as [MealOption, MealOption];
  const choices = { size: 'Large', note: 'No onions', extras: ['Egg', 'Ghee'] };
  const openDish = (state: MenuState, options = [size, note, extras], id = 'Rice') =>
    menuState(state, { type: 'dishOpened', dish: dish(id, { options }) });
  // Every case below starts from this one state, in which the dish is closed but its choices are
  // remembered.
  const left = menuState(menuState(openDish(firstMenuState()), { type: 'chosen', choices }), {
    type: 'wholeMenuTapped',
  });

  const reopened = (...options: MealOption[]) => {
    const { open, notice } = openDish(left, options);
    return [open?.choices, notice?.text];
  };
  const changed = 'The meal options have changed. Choose again.';
  expect(reopened(size, note, extras)).toEqual([choices, undefined]);
  // Ghee is no longer offered, so just that value is taken out of the list and Egg stays.
  expect(reopened(size, note, { ...extras, values: ['Egg'] })).toEqual([{ ...choices, extras: ['Egg'] }, changed]);
  // Large is gone from the sizes and the note is gone as an option, so both choices fall away. The
  // extras are untouched.
  expect(reopened({ ...size, values: ['Small'] }, extras)).toEqual([{ extras: choices.extras }, changed]);
  // Choices are remembered by dish, so another dish with the same options starts empty.
  expect(openDish(left, undefined, 'Beans').open?.choices).toEqual({});
  const added = menuState(openDish(left), { type: 'added', id: 'Rice', name: 'Rice' });
  expect(openDish(added).open).toMatchObject({ choices: {}, quantity: 1 });
});

it('keeps what was chosen in view while offline', async () => {
  await open();
  await chooseRice();
  act(() => setOnline(false));
  screen.getByText('Connect to the internet to order food.');
  expect(addButton()).toBeDisabled();
  act(() => setOnline(true));
  expect(addButton()).toBeEnabled();
  expect(screen.getByRole('radio', { name: /^Large/ })).toBeChecked();
});

it('adds nothing for the next customer', async () => {
  let reads = 0;
  const nextCustomer = () => {
    // The first read draws the page and the second is the check before adding. Changing the
    // customer during that second read makes the session differ from the one in which the tap was
    // made.
    if (++reads === 2) setAuthToken('token-2', 'customer-2');
    return menu();
  };
  const { calls } = await open({ [MENU]: nextCustomer }, { assisted: false });
  await chooseRice();
  await press(/^Add food/);
  expect(reads).toBe(2);
  expect(calls(ADD)).toHaveLength(0);
  // The next customer must see neither a success nor an error that belongs to the one before.
  expect(screen.queryByText(/Account changed|added to your cart/)).toBeNull();
});

// A menu 61 seconds old already counts as saved, and either case offers its dishes for viewing
// without asking for a quantity.
it.each([
  ['an old menu', { checked_at: new Date(Date.now() - 61_000).toISOString() }, /^Saved menu/],
  ['a closed restaurant', { open_now: false }, /^You can look at the food now/],
])('%s can be read only', async (_, fields, text) => {
  await open({ [MENU]: () => menu([rice], fields) });
  screen.getByText(text);
  await press('See food');
  expect(screen.queryByText('How many meals?')).toBeNull();
});

it('shows the dish that was asked for, or says that it is gone', async () => {
  const dishes = [dish('Posho', { sold_out: true }), dish('Matooke', { menu_price_valid: false })];
  // A dish asked for by its id is shown even when sold out, while the full menu hides it until the
  // button is tapped.
  await open({ [MENU]: () => menu(dishes) }, { dishId: 'Posho' });
  screen.getByText('Sold out');
  await press('See the full menu');
  screen.getByText('Price needs checking');
  // Counts Posho alone, because a dish without a valid price is not sold out.
  await press('See sold-out food (1)');
  screen.getByText('Posho');

  const { container } = await open({ [MENU]: () => menu(dishes) }, { dishId: 'Rolex' });
  screen.getByText('This food is no longer on the menu');
  await pressBack();
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it("closes an open dish by the phone's way back before the restaurant", async () => {
  const { container } = await open();
  await chooseRice();
  screen.getByText('See the full menu');
  await pressBack();
  expect(screen.queryByText('See the full menu')).toBeNull();
  await pressBack();
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('keeps the wish to the kitchen when its agent leaves the restaurant, also by Back at a question', async () => {
  const { container } = await open({
    [ADD]: () => refusal(409, 'One restaurant.', { reason_code: 'ONE_RESTAURANT_PER_ORDER' }),
  });
  await chooseRice();
  await press(/^Add food/);
  screen.getByText('Start a new cart?');
  // Back says no to the question, as in every dialog.
  await pressBack();
  expect(screen.queryByText('Start a new cart?')).toBeNull();
  expect(container.getCurrentRoute()?.name).toBe('RestaurantMenu');

  // The question is already answered, so this Back leaves the restaurant. The note found
  // afterwards must therefore have been kept outside the page.
  await pressBack();
  act(() => container.navigate('RestaurantMenu', { storeRef: 'kitchen' }));
  await settle();
  await press('Choose food');
  expect(screen.getByLabelText('Note (optional)')).toHaveDisplayValue('Hot');
});

it('tells in the cart why a meal is not there, once its restaurant was left', async () => {
  // A placeholder until the request is made. The request then stays open until the test resolves
  // it, which leaves time to go to the cart first.
  let answer = (_: unknown) => {};
  const { container } = await open({
    [ADD]: () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  });
  await chooseRice();
  await press(/^Add food/);
  act(() => container.navigate('Cart'));
  await screen.findByText('Adding to your cart…');
  await act(async () => answer(refusal(409, 'Rice is sold out.')));
  await settle();
  screen.getByText('Problem with Rice');
  screen.getByText('Rice is sold out.');
});

it('finds dishes by words in their names and descriptions, section by section', () => {
  const drinks = {
    menu_section_id: 'drinks',
    name: 'Drinks',
    items: [dish('Juice', { description: 'Not for CHICKEN' })],
  };
  // One more than the 20 dishes shown at first, so that there is something left to show.
  const many = Array.from({ length: 21 }, (_, place) => dish(`Chicken ${place}`));
  const record = menu([], { sections: [{ menu_section_id: null, name: 'Food', items: many }, drinks] });
  const found = (fields: object) => {
    const { sections, hasMore } = shownMenu(record, { ...firstMenuState(), ...fields });
    return [sections.map(({ items }) => items.length), hasMore];
  };
  // The first 20 dishes use up the limit, so the drinks do not appear yet.
  expect(found({})).toEqual([[20], true]);
  // Spaces around the search and upper or lower case do not matter. The 21 names and the juice's
  // description match, and 22 fit within 40.
  expect(found({ search: ' chick ', shown: 40 })).toEqual([[21, 1], false]);
  expect(found({ section: 'drinks' })).toEqual([[1], false]);
  // Here loose selects the section that has no id. It holds no juice, and a section without
  // matches is left out.
  expect(found({ section: 'loose', search: 'juice' })).toEqual([[], false]);
  // A section that the menu does not have is ignored, so the search covers the whole menu.
  expect(found({ section: 'gone', search: 'juice' })).toEqual([[1], false]);
});

it('writes the hours of a week', () => {
  const row = (day_of_week: number | null, opens_minute?: number, closes_minute?: number) => ({
    day_of_week,
    closed: false,
    opens_minute,
    closes_minute,
  });
  // Times are minutes after midnight: 1080 is 6 PM, and a closing time of 120 below it means 2 AM.
  // Days count from Sunday as 0, and the rows are out of order on purpose.
  const rows = [
    row(5, 1080, 120),
    row(1, 480, 720),
    row(1, 0, 1440),
    row(null, 1, 2),
    row(2),
    { ...row(0), closed: true },
  ];
  // Days are sorted, but Monday's two rows keep their given order. The row without a day is
  // dropped, and missing times read as unknown.
  expect(openingHoursLine(rows)).toBe(
    'Sun closed · Mon 8:00 AM-12:00 PM · Mon 12:00 AM-12:00 AM · Tue Unknown-Unknown · Fri 6:00 PM-2:00 AM',
  );
});
