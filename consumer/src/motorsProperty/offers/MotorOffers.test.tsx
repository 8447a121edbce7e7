/*
 * Plays offers and answers through `MotorOffers` against canned server answers. Tests that move on
 * to another page open a whole screen; the others render the component alone. To act out a change
 * on the server, a test writes a new value under the same call and presses "Refresh offers", or
 * gives the call a function that changes the list before it answers. The checks look at the
 * visible text and buttons, the current route and the bodies that were sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { AssetOffer, AssetOfferPage } from '../../records/assets/AssetOffer';
import { noAnswer, openPart, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';
import { MotorOffers } from './MotorOffers';

/**
 * By default the viewer is the buyer and the seller has named 14,000,000, so it is the viewer's
 * turn to answer. Tests change just the fields that matter to them.
 */
const offer = (changes: Partial<AssetOffer> = {}): AssetOffer => ({
  offer_id: 'o1',
  listing_id: 'l1',
  listing: { title: 'Premio', asking_price: '15000000.00', negotiable: true, state: 'ACTIVE' },
  amount: '14000000',
  currency: 'UGX',
  state: 'SUBMITTED',
  role: 'BUYER',
  from_party: 'SELLER',
  ...changes,
});

const context = { canOffer: true, negotiable: true, askingPrice: '15000000.00', currency: 'UGX' };
const LIST = 'GET /consumer/assets/motor-offers';
const MAKE = 'POST /consumer/assets/listings/l1/offers';
const ANSWER = 'POST /consumer/assets/offers/o1/respond';

/**
 * Hands back `all` itself, not a copy. The server answers from the same object, so whatever a test
 * writes into it later is what the next request gets.
 */
const open = (page: AssetOfferPage, answers = {}, listing: { listingId: string } | undefined = { listingId: 'l1' }) => {
  const all = { [LIST]: page, ...answers } as Record<string, unknown>;
  return openPart(<MotorOffers listing={listing} />, all).then((server) => ({ ...server, all }));
};
/**
 * Matches the field for a new offer; the one for a counter-offer is labelled "Your proposed
 * price".
 */
const typePrice = (price: string) => fireEvent.changeText(screen.getByLabelText(/^Your price/), price);
const has = (name: string) => screen.queryByRole('button', { name }) !== null;

it('sends a price again under the same id, until the list shows what became of it', async () => {
  // No answer leaves it open whether the offer arrived, which is why the second try must carry the
  // same id.
  const { all, calls } = await open({ offers: [], context }, { [MAKE]: noAnswer });
  typePrice('14,000,000.00');
  await press('Review offer');
  expect(screen.getByText('Send an offer of UGX 14,000,000? No payment is taken now.')).toBeOnTheScreen();
  await press('Send offer');
  expect(screen.getByText('Check the latest offer before trying again.')).toBeOnTheScreen();
  await press('Send offer');
  // The offer has arrived after all, and the seller has declined.
  const mine = offer({ offer_id: 'o2', from_party: 'BUYER', state: 'REJECTED' });
  // The viewer's own offer is in the list and is over. That settles the unanswered request, and a
  // new offer can be made.
  all[LIST] = { offers: [mine], context };
  await press('Refresh offers');
  expect(screen.queryByText('Check the latest offer before trying again.')).toBeNull();
  all[MAKE] = {};
  typePrice('14000000');
  await press('Review offer');
  await press('Send offer');
  const ids = calls(MAKE).map(({ body }) => body.request_id);
  // Three sends: the first two share an id, and the third is a new offer with another one,
  // although its price is the same.
  expect(ids).toEqual([ids[0], ids[0], expect.not.stringMatching(ids[0])]);
  // The typed "14,000,000.00" goes out as plain digits, along with the asking price and currency
  // that the user had in view.
  expect(calls(MAKE)[0]?.body).toMatchObject({
    amount: '14000000',
    confirm: true,
    expected_asking_price: '15000000.00',
    expected_currency: 'UGX',
  });
});

// The first case is a slip of one zero too many. An equal price gives no warning, while 1,251
// against 1,250.50 does, so the cents count. An asking price of zero or null gives nothing to
// compare with.
it.each([
  ['15000000.00', 'UGX', '150,000,000', 'That is more than the asking price of UGX 15,000,000.'],
  ['15000000.00', 'UGX', '15,000,000', undefined],
  ['1250.50', 'USD', '1,251', 'That is more than the asking price of USD 1,250.5.'],
  ['0.00', 'UGX', '15,000,000', undefined],
  [null, 'UGX', '15,000,000', undefined],
])(
  'compares an offer with the asking price of %s %s before it goes out: %s',
  async (askingPrice, currency, typed, text) => {
    const all = {
      'GET /consumer/assets/property-offers': { offers: [], context: { ...context, askingPrice, currency } },
    };
    await openPart(<MotorOffers listing={{ listingId: 'l1' }} vertical="PROPERTY" />, all);
    typePrice(typed);
    await press('Review offer');
    // The warning does not block: even a price above the asking price can be sent.
    expect(has('Send offer')).toBe(true);
    // `\s` also matches non-breaking spaces, so they compare equal to plain ones. Without a
    // warning the optional chain ends in undefined, which is what those cases expect.
    expect(screen.queryByText(/^That is more/)?.props.children.replace(/\s/g, ' ')).toBe(text);
  },
);

