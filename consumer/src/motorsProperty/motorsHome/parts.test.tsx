/*
 * Tests the parts section of the Motors market by opening the whole screen on canned answers. The
 * checks compare the exact query strings that go out, then what the screen makes of the answers.
 * `open` sets up trees, shop listings and people's listings that a test can replace one by one,
 * and adds `asked`, which lists the queries sent to one call in order.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';

const TREE = 'GET /catalogue/tree';
const SHOPS = 'GET /consumer/listings';
const PEOPLE = 'GET /consumer/c2c/listings';

const node = (id: string, name: string, ...children: object[]) => ({ id, name, children });

/**
 * Both trees have `tyres` and `car` under different names, which shows whose node wins. `oils` is
 * known to shops alone, and `bike` to people alone.
 */
const trees: Record<string, object[]> = {
  B2C: [node('tyres', 'Tyres', node('car', 'Car tyres')), node('oils', 'Oils')],
  C2C: [node('tyres', 'Used tyres', node('car', 'Worn car tyres'), node('bike', 'Bike tyres'))],
};

/**
 * Has no condition label, so the card must say that the condition is not stated.
 */
const offer = (id: number) => ({
  merchant_product_id: `offer-${id}`,
  product_id: `part-${id}`,
  name: `Part ${id}`,
  price: 75_000,
  merchant_name: 'Kisenyi Motor Spares',
  availability: 'LOW_STOCK',
});
const used = (id: number) => ({ listing_id: `used-${id}`, title: `Used ${id}`, price: 9000, condition: 'USED' });

/**
 * `more` is spread last, so an answer given there replaces the standard one for the same call.
 */
const open = async (params: object, more: Answers = {}) => {
  const shop = await openScreen(
    'AssetMarket',
    { vertical: 'MOTORS', motorSection: 'parts', ...params },
    {
      // Both trees are read from one path, so the answer has to be picked by the `channel` in the
      // query.
      [TREE]: ({ query }: { query: string }) => {
        const channel = new URLSearchParams(query).get('channel') ?? '';
        return { channel, vertical: 'MOTORS', categories: trees[channel] };
      },
      [SHOPS]: { presentation: 'MOTORS', listings: [1, 2, 3, 4, 5].map(offer), total: 5 },
      [PEOPLE]: { presentation: 'MOTORS', items: [1, 2].map(used) },
      ...more,
    },
  );
  await screen.findByTestId('motors-parts-entry');
  await settle();
  const asked = (call: string) => shop.calls(call).map(({ query }) => query);
  return { ...shop, asked };
};

// The network state is shared between tests, and the last one goes offline.
afterEach(() => act(() => setOnline(true)));

it('finds parts from shops and from people by words, type and town', async () => {
  const { asked, container } = await open({ q: ' brake pads ', cityId: 'NEARBY' });
  // A screen that opens with words to search for does not read the trees.
  expect(asked(TREE)).toEqual([]);
  // The spaces around the words are trimmed. The two calls encode the inner space differently and
  // name the town differently, `city_id` for shops and `cityId` for people.
  expect(asked(SHOPS)).toEqual(['presentation=MOTORS&q=brake%20pads&city_id=NEARBY&limit=4']);
  expect(asked(PEOPLE)).toEqual(['presentation=MOTORS&q=brake+pads&limit=4&cityId=NEARBY']);
  // The answer holds five offers although four were asked for, so the screen itself must cut the
  // list.
  expect(screen.getAllByTestId(/^part-offer/)).toHaveLength(4);
  screen.getByTestId('market-card-used-2');
  fireEvent.changeText(screen.getByLabelText('What part do you need?'), '');
  await press('Find parts');
  // Emptied words leave `q` out of the query altogether, while the town stays.
  expect(asked(PEOPLE).at(-1)).toBe('presentation=MOTORS&limit=4&cityId=NEARBY');
  fireEvent.press(
    screen.getByRole('link', {
      name: 'Part 1, UGX 75,000, Condition not stated, from Kisenyi Motor Spares, Low stock',
    }),
  );
  expect(container.getCurrentRoute()?.params).toEqual({ productId: 'part-1', merchantProductId: 'offer-1' });
});

it('shows each part type once, with what both catalogues have below it', async () => {
  const { asked } = await open({});
  expect(asked(TREE)).toHaveLength(2);
  screen.getByRole('button', { name: 'Oils' });
  // People's "Used tyres" has replaced the shops' "Tyres", as both have the id `tyres`.
  expect(screen.queryByRole('button', { name: 'Tyres' })).toBeNull();
  await press('Used tyres');
  expect(asked(SHOPS).at(-1)).toBe('presentation=MOTORS&category=tyres&limit=4');
  expect(screen.queryByRole('button', { name: 'Car tyres' })).toBeNull();
  screen.getByRole('button', { name: 'Worn car tyres' });
  // This type comes from people's tree, yet it stands under a type that shops have too.
  await press('Bike tyres');
  expect(asked(PEOPLE).at(-1)).toBe('presentation=MOTORS&categoryId=bike&limit=4');
  // The next choice starts where this one was made.
  await press('Change part type');
  screen.getByRole('button', { name: 'Worn car tyres' });
});

it('leads out of the part type in which a search finds nothing', async () => {
  // Finds something as soon as the query no longer names a type, so the way out of the type has a
  // result to show.
  const people = ({ query }: SentCall) => ({
    presentation: 'MOTORS',
    items: query.includes('categoryId=') ? [] : [used(1)],
  });
  await open({ q: 'seat', categoryId: 'brakes' }, { [PEOPLE]: people });
  await press('Search all spare parts');
  screen.getByTestId('market-card-used-1');
  // "Choose" instead of "Change" shows that no type is set any more.
  screen.getByRole('button', { name: 'Choose part type' });
});

it('says that there is nothing only where that is sure', async () => {
  await open(
    { q: 'zzxq' },
    { [SHOPS]: refusal(500, 'The shops are closed.'), [PEOPLE]: { presentation: 'MOTORS', items: [] } },
  );
  screen.getByText('The shops are closed.');
  expect(screen.queryByText('No matching parts from shops')).toBeNull();
  screen.getByText('No matching parts from people');
  // The empty answer is already in, but offline it no longer proves that there is nothing.
  act(() => setOnline(false));
  expect(screen.queryByText('No matching parts from people')).toBeNull();
  screen.getByText('Connect to check current prices and availability.');
});
