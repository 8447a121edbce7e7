/*
 * Checks where an offer leads, which offers each surface shows, and what the recommendation calls
 * send and refuse. The first two need only plain function calls. For the last, `fetch` is
 * replaced, so the real call code runs right up to the network.
 */
import { getHomeRecommendations, reportHomeRecommendationEvent } from '../../api/calls/recommendations';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { homeOfferRoute } from '../discoveryOffer';
import { recommendedOffers } from './recommendedOffers';

/**
 * A used item that opens its listing. A field given as undefined also overrides the default, which
 * is how a test takes the listing id away.
 */
const offer = (fields: Partial<DiscoveryOffer> = {}): DiscoveryOffer => ({
  id: 'o1',
  kind: 'USED',
  title: 'Sofa',
  listingId: 'l1',
  ...fields,
});

const goods = { kind: 'GOODS', productId: 'p1', merchantProductId: 'm1' } as const;
const meal = { kind: 'MEAL', storeRef: 's1', merchantProductId: 'm1', title: 'Pilau', meta: 'Kitchen' } as const;
const product = { productId: 'p1', merchantProductId: 'm1' };

// Each row lays its fields over the default offer, so the ASSET row gets `l1` from there. A
// missing product or store id leads nowhere, and neither does an unknown kind, which needs the
// cast to get past the type.
it.each<[Partial<DiscoveryOffer>, object | null]>([
  [
    { ...goods, presentation: 'SHOP' },
    { route: 'ProductDetail', params: product },
  ],
  [
    { ...goods, presentation: 'FARM' },
    { route: 'ProductDetail', params: { ...product, presentation: 'FARM' } },
  ],
  [{ ...goods, merchantProductId: undefined }, null],
  [meal, { route: 'RestaurantMenu', params: { storeRef: 's1', dishId: 'm1', dishName: 'Pilau', name: 'Kitchen' } }],
  [{ ...meal, storeRef: '' }, null],
  [{ kind: 'ASSET' }, { route: 'AssetListing', params: { listingId: 'l1' } }],
  [{ listingId: undefined }, null],
  [{ kind: 'TRIP' as never }, null],
])('%j opens %j', (fields, target) => expect(homeOfferRoute(offer(fields))).toEqual(target));

it('shows each offer once, and none that leads nowhere', () => {
  // Shares the id `o1` with the good offer on the second page, which is what sets the rail apart
  // from the grid.
  const closed = offer({ listingId: undefined });
  const pages = [
    [closed, offer({ id: 'o2' })],
    [offer(), offer({ id: 'o2', sponsored: true }), offer({ id: 'o3', sponsored: true })],
  ].map((items) => ({
    vertical: 'MARKET',
    items,
  }));
  const shown = (surface: 'rail' | 'grid' | 'hub') => recommendedOffers(pages, surface).map(({ id }) => id);
  // The rail removes repeats first: the closed `o1` uses up its id and is then dropped itself. The
  // grid filters first, so the later `o1` survives, behind `o2`. The hub also loses `o3` as
  // sponsored, but keeps `o2` through its first, unpaid copy.
  expect([shown('rail'), shown('grid'), shown('hub')]).toEqual([
    ['o2', 'o3'],
    ['o2', 'o1', 'o3'],
    ['o2', 'o1'],
  ]);
});

describe('the feed', () => {
  const fetched = jest.spyOn(globalThis, 'fetch');
  beforeEach(() => fetched.mockReset());

  // Eleven items where ten were asked for, a page of another marketplace, and null are all refused
  // with the same message.
  it.each([[{ vertical: 'SHOP', items: Array(11).fill(offer()) }], [{ vertical: 'FARM', items: [] }], [null]])(
    'is not taken for what it is not',
    async (answer) => {
      fetched.mockImplementation(async () => new Response(JSON.stringify(answer)));
      await expect(getHomeRecommendations('SHOP', 'a/b', true)).rejects.toThrow(
        'Could not load this recommendation section.',
      );
      expect(String(fetched.mock.calls[0]?.[0])).toMatch(
        /\/consumer\/home\/recommendations\?vertical=SHOP&limit=10&surface=rail&cursor=a%2Fb$/,
      );
    },
  );

  it('hears of what was seen, but not of paid placements', async () => {
    fetched.mockImplementation(async () => new Response(null));
    reportHomeRecommendationEvent(offer(), 'click');
    reportHomeRecommendationEvent(offer({ analyticsToken: 't1', sponsored: true }), 'click');
    reportHomeRecommendationEvent(offer({ analyticsToken: 't2' }), 'click');
    // The first offer has no token and the second is sponsored, so only the third is sent.
    expect(fetched.mock.calls.map(([, init]) => init?.body)).toEqual(['{"event":"click","token":"t2"}']);
  });
});
