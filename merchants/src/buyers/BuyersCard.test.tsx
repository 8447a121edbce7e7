/*
 * Tests the buyers card through its screen, with canned answers in place of the server, and
 * findBuyers once directly. Most cases open the card, walk to a buyer by pressing buttons, and
 * then check the text on show or the requests sent. Answers given as functions read variables that
 * the test changes midway, which is how data moves on between two readings. Several cases turn the
 * page to unmount the card, and so check what outlives it.
 */
import { Button } from '@marevo/ui';
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { NegotiatedPrice, RegularBuyers, WholesaleRelationship } from '../records/RegularBuyer';
import type { WholesaleOfferTerms } from '../records/SellerOffer';
import { capabilities } from '../testing/capabilities';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../testing/openScreen';
import { BuyersCard } from './BuyersCard';
import { findBuyers } from './buyerState';

/**
 * An active, unrestricted buyer without special prices, unless the fields say otherwise. The 't1'
 * here is the value that accepting a request must send back.
 */
const buyer = (fields: Partial<WholesaleRelationship> = {}): WholesaleRelationship => ({
  relationship_id: 'b1',
  buyer: 'Okot Traders',
  buyer_area: 'Gulu',
  logo_url: null,
  banner_url: null,
  status: 'ACTIVE',
  suspended_by_operations: null,
  free_delivery_enabled: false,
  updated_at: 't1',
  negotiated_prices: [],
  ...fields,
});

/**
 * Nile Shop is in each answer, so there is a buyer to add even when the relationships are empty.
 */
const buyers = (relationships: WholesaleRelationship[]): RegularBuyers => ({
  relationships,
  buyers_without_relationship: [
    { merchant_id: 'm9', business_name: 'Nile Shop', buyer_area: 'Jinja', logo_url: null, banner_url: null },
  ],
});

/**
 * The tier makes 9,000 the lowest usual price, not 10,000; the warning about a high special price
 * depends on that.
 */
const offer: WholesaleOfferTerms = {
  wholesale_offer_id: 'o1',
  unit_price: '10000.00',
  min_order_quantity: null,
  order_multiple: null,
  trade_unit: 'BOX',
  units_per_trade_unit: 6,
  tiers: [{ min_quantity: 10, unit_price: '9000.00' }],
  visibility: 'ALL_BUYERS',
  enabled: true,
  version: 1,
  hidden_by_operations: null,
};

/**
 * A price in force for the offer above. Its version 4 must come back as expected_version when the
 * price is changed or removed.
 */
const special = (fields: Partial<NegotiatedPrice> = {}): NegotiatedPrice => ({
  negotiated_price_id: 'n1',
  wholesale_offer_id: 'o1',
  product: 'Phone',
  unit_price: '8500.00',
  trade_unit: 'BOX',
  valid_from: null,
  valid_until: null,
  version: 4,
  ...fields,
});

const FOCUSED = { merchantProductId: 'p1', offerId: 'o1' };
const WORKSPACE = 'GET /products/p1/workspace';
const PRICE = 'PUT /relationships/b1/negotiated-prices';
/**
 * What the server tells about the product; other terms can be passed in to play a change by the
 * shop.
 */
const workspace = (terms = offer) => ({ offer: terms, canEdit: true, product: { product: { name: 'Phone' } } });

/** The card on one of two pages. */
function Pages({ focused }: { focused?: typeof FOCUSED }) {
  // Turning the page unmounts the card and loses its own state, so whatever is still there
  // afterwards was kept outside it.
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <Button onPress={() => setIsOpen(!isOpen)}>Turn the page</Button>
      {isOpen && <BuyersCard focused={focused} />}
    </>
  );
}

/**
 * The test's own answers are spread last, so they can replace the two defaults.
 */
const open = (answers: Answers, focused?: typeof FOCUSED) =>
  openPart(
    <Pages focused={focused} />,
    {
      'GET /me': { merchantId: 'm1', permissions: [], capabilities: capabilities() },
      'GET /products/p1/commission-rate': { status: 'NOT_SET' },
      ...answers,
    },
    { assisted: false },
  );

/**
 * The label names the buyer and the unit, so finding the field also checks that BOX is written as
 * "box".
 */
