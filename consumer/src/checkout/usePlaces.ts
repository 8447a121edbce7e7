import { skipToken, useQuery } from '@tanstack/react-query';
import { type Dispatch, useEffect, useState } from 'react';
import { listIntercityPudos, listNearbyPudoStations } from '../api/calls/pudoStations';
import type { CartKind } from '../cart/cartKind';
import { savedLocationsQuery } from '../places/placeQueries';
import type { CheckoutAction, CheckoutChoices } from './model/checkoutChoices';
import { placePoint, stationInUse } from './model/placeInUse';

/** What is known of the pickup points near the customer's place. */
export type Nearby = 'finding' | 'placeMissing' | 'failed' | 'none' | 'listed';

/** Where the order can go, and where it goes with these choices. */
export function usePlaces(
  choices: CheckoutChoices,
  choose: Dispatch<CheckoutAction>,
  { kind, wantsStations }: { kind: CartKind; wantsStations: boolean },
) {
  const saved = useQuery(savedLocationsQuery);
  const [isHomeChosen, setHomeChosen] = useState(false);
  useEffect(() => {
    if (!saved.data || isHomeChosen) return;
    setHomeChosen(true);
    choose({ type: 'placesRead', places: saved.data });
  }, [saved.data, isHomeChosen, choose]);
  const isHomeKnown = isHomeChosen || saved.isError;

  const point = placePoint(choices, saved.data ?? []);
  const stations = useQuery({
    queryKey: ['pudo-stations', point?.lat, point?.lng],
    queryFn: wantsStations && point ? () => listNearbyPudoStations(point.lat, point.lng) : skipToken,
    retry: false,
  });
  const nearby = (): Nearby => {
    if (!isHomeKnown || stations.isLoading) return 'finding';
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
    saved: saved.data ?? [],
    /** Until it has an answer, the customer may have places all the same. */
    savedRead: saved,
    stations,
    nearby: nearby(),
    intercity: intercity.data ?? [],
    point,
    stationId: stationInUse(choices, { stations: stations.data ?? [], kind }),
  };
}
