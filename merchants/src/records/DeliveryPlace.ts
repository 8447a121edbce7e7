/** A place of the business where goods can go. */
export interface WholesaleDeliveryLocation {
  delivery_location_id: string;
  label: string;
  address: string;
  ward: string;
}

/** The place that the business registered with, rather than one that it saved for deliveries. */
export const isRegisteredPlace = ({
  delivery_location_id: id,
}: Pick<WholesaleDeliveryLocation, 'delivery_location_id'>) => id.startsWith('business-');

/** Names the ward, too: all places that agents saved by the same button have the same address. */
export const placeAddress = ({ address, ward }: Pick<WholesaleDeliveryLocation, 'address' | 'ward'>) =>
  `${address} (${ward})`;

export interface WholesaleDeliveryLocationList {
  locations: WholesaleDeliveryLocation[];
  /** The coordinates may come as decimal texts. */
  business_location: { address: string | null; latitude: number | string; longitude: number | string } | null;
}

export interface NewDeliveryLocation {
  label: string;
  address: string;
  latitude: number;
  longitude: number;
}

export interface PudoStation {
  station_id: string;
  name: string;
  address: string;
}
