import type { PudoStation } from '../records/DeliveryPlace';

/** The pickup points whose name or address holds these words. */
export function matchingStations(stations: readonly PudoStation[], search: string): PudoStation[] {
  const wanted = search.trim().toLowerCase();
  return stations.filter(({ name, address }) => `${name} ${address}`.toLowerCase().includes(wanted));
}
