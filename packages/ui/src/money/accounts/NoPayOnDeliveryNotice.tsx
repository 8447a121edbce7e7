import { InlineAlert } from '../../controls/cards/InlineAlert';

/** @public */
export const NO_PAY_ON_DELIVERY_COPY =
  'Payment required - no Pay on Delivery. Orders are prepared only after payment is confirmed; delivery partners and merchants never collect cash.';

export function NoPayOnDeliveryNotice() {
  return <InlineAlert tone="info">{NO_PAY_ON_DELIVERY_COPY}</InlineAlert>;
}
