import { isPartsOrBuild } from '../../cart/cartKind';
import { cartRevision } from '../../cart/cartRevision';
import { giftBody } from '../extras/giftForm';
import type { ReceiverForm } from '../more/receiverForm';
import { isMerchantDelivery } from './checkoutChoices';
import type { CheckoutFacts } from './checkoutFacts';

/** The order as the screen shows it. Nothing as long as it is not known where to deliver. */
export function checkoutRequest(
  { cart, kind, choices, request, quote }: CheckoutFacts,
  receiver: ReceiverForm,
): object | undefined {
  const revision = cartRevision(cart);
  const carts = {
    ...(kind === 'food' && { foodCart: revision }),
    ...(isPartsOrBuild(kind) && { buildCart: revision }),
  };
  if (choices.mode === 'MERCHANT') return { fulfillmentType: 'PICKUP', ...carts };
  if (!request) return undefined;
  const ref = isMerchantDelivery(choices) ? undefined : quote?.delivery_quote?.ref;
  const [recipientName, recipientPhone] = [receiver.recipientName.trim(), receiver.recipientPhone.trim()];
  const gift = giftBody(receiver.gift);
  return {
    ...request,
    ...(ref && { deliveryQuoteRef: ref }),
    ...(recipientName && { recipientName }),
    ...(recipientPhone && { recipientPhone }),
    ...carts,
    ...(gift && { gift }),
  };
}
