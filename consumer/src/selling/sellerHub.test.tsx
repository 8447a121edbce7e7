/*
 * Runs the selling hub against a table of fake answers, from accepting the terms to listings,
 * sales and notices. Each screen test opens `Sell` through `open`, then changes entries of the
 * same `answers` object to play a server that moves on in the meantime. What the screen shows, the
 * calls that went out and the current route are then compared. The last table tests `noticeWay`
 * alone, without a screen.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { SellerListingRow, SellingAvailability, SellingNotice } from '../api/calls/sellerHub';
import { type Answers, noAnswer, openScreen, press, pressBack, refusal, settle } from '../testing/openScreen';
import { noticeWay } from './notices/noticeWay';

const AVAILABILITY = 'GET /consumer/selling/availability';
const TERMS = 'GET /consumer/selling/terms';
const ACCEPT = 'POST /consumer/selling/profile';
const HOME = 'GET /consumer/selling/home';
const LISTINGS = 'GET /consumer/selling/listings';
const NOTICES = 'GET /consumer/selling/notifications';
const MARK = 'POST /consumer/selling/notifications/read';

const SELLER: SellingAvailability = { has_profile: true, selling_open: true, terms: { accepted: true } };
const NOBODY: SellingAvailability = { has_profile: false, selling_open: true, terms: { accepted: false } };
const terms = { current: { terms_version_id: 't2', title: 'Terms', content: 'Sell only what is yours.' } };

const listing = (listing_id: string, more: Partial<SellerListingRow> = {}): SellerListingRow => ({
  listing_id,
  title: `Thing ${listing_id}`,
  price: '1500',
  state: 'ACTIVE',
  ...more,
});

/**
 * `more` is spread last, so a test can replace each default answer. The returned `answers` is the
 * very object the screen was opened with: what a test writes into it later is what the next call
 * gets.
 */
async function open(availability: SellingAvailability, more: Answers = {}, params?: { presentation: 'MOTORS' }) {
  const answers: Answers = {
    [AVAILABILITY]: availability,
    [TERMS]: terms,
    [HOME]: { handover: 2, returns: 0, unread: 0, available_to_withdraw: '2500.00' },
    [LISTINGS]: { listings: [], action_count: 0 },
    ...more,
  };
  const opened = await openScreen('Sell', params, answers);
  forget = () => opened.queries.clear();
  await settle();
  return { answers, ...opened };
}

/**
 * Set by `open`, so it is still undefined if a test fails before the first screen has opened.
 */
let forget: () => void;

afterEach(() => {
  forget?.();
  // One test goes offline, and that state lies outside the screen, so it would carry over into the
  // next test.
  act(() => setOnline(true));
});

it('makes a seller of a customer once, also when the answer is lost, and goes on to the first listing', async () => {
  const { answers, calls, container } = await open(NOBODY, {}, { presentation: 'MOTORS' });
  screen.getByText('The sale fee will be shown before you list.');
  // The server takes the acceptance, but its answer is lost. Only by reading the availability
  // again can the screen learn that the customer is a seller now.
  answers[ACCEPT] = () => {
    answers[AVAILABILITY] = SELLER;
    return noAnswer();
  };
  const accept = screen.getByRole('button', { name: 'Accept and add my part' });
  fireEvent.press(accept);
  // The second press comes before the first has settled, and must not send a second request.
  fireEvent.press(accept);
  await settle();
  expect(calls(ACCEPT).map(({ body }) => body)).toEqual([{ termsVersionId: 't2' }]);
  expect(container.getCurrentRoute()).toMatchObject({ name: 'SellListing', params: { presentation: 'MOTORS' } });
  // The hub must still be there under the new listing, so that Back leads to it.
  act(() => container.goBack());
  await settle();
  screen.getByTestId('c2c-sell');
});

it.each([
  ['no number', { payoutAccount: null }, true],
  ['a number', { payoutAccount: { label: 'MTN', rail: 'MOBILE_MONEY' } }, false],
  ['an answer that never came', noAnswer, true],
])('says first that the money needs a number, unless there is one: %s', async (_, payouts, isSaid) => {
  await open(NOBODY, { 'GET /consumer/selling/assisted-payouts': payouts });
  // Matches come in the order of the screen, so the first one shows which of the two texts stands
  // on top.
  const [first] = screen.getAllByText(/^(Marevo needs a number|Sell things you own)/);
  expect(first?.props.children === 'Marevo needs a number to send the money to').toBe(isSaid);
});

