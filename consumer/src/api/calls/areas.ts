import { get, put } from '../call';

export interface Ward {
  ward_id: string;
  name: string;
}

export const listWards = () => get<Ward[]>('/wards');

/** Sets where the customer shops. */
export const chooseArea = (wardId: string) => put('/consumer/area', { wardId });

/** The towns in which a shopper can search. */
export const getShoppingCities = () => get('/consumer/search-areas');
