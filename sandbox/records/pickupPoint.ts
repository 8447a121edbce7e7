/** Where parcels wait for their buyers. */
export interface PickupPoint {
  id: string;
  name: string;
  address: string;
  cityId: string;
  latitude: number;
  longitude: number;
  /** The cities whose parcels come here. */
  receivesFrom: string[];
}
