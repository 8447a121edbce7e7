import { queryOptions, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { getDestinationOptions } from '../../api/calls/logistics';
import type { DestinationGroup, DestinationPoint } from '../../records/orders/destinationOptions';

/** How long the user must pause before an id is looked up: not while they are still typing. */
const PAUSE_MS = 500;

export const destinationKey = (orderId: string) => ['destination-options', orderId];

interface Wanted {
  orderId: string;
  stationId: string;
  point: DestinationPoint | undefined;
}

export function destinationOptions({ orderId, stationId, point }: Wanted) {
  const { lat, lng } = point ?? {};
  return queryOptions({
    queryKey: [...destinationKey(orderId), stationId, lat, lng],
    queryFn: async () => {
      const groups = await getDestinationOptions(orderId, { lat, lng, stationId });
      return Array.isArray(groups) ? groups : [];
    },
    retry: false,
  });
}

/**
 * Where the parcels may go. While the options for a typed pickup point aren't known, the general ones stay on screen,
 * but can't be chosen.
 */
export function useDestinationOptions({ orderId, stationId, point }: Wanted) {
  const settledId = useSettled(stationId);
  const plain = useQuery(destinationOptions({ orderId, stationId: '', point }));
  const typed = useQuery(destinationOptions({ orderId, stationId: settledId, point }));
  const isSettled = settledId === stationId;
  const found = waiting(typed.data);
  const isFound = found.length > 0;
  return {
    groups: isFound ? found : waiting(plain.data),
    /** The options belong to the typed pickup point. */
    isCurrent: isSettled && isFound && !typed.isError,
    /** The read for the typed pickup point, if it has failed. */
    failure: isSettled && typed.isError ? typed : undefined,
    /** The parcels can't go to the typed pickup point. */
    isUnknown: isSettled && typed.isSuccess && !isFound,
  };
}

/** Only the parcels that wait at a pickup point: the others have not reached it yet, or have left it. */
const waiting = (groups: readonly DestinationGroup[] = []) =>
  groups.filter(({ at_destination_pudo }) => at_destination_pudo);

function useSettled(text: string): string {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), text ? PAUSE_MS : 0);
    return () => clearTimeout(timer);
  }, [text]);
  return settled;
}
