/*
 * Runs the request screen against a table of answers, keyed by method and path. A test alters the
 * table between two presses to play a server whose state has moved on, then checks what the
 * customer sees, where the app went or what was sent. The cases cover lost answers, refusals, kept
 * text, tabs and polling.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const LIST = 'GET /consumer/product-requests';
const SEND = 'POST /consumer/product-requests';
const ACCEPT = 'POST /consumer/product-request-offers/o1/accept';

const offer = { offer_id: 'o1', product_id: 'p1', product_name: 'Fan 16"', merchant_name: 'Kasozi', price: 90000 };
/**
 * A request that is still open: can_cancel is true, which by itself keeps the list polling.
 */
const fan = {
  request_id: 'r1',
  product_name: 'Fan',
  status: 'OFFERS_AVAILABLE',
  quantity: 1,
  offers: [],
  can_cancel: true,
};
/**
 * SUBMITTED is the status that makes an offer answerable, so the buttons appear for this one.
 */
const open = { ...offer, ready_in_hours: 1, status: 'SUBMITTED', can_accept: true };
/**
 * Builds a list of one request with one offer. The first argument overrides fields of the offer,
 * the second fields of the request.
 */
const withOffer = (change: object, request: object = {}) => ({
  requests: [{ ...fan, offers: [{ ...open, ...change }], ...request }],
});

/**
 * The default category is written into the caller's own object and not into a copy. A test that
 * later sets answers[LIST] thereby changes what the open screen gets.
 */
const openFindIt = async (answers: Answers, params = {}) => {
  // The test's answers are spread last, so they win over the default category.
  const all = { 'GET /consumer/categories': [{ category_id: 'home', name: 'Home' }], ...answers };
  const opened = await openScreen('ProductRequests', params, Object.assign(answers, all), { assisted: false });
  await settle();
  return opened;
};
/**
 * A function, because the button has to be looked up again after each change.
 */
const sendButton = () => screen.getByRole('button', { name: 'Send request' });

it('sends a request once it names a product and a known category', async () => {
  const answers: Answers = { [LIST]: { requests: [] }, [SEND]: noAnswer };
  // "Fan" has the three letters that a name needs, so the unknown category "gone" is the first
  // thing missing.
  const { calls } = await openFindIt(answers, { productName: 'Fan', categoryId: 'gone' });
  screen.getByText('No product requests yet.');
  expect(sendButton()).toBeDisabled();
  screen.getByText('Choose a category.');
  await press('Home');
  // The name is measured without its outer spaces: " Fa " counts 2 and is too short, " Fan "
  // counts 3 and passes.
  fireEvent.changeText(screen.getByLabelText('Product name'), ' Fa ');
  expect(sendButton()).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Product name'), ' Fan ');
  await press('Add details or budget (optional)');
  // A typed 0 goes out as quantity 1, and "90,000/=" as the number 90000, as the last check shows.
  fireEvent.changeText(screen.getByLabelText('Quantity'), '0');
  fireEvent.changeText(screen.getByLabelText('Budget in UGX (optional)'), '90,000/=');

  // No answer came, and the list lacks the request: the words stay, and the user learns that it may have gone through.
  await press('Send request');
  screen.getByText(/It may have gone through/);
  screen.getByDisplayValue(' Fan ');
  // The request is now in the list and was not there before, so it counts as sent although no
  // answer came. The server's text "90000.00" has to match the 90000 that was sent.
  answers[LIST] = { requests: [{ ...fan, quantity: 1, budget_max: '90000.00' }] };
  await press('Send request');
  screen.getByText('Your request was sent to merchants. It is not an order.');
  expect(screen.getByLabelText('Product name').props.value).toBe('');
  // The body has no brand or description, since fields left empty are not sent.
  expect(calls(SEND)[0]?.body).toEqual({ productName: 'Fan', categoryId: 'home', quantity: 1, budgetMax: 90000 });
});

it('leads to the cart with an accepted offer, and stays where it was refused', async () => {
  // A 409 is a clear refusal, so its text is shown at the offer and the customer stays.
  const answers: Answers = { [LIST]: withOffer({}), [ACCEPT]: refusal(409, 'Sold out.') };
  const { container } = await openFindIt(answers);
  screen.getByText('Fan 16" · Kasozi · Merchant says ready in 1 hour');
  await press('Accept and go to cart');
  screen.getByText('Sold out.');

  answers[ACCEPT] = noAnswer;
  // With no answer, the list decides. Both changes are needed: the request must be FULFILLED and
  // the offer no longer SUBMITTED.
  answers[LIST] = withOffer({ status: 'ACCEPTED' }, { status: 'FULFILLED' });
  await press('Accept and go to cart');
  expect(container.getCurrentRoute()?.name).toBe('Cart');
});

it('offers only what the server allows', async () => {
  // The offer itself is still SUBMITTED, so its buttons are drawn. can_accept alone turns Accept
  // off.
  await openFindIt({
    [LIST]: withOffer(
      { can_accept: false, cannot_accept_reason: 'Too few left.' },
      { status: 'CLOSED', can_cancel: false },
    ),
  });
  screen.getByText('Closed by Marevo');
  screen.getByText('Too few left.');
  expect(screen.getByRole('button', { name: 'Accept and go to cart' })).toBeDisabled();
  expect(screen.queryByRole('button', { name: 'Cancel request' })).toBeNull();
});

it('keeps what was typed for whoever leaves and comes back', async () => {
  const { container } = await openFindIt({ [LIST]: { requests: [] }, 'GET /consumer/wanted': { alerts: [] } });
  fireEvent.changeText(screen.getByLabelText('Product name'), 'Solar lamp');
  await press('Tell me when available');
  fireEvent.changeText(screen.getByLabelText('What do you need?'), 'Torch');
  act(() => container.goBack());
  await settle();
  // The same empty parameters give the form the same name, which is how the typed text is found
  // again. The page starts on its first tab, so the alerts have to be opened once more.
  act(() => container.navigate('ProductRequests', {}));
  await settle();
  screen.getByDisplayValue('Solar lamp');
  await press('Tell me when available');
  screen.getByDisplayValue('Torch');
});

it('keeps what was typed in the other tab, and asks no shops for second-hand things', async () => {
  const answers = { [LIST]: { requests: [] }, 'GET /consumer/wanted': { alerts: [] } };
  // Handed over as a copy, because openFindIt writes into the object it gets and these answers are
  // used twice.
  await openFindIt({ ...answers });
  fireEvent.changeText(screen.getByLabelText('Product name'), 'Fan');
  await press('Tell me when available');
  screen.getByText('No alerts yet');
  await press('Ask shops');
  screen.getByDisplayValue('Fan');

  await openFindIt({ ...answers }, { channel: 'C2C', productName: 'Sofa' });
  screen.getByDisplayValue('Sofa');
  expect(screen.queryByText('Ask shops')).toBeNull();
});

it.each(['OPEN', 'MATCHING'])('shows an offer that comes while its customer waits: %s', async (status) => {
  // With advanceTimers the fake clock also moves along with real time, so that waiting inside
  // openFindIt can end.
  jest.useFakeTimers({ advanceTimers: true });
  const answers: Answers = { [LIST]: { requests: [{ ...fan, status }] } };
  await openFindIt(answers);
  answers[LIST] = withOffer({});
  // 16 seconds is just past the 15 second interval, enough for one poll to fetch the new offer.
  await act(() => jest.advanceTimersByTimeAsync(16_000));
  screen.getByText('Fan 16" · Kasozi · Merchant says ready in 1 hour');
  jest.useRealTimers();
});
