import { order } from '../../records/order';
import { arrivalOf } from './parcels';

const NOTHING_SPECIAL = { receipts: {}, destinations: {}, inspections: [], reports: [] };

test.each([
  ['in the morning', '10:00', ['2026-05-05T08:30:00.000Z', '2026-05-05T09:30:00.000Z']],
  ['before it opens', '06:00', ['2026-05-05T05:00:00.000Z', '2026-05-05T05:30:00.000Z']],
  ['in the evening', '18:00', ['2026-05-06T05:00:00.000Z', '2026-05-06T07:00:00.000Z']],
])('a parcel is expected at a pickup point while that is open: ordered %s', (_, time, [earliest, latest]) => {
  const placed = order({ placedAt: `2026-05-05T${time}:00+03:00`, stationId: 'pudo-wandegeya' });
  expect(arrivalOf(placed, NOTHING_SPECIAL)).toEqual({ earliest, latest });
});
