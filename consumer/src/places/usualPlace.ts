import type { DeliveryLocation, SavedLocation } from '../api/calls/savedLocations';

/**
 * Returns the id of the place to which orders go until another one is tapped: that of "Deliver to", otherwise "Home".
 */
export function usualPlace(
  places: readonly Pick<SavedLocation, 'saved_location_id' | 'label'>[] | undefined,
  deliverTo: DeliveryLocation,
): string | undefined {
  const home = places?.find(({ label }) => label.trim().toLowerCase() === 'home');
  return (deliverTo.active ?? home)?.saved_location_id;
}
