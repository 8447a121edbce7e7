/*
 * Drives the listing page through a rendered app with canned server answers. Each test opens the
 * page with open, may swap entries in the answers object it gets back, presses buttons, and then
 * checks the texts, the requests or the current route. The answers are looked up at request time,
 * so a swap takes effect from the next request on. Connection state is global, which is why it is
 * put back after each test.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { UsedListingDetail } from '../../api/calls/secondhand';
import { usedBasketQuery } from '../../cart/browseCart/browseBasket';
import { type Answers, lateAnswer, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

/**
 * The id "a?b" must be encoded in the path, since a bare "?" would begin the query string.
 */
const ITEM = 'GET /consumer/c2c/listings/a%3Fb';
const ADD = 'POST /consumer/c2c/basket';
const CHAT = 'POST /consumer/c2c/listings/a%3Fb/chat';
const REPORT = 'POST /consumer/c2c/reports';
const BASKET = 'GET /consumer/c2c/basket';

/**
 * The empty photo in the middle is deliberate: the page has to skip it and count "photo 1 of 2".
 */
const listing = (more: Partial<UsedListingDetail> = {}): UsedListingDetail => ({
  title: 'Sofa',
  price: 350_000,
  photos: ['/one.jpg', '', '/two.jpg'],
  condition: 'USED',
  available: true,
  seller: { name: 'Ronald Kizza', rating: { average: 5, count: 1 } },
  ...more,
});
const PART = { title: 'Tyre', category_id: 'tyres-tubes--car-tyres' };

async function open(more: Partial<UsedListingDetail> = {}, options?: { assisted: boolean }) {
  const answers: Answers = { [ITEM]: listing(more), [ADD]: { items: [] }, [BASKET]: { items: [] } };
  const opened = await openScreen('UsedListing', { listingId: 'a?b' }, answers, options);
  await settle();
  return { answers, ...opened };
}

const button = (name: string) => screen.queryByRole('button', { name });

afterEach(() => act(() => setOnline(true)));

it('puts a thing into the basket once, also when the answer is lost, and goes on to pay for it', async () => {
  const { answers, calls, container } = await open();
  screen.getByText('5 out of 5 · 1 rating');
  screen.getByLabelText('Sofa, photo 1 of 2');
  // The server stores the thing but its answer is lost, so the purchase can go on only by finding
  // the listing in the basket read.
  answers[ADD] = () => {
    answers[BASKET] = { items: [{ listing_id: 'a?b' }] };
    return noAnswer();
  };
  const buy = screen.getByRole('button', { name: 'Buy' });
  fireEvent.press(buy);
  // The second press comes before the first has settled, and must not send a second request.
  fireEvent.press(buy);
  await settle();
  expect(calls(ADD).map(({ body }) => body)).toEqual([{ listingId: 'a?b' }]);
  expect(container.getCurrentRoute()).toMatchObject({ name: 'UsedCheckout', params: { listingId: 'a?b' } });
});

it('shows in the checkout what was put into the basket, also while that is read as it was before', async () => {
  const { answers, queries } = await open();
  // Fills the cache with the empty basket from before the purchase. The basket answer stays empty
  // after "Buy", so the line in the checkout has to come from the answer to the add.
  await act(() => queries.fetchQuery({ ...usedBasketQuery, gcTime: 5000 }));
  const line = { listing_id: 'a?b', title: 'Sofa', price: 350_000, available: true };
  answers[ADD] = { items: [line] };
  await press('Buy');
  screen.getByText('Buy this item');
  expect(screen.queryByText('This item is no longer in your basket')).toBeNull();
  // Now the server's basket catches up, and the repeated read lets the line be removed.
  answers[BASKET] = { items: [line] };
  await screen.findByRole('button', { name: 'Remove: Sofa', disabled: false }, { timeout: 2000 });
});

it('tells that somebody else was faster', async () => {
  const { answers } = await open();
  answers[ADD] = refusal(409, 'Somebody has bought it.');
  // The refusal leads to a new read of the listing, so both the server's message and the changed
  // availability show up.
  answers[ITEM] = listing({ available: false });
  await press('Buy');
  screen.getByText('Somebody has bought it.');
  screen.getByText('This item is no longer available.');
  expect(button('Buy')).toBeNull();
});

it('lets the customer write to the seller, which an agent can not, and report the listing once', async () => {
  await open();
  expect(button('Message the seller')).toBeNull();
  // Opened again as the customer's own session, because the one opened without options offers no
  // messaging.
  const { answers, calls, container } = await open({}, { assisted: false });
  answers[REPORT] = null;
  await press('More actions');
  await press('Report this listing');
  expect(button('Reported')).toBeDisabled();
  expect(calls(REPORT)[0]?.body).toEqual({ subjectType: 'LISTING', subjectId: 'a?b', reason: 'SUSPICIOUS' });
  answers[CHAT] = { thread_id: 't1' };
  await press('Message the seller');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'C2cChat', params: { threadId: 't1' } });
});

it('offers the seller neither to buy nor to write', async () => {
  await open({ seller: { is_you: true, rating: { average: 4, count: 0 } } });
  screen.getByText('No ratings yet');
  expect([button('Buy'), button('Message the seller')]).toEqual([null, null]);
  expect(button('More actions')).not.toBeNull();
});

it('sells a vehicle part only on details of now', async () => {
  const { answers } = await open(PART, { assisted: false });
  screen.getByText('From a person · Location not provided');
  const notice = 'Connect and refresh before buying or messaging.';
  expect(screen.queryByText(notice)).toBeNull();
  // The details stay on screen, but going offline alone makes them stale and switches off all
  // three buttons.
  act(() => setOnline(false));
  screen.getByText(notice);
  for (const name of ['Buy this part', 'Ask seller about this part', 'Refresh details']) {
    expect(button(name)).toBeDisabled();
  }
  // Being connected again is not enough: the read that follows gets no timely answer, so buying
  // stays off until a refresh succeeds.
  answers[ITEM] = lateAnswer;
  await act(async () => setOnline(true));
  await settle();
  expect(button('Buy this part')).toBeDisabled();
  answers[ITEM] = listing(PART);
  await press('Refresh details');
  expect(button('Buy this part')).toBeEnabled();
});
