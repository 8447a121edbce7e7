import { screen } from '@testing-library/react-native';
import { press, refusal, type SentCall, settle } from '../../testing/openScreen';
import { openCheckout, quote } from '../../testing/pricedCheckout';

const DEAR = { delivery_total: '127000' };
const BY_SHOP = { ...DEAR, merchant_provided_delivery: { available: true, delivery_total: '3000' } };
const AT_POINT = 'Only UGX 2,000 with "Deliver to a PUDO near me"';

/** `point`: how the price to a pickup point differs; null if it is refused. */
const open = (door: object, point: object | null = {}) =>
  openCheckout({
    'POST /consumer/delivery-quote': (sent: SentCall) => {
      if (!sent.body.pudoStationId) return { ...quote(sent), ...door };
      return point ? { ...quote(sent), ...point } : refusal(409, 'Too heavy');
    },
  });

it.each<[string, object, object | null | undefined, string | undefined]>([
  ['little more', { delivery_total: '16900' }, undefined, undefined],
  ['much more, though less than the goods', { delivery_total: '17000' }, undefined, AT_POINT],
  [
    'much more, where a shop pays for another way',
    DEAR,
    { merchant_free_delivery: { total: '2000' } },
    'Free with "Deliver to a PUDO near me"',
  ],
  ['much more, where the shop brings it, too', BY_SHOP, undefined, 'Only UGX 3,000 with "Delivered by the merchant"'],
  ['much more, where no pickup point takes the goods', DEAR, null, undefined],
  ['much more, where a pickup point needs another vehicle', DEAR, { vehicle_choice_required: true }, undefined],
  ['much more, where a pickup point lacks the service', DEAR, { requested_service_unavailable: {} }, undefined],
])('names a cheaper way if the delivery to the door costs %s', async (_, door, point, way) => {
  await open(door, point);
  if (way) screen.getByText(way);
  else expect(screen.queryByText(/^(Only UGX|Free with)/)).toBeNull();
});

it('keeps the room for that line once it is known that there is no pickup point: the button below would move', async () => {
  let answer = (_: unknown[]) => {};
  await openCheckout({
    'GET /consumer/pudo-stations': () => new Promise((resolve) => (answer = resolve)),
    'POST /consumer/delivery-quote': (sent: SentCall) => ({ ...quote(sent), ...DEAR }),
  });
  const hasRoom = () => JSON.stringify(screen.toJSON()).includes('\\n\u00a0');
  expect(hasRoom()).toBe(true);
  answer([]);
  await settle();
  expect(hasRoom()).toBe(true);
});

it('keeps that line while the price to another place is read', async () => {
  const { given } = await open(DEAR);
  given['GET /consumer/pudo-stations'] = () => new Promise(() => undefined);
  given['POST /consumer/delivery-quote'] = () => new Promise(() => undefined);
  await press('Work');
  await settle();
  screen.getByText(AT_POINT);
  await press('Collect from the store');
  expect(screen.queryByText(AT_POINT)).toBeNull();
});
