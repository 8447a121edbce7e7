import type { DeliveryLocation, SavedLocation } from '../api/calls/savedLocations';

/** Where orders go until another place is tapped: that of "Deliver to", else "Home". Answers its id. */
export function usualPlace(
  places: readonly Pick<SavedLocation, 'saved_location_id' | 'label'>[] | undefined,
  deliverTo: DeliveryLocation,
): string | undefined {
  const home = places?.find(({ label }) => label.trim().toLowerCase() === 'home');
  return (deliverTo.active ?? home)?.saved_location_id;
}
