/*
 * Opens whole screens against prepared answers and checks the comparison by the texts a user would
 * read. The helpers build listings, open the screen and read one row as a list, so that a test can
 * state a row in a single line. Connection state is shared between tests and is put back after
 * each.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { type Answers, openScreen, press, settle } from '../../testing/openScreen';

const COMPARE = 'GET /consumer/assets/compare';

/**
 * Every listing is a car under offer unless `more` says otherwise; its ID doubles as its title,
 * which lets tests find buttons by that name.
 */
const listing = (id: string, more: Partial<AssetListingSummary>): AssetListingSummary => ({
  listingId: id,
  vertical: 'MOTORS',
  title: id,
  kind: 'CAR',
  state: 'UNDER_OFFER',
  ...more,
});

/**
 * Waits for the refresh button, which appears once an answer with two or more listings is in. The
 * `ids` stay 'a,b' whatever listings are given, since the answer is prepared and does not depend
 * on them.
 */
const compare = async (listings: AssetListingSummary[], params: object = { motors: true }) => {
  const shop = await openScreen('AssetCompare', { ids: 'a,b', ...params }, { [COMPARE]: { listings } });
  await screen.findByText('Refresh comparison');
  return shop;
};

/** What stands beside a label. */
const line = (label: string) =>
  within(screen.getByTestId(`compared-${label}`))
    .getAllByText(/./)
    .map(({ props }) => props.children)
    .slice(1);

// A test that ends offline would otherwise keep the queries of the next one from starting.
afterEach(() => act(() => setOnline(true)));

it('sets vehicles beside each other, and says what is not known', async () => {
  const vehicle = {
    model_year: 2008,
    mileage: 118_000,
    mileage_unit: 'KM',
    condition: 'NEEDS_REPAIR',
    transmission: 'SEMI_AUTOMATIC',
    fuel_type: 'PETROL',
    logbook_available: 'UNKNOWN',
    known_defects: 'None',
  };
  // Passed, but long expired: the row must not show it as a check that still holds.
  const trust = [{ dimension: 'SELLER_AUTHORITY', status: 'PASSED', expiresAt: '2020-01-01T00:00:00Z' }];
  // The second listing has no vehicle, price or place, so its column shows the filler of each row.
  const { calls } = await compare([
    listing('Premio', {
      vehicle,
      trust,
      askingPrice: 25_000_000,
      currency: 'UGX',
      town: 'Kampala',
      district: 'Kampala',
    }),
    listing('Boxer', {}),
  ]);
  expect(calls(COMPARE)[0]?.query).toBe('ids=a%2Cb&motors=true');
  // The price has a no-break space after the currency, so an ordinary space here would not match.
  expect(line('Asking price')).toEqual(['UGX\u00a025,000,000', 'Price on request']);
  expect(line('Location')).toEqual(['Kampala, Kampala', 'Not provided']);
  expect(line('Year')).toEqual(['2008', 'Not provided']);
  expect(line('Condition')).toEqual(['Needs repair', 'Not provided']);
  expect(line('Mileage')).toEqual(['118,000 km', 'Not provided']);
  expect(line('Transmission')).toEqual(['Semi-automatic', 'Not provided']);
  expect(line('Fuel')).toEqual(['Petrol', 'Not provided']);
  expect(line('Logbook (seller)')).toEqual(['Not sure', 'Not provided']);
  expect(line('Availability')).toEqual(['Sale in progress', 'Sale in progress']);
  expect(line('Seller authority check')).toEqual(['Check expired', 'Not checked']);
});

// Covers the rows that are built from the facts themselves: two plots give no "Bedrooms" row, and
// adding one house brings it for all three.
it('speaks of rooms only when one of the properties has some', async () => {
  const property = { vertical: 'PROPERTY', kind: 'LAND' } as const;
  const plots = [listing('a', property), listing('b', { ...property, property: { area: 2, area_unit: 'ACRE' } })];
  await compare(plots, { property: true });
  expect(line('Land size')).toEqual(['Not provided', '2 acres']);
  expect(screen.queryByText('Bedrooms')).toBeNull();
  await compare([...plots, listing('c', { ...property, kind: 'HOUSE', property: { bedrooms: 3 } })], {
    property: true,
  });
  expect(line('Bedrooms')).toEqual(['Not provided', 'Not provided', '3']);
});

// The stack starts with listing 'a', the same one that is pressed later. A control that went back
// to that first screen, instead of opening a new one on top, would not return to where it was
// pressed.
it('opens a listing above the lists and the comparison that began with it, once for a double tap', async () => {
  const listings = [listing('a', {}), listing('b', {})];
  const { container } = await openScreen(
    'AssetListing',
    { listingId: 'a' },
    {
      [COMPARE]: { listings },
      'GET /consumer/assets/search': { results: listings, total: 2 },
      'GET /consumer/assets/saved': { saved: listings },
    },
  );
  // Presses twice, then goes back once. Had both presses opened a screen, one step back would land
  // on the other copy of the listing and the last check would fail.
  const lookAt = async (find: () => ReturnType<typeof screen.getByTestId>) => {
    await settle();
    const control = find();
    const from = container.getCurrentRoute()?.name;
    fireEvent.press(control);
    fireEvent.press(control);
    await settle();
    expect(container.getCurrentRoute()?.params).toEqual({ listingId: 'a' });
    act(() => container.goBack());
    expect(container.getCurrentRoute()?.name).toBe(from);
  };
  act(() => container.navigate('AssetMarket', { vertical: 'MOTORS', motorSection: 'vehicles' }));
  await lookAt(() => screen.getByTestId('asset-card-a'));
  act(() => container.navigate('AssetCompare', { ids: 'a,b', motors: true }));
  await lookAt(() => screen.getByRole('button', { name: 'See vehicle: a' }));
  act(() => container.navigate('AssetWorkspace', { vertical: 'MOTORS' }));
  await lookAt(() => screen.getByRole('link', { name: /^a\b/ }));
});

it('warns of a comparison that is old, and asks to choose again when too few are left', async () => {
  // No vertical is passed to the screen here, so the title "Compare vehicles" has to come from the
  // answer. The object is kept because a later step replaces the answer in it.
  const answers: Answers = { [COMPARE]: { vertical: 'MOTORS', listings: [listing('a', {}), listing('b', {})] } };
  await openScreen('AssetCompare', { ids: 'a,b' }, answers);
  screen.getByText('Compare vehicles');
  act(() => setOnline(false));
  screen.getByText('Comparison may be outdated. Refresh before making a decision.');
  expect(screen.getByRole('button', { name: 'Refresh comparison' })).toBeDisabled();
  // Being online again enables the query, and its stale data is read anew. The warning goes once
  // that read has settled.
  act(() => setOnline(true));
  await settle();
  expect(screen.queryByText(/^Comparison may be outdated/)).toBeNull();
  // One listing is left after the refresh, fewer than the two a comparison needs.
  answers[COMPARE] = { listings: [listing('a', {})] };
  await press('Refresh comparison');
  screen.getByText('Some listings are no longer available. Choose again.');
});
