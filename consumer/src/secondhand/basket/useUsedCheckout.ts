import { useNetworkStatus } from '@marevo/ui';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { SavedLocation } from '../../api/calls/savedLocations';
import { findUsedPickupPoints, quoteUsed, type UsedBasketLine, type UsedDestination } from '../../api/calls/usedBasket';
import { usedBasketQuery } from '../../cart/browseCart/browseBasket';
import { purchasePartRows } from '../../cart/line/purchasePartRows';
import { useUsedPurchaseWork } from '../../cart/placed/UsedPurchaseWork';
import { isMotorPartsCategoryId } from '../../catalogue/preview/categoryAncestry';
import { isUnchecked } from '../../places/isUnchecked';
import { deliveryLocationQuery, savedLocationsQuery } from '../../places/placeQueries';
import { readableDiscoveryData } from '../../search/discoveryAnswer';

/** Keeps both the pickup point and the place while the customer compares the two ways of delivery. */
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
  const { held } = useUsedPurchaseWork();
  const [chosen, setChosen] = useState<DeliveryChoices>({ method: 'PUDO', stationId: '', placeId: '' });
  const choose = (change: Partial<DeliveryChoices>) => setChosen((now) => ({ ...now, ...change }));
  const { stationId, placeId } = chosen;

  const basket = useQuery({ ...usedBasketQuery, staleTime: 0 });
  const items = readableDiscoveryData(basket)?.items ?? NO_LINES;
  const lines = listingId ? items.filter(({ listing_id }) => listing_id === listingId) : items;
  const listingIds = lines.map(({ listing_id }) => listing_id);
  const canBuy = lines.length > 0 && lines.every(({ available }) => available);
  const isReady = online && isSettled(basket) && canBuy;
  // Things that are being bought may have left the basket, and the server would refuse to price them.
  const canAsk = isReady && !held;

  const points = useQuery({
    queryKey: ['c2c-checkout-pickup-points', listingIds],
    queryFn: () => findUsedPickupPoints(listingIds),
    enabled: canAsk,
    retry: false,
  });
  const { options, direct_delivery_enabled } = points.data ?? {};
  // Another town may only have pickup points. Until that is known, the customer's choice stays.
  const offersDirect = points.data ? direct_delivery_enabled === true : chosen.method === 'DIRECT' && !points.isError;
  const method = offersDirect ? chosen.method : 'PUDO';
  const places = useQuery({ ...savedLocationsQuery, enabled: method === 'DIRECT' });
  useDeliverTo(method === 'DIRECT', (id, isNew) => choose({ placeId: isNew ? id : placeId || id }));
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
    choices: { ...chosen, method },
    choose,
    basket,
    lines,
    /** How many things lie in the basket besides the one that is bought. */
    others: items.length - lines.length,
    isPartsOrder: lines.some(isPartLine),
    isReady,
    points,
    offersDirect,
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

/** Finds where the customer's orders go. `isNew`: this has changed since, and replaces a place chosen here. */
function useDeliverTo(enabled: boolean, onFound: (placeId: string, isNew: boolean) => void): void {
  const { data } = useQuery({ ...deliveryLocationQuery, enabled });
  const placeId = data && (data.active?.saved_location_id ?? '');
  const [known, setKnown] = useState<string>();
  if (placeId === undefined || placeId === known) return;
  setKnown(placeId);
  if (placeId) onFound(placeId, known !== undefined);
}

/** The answer is there, and no newer one is on its way. */
const isSettled = ({ isSuccess, fetchStatus }: { isSuccess: boolean; fetchStatus: string }) =>
  isSuccess && fetchStatus === 'idle';

/** A place that may stand wrong on the map can't be delivered to. */
export const offeredPlaces = (places?: readonly SavedLocation[] | null): SavedLocation[] =>
  (places ?? []).filter((place) => !isUnchecked(place));
