import { ChoiceCard, ThemedText } from '@marevo/ui';
import { Closable } from '../Closable';
import type { Checkout } from '../useCheckout';
import { BY_MERCHANT, merchantDeliveryPrice } from './merchantDeliveryPrice';

/** The merchant's own team may bring the order within its city. */
export function MerchantDelivery({ checkout }: { checkout: Checkout }) {
  const { optionsQuote, areOptionsOld, places, choices, choose } = checkout;
  const offer = optionsQuote?.merchant_provided_delivery;
  if (!offer || !places.point) return null;
  if (offer.available) {
    return (
      <Closable isClosed={areOptionsOld}>
        <ChoiceCard
          icon="store"
          label={BY_MERCHANT}
          hint="Delivery by the merchant's own team. Available only because this address is in the same city as every merchant in your cart."
          trailing={merchantDeliveryPrice(offer.delivery_total)}
          selected={choices.byMerchant}
          onPress={() => choose({ type: 'byMerchant', wanted: !choices.byMerchant })}
        />
      </Closable>
    );
  }
  if (!offer.reason) return null;
  return (
    <Closable isClosed={areOptionsOld}>
      <ThemedText variant="bodySmall" tone="muted">
        {offer.reason}
      </ThemedText>
    </Closable>
  );
}
