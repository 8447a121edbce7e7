import { orEmpty, query } from '@marevo/ui/client';
import { get } from '../call';

interface NearbyPudoStation {
  station_id: string;
  operator_name: string;
  address: string;
  distance_meters: number;
}

/** The pickup points near a place, the best one first. */
export const listNearbyPudoStations = (latitude: number, longitude: number) =>
  orEmpty<NearbyPudoStation>(get(`/consumer/pudo-stations${query({ lat: latitude, lng: longitude })}`));

interface IntercityPudo {
  pudo_id: string;
  name: string;
  address: string;
  /** The names of the cities. */
  receives_from: string[];
}

/** The pickup points that take parcels from one city to another. */
export const listIntercityPudos = () => orEmpty<IntercityPudo>(get('/consumer/intercity-pudos'));
