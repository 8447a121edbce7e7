import { serverNow, useNetworkStatus } from '@marevo/ui';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { getCartLive } from '../api/calls/cart';
import { cartKind, isPartsOrBuild } from '../cart/cartKind';
import { cartQuery } from '../cart/cartQuery';
import { usePlaceWork } from '../places/PlaceWork';
import { useOptionalAuth } from '../session/ConsumerAuthContext';
import { deliveryQuoteQuery } from './deliveryQuoteQuery';
import { checkoutCartKey } from './model/checkoutCartKey';
import { type CheckoutChoices, isMerchantDelivery } from './model/checkoutChoices';
import type { CheckoutFacts } from './model/checkoutFacts';
import { deliveryRequest } from './model/deliveryRequest';
import { foodTotalsAgree } from './model/foodKeys';
import { type MissedPart, NOTHING_MISSED } from './model/readiness';
import { useCartPricing } from './pricing/useCartPricing';
import { useUnappliedDiscount } from './pricing/useTypedDiscounts';
import { useCartChoices } from './useCartChoices';
import { useHoldsOnlyCodes } from './useHoldsOnlyCodes';
import { useLastDeliveryChoice } from './useLastDeliveryChoice';
import { usePlaces } from './usePlaces';
import { useShownQuotes } from './useShownQuotes';

