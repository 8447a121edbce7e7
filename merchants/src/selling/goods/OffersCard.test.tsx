/*
 * Plays a shop that puts its goods on wholesale while things go wrong: a colleague saves first, an
 * answer is lost, a price is refused, or the list changes during a search. Answers are looked up
 * by method and path, and may be functions that run when the request arrives. Tests rewrite them
 * midway to change what the server holds, so the order of those lines and the presses matters.
 */
import { Button, Covered } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { MerchantNavigationContext } from '../../navigation/MerchantNavigation';
import type { SellerListingRow } from '../../records/SellerOffer';
import { capabilities } from '../../testing/capabilities';
import { type Answers, noAnswer, openPart, press, pressBack, refusal, settle } from '../../testing/openScreen';
import { wholesaleOfferTerms } from '../../testing/wholesaleOfferTerms';
import { OffersCard } from './OffersCard';

/**
 * The id is also the name, so one word such as "Phone" leads to the row, its button labels and its
 * request paths. By default the product may be offered and has no offer yet.
 */
const row = (id: string, change: Partial<SellerListingRow> = {}): SellerListingRow => ({
  merchant_product_id: id,
  name: id,
  photo_url: null,
  physical: true,
  stock_tracked: true,
  available_stock: 12,
  can_offer: true,
  offer: null,
  ...change,
});

const GOODS = 'GET /seller/offers';
const OFFER = 'GET /products/Phone/workspace';
const SAVE = 'PUT /offers/Phone';
const RATE = { status: 'SET', rate: '0.125', rate_percent: '12.5' };

/** The card on a tab that the user can leave. */
function Tab() {
  // The card is covered, not removed, so a save may still finish while its user is away. The same
  // button leaves and returns.
  const [isAway, setIsAway] = useState(false);
  return (
    <>
      <Button onPress={() => setIsAway(!isAway)}>Change tab</Button>
      <Covered isCovered={isAway}>
        <OffersCard />
      </Covered>
    </>
  );
}

const openCard = async (answers: Answers, permissions = ['wholesale.manage', 'products.manage']) => {
  // The answers of a test come last and replace these. Phone starts without an offer, which is why
  // a first save sends null as its expected version.
  const all: Answers = {
    'GET /me': { merchantId: 'm1', permissions, capabilities: capabilities() },
    [GOODS]: { listings: [row('Phone'), row('Radio')] },
    [OFFER]: { offer: null },
    'GET /products/Phone/commission-rate': RATE,
    ...answers,
  };
  const open = jest.fn();
  const menus = { parentOf: () => null, routeAllowed: () => true, open };
  const card = (
    <MerchantNavigationContext value={menus}>
      <Tab />
    </MerchantNavigationContext>
  );
  const server = await openPart(card, all, { assisted: false });
  await settle();
  return { answers: all, open, ...server };
};

/**
 * A string has to match the whole visible text, so 'Phone' is not found in the label "Sell
 * wholesale: Phone".
 */
const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
/**
 * Throws when there is no such button, so false also proves that it is on screen.
 */
