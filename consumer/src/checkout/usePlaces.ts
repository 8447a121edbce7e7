import { skipToken, useQuery } from '@tanstack/react-query';
import { type Dispatch, useEffect, useRef } from 'react';
import { listIntercityPudos, listNearbyPudoStations } from '../api/calls/pudoStations';
import type { CartKind } from '../cart/cartKind';
import { savedLocationsQuery } from '../places/placeQueries';
import type { CheckoutAction, CheckoutChoices } from './model/checkoutChoices';
import { placePoint, stationInUse } from './model/placeInUse';

/** Where a map starts as long as no place is known. */
const DEFAULT_MAP_CENTER = { lat: 2.2499, lng: 32.8998 };

/** Where the order can go, and where it goes with these choices. */
export function usePlaces(
  choices: CheckoutChoices,
  choose: Dispatch<CheckoutAction>,
  { kind, wantsStations }: { kind: CartKind; wantsStations: boolean },
) {
  const saved = useQuery(savedLocationsQuery);
  const isHomeChosen = useRef(false);
  useEffect(() => {
    if (!saved.data || isHomeChosen.current) return;
    isHomeChosen.current = true;
    choose({ type: 'placesRead', places: saved.data });
  }, [saved.data, choose]);

  const point = placePoint(choices, saved.data ?? []);
  const { lat, lng } = point ?? DEFAULT_MAP_CENTER;
  const stations = useQuery({
    queryKey: ['pudo-stations', lat, lng],
    queryFn: wantsStations ? () => listNearbyPudoStations(lat, lng) : skipToken,
    retry: false,
  });
  const intercity = useQuery({
    queryKey: ['intercity-pudos'],
    queryFn: listIntercityPudos,
    enabled: choices.mode === 'PUDO_TRANSFER',
    retry: false,
  });
  return {
    saved: saved.data ?? [],
    stations,
    intercity: intercity.data ?? [],
    point,
    stationId: stationInUse(choices, { stations: stations.data ?? [], kind, isPlaceKnown: point !== undefined }),
  };
}
