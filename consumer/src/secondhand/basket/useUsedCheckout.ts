import { useNetworkStatus } from '@marevo/ui';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { findUsedPickupPoints, quoteUsed, type UsedBasketLine, type UsedDestination } from '../../api/calls/usedBasket';
import { browseBasketQuery } from '../../cart/browseCart/browseBasket';
import { usePurchaseWork } from '../../cart/PurchaseWork';
import { purchasePartRows } from '../../cart/purchasePartRows';
import { isMotorPartsCategoryId } from '../../catalogue/preview/categoryAncestry';
import { savedLocationsQuery } from '../../places/placeQueries';
import { readableDiscoveryData } from '../../search/discoveryAnswer';

/** Both places are kept while the customer compares the two ways. */
interface DeliveryChoices {
  method: UsedDestination['deliveryMethod'];
  stationId: string;
  placeId: string;
}

export const isPartLine = ({ motors_purchase, category_id }: UsedBasketLine): boolean =>
  motors_purchase != null || isMotorPartsCategoryId(category_id);

/** What the price depends on besides the destination. */
const priceFacts = (lines: readonly UsedBasketLine[]) =>
  lines.map(({ price, condition, motors_purchase }) => [price, condition, purchasePartRows(motors_purchase)]);

const quoteQuery = (request: Parameters<typeof quoteUsed>[0], facts: unknown) =>
  queryOptions({ queryKey: ['c2c-quote', request, facts], queryFn: () => quoteUsed(request), retry: false });

const NO_LINES: UsedBasketLine[] = [];

/** What lies in the basket, or only one thing of it: how it reaches the customer, and what it costs. */
export function useUsedCheckout(listingId?: string) {
  const { online } = useNetworkStatus();
  const { held } = usePurchaseWork();
  const [choices, setChoices] = useState<DeliveryChoices>({ method: 'PUDO', stationId: '', placeId: '' });
  const { method, stationId, placeId } = choices;

  const basket = useQuery({ ...browseBasketQuery, staleTime: 0 });
  const items = readableDiscoveryData(basket)?.items ?? NO_LINES;
  const lines = listingId ? items.filter(({ listing_id }) => listing_id === listingId) : items;
  const listingIds = lines.map(({ listing_id }) => listing_id);
  const canBuy = lines.length > 0 && lines.every(({ available }) => available);
  const isReady = online && isSettled(basket) && canBuy;
  // What is being bought may have left the basket: the server would refuse to say more of it.
  const canAsk = isReady && !held;

  const points = useQuery({
    queryKey: ['c2c-checkout-pickup-points', listingIds],
    queryFn: () => findUsedPickupPoints(listingIds),
    enabled: canAsk,
    retry: false,
  });
  const places = useQuery({ ...savedLocationsQuery, enabled: method === 'DIRECT' });
  const { options, direct_delivery_enabled } = points.data ?? {};
  const isOffered =
    method === 'PUDO'
      ? options?.some(({ station_id }) => station_id === stationId) === true
      : offeredPlaces(places.data).some(({ saved_location_id }) => saved_location_id === placeId);
  const isDestinationSettled = isOffered && isSettled(method === 'PUDO' ? points : places);

  const destination: UsedDestination =
    method === 'PUDO'
      ? { deliveryMethod: method, destinationStationId: stationId }
      : { deliveryMethod: method, destinationSavedLocationId: placeId };
  const quote = useQuery({
    ...quoteQuery({ ...destination, listingIds }, priceFacts(lines)),
    enabled: canAsk && isDestinationSettled,
  });
  const isAllowed = quote.data?.payment_enabled !== false;
  const isWayOpen = method === 'PUDO' || direct_delivery_enabled === true;

  return {
    online,
    choices,
    choose: (change: Partial<DeliveryChoices>) => setChoices((now) => ({ ...now, ...change })),
    basket,
    lines,
    isPartsOrder: lines.some(isPartLine),
    isReady,
    points,
    places,
    /** The chosen place is one of those on offer. */
    isOffered,
    quote,
    /** What can be bought as it stands on screen, with its price. */
    offer:
      isReady && isDestinationSettled && isSettled(quote) && quote.data && isAllowed && isWayOpen
        ? { ...destination, listingIds, quote: quote.data }
        : undefined,
  };
}

export type UsedCheckout = ReturnType<typeof useUsedCheckout>;

/** The answer is there, and no newer one is on its way. */
const isSettled = ({ isSuccess, fetchStatus }: { isSuccess: boolean; fetchStatus: string }) =>
  isSuccess && fetchStatus === 'idle';

/** A place that may stand wrong on the map can't be delivered to. */
export const offeredPlaces = <Place extends { confidence?: { level?: string | null } | null }>(
  places?: readonly Place[] | null,
): Place[] => (places ?? []).filter(({ confidence }) => confidence?.level !== 'NEEDS_REVIEW');
