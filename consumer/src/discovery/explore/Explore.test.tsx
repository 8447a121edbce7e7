/*
 * Runs the whole Explore screen against a table of answers, one for each server call, and checks
 * the texts shown, the calls sent and the route reached. Most cases start from `shopOnly`,
 * override single answers, and open the screen through `explore`. The cases cover what is found,
 * what is refused or fails, the area, the budget, sponsored offers and searching again. Some
 * replace an entry of the table while the screen is open, so that the next call gets another
 * answer.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';

const GOODS = 'GET /consumer/search';
const INTENT = 'POST /consumer/search-intent';
const ASSETS = 'GET /consumer/assets/search';
const USED = 'GET /consumer/c2c/listings';
const RESTAURANTS = 'GET /consumer/restaurants';

/**
 * Gives null when the parameter was not sent, which the checks on towns rely on.
 */
const asked = ({ query }: SentCall, name: string) => new URLSearchParams(query).get(name);

const offer = { merchant_product_id: 'offer-1', business_name: 'Owino Traders', price: '24000' };
const rice = {
  product_id: 'rice',
  name: 'Super Rice 5 kg',
  merchants: [{ ...offer, availability_status: 'AVAILABLE', sponsored: true, paid_placement_id: 'paid-1' }],
};

/** The shop has what is searched for; all others have nothing. */
const shopOnly = (results: unknown[], more: object = {}): Answers => ({
  [INTENT]: { verticals: [] },
  // One path serves several marketplaces, told apart by `presentation`. Only SHOP gets the results
  // and the extra fields; the others get an empty list.
  [GOODS]: (sent: SentCall) => {
    const presentation = asked(sent, 'presentation');
    return presentation === 'SHOP' ? { presentation, results, ...more } : { presentation, results: [] };
  },
  [USED]: (sent: SentCall) => ({ presentation: asked(sent, 'presentation'), items: [] }),
  [ASSETS]: { results: [] },
  [RESTAURANTS]: { restaurants: [], food_types: [] },
});

/**
 * Returns only after two rounds of settling, so that calls which start after earlier answers have
 * also been answered.
 */
async function explore(q: string, answers: Answers, cityId?: string) {
  const opened = await openScreen('Explore', { q, cityId }, answers);
  await screen.findByTestId('explore-screen');
  await settle();
  await settle();
  return opened;
}

it('shows what each marketplace has, and leads to the product and to the rest', async () => {
  // A product that no merchant sells must not become a card, although the server lists it.
  const unoffered = { product_id: 'none', name: 'Nobody sells it', merchants: [] };
  const { container, calls } = await explore('rice', {
    ...shopOnly([unoffered, rice], { scope: { label: 'Kampala', expanded: false } }),
    'POST /consumer/paid-placements/paid-1/click': null,
  });
  screen.getByText('Results for "rice"');
  screen.getByText('Search area: Kampala. Delivery options are checked at checkout.');
  screen.getByTestId('explore-sponsored-disclosure');
  expect(screen.queryByText('Nobody sells it')).toBeNull();
  expect(screen.queryByText('Marevo Build')).toBeNull();
  // The shop had something, so the restaurants were not asked without need.
  expect(calls(RESTAURANTS)).toEqual([]);

  await press(/^Super Rice 5 kg/, 'link');
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'ProductDetail',
    params: { productId: 'rice', merchantProductId: 'offer-1' },
  });
  // Opening the sponsored card reports exactly one click for its placement.
  expect(calls('POST /consumer/paid-placements/paid-1/click')).toHaveLength(1);
  act(() => container.goBack());
  await settle();
  await press('See all in Marevo Shop');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'Browse', params: { q: 'rice' } });
});

it('searches for the beginning of a whole pasted text', async () => {
  const { calls } = await explore('🧺'.repeat(2500), shopOnly([rice]));
  // Each basket takes two UTF-16 units, so 100 baskets have a length of 200. The cut must fall
  // between whole characters, and the heading shows the same shortened text that is sent.
  expect(calls(GOODS).map((sent) => asked(sent, 'q'))).toContain('🧺'.repeat(100));
  screen.getByText(`Results for "${'🧺'.repeat(100)}"`);
});