const field = () => screen.getByLabelText('Price for Okot Traders for one box (UGX)');
/**
 * Reads the state given to assistive technology; a button that gives none counts as on.
 */
const isOff = (name: string) => screen.getByRole('button', { name }).props.accessibilityState?.disabled === true;

// Puts Date.now back after the end-date test; its fixed clock would otherwise run on into later
// tests.
afterEach(() => jest.restoreAllMocks());

it('finds buyers by name or area, new requests apart', () => {
  const all = buyers([
    buyer({ relationship_id: 'z', buyer: 'Zebra' }),
    buyer({ relationship_id: 'new', status: 'REQUESTED' }),
    buyer({ relationship_id: 'stopped', buyer: 'Acacia', suspended_by_operations: 'Unpaid orders' }),
  ]);
  // Sums up a search in three strings: ids of the requests, ids of the others, and the number of
  // recent buyers.
  const ids = (words: string, activeOnly = false) => {
    const { requests, others, recent } = findBuyers(all, { words, activeOnly });
    return [requests, others].map((group) => group.map((one) => one.relationship_id).join()).concat(`${recent.length}`);
  };
  // "GULU" loses its spaces and capitals and matches the area of all three relationships, but not
  // Nile Shop in Jinja. With activeOnly, the request and the restricted Acacia drop out, while the
  // recent buyer stays. Acacia comes before Zebra although it was given last.
  expect([ids(''), ids(' GULU '), ids('nile'), ids('', true)]).toEqual([
    ['new', 'stopped,z', '1'],
    ['new', 'stopped,z', '0'],
    ['', '', '1'],
    ['', 'z', '1'],
  ]);
});

it('shows 24 buyers at first, and comes back to as many', async () => {
  // Places 0 to 2 become requests and 3 to 32 active buyers: 33 in all, too many for one page and
  // few enough for two.
  const many = Array.from({ length: 33 }, (_, place) =>
    buyer({ relationship_id: `b${place}`, buyer: `Shop ${place}`, status: place < 3 ? 'REQUESTED' : 'ACTIVE' }),
  );
  await open({ 'GET /relationships': buyers(many) });
  const shown = () => screen.getAllByRole('button', { name: /^Shop \d/ }).length;
  screen.getByText('New requests (3)');
  // 3 requests and 21 others.
  expect(shown()).toBe(24);
  await press('More buyers');
  // Names sort as text: 10 to 29, then 3, then 30. The 21 others of the first page end at Shop 3,
  // so Shop 30 is the first one that needs the longer list.
  await press(/^Shop 30/);
  await press('All buyers');
  // The count of 48 has outlived the visit to the buyer; a list that started afresh would show 24.
  expect(shown()).toBe(33);
});

it('tells whoever was on another page meanwhile that a change is done', async () => {
  // Becomes the resolver of the pending request, so the test decides when the answer arrives.
  let answer = (_: object) => {};
  await open({
    'GET /relationships': buyers([]),
    'POST /relationships': () => new Promise<object>((resolve) => (answer = resolve)),
  });
  await press('Add as regular buyer: Nile Shop');
  await press('Turn the page');
  // Arrives while the card is unmounted, so the message can only appear later if the outcome is
  // held elsewhere.
  answer({});
  await settle();
  await press('Turn the page');
  screen.getByText('Buyer added.');
});

it('knows that a request is declined when it has left the list, although the answer is lost', async () => {
  let requests = [buyer({ status: 'REQUESTED' })];
  await open({
    'GET /relationships': () => buyers(requests),
    'PATCH /relationships/b1': () => {
      // The decline takes effect before its answer is lost, which leaves the list, read again, as
      // the only proof.
      requests = [];
      return noAnswer();
    },
  });
  await press(/^Okot Traders/);
  await press('Decline');
  await press('Yes, confirm');
  screen.getByText('Buyer saved.');
});

