import type { PersonalListing } from '../../records/selling/PersonalListing';
import type { SellingPickupPoint } from '../../records/selling/sellingChoices';

type Points = readonly (SellingPickupPoint | null | undefined)[];

/** Several lists of pickup points in one, each point once. */
export function pickupPointList(...lists: (Points | null | undefined)[]): SellingPickupPoint[] {
  const points = lists.flatMap((list) => list ?? []).filter((point) => point != null);
  return points.filter((point, place) => points.findIndex((one) => one.station_id === point.station_id) === place);
}

/** The name and address of the chosen point, as far as they are known. */
export function chosenPoint(
  stationId: string,
  points: readonly SellingPickupPoint[],
  origin?: PersonalListing['origin'],
): { name: string; address?: string | null } {
  const known = [...points, origin].find((point) => point?.station_id === stationId);
  return { name: known?.name || 'Selected pickup point', address: known?.address };
}