const isOff = (name: string) => screen.getByRole('button', { name }).props.accessibilityState?.disabled === true;
const type = (label: string | RegExp, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

const sellPhone = async (price = '10000') => {
  await press('Sell wholesale: Phone');
  type(/^Price for one/, price);
  await press('Save wholesale price');
};

it('leaves the list usable when a colleague was faster', async () => {
  const { answers, calls } = await openCard({ [SAVE]: refusal(409, 'Conflict') });
  await press('Sell wholesale: Phone');
  // While the form of one product is open, the others can't be started.
  expect([isOff('Sell wholesale: Radio'), shows('Enter a price above zero.')]).toEqual([true, true]);
  type(/^Price for one/, '10000');
  answers[OFFER] = { offer: wholesaleOfferTerms({ unit_price: '7000.00' }) };
  await press('Save wholesale price');
  expect(shows('This product changed. Reload before saving.')).toBe(true);
  // Saving stays off until the reload, so the typed price can't replace the colleague's 7000.
  expect(isOff('Save wholesale price')).toBe(true);
  // What was typed is still there to be read.
  expect(screen.getByLabelText(/^Price for one/)).toHaveDisplayValue('10000');
  expect(calls(GOODS)).toHaveLength(1);

  // The list holds goods without an offer, so Phone has left it. The form closes with its row and
  // must release Radio and the search.
  answers[GOODS] = { listings: [row('Radio')] };
  await press('Reload current offer');
  expect(shows('Phone')).toBe(false);
  expect(isOff('Sell wholesale: Radio')).toBe(false);
  type('Find a product', 'rad');
  expect(screen.getByLabelText('Find a product')).toHaveDisplayValue('rad');
});

it('tells who pressed Back and looked at another tab meanwhile that a colleague was faster', async () => {
  // Filled in once the save arrives. The request then hangs until the test calls this, which
  // leaves time to press Back and change the tab first.
  let answer = () => undefined as unknown;
  const { answers } = await openCard({
    [SAVE]: () => new Promise((resolve) => (answer = () => resolve(refusal(409, 'Conflict')))),
  });
  await sellPhone('5000');
  await pressBack();
  await press('Change tab');
  answers[OFFER] = { offer: wholesaleOfferTerms({ unit_price: '777.00' }) };
  answers[GOODS] = { listings: [row('Radio')] };
  await act(async () => void answer());
  await press('Change tab');
  await settle();
  // Neither Back nor the other tab has lost the conflict or the typed 5000, and the colleague's
  // 777 has not taken its place.
  expect(shows('This product changed. Reload before saving.')).toBe(true);
  expect(screen.getByLabelText(/^Price for one/)).toHaveDisplayValue('5000');
  await press('Reload current offer');
  expect([shows('Phone'), isOff('Sell wholesale: Radio')]).toEqual([false, false]);
});

it('saves once although the answer was lost, and says so when the product has left the list', async () => {
  const { answers, calls } = await openCard({
    [SAVE]: () => {
      // The offer changes before the answer is lost, as when a save worked but its reply did not
      // arrive. Reading it back lets the card report success without a second save.
      answers[OFFER] = { offer: wholesaleOfferTerms({ trade_unit: null, units_per_trade_unit: null, tiers: [] }) };
      answers[GOODS] = { listings: [row('Radio')] };
      return noAnswer();
    },
  });
  await sellPhone();
  expect([shows('Saved.'), shows('Phone'), calls(SAVE).length]).toEqual([true, false, 1]);
  await press('Sell wholesale: Radio');
  expect(shows('Saved.')).toBe(false);
});

it('saves a corrected price over the first one, whose answer was lost', async () => {
  const { answers, calls } = await openCard({
    [SAVE]: () => {
      // With this read refused as well, the card can't tell whether the first save worked, and the
      // form stays open for a correction.
      answers[OFFER] = refusal(503, 'Busy.');
      return noAnswer();
    },
  });
  await sellPhone();
  type(/^Price for one/, '9000');
  const first = { trade_unit: null, units_per_trade_unit: null, tiers: [], version: 7 };
  Object.assign(answers, { [OFFER]: { offer: wholesaleOfferTerms(first) }, [SAVE]: {} });
  await press('Save wholesale price');
  // The form was opened without an offer, but the second save names version 7, which the first one
  // left behind. The version must therefore be read again before saving.
  expect(calls(SAVE).map(({ body }) => [body.unit_price, body.expected_version])).toEqual([
    ['10000', null],
    ['9000', 7],
  ]);
  expect(shows('Saved.')).toBe(true);
});

it('keeps what was typed after a refusal, until its shop agrees to lose it', async () => {
  const { calls } = await openCard({ [SAVE]: () => refusal(422, 'Too cheap.') });
  await sellPhone('5');
  expect(shows('Too cheap.')).toBe(true);
  // Asks before it drops typed text: Cancel keeps the 5, and Reload further down clears the field.
  // After a conflict the same button reloads at once.
  await press('Reload current offer');
  await press('Cancel');
  expect(screen.getByLabelText(/^Price for one/)).toHaveDisplayValue('5');
  type(/^Price for one/, '5000');
  await press('Save wholesale price');
  expect(calls(SAVE).map(({ body }) => body.unit_price)).toEqual(['5', '5000']);
  await press('Reload current offer');
  await press('Reload');
  expect(screen.getByLabelText(/^Price for one/)).toHaveDisplayValue('');
});

it.each<[string, unknown]>([
  ['is found to be closed to wholesale', { listings: [row('Phone', { can_offer: false }), row('Radio')] }],
  ['can not be read', refusal(503, 'Busy.')],
])('lets its shop find and sell other goods when a product that was tapped during a search %s', async (_, found) => {
  const { answers } = await openCard({});
  // The tap on `meanwhile` falls between the typing and the search it causes, so the new list
  // arrives with a form already open. The wait of 350 ms outlasts the card's pause before it
  // searches.
  const search = async (text: string, meanwhile?: string) => {
    type('Find a product', text);
    if (meanwhile) await press(meanwhile);
    await act(() => new Promise((resolve) => setTimeout(resolve, 350)));
    await settle();
  };
  answers[GOODS] = found;
  await search('o', 'Sell wholesale: Phone');
  expect(screen.getByLabelText('Find a product')).toHaveProp('editable', true);
  answers[GOODS] = { listings: [row('Radio')] };
  await search('radio');
  expect([shows('Phone'), isOff('Sell wholesale: Radio')]).toEqual([false, false]);
});

it('pages through the goods, and begins each search on its first page', async () => {
  const { calls } = await openCard({
    // A request with a cursor gets an empty last page. Any other gets one product that is already
    // on offer, and a cursor for more.
    [GOODS]: ({ query }: { query: string }) =>
      query.includes('cursor')
        ? { listings: [] }
        : { listings: [row('Sold', { offer: wholesaleOfferTerms() })], next_cursor: 'c2' },
  });
  // The page has a row but nothing left to add, and still has to lead on to the next page.
  expect(shows('No other products to add.')).toBe(true);
  await press('More products');
  expect([screen.queryByText('More products'), shows('Previous products')]).toEqual([null, true]);
  type('Find a product', 'rad');
  await act(() => new Promise((resolve) => setTimeout(resolve, 350)));
  await settle();
  // No cursor is sent, although the search was typed on the second page.
  expect(calls(GOODS).at(-1)?.query).toBe('paged=1&q=rad&filter=unoffered');
});

/**
 * Both fields are needed, because `row` alone gives goods that may be offered.
 */
const UNCOUNTED = { stock_tracked: false, can_offer: false };

it.each<[string, Partial<SellerListingRow>, string[], string[]]>([
  ['counted goods', {}, ['wholesale.manage', 'products.manage'], ['Sell wholesale']],
  ['uncounted goods', UNCOUNTED, ['wholesale.manage', 'products.manage'], ['Set up stock']],
  ['uncounted goods without a body', { ...UNCOUNTED, physical: false }, ['products.manage'], []],
  ['a member who only counts', {}, ['products.manage'], []],
])('offers for %s what may be done', async (_, change, permissions, offered) => {
  const { open } = await openCard({ [GOODS]: { listings: [row('Phone', change)] } }, permissions);
  expect(['Sell wholesale', 'Set up stock'].filter(shows)).toEqual(offered);
  // Just the row that offers to set up stock goes on to check where its button leads.
  if (!shows('Set up stock')) return;
  await press('Set up stock: Phone');
  expect(open).toHaveBeenCalledWith('Inventory', { merchantProductId: 'Phone' });
});