it('asks again about a buyer who has changed meanwhile', async () => {
  let now = buyer({ status: 'REQUESTED' });
  const { calls } = await open({
    'GET /relationships': () => buyers([now]),
    'PATCH /relationships/b1': () => {
      // The status stays REQUESTED and only updated_at moves on, so the change can't be told from
      // the status.
      now = buyer({ status: 'REQUESTED', updated_at: 't2' });
      return refusal(409, 'This buyer has changed.');
    },
  });
  await press(/^Okot Traders/);
  await press('Accept buyer');
  await press('Yes, confirm');
  // Sends the state that the user had seen, not the newer one.
  expect(calls('PATCH /relationships/b1')[0]?.body).toEqual({ action: 'approve', expected_updated_at: 't1' });
  screen.getByText('This has changed meanwhile. Check it before you go on.');
  screen.getByText('Buyer changed. Cancel and choose again.');
  // The confirmation was given for the buyer as of 't1' and must not go out for 't2'.
  expect(isOff('Yes, confirm')).toBe(true);
});

// Each row gives what is refused, the taps that lead there, and the button that goes back. "Close"
// also marks the row that opens the card on one product.
it.each([
  ['a change', ['Buyer settings', 'Remove regular-buyer benefits', 'Yes, confirm'], 'Cancel'],
  ['a removed price', ['Special prices (1)', 'Remove price: Phone', 'Yes, remove'], 'Keep price'],
  ['a price', ['Change special price', 'Save special price'], 'Close'],
])('says no more of %s that was refused once its user goes back', async (_, taps, back) => {
  // Shared by three requests, of which each row sends the one that its taps lead to.
  const refused = refusal(422, 'Not today.');
  await open(
    {
      'GET /relationships': buyers([buyer({ negotiated_prices: [special()] })]),
      [WORKSPACE]: workspace(),
      [PRICE]: refused,
      'PATCH /relationships/b1': refused,
      'DELETE /relationships/b1/negotiated-prices/n1': refused,
    },
    back === 'Close' ? FOCUSED : undefined,
  );
  await press(/^Okot Traders/);
  for (const tap of taps) await press(tap);
  screen.getByText('Not today.');
  await press(back);
  expect(screen.queryByText('Not today.')).toBeNull();
});

it('keeps a typed price when the terms of the product change, and saves it over them on a new tap', async () => {
  // Read at each request for the workspace, so a new value shows as soon as the form asks again.
  let terms = offer;
  const { calls } = await open({
    'GET /relationships': buyers([buyer()]),
    'GET /seller/offers': {
      listings: [{ merchant_product_id: 'p1', name: 'Phone', photo_url: null, offer }],
    },
    [WORKSPACE]: () => workspace(terms),
    // The first save is refused and moves the terms to version 2 at the same moment; the second
    // passes only if the form has read the new terms.
    [PRICE]: ({ body }: { body: { expected_offer_version: number } }) => {
      if (body.expected_offer_version === 2) return {};
      terms = { ...offer, version: 2, unit_price: '8000.00' };
      return refusal(409, 'The price of this product has changed.');
    },
  });
  await press(/^Okot Traders/);
  await press('Set a special price');
  await press(/^Phone/);
  const warning = /^This price replaces the normal/;
  // Three decimals and zero are not valid prices. 9000.01 lies just above the tier's 9,000 and
  // warns; 9000 equals it and does not.
  for (const [typed, isValid, warns] of [
    ['12.345', false, false],
    ['0', false, false],
    ['9000.01', true, true],
    ['9000', true, false],
  ] as const) {
    fireEvent.changeText(field(), typed);
    expect([!isOff('Save special price'), screen.queryByText(warning) !== null]).toEqual([isValid, warns]);
  }
  await press('Save special price');
  screen.getByText('The price of this product has changed.');
  screen.getByText('Normal price: UGX 8,000 for one box');
  expect(field().props.value).toBe('9000');
  await press('Save special price');
  // Two taps, two requests: the first on the old terms, the second on the new ones, with the typed
  // price untouched.
  expect(calls(PRICE).map(({ body }) => body.expected_offer_version)).toEqual([1, 2]);
  // No expected_version, as this buyer has no price for the product yet.
  expect(calls(PRICE)[1]?.body).toMatchObject({ unit_price: '9000', valid_until: null, expected_version: null });
  screen.getByText('Special price saved.');
});