it('can be read, but not accepted, while nobody knows whether there is a number', async () => {
  // This promise never settles, so the question stays open. `noAnswer`, in the table above, is a
  // call that has failed, and there the customer is told that a number is needed.
  await open(NOBODY, { 'GET /consumer/selling/assisted-payouts': () => new Promise(() => undefined) });
  screen.getByText('Sell things you own');
  expect(screen.getByTestId('c2c-accept-start')).toBeDisabled();
});

it('asks a seller to accept newer terms, tells a refusal, and stays', async () => {
  // The profile exists already and only the acceptance is missing, so this is a seller with old
  // terms and not a new customer.
  const { answers, container } = await open({ ...SELLER, terms: { accepted: false } });
  expect(screen.getByTestId('c2c-new-listing')).toBeDisabled();
  answers[ACCEPT] = refusal(409, 'There are newer terms. Read them first.');
  await press('Accept selling terms');
  screen.getByText('There are newer terms. Read them first.');
  // The second try succeeds, and the availability changes with it. The route must stay `Sell`,
  // unlike after a first acceptance, which opens a new listing.
  answers[ACCEPT] = () => {
    answers[AVAILABILITY] = SELLER;
    return null;
  };
  await press('Accept selling terms');
  expect(container.getCurrentRoute()?.name).toBe('Sell');
  expect(screen.queryByText('Selling terms need your approval')).toBeNull();
  expect(screen.getByTestId('c2c-new-listing')).toBeEnabled();
});

it.each<[string, Partial<SellingAvailability>]>([
  ['a sale fee is due', { new_listings_paused: true }],
  ['the account is restricted', { account_selling_restricted: true }],
  ['the profile is restricted', { profile_status: 'RESTRICTED' }],
  ['selling is closed', { selling_open: false }],
  ['nothing is known of the terms', { terms: {} }],
])('starts no new listing while %s', async (_, limits) => {
  // Each row spoils one field of a seller who could otherwise list, so that field alone must
  // disable the button. `terms: {}` replaces the whole object: `accepted` is then unknown, which
  // blocks new listings but must not ask for approval.
  await open({ ...SELLER, ...limits });
  expect(screen.getByTestId('c2c-new-listing')).toBeDisabled();
  expect(screen.queryByText('Selling terms need your approval')).toBeNull();
});

it('lets a seller list again who comes back from a paid sale fee', async () => {
  const { answers } = await open({ ...SELLER, new_listings_paused: true }, { 'GET /consumer/selling/returns': [] });
  await press('0 returns to check');
  // The fee is paid while the returns are shown. Nothing tells the hub, so it has to read the
  // availability again on the way back.
  answers[AVAILABILITY] = SELLER;
  await press('Back to Sell');
  expect(screen.queryByText('New listings paused')).toBeNull();
  expect(screen.getByTestId('c2c-new-listing')).toBeEnabled();
});

it('asks for no item whose sale was cancelled while another page covered the sales', async () => {
  const EARNINGS = 'GET /consumer/selling/earnings';
  const sale = { order_line_id: 'a', item: 'Radio', dropoff_status: 'OPEN', can_confirm_dropoff: true };
  const { answers, container } = await open(SELLER, { [EARNINGS]: { sales: [sale] } });
  await press('2 items to hand over');
  screen.getByText('Radio');
  // The cart covers the sales without closing them. The answer changes while they are hidden, so
  // the radio can only vanish if they are read again on return.
  await act(async () => container.navigate('Cart'));
  answers[EARNINGS] = { sales: [{ ...sale, dropoff_status: 'CANCELLED' }] };
  await act(async () => container.goBack());
  await settle();
  screen.getByText('No items waiting for handover');
});

it('shows a thing that moved to the next page once, and confirms one that is still there', async () => {
  const { answers, calls } = await open(SELLER, {
    // The first page ends with `b`, and the second starts with it again under a new title, as
    // happens when rows move between two reads.
    [LISTINGS]: ({ query }: { query: string }) =>
      query.includes('beforeId')
        ? { listings: [listing('b', { title: 'Radio, mended' }), listing('c')] }
        : { listings: [listing('a', { confirmation_requested: true }), listing('b')], next_before_id: 'b+1' },
  });
  await press('More items');
  // The plus sign must be sent as `%2B`, because a bare one in a query is commonly read as a
  // space.
  expect(calls(LISTINGS).at(-1)?.query).toBe('tab=ALL&beforeId=b%2B1');
  const titles = screen.getAllByRole('button', { name: /^Open / }).map((one) => one.props.accessibilityLabel);
  // Four rows came in, but `b` is shown once, with the title from the later page.
  expect(titles).toEqual(['Open Thing a', 'Open Radio, mended', 'Open Thing c']);

  answers['POST /consumer/selling/listings/a/confirm-available'] = refusal(409, 'This item was sold.');
  await press('I still have it: Thing a');
  screen.getByText('This item was sold.');
  // From now on the list no longer asks about `a`. The button disappears because the list is read
  // again, and the earlier refusal must go with it.
  answers['POST /consumer/selling/listings/a/confirm-available'] = () => {
    answers[LISTINGS] = { listings: [listing('a')] };
    return {};
  };
  await press('I still have it: Thing a');
  expect(screen.queryByRole('button', { name: 'I still have it: Thing a' })).toBeNull();
  expect(screen.queryByText('This item was sold.')).toBeNull();
  act(() => setOnline(false));
  expect(screen.getByRole('button', { name: 'Refresh' })).toBeDisabled();
});

