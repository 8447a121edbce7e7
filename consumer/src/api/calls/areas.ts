import { orEmpty } from '@marevo/ui/client';
import { harmless } from '@marevo/ui/writes';
import { get, put } from '../call';

export interface Ward {
  ward_id: string;
  name: string;
}

export const listWards = () => orEmpty<Ward>(get('/wards'));

/** Sets where the customer shops. */
export const chooseArea = (wardId: string) => harmless(put('/consumer/area', { wardId }));

export interface ShoppingCity {
  city_id: string;
  name: string;
  country?: string | null;
}

/** The towns in which a shopper can search. */
export const getShoppingCities = () =>
  get<{ cities?: ShoppingCity[] | null; home_city_id?: string | null }>('/consumer/search-areas');

/** The districts and cities of the country. Closed while an agent shops. */
export const getAdministrativeUnits = () => get<{ units?: { name: string }[] }>('/auth/marevo/administrative-units');