it('searches all marketplaces by itself when the likely ones have nothing', async () => {
  const { calls } = await explore('brake pads', shopOnly([]));
  screen.getByText('Nothing on Marevo matched "brake pads"');
  const verticals = calls(GOODS).map((sent) => asked(sent, 'presentation'));
  // The hint names no marketplace, yet MOTORS is asked first for brake pads. The others follow
  // without a tap, each of them once.
  expect(verticals).toEqual(['MOTORS', 'SHOP', 'BUILD', 'HEALTH', 'FARM']);
  expect(calls(RESTAURANTS)).toHaveLength(1);
});

// If the server says that it expanded the search, the text speaks of all Marevo, even with a
// chosen town. Without a scope in the answer, the chosen town alone decides.
it.each([
  ['in the area of the customer', { expanded: false }, undefined, /^Nothing in this town matched/, /another town/],
  ['in a chosen town', undefined, 'gulu', /^Nothing in this town matched/, /another town/],
  ['everywhere', { expanded: true }, undefined, /^Nothing on Marevo matched/, 'Try another word.'],
  ['beyond a chosen town', { expanded: true }, 'gulu', /^Nothing on Marevo matched/, 'Try another word.'],
])('says where nothing was found: %s', async (_, area, cityId, nothing, advice) => {
  // With no `area` the scope stays undefined, as if the server had told nothing about it.
  const scope = area && { label: 'Mbale', ...area };
  await explore('rice', { ...shopOnly([], { scope }), 'GET /consumer/search-areas': { cities: [] } }, cityId);
  screen.getByText(nothing);
  screen.getByText(advice);
});

it('takes a refused search for property as an answer', async () => {
  const message = 'Marevo Property lists property for sale only. Try a house to buy.';
  await explore('house to rent', {
    ...shopOnly([]),
    // Only the search for property is refused; other searches for assets on the same path find
    // nothing.
    [ASSETS]: (sent: SentCall) => (asked(sent, 'vertical') === 'PROPERTY' ? refusal(400, message) : { results: [] }),
  });
  screen.getByText(message);
  screen.getByText('No matches in the other marketplaces for "house to rent"');
  expect(screen.queryByTestId('explore-load-error')).toBeNull();
});

it('takes a missing area as no failure, and asks for it again when all of Marevo is to be searched', async () => {
  const answers = shopOnly([rice]);
  const found = answers[GOODS];
  // The refusal is known by its name, and must lead to the question for an area instead of the
  // failure notice.
  answers[GOODS] = () => refusal(409, 'No area.', { name: 'AreaSelectionRequiredError' });
  await explore('rice', answers);
  screen.getByText('No area chosen yet');
  expect(screen.queryByTestId('explore-load-error')).toBeNull();
  // From here the same path answers normally, so the rice appears only if the button sends the
  // call again.
  answers[GOODS] = found;
  await press('Search all of Marevo');
  screen.getByText('Super Rice 5 kg');
  expect(screen.queryByText('No area chosen yet')).toBeNull();
});

// An answer of the wrong shape must be treated like a failed call: here `restaurants` is an object
// and not a list.
it.each([
  ['fails', () => refusal(500, 'Broken')],
  ['answers no list', { restaurants: {} }],
])('keeps what was found when another marketplace %s, and asks only that one again', async (_, broken) => {
  const answers: Answers = { ...shopOnly([rice]), [INTENT]: { verticals: ['EATS'] }, [RESTAURANTS]: broken };
  const { calls } = await explore('rice', answers);
  screen.getByText('Super Rice 5 kg');
  screen.getByText('Some searches could not finish');
  // Counted before the retry, to prove that the searches for products which succeeded are not sent
  // again.
  const before = calls(GOODS).length;
  const kitchen = { merchant_id: 'k', name: 'Wandegeya Kitchen', open_now: true, review_count: 0 };
  answers[RESTAURANTS] = { restaurants: [kitchen], food_types: [] };
  await press('Try again');
  screen.getByText('Wandegeya Kitchen');
  expect(screen.queryByTestId('explore-load-error')).toBeNull();
  // The restaurants were asked twice, once in vain and once by the retry.
  expect([calls(GOODS).length, calls(RESTAURANTS).length]).toEqual([before, 2]);
});

