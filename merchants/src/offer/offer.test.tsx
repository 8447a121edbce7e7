/*
 * Drives the offer page as a buyer would, with a table of answers, keyed by method and path, in
 * place of the server. `open` fills in the usual answers and waits for the price, after which a
 * test presses buttons and reads the screen or the recorded calls. Many tests keep the table and
 * replace entries between presses, which is how they play a change made elsewhere, a lost answer
 * or a late one. The first two tables check `offerQuantities` without a screen.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { WholesaleOfferReview } from '../records/WholesaleOffer';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../testing/openScreen';
import { offerQuantities } from './quantity/offerQuantities';

/**
 * The key leaves out the query, which an answer function receives as `query`.
 */
const REVIEW = 'GET /wholesalers/offers/o1';
const LISTS = 'GET /shopping-lists';

/**
 * By default 12 cartons at 100 each, which is also the smallest order, sold in groups of 6 with
 * 100 in stock.
 */
const review = ({ quantity = 12, price = 100, stock = 100, minimum = 12, multiple = 6 } = {}) =>
  ({
    offer: {
      wholesale_offer_id: 'o1',
      merchant_product_id: 'p1',
      name: 'Cooking oil',
      photo_url: null,
      trade_unit: 'CARTON',
      minimum_valid_quantity: minimum,
      order_multiple: multiple,
    },
    quote: { quantity, unit_price: `${price}.00`, line_total: `${price * quantity}.00`, price_source: 'STANDARD' },
    availability: { available_trade_units: stock },
    supplier: { merchant_id: 's1', business_name: 'Owino Traders' },
    product: { gallery: [], category_path: [] },
  }) satisfies WholesaleOfferReview;

// At 12, the minimum, there is no step down. From 18 the next step is 24, which a stock of 23
// cannot fill. From 999,996 it would be 1,000,002, which is refused although 2,000,000 are in
// stock.
it.each([
  ['from the smallest order', {}, undefined, 18],
  ['above it', { quantity: 18 }, 12, 24],
  ['near the end of the stock', { quantity: 18, stock: 23 }, 12, undefined],
  ['near the largest order', { quantity: 999_996, stock: 2_000_000 }, 999_990, undefined],
])('steps in groups %s', (_, priced, less, more) => {
  const steps = offerQuantities(review(priced));
  expect([steps.less, steps.more]).toEqual([less, more]);
});

// The cheaper price starts at 60, so a stock of 59 is one short of it.
it.each([
  [60, true],
  [59, false],
])('offers the price for 60 with %s in stock: %s', (stock, isOffered) => {
  const { quote, ...seen } = review({ stock });
  const next = { min_quantity: 60, unit_price: '90.00' };
  expect(offerQuantities({ ...seen, quote: { ...quote, next_tier: next } }).cheaper).toEqual(
    isOffered ? next : undefined,
  );
});

/**
 * Without a quantity the cart exists but is empty, which differs from having no cart at all.
 */
const cart = (quantity?: number) => ({
  list_id: 'cart',
  name: 'Cart',
  is_cart: true,
  items: quantity ? [{ wholesale_offer_id: 'o1', quantity }] : [],
});
const list = (list_id: string) => ({ list_id, name: `List ${list_id}`, is_cart: false, items: [] });

/**
 * Prices whatever quantity was asked for: `quantity=30` gives 30, and a first read without a query
 * gives 12.
 */
const priced = ({ query }: { query: string }) => review({ quantity: Number(query.split('=')[1] ?? 12) });
const me = {
  merchantId: 'm1',
  permissions: ['purchasing.place'],
  capabilities: { merchantId: 'm1', features: ['procurement.place'] },
};

async function open(answers: Answers = {}, options = { assisted: false }) {
  // Writes into the caller's own table, not a copy, so that a test can still replace entries once
  // the page is open. Answers that the test gave itself are kept.
  for (const [call, answer] of Object.entries({ [REVIEW]: priced, 'GET /me': me })) answers[call] ??= answer;
  const opened = await openScreen('WholesaleOfferDetail', { offerId: 'o1' }, answers, options);
  // The total appears only with a price, so no test starts pressing before the first review is in.
  await screen.findByText('Total for goods');
  return opened;
}

