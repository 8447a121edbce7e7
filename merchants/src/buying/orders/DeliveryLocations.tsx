export interface DeliveryLocationsProps {
  /** Stands here while the tab is shown, so that a typed place outlives a moment offline. */
  disabled?: boolean;
}

/** The other places of the business where goods can go. */
export const DeliveryLocations = (_: DeliveryLocationsProps) => null;