const notice = (id: string, more: Partial<SellingNotice> = {}): SellingNotice => ({
  id,
  kind: 'SELLER_ITEM_SOLD',
  title: `News ${id}`,
  body: 'Hand it over.',
  created_at: '2026-09-05T10:00:00Z',
  read: false,
  target: { type: 'C2C_LISTING', id: 'l1' },
  ...more,
});

it('marks what is opened as read; Back leads to the listings', async () => {
  const { answers, calls, container } = await open(SELLER, { [NOTICES]: { notifications: [notice('n')], unread: 1 } });
  await press('Updates');
  screen.getByText('1 new notification');
  answers[MARK] = {};
  await press('Open item: News n');
  expect(calls(MARK)[0]?.body).toEqual({ ids: ['n'] });
  expect(container.getCurrentRoute()).toMatchObject({ name: 'SellListing', params: { listingId: 'l1' } });
  act(() => container.goBack());
  // Tries the phone's way back and the button on the page. Each round starts in the updates and
  // opens them again at its end, ready for the next. The count stays at 1 because the fake answer
  // for the notices never changes.
  for (const goBack of [pressBack, () => press('Back')]) {
    screen.getByText('1 new notification');
    await goBack();
    screen.getByText('My items');
    await press('Updates');
  }
  // The updates are open at this point, yet the route is `Sell`: they are shown inside the hub and
  // not as a route of their own.
  expect(container.getCurrentRoute()?.name).toBe('Sell');
});

it('tells an agent of a message, but offers no way to read it', async () => {
  const message = notice('n', { target: { type: 'C2C_THREAD', id: 't1' } });
  await open(SELLER, { [NOTICES]: { notifications: [message] } });
  await press('Updates');
  screen.getByText('News n');
  expect(screen.queryByText('Read message')).toBeNull();
});

it('marks no more notices at once than the server takes', async () => {
  // One more than the 200 that a single call may carry.
  const many = Array.from({ length: 201 }, (_, index) => notice(`n${index}`));
  const { answers, calls } = await open(SELLER, { [NOTICES]: { notifications: many } });
  await press('Updates');
  answers[MARK] = {};
  fireEvent.press(screen.getByText('Mark shown notifications as read'));
  await settle();
  // The call holds `n0` to `n199`, in the order shown; `n200` is left out.
  expect(calls(MARK)[0]?.body.ids).toEqual(many.slice(0, 200).map(({ id }) => id));
});

it.each<[Partial<SellingNotice>, ReturnType<typeof noticeWay>]>([
  [{ target: { type: 'C2C_LISTING' } }, undefined],
  [{ target: { type: 'C2C_THREAD', id: 't1' } }, { route: 'C2cChat', params: { threadId: 't1' } }],
  [{ target: { type: 'ORDER', id: 'o1' } }, { route: 'OrderDetail', params: { orderId: 'o1' } }],
  [{ target: { type: 'C2C_SALE' } }, 'EARNINGS'],
  [{ target: { type: 'C2C_UNCOLLECTED' } }, 'RETURNS'],
  [{ target: { type: 'C2C_RETURN' } }, 'RETURNS'],
  [{ target: { type: 'C2C_RETURN' }, kind: 'C2C_REFUNDED' }, { route: 'Orders' }],
  [{ target: null, kind: 'SELLING_RESTORED' }, { route: 'AccountStatus' }],
  [{ target: { type: 'SOMETHING_NEW', id: 'x' } }, undefined],
])('leads from a notice %j', (news, way) => {
  // The kind can outweigh the target: a `C2C_RETURN` leads to `RETURNS`, but with the kind
  // `C2C_REFUNDED` to the route `Orders`. A listing without an id and an unknown type lead
  // nowhere.
  expect(noticeWay(notice('n', news))).toEqual(way);
});
