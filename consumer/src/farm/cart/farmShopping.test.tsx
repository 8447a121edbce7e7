/*
 * Drives the product screen and its cart through presses and typed text, with stubbed server
 * answers and a switchable network state. A test opens the screen, puts the hoe into the cart if
 * it needs one, then looks at what is shown and which calls were sent. Several tests concern
 * timing: double taps, going offline, and answers that arrive late.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';

const LISTING = 'GET /consumer/farm/preview/listings/hoe';
const REVIEW = 'POST /consumer/farm/preview/cart-review';

const hoe = {
  vertical: 'FARM',
  status: 'STAGED',
  merchant_product_id: 'hoe',
  group_id: null,
  city_id: null,
  name: 'Hand hoe',
  merchant_name: 'Jinja Farm Supplies',
  merchant_city: 'Jinja',
  price: 13_500,
  availability: 'IN_STOCK',
  photos: ['/1.webp', '/2.webp', '/3.webp'],
  pack: null,
  brand: null,
  condition: null,
};

/**
 * Builds the reply from the lines that were sent, because the parser refuses a review that doesn't
 * repeat them. The default unit price is 13,500 shillings in hundredths, equal to the listing's
 * price, so no change is reported.
 */
const checked = ({ body }: SentCall, unit_minor = 1_350_000) => {
  const [line] = body.lines;
  const total_minor = unit_minor * line.quantity;
  const { name, merchant_name, merchant_city, pack } = hoe;
  const facts = { state: 'CHECKED', name, merchant_name, merchant_city, pack, unit_minor, total_minor };
  return {
    vertical: 'FARM',
    status: 'STAGED',
    lines: [{ ...line, ...facts }],
    goods_minor: total_minor,
    delivery_minor: null,
    payable_minor: null,
  };
};

/**
 * Answers passed in come last in the spread and so replace the defaults.
 */
const openHoe = (answers: object = {}, assisted = false) =>
  openScreen(
    'FarmProductDetail',
    { listingId: 'hoe' },
    { [LISTING]: hoe, [REVIEW]: checked, ...answers },
    { assisted },
  );

const connect = (online: boolean) => act(async () => setOnline(online));

/**
 * Needs an open product screen. It waits for the product to load before pressing, and for the cart
 * line before returning.
 */
async function putHoeInCart() {
  await screen.findByText('Available');
  await press('Add to Farm cart');
  await screen.findByTestId('farm-cart-line-hoe');
}

const CHECK = 'Check stock and prices';

// The network state outlives a single test, so it is restored even when a test fails while
// offline.
afterEach(() => connect(true));

it('shows a product only while its price is current', async () => {
  const { calls } = await openHoe();
  expect(await screen.findByText('UGX 13,500')).toBeVisible();
  await press('Next');
  await press('Next');
  expect(screen.getByText('3 / 3')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Next' })).toBeDisabled();

  await connect(false);
  expect(screen.queryByText('UGX 13,500')).toBeNull();
  expect(screen.getByText('Connect to see the current product and price.')).toBeVisible();
  await connect(true);
  expect(await screen.findByText('UGX 13,500')).toBeVisible();
  // The second call comes from reconnecting: the price is fetched again, not brought back from
  // before.
  expect(calls(LISTING)).toHaveLength(2);
});

it('says that a product may be gone, and tries again', async () => {
  const answers: Record<string, unknown> = { [LISTING]: () => refusal(404, 'No such row') };
  await openScreen('FarmProductDetail', { listingId: 'hoe' }, answers, { assisted: false });
  expect(await screen.findByText(/^This product may no longer be available/)).toBeVisible();
  // The screen is already open, so the retry sees this only because the same object is changed.
  answers[LISTING] = hoe;
  await press('Try again');
  expect(await screen.findByText('Available')).toBeVisible();
});

it('asks an agent to sign in and sends nothing', async () => {
  const { calls } = await openHoe({}, true);
  expect(screen.getByText('Sign in to see this product.')).toBeVisible();
  expect(calls(LISTING)).toEqual([]);
});

it('checks the cart that is on screen, and forgets the answer with any change of it', async () => {
  const { calls } = await openHoe();
  await putHoeInCart();
  const more = screen.getByRole('button', { name: 'Increase quantity' });
  // Both presses happen before a redraw. Steps reckoned from the quantity on screen would give 2;
  // each must build on the latest state to reach 3.
  await act(async () => {
    fireEvent.press(more);
    fireEvent.press(more);
  });
  expect(screen.getByText('3 selling units · Pack size not stated')).toBeVisible();

  const button = screen.getByRole('button', { name: CHECK });
  // Again no redraw in between, so the button is not yet disabled for the second press, and the
  // check itself must send just one request.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await settle();
  expect(calls(REVIEW).map(({ body }) => body)).toEqual([{ lines: [{ listingId: 'hoe', quantity: 3 }] }]);
  expect(screen.getByText('Products: UGX 40,500')).toBeVisible();

  // Opening the editor already discards the review and blocks a new check, before any quantity has
  // changed.
  await press('Enter quantity');
  expect(screen.queryByText('Order review')).toBeNull();
  expect(screen.getByRole('button', { name: CHECK })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('How many?'), '0');
  expect(screen.getByRole('button', { name: 'Update quantity' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('How many?'), '0012');
  await press('Update quantity');
  expect(screen.getByText('Price not checked')).toBeVisible();
  await press('Remove');
  expect(screen.getByText('Your Farm cart is empty.')).toBeVisible();
});

it('drops an answer that comes after the cart went offline, and says when none came', async () => {
  // A placeholder until the request is sent; the stub below then swaps in the function that
  // releases its answer.
  let arrive = () => undefined as unknown;
  const late = (sent: SentCall) => new Promise((resolve) => (arrive = () => resolve(checked(sent))));
  const answers: Record<string, unknown> = { [LISTING]: hoe, [REVIEW]: late };
  await openScreen('FarmProductDetail', { listingId: 'hoe' }, answers, { assisted: false });
  await putHoeInCart();
  await press(CHECK);
  expect(screen.getByRole('button', { name: 'Checking…' })).toBeDisabled();
  await connect(false);
  expect(screen.getByText('Connect to check stock and prices.')).toBeVisible();
  // Being online again restores the conditions the check began under, yet the late answer must
  // stay dropped, since going offline replaced the check that was waiting for it.
  await connect(true);
  arrive();
  await settle();
  expect(screen.queryByText('Order review')).toBeNull();

  // With the cart unchanged, a failed check must show the app's own message and not the server's
  // "Busy".
  answers[REVIEW] = () => refusal(503, 'Busy');
  await press(CHECK);
  expect(screen.getByRole('alert')).toHaveTextContent('Could not check your cart. Try again.');
});
