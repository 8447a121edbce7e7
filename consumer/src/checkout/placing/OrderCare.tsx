import { Button, InlineAlert, ThemedText } from '@marevo/ui';
import { isOneRestaurant, isPartsOrBuild } from '../../cart/cartKind';
import { isDelivery } from '../model/checkoutChoices';
import { isFoodReady } from '../model/readiness';
import type { Checkout } from '../useCheckout';
import type { PlaceOrder } from './usePlaceOrder';

interface OrderCareProps {
  checkout: Checkout;
  order: PlaceOrder;
}

/** What food, spare parts and building materials need before they can be ordered. */
export function OrderCare({ checkout, order }: OrderCareProps) {
  const { kind, online, choices, request, readAgain } = checkout;
  const reads = [checkout.cartRead, checkout.pricingRead, ...(isDelivery(choices) ? [checkout.quoteRead] : [])];
  const hasFailed = reads.some(({ isError }) => isError);
  const isReading = reads.some(({ isFetching }) => isFetching);
  if (isPartsOrBuild(kind) && online && hasFailed && !order.unclear) {
    return (
      <Button variant="secondary" block disabled={isReading} onPress={readAgain}>
        Check prices again
      </Button>
    );
  }
  if (kind !== 'food') return null;
  const { knowsFoodInFlight, isRunning } = order.progress;
  const knowsWhereTo = !isDelivery(choices) || request !== undefined;
  const needsPrice = knowsFoodInFlight && knowsWhereTo && !isReading && !isFoodReady(checkout, order.progress);
  return (
    <>
      {!online && <InlineAlert>Connect to place your food order.</InlineAlert>}
      {!isOneRestaurant(checkout.cart) && (
        <InlineAlert tone="alert">Food orders must contain food from one restaurant. Return to your cart.</InlineAlert>
      )}
      {!knowsFoodInFlight && (
        <InlineAlert tone="warning" action={{ label: 'Check again', onPress: order.restoreFoodInFlight }}>
          Checking whether you have an earlier food order.
        </InlineAlert>
      )}
      {(needsPrice || hasFailed) && !isRunning && (
        <Button variant="secondary" block disabled={!online || isReading} onPress={readAgain}>
          Check food and delivery price
        </Button>
      )}
      <ThemedText variant="caption" tone="muted">
        Pay in Marevo before the restaurant starts your order. No cash on delivery.
      </ThemedText>
    </>
  );
}
