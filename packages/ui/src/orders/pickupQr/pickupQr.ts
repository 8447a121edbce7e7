import { sanitizePin } from '../../media/sanitizePin';

const PREFIX = 'marevo-pin:v1:';

/**
 * What the side that scans a code tells its user.
 * @public
 */
export const PICKUP_QR_ERRORS = {
  NOT_MAREVO: 'That is not a Marevo PIN code. Ask the customer to open the order in the Marevo app, or type the PIN.',
  WRONG_ORDER: 'That code is for a different order. Check the order, or type the PIN.',
  BAD_PIN: 'The code could not be read. Type the PIN instead.',
} as const;

type DecodedPin = { ok: true; pin: string } | { ok: false; reason: keyof typeof PICKUP_QR_ERRORS };

/** The text in the code that hands an order over. */
type PickupQrPayload = `${typeof PREFIX}${string}:${string}`;

export const encodePickupQr = (orderId: string, pin: string): PickupQrPayload => `${PREFIX}${orderId}:${pin}`;

/**
 * Reads a scanned text for the order that is being handed over. An order id may hold ":" itself.
 * @public
 */
export function decodePickupQr(scanned: string, expectedOrderId: string, pinLength = 4): DecodedPin {
  const rest = scanned.startsWith(PREFIX) ? scanned.slice(PREFIX.length) : '';
  const end = rest.lastIndexOf(':');
  if (end < 1) return { ok: false, reason: 'NOT_MAREVO' };
  if (rest.slice(0, end) !== expectedOrderId) return { ok: false, reason: 'WRONG_ORDER' };
  const pin = rest.slice(end + 1);
  if (pin.length !== pinLength || sanitizePin(pin, pinLength) !== pin) return { ok: false, reason: 'BAD_PIN' };
  return { ok: true, pin };
}
