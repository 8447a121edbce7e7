import { order } from '../../records/order';
import { paymentAttempt } from '../../records/orderPayment';
import { World } from '../../server/World';
import { paymentOf } from './orderPayment';
import { arrivalNow, arrivalOf } from './parcels';

const NOTHING_SPECIAL = { receipts: {}, destinations: {}, inspections: [], reports: [] };

const AT_POINT = { stationId: 'pudo-wandegeya' };
const AT_SHOP = { fulfilment: 'PICKUP' } as const;

test.each([
  ['in the morning', '10:00', AT_POINT, ['2026-05-05T08:30:00.000Z', '2026-05-05T09:30:00.000Z']],
  ['before it opens', '06:00', AT_POINT, ['2026-05-05T05:00:00.000Z', '2026-05-05T05:30:00.000Z']],
  ['in the evening', '18:00', AT_POINT, ['2026-05-06T05:00:00.000Z', '2026-05-06T07:00:00.000Z']],
  ['in the evening at a shop', '18:00', AT_SHOP, ['2026-05-06T05:00:00.000Z', '2026-05-06T07:00:00.000Z']],
])('a parcel is expected while it can be collected: ordered %s', (_, time, at, [earliest, latest]) => {
  const placed = order({ placedAt: `2026-05-05T${time}:00+03:00`, ...at });
  expect(arrivalOf(placed, NOTHING_SPECIAL)).toEqual({ earliest, latest });
});

test.each([
  ['goods', {}, 1.5],
  ['food', { estimate: { earliest: '2026-05-05T10:20:00.000Z', latest: '2026-05-05T10:30:00.000Z' } }, 1 / 3],
  ['a time that is over', { deliverAt: '2026-05-05T13:00:00.000Z' }, 1.5],
  ['a time to come', { deliverAt: '2026-05-07T06:00:00.000Z' }, 20],
])('what is paid a day later comes later: %s', (_, fields, hours) => {
  const world = new World('ab12');
  const placed = order({ placedAt: '2026-05-05T10:00:00.000Z', payment: 'AWAITING_PAYMENT', ...fields });
  paymentOf(world, placed).attempts.unshift(paymentAttempt({ decidedAt: '2026-05-06T10:00:00.000Z' }));
  paymentOf(world, placed);
  const { earliest } = arrivalNow(world, placed, NOTHING_SPECIAL);
  expect(Date.parse(earliest) - Date.parse('2026-05-06T10:00:00.000Z')).toBeCloseTo(hours * 3_600_000, -1);
});
