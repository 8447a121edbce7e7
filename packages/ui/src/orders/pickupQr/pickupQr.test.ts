import { decodePickupQr, encodePickupQr } from './pickupQr';

it.each([
  ['A1', '0421'],
  ['ord:7', '1234'],
])('reads back the PIN of order %s', (orderId, pin) =>
  expect(decodePickupQr(encodePickupQr(orderId, pin), orderId)).toEqual({ ok: true, pin }),
);

it.each([
  ['MAREVO-PIN:V1:A1:1234', 'NOT_MAREVO'],
  [' marevo-pin:v1:A1:1234', 'NOT_MAREVO'],
  ['marevo-pin:v1:1234', 'NOT_MAREVO'],
  ['marevo-pin:v1::1234', 'NOT_MAREVO'],
  ['marevo-pin:v1:A2:12', 'WRONG_ORDER'],
  ['marevo-pin:v1:A1:12a4', 'BAD_PIN'],
  ['marevo-pin:v1:A1:12345', 'BAD_PIN'],
  ['marevo-pin:v1:A1:', 'BAD_PIN'],
])('refuses "%s" for order A1 as %s', (scanned, reason) =>
  expect(decodePickupQr(scanned, 'A1')).toEqual({ ok: false, reason }),
);
