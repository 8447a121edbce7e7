import { skipToken, useQuery } from '@tanstack/react-query';
import { type Dispatch, useEffect, useState } from 'react';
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
  const [isHomeChosen, setHomeChosen] = useState(false);
  useEffect(() => {
    if (!saved.data || isHomeChosen) return;
    setHomeChosen(true);
    choose({ type: 'placesRead', places: saved.data });
  }, [saved.data, isHomeChosen, choose]);
  /** Until then nobody asks what is near the middle of the country. */
  const isHomeKnown = isHomeChosen || saved.isError;

  const point = placePoint(choices, saved.data ?? []);
  const { lat, lng } = point ?? DEFAULT_MAP_CENTER;
  const stations = useQuery({
    queryKey: ['pudo-stations', lat, lng],
    queryFn: wantsStations && isHomeKnown ? () => listNearbyPudoStations(lat, lng) : skipToken,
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
    isFindingStations: stations.isLoading || (wantsStations && !isHomeKnown),
    intercity: intercity.data ?? [],
    point,
    stationId: stationInUse(choices, { stations: stations.data ?? [], kind, isPlaceKnown: point !== undefined }),
  };
}
