import type { PurchasedItem } from '../records/orders/orderRecord';
import { farmGoodsOrderKind, farmGoodsPackText, parseFarmGoodsPurchase } from './farmGoods';
import { healthOrderKind } from './healthGoods';
import { showCancellation } from './lines/useCancellations';

const farm = { version: 1, category_id: 'maize', group_id: 'farm-seeds', pack: { quantity: 1, unit: 'L' } };
const item = (more: Partial<PurchasedItem>): PurchasedItem => ({
  order_line_item_id: 'i1',
  order_line_id: 'l1',
  quantity: 1,
  ...more,
});

it('takes only a complete farm record for farm goods', () => {
  const broken = [
    { version: 2 },
    { group_id: 'seeds' },
    { category_id: 'Maize' },
    { pack: { quantity: 0, unit: 'KG' } },
    { pack: undefined },
  ];
  for (const part of broken) expect(parseFarmGoodsPurchase({ ...farm, ...part })).toBeNull();
  expect([farm, { ...farm, pack: null }, 'farm'].map(farmGoodsPackText)).toEqual([
    'Each selling unit: 1 litre',
    'Pack size was not stated',
    null,
  ]);
});

it('tells farm and health orders from mixed ones', () => {
  const [maize, pills, shirt] = [item({ farm_goods_purchase: farm }), item({ health_purchase: {} }), item({})];
  const kinds = [[], [maize], [maize, shirt], [pills], [pills, maize]].map((items) => [
    farmGoodsOrderKind(items),
    healthOrderKind(items),
  ]);
  expect(kinds).toEqual([
    ['none', 'none'],
    ['farm', 'none'],
    ['mixed', 'none'],
    ['none', 'health'],
    ['mixed', 'mixed'],
  ]);
});

it.each([
  ['PREPARING', undefined, true],
  ['READY_FOR_PICKUP', '', true],
  ['PREPARING', 'RIDER_ASSIGNED', true],
  ['PREPARING', 'PICKED_UP', false],
  ['OUT_FOR_DELIVERY', undefined, false],
])('lets a line that is %s in a group that is %s be cancelled: %s', (state, group, shown) =>
  expect(showCancellation(state, group)).toBe(shown),
);