it('asks for another look when the asking price changes under a reviewed offer', async () => {
  const { all } = await open({ offers: [], context: { ...context, negotiable: false } });
  expect(screen.getByText('This is a fixed-price vehicle.')).toBeOnTheScreen();
  // No price is typed first, as a fixed price leaves nothing to enter.
  await press('Review offer');
  expect(has('Send offer')).toBe(true);
  // The user reviewed 15,000,000. With 16,000,000 in the list, the open review must close instead
  // of sending an offer on terms that were not seen.
  all[LIST] = { offers: [], context: { ...context, negotiable: false, askingPrice: 16_000_000 } };
  await press('Refresh offers');
  expect([has('Send offer'), has('Review offer')]).toEqual([false, true]);
});

it('says why nothing can be offered where a fixed price is not named', async () => {
  // With a fixed price the offer takes the asking price, so null leaves no amount to send.
  await open({ offers: [], context: { ...context, negotiable: false, askingPrice: null } });
  expect(screen.getByRole('button', { name: 'Review offer' })).toBeDisabled();
  screen.getByText('Ask the seller for the price first.');
});

it('asks for a price in full, also for another one than was offered', async () => {
  const inFull = 'Enter your price in full, such as 13,500,000.';
  const { all } = await open({ offers: [], context });
  // Shorthand is refused rather than read as 13,500,000.
  typePrice('13.5m');
  expect(screen.getByRole('button', { name: 'Review offer' })).toBeDisabled();
  screen.getByText(inFull);
  // An open offer from the seller takes the place of the form for a new one, so the same rule is
  // now tested in the answer's price field.
  all[LIST] = { offers: [offer()] };
  await press('Refresh offers');
  await press(/^Suggest another price/);
  screen.getByText(inFull);
  fireEvent.changeText(screen.getByLabelText(/^Your proposed price/), '13,500,000');
  expect(screen.queryByText(inFull)).toBeNull();
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeEnabled();
});

it("closes the question about a price by the phone's way back, and keeps the price", async () => {
  await open({ offers: [], context });
  typePrice('14000000');
  await press('Review offer');
  await pressBack();
  // The review is closed, yet the form behind it is still there with its price.
  expect([has('Send offer'), has('Review offer')]).toEqual([false, true]);
  expect(screen.getByLabelText(/^Your price/)).toHaveProp('value', '14000000');
});

it('says so where no offer can be made', async () => {
  await open({ offers: [], context: { ...context, canOffer: false } });
  expect(screen.getByText('No offer can be made for this vehicle now.')).toBeOnTheScreen();
});

it('shows everything again when the chosen answer is no longer possible', async () => {
  // A second offer is needed to see the others disappear while a question is open and return
  // afterwards.
  const other = offer({ offer_id: 'o3', listing: { ...offer().listing, title: 'Wish' } });
  const { all } = await open({ offers: [offer(), other] }, {}, undefined);
  await press('Agree to price: Premio, UGX 14,000,000');
  expect(screen.getByText('Agree to UGX 14,000,000? No money has been paid yet.')).toBeOnTheScreen();
  expect(screen.queryByText('Wish')).toBeNull();
  // The lock takes agreeing out of the allowed actions. The question closes by itself, and with it
  // goes the reason to hide "Wish".
  all[LIST] = { offers: [offer({ listing_locked: true }), other] };
  await press('Refresh offers');
  expect(has('Confirm')).toBe(false);
  expect(screen.getByText('Wish')).toBeOnTheScreen();
});

it('names the price that a seller gives up by declining it', async () => {
  // The roles are turned round: the viewer sells, and the price comes from the buyer.
  await open({ offers: [offer({ role: 'SELLER', from_party: 'BUYER' })] }, {}, undefined);
  await press('Decline: Premio, UGX 14,000,000');
  screen.getByText('Decline? That ends the offer of UGX 14,000,000.');
});