it('keeps the earlier quantity on screen while another is priced, and when the shop refuses that', async () => {
  const answers: Answers = {};
  await open(answers, { assisted: true });
  let answer: (refused: Response) => void = () => undefined;
  // Leaves the read unanswered until the test calls `answer`, so the state in between can be
  // checked.
  answers[REVIEW] = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  await press('More');
  expect(screen.getByText('Checking price…')).toBeVisible();
  // The old total must not stand beside a quantity that it was not worked out for.
  expect(screen.queryByText('Total for goods')).toBeNull();
  answer(refusal(422, 'Only 14 available now.'));
  await settle();
  expect(screen.getByText('Only 14 available now.')).toBeVisible();
  // The shop prices again, and the smallest order gives 12 × 100 = 1,200.
  answers[REVIEW] = priced;
  await press('Start with smallest order');
  expect(screen.getByText('UGX 1,200')).toBeVisible();
});

it('counts each of several quick taps, and sells at no price that was read for fewer', async () => {
  const answers: Answers = {};
  const { calls } = await open(answers);
  // Holds one function for each price read, in the order of the taps, so each can be answered
  // separately.
  const late: (() => void)[] = [];
  answers[REVIEW] = (call: { query: string }) => new Promise((resolve) => late.push(() => resolve(priced(call))));
  // No answer comes between the taps, so every step has to count from the chosen quantity, not
  // from the last priced one: 18, 24, then 30.
  for (const _ of [18, 24, 30]) await press('More');
  expect(calls(REVIEW).at(-1)?.query).toBe('quantity=30');
  // Only the prices for 18 and 24 arrive. Selling at either would charge for a quantity the buyer
  // has moved past.
  for (const answer of late.slice(0, 2)) answer();
  await settle();
  expect(screen.getByRole('button', { name: 'Add to cart' })).toBeDisabled();
  // The price for 30 arrives, and 30 × 100 = 3,000 may now be sold.
  late[2]?.();
  await settle();
  expect(screen.getByText('UGX 3,000')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Add to cart' })).toBeEnabled();
});

it('can be left when the server priced another quantity than the chosen one', async () => {
  const answers: Answers = {};
  await open(answers, { assisted: true });
  // Answers 12 whatever is asked, so the price for 18 never comes and the page keeps waiting.
  answers[REVIEW] = review({ quantity: 12 });
  await press('More');
  expect(screen.getByText('Checking price…')).toBeVisible();
  // Going back to 12 matches what the server priced, which ends the wait.
  await press('12');
  expect(screen.getByText('UGX 1,200')).toBeVisible();
});

it('only shows prices to an agent, whatever the business may do', async () => {
  const bought = { purchase_order_id: 'po1', wholesaler: 'Owino', lifecycle: 'COMPLETED', lines: 1 };
  const orders = { purchase_orders: [bought], recent_products: [] };
  // The member still has the permission and the feature here, so the missing buttons do not come
  // from a lack of either.
  await open({ 'GET /me': { ...me, merchantId: 'context-1' }, 'GET /purchase-orders': orders }, { assisted: true });
  // The agent reads this before choosing a quantity.
  expect(screen.getAllByText(/adds new goods|^How many/)[0]).toHaveTextContent(/^A member of the business adds/);
  for (const name of ['Add to cart', 'Save to a stock list', 'Ask for a different price']) {
    expect(screen.queryByRole('button', { name })).toBeNull();
  }
  // Past orders stay open to an agent, since looking at them changes nothing.
  await press('Buy again');
  expect(screen.getByRole('button', { name: 'Hide past orders (1)' })).toBeVisible();
  expect(screen.getByTestId('po-po1')).toBeVisible();
});

it('takes a typed number only in the groups that the shop sells', async () => {
  const { calls } = await open();
  await press('Enter another number');
  // 20 is not a multiple of 6, so it must be stopped before any price is read.
  fireEvent.changeText(screen.getByLabelText('Enter quantity'), '20');
  expect(screen.getByText('Choose groups of 6.')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Check price' })).toBeDisabled();
  // 24 is four groups of 6, and 24 × 100 = 2,400.
  fireEvent.changeText(screen.getByLabelText('Enter quantity'), '24');
  await press('Check price');
  expect(calls(REVIEW).at(-1)?.query).toBe('quantity=24');
  expect(screen.getByText('UGX 2,400')).toBeVisible();
});

describe('saving', () => {
  const PUT = 'PUT /shopping-lists/cart/items';
  const change = { wholesale_offer_id: 'o1', quantity: 12 };

  it('changes what the cart holds, also when the answer is lost', async () => {
    const answers: Answers = { [LISTS]: { lists: [cart(18)] } };
    // The cart takes the 12, but the answer is an error, as when it is lost on the way back.
    // Reading the cart again shows the quantity that was sent, so the save counts as done.
    answers[PUT] = () => {
      answers[LISTS] = { lists: [cart(12)] };
      return refusal(503, 'Busy.');
    };
    const { calls } = await open(answers);
    await press('Add to cart');
    expect(screen.getByText('You already have 18 here. This will change the quantity to 12.')).toBeVisible();
    await press('Change quantity');
    // A single write, which names the 18 that the buyer saw as the expected quantity.
    expect(calls(PUT).map(({ body }) => body)).toEqual([{ ...change, expected_quantity: 18 }]);
    expect(screen.getByText('Added to your cart. No money has been paid.')).toBeVisible();
    // Another quantity was not saved, so the message gives way to the button again.
    await press('More');
    expect(screen.getByRole('button', { name: 'Add to cart' })).toBeEnabled();
  });

  it('leaves nobody in doubt about a cart that is read again', async () => {
    // The cart still holds 18 after the error, so the write is known to have failed and the buyer
    // can simply be told to try again.
    await open({ [LISTS]: { lists: [cart(18)] }, [PUT]: refusal(504, '') });
    await press('Add to cart');
    await press('Change quantity');
    expect(screen.getByText('Marevo could not answer. Try again.')).toBeVisible();
  });

  it('goes on by itself once a connection that was lost at the tap is back', async () => {
    // The panel opens without lists, so its button cannot be used yet.
    const answers: Answers = { [LISTS]: noAnswer };
    await open(answers);
    await press('Add to cart');
    answers[LISTS] = { lists: [cart()] };
    // Nothing is pressed after this: the page itself has to read the lists once the connection is
    // back.
    act(() => setOnline(true));
    await settle();
    expect(screen.getByRole('button', { name: 'Add goods' })).toBeEnabled();
  });

  it('no longer says that goods are in the cart once they were taken out elsewhere', async () => {
    const answers: Answers = { [LISTS]: { lists: [cart()] } };
    // The write fills the cart, so a later read finds the goods there.
    answers[PUT] = () => {
      answers[LISTS] = { lists: [cart(12)] };
      return {};
    };
    const { container } = await open(answers);
    await press('Add to cart');
    await press('Add goods');
    // Leaves for the cart and returns, because only a return makes the page read the lists again.
    // Gives the message, or null if it has gone.
    const comeBack = async () => {
      await press('See my cart');
      act(() => container.goBack());
      await settle();
      return screen.queryByText('Added to your cart. No money has been paid.');
    };
    expect(await comeBack()).toBeVisible();
    // Plays the removal on the other page; the first return found the 12 still in the cart.
    answers[LISTS] = { lists: [cart()] };
    expect(await comeBack()).toBeNull();
    expect(screen.getByRole('button', { name: 'Add to cart' })).toBeEnabled();
  });

  it('takes no other quantity while goods are on their way into the cart', async () => {
    let answer: (saved: object) => void = () => undefined;
    await open({
      // Adds a lower price from 60, which puts a button on the page that would change the
      // quantity.
      [REVIEW]: (call: { query: string }) => {
        const { quote, ...seen } = priced(call);
        return { ...seen, quote: { ...quote, next_tier: { min_quantity: 60, unit_price: '90.00' } } };
      },
      [LISTS]: { lists: [cart()] },
      // Keeps the write on its way until `answer` is called.
      [PUT]: () => new Promise((resolve) => (answer = resolve)),
    });
    await press('Add to cart');
    await press('Add goods');
    // Pressed during the write. If it were taken, the page would say that goods were added while
    // showing 60, though 12 went into the cart.
    await press(/^Buy 60/);
    answer({});
    await settle();
    expect(screen.getByText('Added to your cart. No money has been paid.')).toBeVisible();
    expect(screen.getByText('UGX 1,200')).toBeVisible();
  });

  it('makes the first stock list', async () => {
    // A cart does not count as a stock list, so this buyer has none and one has to be made.
    const { calls } = await open({
      [LISTS]: { lists: [cart()] },
      'POST /shopping-lists': { list_id: 'new' },
      'PUT /shopping-lists/new/items': {},
    });
    await press('Save to a stock list');
    await press('Save goods');
    expect(calls('POST /shopping-lists')[0]?.body).toEqual({ name: 'My stock list' });
    // The id comes from the answer to the first call, and the expected quantity is null because a
    // new list holds nothing.
    expect(calls('PUT /shopping-lists/new/items')[0]?.body).toEqual({ ...change, expected_quantity: null });
  });

  it('makes no second list while the first may still arrive', async () => {
    const answers: Answers = {
      [LISTS]: { lists: [] },
      'POST /shopping-lists': noAnswer,
      'PUT /shopping-lists/a/items': {},
    };
    const { calls } = await open(answers);
    await press('Save to a stock list');
    await press('Save goods');
    // The lists are still empty, which does not prove that the first request failed, so this press
    // must not send another.
    await press('Save goods');
    expect(screen.getByText(/may have gone through/)).toBeVisible();
    // The first list turns up late. The next press meets a list that the panel had not shown and
    // stops; the panel then reads the lists again, and the press after that saves to it.
    answers[LISTS] = { lists: [list('a')] };
    await press('Save goods');
    await press('Save goods');
    expect(screen.getByText(/^Saved to your stock list/)).toBeVisible();
    // Four presses, yet one request to make a list.
    expect(calls('POST /shopping-lists')).toHaveLength(1);
  });

  // Each row changes one thing after the panel has opened: the cart gains 30 where none was seen,
  // the price goes from 100 to 110, or a first list appears.
  it.each([
    ['Add to cart', 'Add goods', { [LISTS]: { lists: [cart(30)] } }, 'Your cart changed. Check the quantity again.'],
    [
      'Add to cart',
      'Add goods',
      { [REVIEW]: review({ price: 110 }) },
      'Price, packaging or stock changed. Check the goods and price again.',
    ],
    [
      'Save to a stock list',
      'Save goods',
      { [LISTS]: { lists: [list('a')] } },
      'A stock list already exists. Choose the list to use.',
    ],
  ])('"%s" stops when something changed since the buyer looked (%#)', async (panel, save, changed, message) => {
    const answers: Answers = { [LISTS]: { lists: [] } };
    const { sent } = await open(answers);
    await press(panel);
    // Changes the table only now, so the panel has already read the earlier state.
    Object.assign(answers, changed);
    await press(save);
    expect(screen.getByText(message)).toBeVisible();
    // Stopping means that nothing but reads went out, not merely that a message is shown.
    expect(sent.filter(({ call }) => !call.startsWith('GET'))).toEqual([]);
  });
});

it('says that a price request was sent, although the page had gone offline meanwhile', async () => {
  let answer: (created: object) => void = () => undefined;
  await open({
    'GET /rfqs': { rfqs: [] },
    'POST /rfqs': () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  });
  await press('Ask for a different price');
  await press('Send price request');
  // The connection goes while the request is unanswered, and the answer arrives before it is back.
  act(() => setOnline(false));
  answer({ created: [{}], refused: [] });
  await settle();
  act(() => setOnline(true));
  await settle();
  expect(screen.getByText(/^Price request sent/)).toBeVisible();
  // Stays disabled so that the same request is not sent twice.
  expect(screen.getByRole('button', { name: 'Send price request' })).toBeDisabled();
});

it('takes no earlier request in the same words for one that did not arrive', async () => {
  // Same shop, product and quantity as the request about to be sent, and no note either, so only
  // `rfq_id` can tell them apart.
  const earlier = {
    rfq_id: 'r1',
    other_party: 'Owino Traders',
    status: 'DECLINED',
    lines: [{ merchant_product_id: 'p1', quantity: 12 }],
    quotes: [],
  };
  const answers: Answers = { 'GET /rfqs': { rfqs: [earlier] }, 'POST /rfqs': noAnswer };
  const { queries } = await open(answers);
  await press('Ask for a different price');
  await press('Send price request');
  // Matching by words alone would find the earlier request here and wrongly report success.
  expect(screen.queryByText(/^Price request sent/)).toBeNull();
  expect(screen.getByRole('alert')).toBeVisible();
  // The request arrives late, and the page finds it by itself.
  answers['GET /rfqs'] = { rfqs: [earlier, { ...earlier, rfq_id: 'r2', status: 'OPEN' }] };
  // Reads the list again without a press. `r2` was not there before sending, so it is taken for
  // the new request.
  await act(() => queries.refetchQueries({ type: 'active' }));
  await settle();
  expect(screen.getByText(/^Price request sent/)).toBeVisible();
  expect(screen.getByRole('button', { name: 'Send price request' })).toBeDisabled();
});

it('calls a second price request sent only once it has gone out', async () => {
  const answers: Answers = { 'GET /rfqs': { rfqs: [] }, 'POST /rfqs': { created: [{}], refused: [] } };
  const { calls } = await open(answers);
  await press('Ask for a different price');
  await press('Send price request');
  await press('More');
  // The page shows 18 at 100 by now, so the next press finds other terms and stops before anything
  // is sent.
  answers[REVIEW] = review({ quantity: 18, price: 110 });
  await press('Send price request');
  expect(screen.getByText('Price, packaging or stock changed. Check the goods and price again.')).toBeVisible();
  // The request that did go out was for 12, and must not pass for one about 18.
  expect(screen.queryByText(/^Price request sent/)).toBeNull();
  await press('Send price request');
  expect(screen.getByText(/^Price request sent/)).toBeVisible();
  // One for 12 and one for 18 at the new price; the stopped press sent none.
  expect(calls('POST /rfqs')).toHaveLength(2);
});

it('still compares shops, for the typed quantity, after a look at one of them', async () => {
  const other = { wholesale_offer_id: 'o2', product_name: 'Sunflower oil', wholesaler: 'Kikuubo Stores' };
  const { container } = await open(
    {
      // Adds a `product_id`, which the shared review lacks.
      [REVIEW]: (call: { query: string }) => {
        const { offer, ...seen } = priced(call);
        return { ...seen, offer: { ...offer, product_id: 'oil' } };
      },
      'GET /compare': { offers: [{ ...other, unit_price: '90.00', goods_total: '4500.00' }], next_offset: null },
      'GET /wholesalers/offers/o2': review(),
    },
    { assisted: true },
  );
  await press('Compare shop prices');
  // Looks the field up anew each time and takes the last, as several on the screen may bear this
  // label.
  const field = () => screen.getAllByLabelText('Quantity').at(-1);
  fireEvent.changeText(field() as never, '50');
  await press('See prices');
  await press('See product: Sunflower oil, Kikuubo Stores');
  act(() => container.goBack());
  await settle();
  // Both the typed 50 and the shops found for it must outlast the visit to the other offer.
  expect(field()).toHaveProp('value', '50');
  expect(screen.getByText('Kikuubo Stores')).toBeVisible();
});