it('asks again for the same words and for another town, but only once what they mean', async () => {
  const { calls, container } = await explore('rice', {
    ...shopOnly([rice]),
    'GET /consumer/search-areas': { cities: [{ city_id: 'gulu', name: 'Gulu' }] },
  });
  // Other marketplaces use the same path, so only the calls for SHOP are counted.
  const inShop = () => calls(GOODS).filter((sent) => asked(sent, 'presentation') === 'SHOP');
  fireEvent(screen.getByTestId('explore-search'), 'submitEditing');
  await settle();
  // The same words searched again give a second call for products, but still one for their
  // meaning.
  expect([inShop().length, calls(INTENT).length]).toEqual([2, 1]);

  await press('Near me');
  await press('Gulu');
  // The first two searches had no town; the third carries the one chosen.
  expect(inShop().map((sent) => asked(sent, 'city_id'))).toEqual([null, null, 'gulu']);
  expect(container.getCurrentRoute()?.params).toEqual({ q: 'rice', cityId: 'gulu' });
  expect(calls(INTENT)).toHaveLength(1);
  await press('Back to Home');
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('asks what an unclear search means, and searches for the choice with the budget', async () => {
  const clarification = { reason: 'AMBIGUOUS_PRODUCT', choices: ['cooking oil'] };
  // The budget comes from the `intent` in the answer, not from the typed words. With `max` 9000
  // and the basis ITEMS, the choice becomes "under 9000" followed by "cooking oil", and the old
  // word "oil" is gone.
  const { container } = await explore('under 9000 oil', {
    ...shopOnly([], { match: { clarification }, intent: { budget: { max: 9000, basis: 'ITEMS' } } }),
  });
  await press('cooking oil');
  expect(container.getCurrentRoute()?.params).toMatchObject({ q: 'under 9000 cooking oil' });
  // The box must follow the route, although it keeps its own text while someone types.
  expect(screen.getByTestId('explore-search')).toHaveDisplayValue('under 9000 cooking oil');
});

it.each([
  ['nothing is found at all', [], 1],
  ['a used one is found', [{ listing_id: 'fridge', title: 'Fridge with one door', price: 390000 }], 0],
])('says that no shop keeps to the budget only if %s', async (_, items, notes) => {
  // The shop reports no offer within the budget in both cases; only what the used market has
  // differs.
  const budget = { max: 500_000, basis: 'ITEMS', within: 0, unknown: 0, none_within: false };
  await explore('fridge under 500000', {
    ...shopOnly([], { budget }),
    // The used listings are also split by `presentation`, and only MARKET has the fridge.
    [USED]: (sent: SentCall) => {
      const presentation = asked(sent, 'presentation');
      return { presentation, items: presentation === 'MARKET' ? items : [] };
    },
  });
  expect(screen.queryAllByText('Fridge with one door')).toHaveLength(items.length);
  expect(screen.queryAllByText(/^No offers found within/)).toHaveLength(notes);
});

it('waits only some seconds for the hint what the words mean', async () => {
  // This promise never settles, so the search can go on only by a time limit of its own.
  const { calls } = await explore('rice', { ...shopOnly([]), [INTENT]: () => new Promise(() => undefined) });
  expect(calls(RESTAURANTS)).toHaveLength(0);
  // Waits in real time, just over four seconds, after which the remaining marketplaces must have
  // been searched without the hint.
  await act(() => new Promise((resolve) => setTimeout(resolve, 4_100)));
  await settle();
  await settle();
  screen.getByText('Nothing on Marevo matched "rice"');
});