it('tells at its own offer why an answer has failed, and that a price was agreed with somebody else', async () => {
  const other = offer({ offer_id: 'o3', listing: { ...offer().listing, title: 'Wish' } });
  const { all } = await open({ offers: [other, offer()] }, {}, undefined);
  // The list changes before the refusal is returned, so the reading that follows already finds the
  // listing locked.
  all[ANSWER] = () => {
    all[LIST] = { offers: [other, offer({ listing_locked: true })] };
    return refusal(409, 'Too late.');
  };
  await press('Agree to price: Premio, UGX 14,000,000');
  await press('Confirm');
  // Matches come in the order of the screen. The refusal after "Premio" and before the note on the
  // sale therefore proves that it stands in that offer's card; `other` comes first in the list to
  // make the difference visible.
  const texts = screen.getAllByText(/^Wish$|^Premio$|^Too late|^A sale is/).map(({ props }) => props.children);
  expect(texts).toEqual(['Wish', 'Premio', 'Too late.', 'A sale is in progress. No other price can be agreed now.']);
});

// The text depends on who named the price as well as on the state. An accepted offer without an
// open deal counts as past too.
it.each<[string, Partial<AssetOffer>]>([
  ['Your offer of UGX 14,000,000: Not accepted', { from_party: 'BUYER', state: 'REJECTED' }],
  ["The seller's price of UGX 14,000,000: Withdrawn", { state: 'WITHDRAWN' }],
  ['Your offer of UGX 14,000,000: Previous deal — see record', { from_party: 'BUYER', state: 'ACCEPTED' }],
])('begins the next offer with what became of the last one: %s', async (text, change) => {
  const { all } = await open({ offers: [offer(change)], context });
  screen.getByText(text);
  // If no new offer can be made and nothing else is listed, the past offer itself is shown.
  all[LIST] = { offers: [offer(change)], context: { ...context, canOffer: false } };
  await press('Refresh offers');
  expect([screen.queryByText(text), has('Hide past offers')]).toEqual([null, true]);
});

it('takes an answer for given when the list shows it, though its own answer was lost', async () => {
  const { all, calls } = await open({ offers: [offer()] }, {}, undefined);
  // The server takes the answer, but the reply is lost. The list read afterwards is then the sole
  // evidence that it worked.
  all[ANSWER] = () => {
    all[LIST] = { offers: [offer({ state: 'ACCEPTED', deal_open: true, deal_id: 'd1' })] };
    return noAnswer();
  };
  await press('Agree to price: Premio, UGX 14,000,000');
  await press('Confirm');
  expect(screen.getByText('Price agreed')).toBeOnTheScreen();
  expect(has('See purchase or sale: Premio, UGX 14,000,000')).toBe(true);
  expect(screen.queryByText('Check the latest offer before trying again.')).toBeNull();
  // One call in all: the answer was not sent a second time. It names the amount and currency that
  // the user agreed to.
  expect(calls(ANSWER).map(({ body }) => body)).toEqual([
    { action: 'ACCEPT', confirm: true, expected_amount: '14000000', expected_currency: 'UGX' },
  ]);
});

it('shows the deal of a price that was just agreed to whoever has seen the list before', async () => {
  // Kept in a variable because the answer to the offer rewrites two other entries, the offers and
  // the deals.
  const answers: Record<string, unknown> = {
    'GET /consumer/orders': [],
    'GET /consumer/assets/deals': { deals: [] },
    [LIST]: { offers: [offer()] },
    [ANSWER]: () => {
      answers[LIST] = { offers: [offer({ state: 'ACCEPTED' })] };
      answers['GET /consumer/assets/deals'] = {
        deals: [
          { deal_id: 'd1', vertical: 'MOTORS', stage: 'AGREED', payment_state: 'NONE', listing: { title: 'Premio' } },
        ],
      };
      return {};
    },
  };
  const { container } = await openScreen('Orders', undefined, answers);
  fireEvent.press(screen.getByRole('tab', { name: /Deals/ }));
  // The empty list of deals has to be read before the agreement; otherwise the last check would
  // pass without any refresh.
  screen.getByText('No Motors or Property deals yet');
  act(() => container.navigate('AssetWorkspace', { vertical: 'MOTORS', section: 'offers' }));
  await settle();
  await press('Agree to price: Premio, UGX 14,000,000');
  await press('Confirm');
  // Coming back must show the new deal with no press on a refresh button.
  act(() => container.navigate('Orders'));
  await settle();
  screen.getByText('Premio');
});

// The page for selling is where a seller can confirm that the listing is still available, so role
// and state must both match to lead there. Each of the other two cases changes one of them and
// leads to the listing.
it.each([
  ['SELLER', 'UNCONFIRMED', 'AssetSell'],
  ['SELLER', 'ACTIVE', 'AssetListing'],
  ['BUYER', 'UNCONFIRMED', 'AssetListing'],
] as const)('leads the %s from an offer on an %s vehicle to where it goes on', async (role, state, page) => {
  const listing = { ...offer().listing, state };
  const { container } = await openScreen(
    'AssetWorkspace',
    { vertical: 'MOTORS', section: 'offers' },
    { [LIST]: { offers: [offer({ role, listing })] } },
  );
  await settle();
  await press(/^See vehicle/);
  expect(container.getCurrentRoute()).toMatchObject({ name: page, params: { listingId: 'l1' } });
});
