import { isDefiniteRefusal } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { listIntercityPudos } from '../api/calls/pudoStations';
import type { CartKind } from '../cart/cartKind';
import type { PickupPoint } from '../places/lastDeliveryChoice';
import { distance } from '../places/latLng';
import { deliveryLocationQuery, nearbyPointsQuery, savedLocationsQuery } from '../places/placeQueries';
import type { CheckoutChoices } from './model/checkoutChoices';
import { placeInUse, placePoint, stationInUse } from './model/placeInUse';

/** What is known of the pickup points near the customer's place. */
export type Nearby = 'finding' | 'placeMissing' | 'failed' | 'none' | 'listed';

/** Pickup points this far away are still those of the customer's own town. */
const OWN_TOWN_M = 20_000;

/** Where the order can go, and where it goes with these choices. */
export function usePlaces(kept: CheckoutChoices, { kind, wantsStations }: { kind: CartKind; wantsStations: boolean }) {
  const saved = useQuery(savedLocationsQuery);
  const delivery = useQuery(deliveryLocationQuery);
  // If the answer was lost, nobody knows whether orders go elsewhere than "Home", so the user has to tap a place.
  const isNowhere = delivery.isSuccess || isDefiniteRefusal(delivery.error);
  const deliverTo = delivery.data ?? (isNowhere ? {} : undefined);
  const choices = { ...kept, placeId: placeInUse(kept.placeId, { places: saved.data, deliverTo }) };

  const point = placePoint(choices, saved.data ?? []);
  // Goods from another city wait in the town of "Deliver to", whichever place is chosen here.
  const ownPoint = placePoint({ ...kept, placeId: deliverTo?.active?.saved_location_id }, saved.data ?? []);
  const stations = useQuery({ ...nearbyPointsQuery(point), enabled: wantsStations });
  // Only for a customer who is known to have no place: the others may live far from where they collected last.
  const isPlaceless = !point && saved.data?.length === 0 && deliverTo !== undefined && !deliverTo.active;
  const lastStation = isPlaceless ? choices.lastStation : undefined;
  const pickupPoints: readonly PickupPoint[] = stations.data ?? (lastStation ? [lastStation] : []);
  const nearby = (): Nearby => {
    if (saved.isLoading || delivery.isLoading || stations.isLoading) return 'finding';
    if (!point) return 'placeMissing';
    if (stations.isError) return 'failed';
    return stations.data?.length === 0 ? 'none' : 'listed';
  };
  const intercity = useQuery({
    queryKey: ['intercity-pudos'],
    queryFn: listIntercityPudos,
    enabled: choices.mode === 'PUDO_TRANSFER',
    retry: false,
  });
  return {
    /** Names the place that is in use until the user taps another one. */
    choices,
    deliverTo: delivery.data,
    saved: saved.data ?? [],
    /** Until this read has an answer, the customer may have places although `saved` is empty. */
    savedRead: saved,
    stations,
    /** Those near the place. Without a place, the one of the last order. */
    pickupPoints,
    nearby: nearby(),
    /** Those in the customer's city that take parcels from other cities. */
    intercity: intercity.data ?? [],
    intercityRead: intercity,
    point,
    /** Whether the place of "Deliver to" is known, and the chosen place, if any, is near it. */
    isInOwnTown: ownPoint !== undefined && (!point || distance(point, ownPoint) <= OWN_TOWN_M),
    stationId: stationInUse(choices, { stations: pickupPoints, kind, hasPlace: point !== undefined }),
  };
}