/** All that the checkout reads, and what its user has chosen so far. */
export function useCheckout() {
  const { online } = useNetworkStatus();
  const customerId = useOptionalAuth()?.session?.customerId;
  const [openedAt] = useState(serverNow);
  const [showsOtherWays, showOtherWays] = useState(false);

  const cartRead = useQuery({ ...cartQuery, queryFn: getCartLive, staleTime: 0 });
  const { kept, choose, offer, choosing, isRestored } = useCartChoices(cartRead.data);
  // Nothing is shown, priced or ordered before the phone has told what was chosen for it.
  const cart = isRestored ? cartRead.data : undefined;
  const kind = cartKind(cart);
  const cartKey = cart?.items?.length ? checkoutCartKey(cart, kind) : '';
  const isLive = kind === 'food' || isPartsOrBuild(kind);
  const pricingRead = useCartPricing(cartKey, { enabled: cartKey !== '', live: isLive });
  const unappliedDiscount = useUnappliedDiscount(pricingRead.data);
  // Not among the choices, which outlive the app: the order would then wait for a map that is no longer open.
  const [isMarkLoose, noteLooseMark] = useState(false);
  const [missed, setMissed] = useState(NOTHING_MISSED);

  const asksPickup = kind !== 'food' || showsOtherWays || kept.mode === 'PUDO';
  const places = usePlaces(kept, { kind, wantsStations: cartKey !== '' && asksPickup });
  const { point, stationId, deliverTo, intercityRead } = places;
  const isPlaceChanging = usePlaceWork().running !== undefined;
  const isOnlyCodes = useHoldsOnlyCodes(cart, kind === 'plain');
  // The way of the last order, and a place that was chosen on "My places", were not meant for codes.
  useLastDeliveryChoice({ customerId, cart: isOnlyCodes ? undefined : cart, kind, deliverTo, choose });
  // Codes come with the order, whatever was chosen for other goods. This is never kept: the customer would have to
  // collect sugar that is added later, perhaps in another town.
  const isNothingBrought = isOnlyCodes && kept.receivedGoods !== cartKey;
  const wanted = isNothingBrought
    ? { ...places.choices, mode: 'MERCHANT' as const, search: undefined }
    : places.choices;

  const isTransfer = kept.mode === 'PUDO_TRANSFER';
  // Only a tap replaces a tap: if the pickup point is not listed, such as after a change of city, the user chooses again.
  const isPointGone =
    isTransfer && kept.intercityId !== undefined && !places.intercity.some((one) => one.pudo_id === kept.intercityId);
  const requestFor = (asked: CheckoutChoices) =>
    isPointGone ? undefined : deliveryRequest(asked, { doorPoint: point, stationId });

  // Where the merchant does not deliver, the order goes without this wish, which counts again at the next place. Only the
  // answer to the wish tells: the price without it would bring it back, and two requests would take turns for ever.
  const wished = useQuery(deliveryQuoteQuery(cartKey, requestFor(wanted)));
  const isMerchantGone =
    isMerchantDelivery(wanted) && wished.data && !wished.data.merchant_provided_delivery?.available;
  const choices = isMerchantGone ? { ...wanted, byMerchant: false } : wanted;

  const request = requestFor(choices);
  const doorRequest = deliveryRequest({ ...choices, mode: 'DOOR', byMerchant: false }, { doorPoint: point });
  const pickupRequest = deliveryRequest(
    { ...choices, mode: 'PUDO' },
    { stationId: asksPickup ? stationId : undefined },
  );
  const quoteRead = useQuery(deliveryQuoteQuery(cartKey, request));
  const doorQuote = useQuery(deliveryQuoteQuery(cartKey, doorRequest));
  const pickupQuote = useQuery(deliveryQuoteQuery(cartKey, pickupRequest));
  const quote = quoteRead.data;

  // A promo code may end while the checkout is open. A newer delivery price shows that: the cart's price is read again.
  const { dataUpdatedAt: quotedAt } = quoteRead;
  const readPricingIfOld = useEffectEvent(() => {
    const { data: pricing, refetch } = pricingRead;
    if (quote && pricing && !foodTotalsAgree(pricing, quote, false)) void refetch({ cancelRefetch: false });
  });
  useEffect(() => {
    if (quotedAt) readPricingIfOld();
  }, [quotedAt]);

  const owner = `${cartKey} ${choices.placeId} ${point?.lat} ${point?.lng}`;
  useEffect(() => {
    if (!quote || choices.mode !== 'DOOR') return;
    offer(owner, { kind, quote });
  }, [quote, choices.mode, kind, owner, offer]);

  const isRefused = isDefiniteRefusal(quoteRead.error);
  // The cart may have been ordered or changed on another phone.
  const refusedAt = isRefused && quoteRead.errorUpdatedAt;
  const readCart = useEffectEvent(() => void cartRead.refetch({ cancelRefetch: false }));
  useEffect(() => {
    if (refusedAt) readCart();
  }, [refusedAt]);
  const place = `${point?.lat} ${point?.lng}`;
  const isReading = quoteRead.isFetching;
  const held = useShownQuotes({ quote, cartKey, mode: choices.mode, place, isRefused, isReading });
  const isStranded = choices.mode === 'DOOR' && !held.optionsQuote && isRefused;
  useEffect(() => {
    if (isStranded) choose({ type: 'refused' });
  }, [isStranded, choose]);

  const facts: CheckoutFacts = {
    online,
    cart,
    kind,
    cartKey,
    choices,
    isPlaceChanging,
    isFindingPlaces: isTransfer ? intercityRead.isLoading : places.nearby === 'finding',
    isFarFromStations: isTransfer ? intercityRead.data?.length === 0 : places.nearby === 'none',
    unappliedDiscount,
    isMarkLoose,
    request,
    pricing: pricingRead.data,
    quote,
    reads: { cart: cartRead, pricing: pricingRead, quote: quoteRead },
  };

  return {
    ...facts,
    customerId,
    isOnlyCodes,
    /** Nothing is asked about the way, the place and the time. */
    isNothingBrought,
    choose,
    choosing,
    noteLooseMark,
    /**
     * Counts the taps on "Continue to payment", or on the line below it, while something was missing. Each brings into
     * view what that is: it stands far above that button.
     */
    missed,
    noteMissed: (what: MissedPart) => setMissed((now) => ({ ...now, [what]: now[what] + 1 })),
    places,
    cartRead,
    pricingRead,
    quoteRead,
    /** The server refuses to bring the order in this way, or to this place. */
    isRefused,
    doorQuote,
    pickupQuote,
    ...held,
    /**
     * Whether the way to get the order, or its place, was tapped since the checkout was opened. Only then does the next
     * step have to come into view.
     */
    isWayTapped: choices.chosenAt > openedAt,
    showsOtherWays,
    showOtherWays,
    /** Two of these prices may share one read, which must not be begun twice. */
    readFailedPrices: () => {
      for (const price of [quoteRead, doorQuote, pickupQuote]) {
        if (price.isError) void price.refetch({ cancelRefetch: false });
      }
    },
    /** Asks for all that the price depends on. */
    readAgain: () => {
      void cartRead.refetch();
      if (cartKey) void pricingRead.refetch();
      if (cartKey && request) void quoteRead.refetch();
    },
  };
}

export type Checkout = ReturnType<typeof useCheckout>;
