/** A place of the business where goods can go. An id that begins with "business-" is its registered place. */
export interface WholesaleDeliveryLocation {
  delivery_location_id: string;
  label: string;
  address: string;
  ward: string;
}

export interface WholesaleDeliveryLocationList {
  locations: WholesaleDeliveryLocation[];
  business_location: { address: string | null; latitude: number; longitude: number } | null;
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
