import { get } from '../call';
import { query } from '../path';

/** The pickup points near a place, the best one first. */
export const listNearbyPudoStations = (latitude: number, longitude: number) =>
  get(`/consumer/pudo-stations${query({ lat: latitude, lng: longitude })}`);

/** The pickup points that take parcels from one city to another. */
export const listIntercityPudos = () => get('/consumer/intercity-pudos');