it.each([
  ['could not be read', refusal(503, 'Come back later.'), false],
  ['is no longer on sale', { ...workspace(), historyOnly: true }, true],
])('sets no price for a product that %s', async (_, answer, isUnavailable) => {
  await open({ 'GET /relationships': buyers([buyer()]), [WORKSPACE]: answer }, FOCUSED);
  // The notice needs a successful reading that rules the product out; a failed reading tells
  // nothing about the product, yet it blocks the price too.
  expect(screen.queryByText('This product is not available for price changes.') !== null).toBe(isUnavailable);
  await press(/^Okot Traders/);
  expect(isOff('Set a special price')).toBe(true);
});

it('keeps a price that is refused after its user has gone to another page', async () => {
  let answer = (_: object) => {};
  await open(
    {
      'GET /relationships': buyers([buyer()]),
      [WORKSPACE]: workspace(),
      [PRICE]: () => new Promise<object>((resolve) => (answer = resolve)),
    },
    FOCUSED,
  );
  // Walked twice, because turning the page also closes the buyer.
  const openPrice = async () => {
    await press(/^Okot Traders/);
    await press('Set a special price');
  };
  await openPrice();
  fireEvent.changeText(field(), '7000');
  await press('Save special price');
  await press('Turn the page');
  answer(refusal(422, 'Too low.'));
  await settle();
  await press('Turn the page');
  screen.getByText('Too low.');
  await openPrice();
  // Both the refusal and the typed price have outlived the card, so the user can correct the price
  // instead of typing it again.
  expect(field().props.value).toBe('7000');
});

it('drops a new price with "Close", so that it does not look like the one in force', async () => {
  await open({ 'GET /relationships': buyers([buyer()]), [WORKSPACE]: workspace() }, FOCUSED);
  await press(/^Okot Traders/);
  await press('Set a special price');
  fireEvent.changeText(field(), '5000');
  await press('Close');
  await press('Set a special price');
  // With no price in force, a cleared form has nothing to show.
  expect(field().props.value).toBe('');
});

it('does not save a kept end date that has passed, and says so', async () => {
  // One hour before the price ends.
  const now = Date.parse('2026-09-05T09:00:00Z');
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  const until = '2026-09-05T10:00:00.000Z';
  const { calls } = await open(
    {
      'GET /relationships': buyers([buyer({ negotiated_prices: [special({ valid_until: until })] })]),
      [WORKSPACE]: workspace(),
      [PRICE]: {},
    },
    FOCUSED,
  );
  screen.getByText('Choose buyer');
  await press(/^Okot Traders/);
  await press('Change special price');
  screen.getByText('Until 5 Sept 2026');
  // Moves the clock on by 3,600,000 ms, to exactly 10:00, the end itself: a price that ends now
  // already counts as over.
  clock.mockReturnValue(now + 3_600_000);
  await press('Save special price');
  screen.getByText('The end date has passed. Choose how long.');
  // Stopped in the form, before any request.
  expect(calls(PRICE)).toEqual([]);
  await press('7 days');
  await press('Save special price');
  // The 7 days run from the moved clock, 5 September 10:00, not from the old end date or from when
  // the form was opened.
  expect(calls(PRICE)[0]?.body).toMatchObject({ valid_until: '2026-09-12T10:00:00.000Z', expected_version: 4 });
});

it('removes the price of a restricted buyer, and offers it no new one', async () => {
  // The status stays ACTIVE, so the restriction alone takes away the offer of a new price.
  const restricted = { suspended_by_operations: 'Unpaid orders', negotiated_prices: [special()] };
  const { calls } = await open({
    'GET /relationships': buyers([buyer(restricted)]),
    'DELETE /relationships/b1/negotiated-prices/n1': {},
  });
  await press(/^Okot Traders/);
  screen.getByText('Unpaid orders');
  expect(screen.queryByText('Set a special price')).toBeNull();
  await press('Special prices (1)');
  await press('Remove price: Phone');
  await press('Yes, remove');
  // The version travels in the query of the DELETE, not in a body.
  expect(calls('DELETE /relationships/b1/negotiated-prices/n1')[0]?.query).toBe('expected_version=4');
  screen.getByText('Special price removed.');
});
