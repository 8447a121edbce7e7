import type { ConsumerRoute } from '../navigation/routes';
import {
  activeConsumerIntent,
  isActiveConsumerVerticalKey,
  isConsumerCommerceActive,
  isGoodsConsumerVerticalKey,
} from './activeVerticals';
import { CONSUMER_VERTICAL_CONTRACT } from './consumerVerticalContract';
import { homeVerticalRows } from './homeVerticalRows';
import { verticalOfRoute } from './verticalOfRoute';

it('sells only what is active', () => {
  expect(isConsumerCommerceActive('MOTORS', 'GOODS_ORDER')).toBe(true);
  expect(isConsumerCommerceActive('FARM', 'FARM_ORDER')).toBe(false);
  expect(isConsumerCommerceActive('EATS', 'GOODS_ORDER')).toBe(false);
  expect(isActiveConsumerVerticalKey('shop')).toBe(false);
  const keys = CONSUMER_VERTICAL_CONTRACT.map(({ key }) => key);
  expect(keys.filter(isGoodsConsumerVerticalKey)).toEqual(['SHOP', 'MOTORS', 'BUILD', 'HEALTH', 'FARM']);
  expect(CONSUMER_VERTICAL_CONTRACT.map(activeConsumerIntent).at(-1)).toBe(
    'agricultural goods supplied by approved merchants',
  );
});

it('lays the home tiles out in rows of four', () => {
  const rows = homeVerticalRows();
  expect(rows.map((row) => row.map(({ vertical }) => vertical.key))).toEqual([
    ['SHOP', 'EATS', 'MARKET', 'HEALTH'],
    ['FARM', 'BUILD', 'MOTORS', 'PROPERTY'],
  ]);
  expect(rows[0]?.[0]).toMatchObject({ vertical: { name: 'Marevo Shop' }, description: 'Buy everyday goods' });
});

it.each<[ConsumerRoute, object | undefined, string | null]>([
  ['BrowseHub', undefined, 'SHOP'],
  ['BrowseHub', { vertical: 'EATS' }, 'EATS'],
  ['BrowseResults', { vertical: 'shop' }, null],
  ['Listings', { presentation: 'HEALTH' }, 'HEALTH'],
  ['Listings', { presentation: 'SHOP' }, 'SHOP'],
  ['ProductDetail', { presentation: 'MOTORS' }, 'SHOP'],
  ['Category', { channel: 'C2C' }, 'MARKET'],
  ['AssetListing', {}, null],
  ['AssetMarket', { vertical: 'PROPERTY' }, 'PROPERTY'],
  ['Profile', undefined, null],
])('%s with %j belongs to %s', (route, params, vertical) => expect(verticalOfRoute(route, params)).toBe(vertical));
