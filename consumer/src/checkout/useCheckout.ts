import { useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useReducer, useRef, useState } from 'react';
import { getCartLive } from '../api/calls/cart';
import { cartKind, isReviewed } from '../cart/cartKind';
import { cartQuery } from '../cart/cartQuery';
import { useOptionalAuth } from '../session/ConsumerAuthContext';
import { deliveryQuoteQuery } from './deliveryQuoteQuery';
import { checkoutCartKey } from './model/checkoutCartKey';
import { checkoutChoices, FIRST_CHOICES, isMerchantDelivery } from './model/checkoutChoices';
import type { CheckoutFacts } from './model/checkoutFacts';
import { deliveryRequest } from './model/deliveryRequest';
import { useReceiver } from './more/useReceiver';
import { useCartPricing } from './pricing/useCartPricing';
import { useHeldQuote } from './useHeldQuote';
import { useLastDeliveryChoice } from './useLastDeliveryChoice';
import { usePlaces } from './usePlaces';

/** All that the checkout reads, and what its user has chosen so far. */
export function useCheckout() {
  const { online } = useNetworkStatus();
  const customerId = useOptionalAuth()?.session?.customerId;
  const [choices, choose] = useReducer(checkoutChoices, FIRST_CHOICES);
  const [showsOtherWays, showOtherWays] = useState(false);

  const cartRead = useQuery({ ...cartQuery, queryFn: getCartLive, staleTime: 0 });
  const cart = cartRead.data;
  const kind = cartKind(cart);
  const cartKey = cart?.items?.length ? checkoutCartKey(cart, kind) : '';
  const receiver = useReceiver(cart);
  const isLive = kind === 'food' || isReviewed(kind);
  const pricingRead = useCartPricing(cartKey, { enabled: cartKey !== '', live: isLive });

  const asksPickup = kind !== 'food' || showsOtherWays || choices.mode === 'PUDO';
  const places = usePlaces(choices, choose, { kind, wantsStations: cartKey !== '' && asksPickup });
  const { point, stationId } = places;
  useLastDeliveryChoice({ customerId, cart, kind, choose });

  const request = deliveryRequest(choices, { doorPoint: point, stationId });
  const doorRequest = deliveryRequest({ ...choices, mode: 'DOOR', byMerchant: false }, { doorPoint: point });
  const pickupRequest = deliveryRequest(
    { ...choices, mode: 'PUDO' },
    { stationId: asksPickup ? stationId : undefined },
  );
  const quoteRead = useQuery(deliveryQuoteQuery(cartKey, request));
  const doorQuote = useQuery(deliveryQuoteQuery(cartKey, doorRequest));
  const pickupQuote = useQuery(deliveryQuoteQuery(cartKey, pickupRequest));
  const quote = quoteRead.data;

  const isMerchantGone =
    isMerchantDelivery(choices) && quote !== undefined && !quote.merchant_provided_delivery?.available;
  useEffect(() => {
    if (isMerchantGone) choose({ type: 'byMerchant', wanted: false });
  }, [isMerchantGone]);

  const offeredFor = useRef<string>(undefined);
  const owner = `${cartKey} ${choices.placeId} ${point?.lat} ${point?.lng}`;
  useEffect(() => {
    if (!quote || choices.mode !== 'DOOR') return;
    choose({ type: 'offered', offer: { kind, quote, isFirst: offeredFor.current !== owner } });
    offeredFor.current = owner;
  }, [quote, choices.mode, kind, owner]);

  const facts: CheckoutFacts = {
    online,
    cart,
    kind,
    cartKey,
    choices,
    receiver: receiver.values,
    request,
    pricing: pricingRead.data,
    quote,
    reads: { cart: cartRead, pricing: pricingRead, quote: quoteRead },
  };

  return {
    ...facts,
    customerId,
    choose,
    changeReceiver: receiver.change,
    forgetReceiver: receiver.clear,
    places,
    cartRead,
    pricingRead,
    quoteRead,
    doorQuote,
    pickupQuote,
    /** For the options on screen: it stays while the price of another choice is asked for. */
    heldQuote: useHeldQuote({
      quote,
      owner: `${cartKey} ${choices.mode} ${choices.placeId}`,
      isRefused: quoteRead.isError,
    }),
    showsOtherWays,
    showOtherWays,
    /** Asks for all that the price depends on. */
    readAgain: () => {
      void cartRead.refetch();
      if (cartKey) void pricingRead.refetch();
      if (cartKey && request) void quoteRead.refetch();
    },
  };
}

export type Checkout = ReturnType<typeof useCheckout>;
