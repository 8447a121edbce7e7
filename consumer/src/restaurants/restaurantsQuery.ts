/*
 * Builds the query for the list of restaurants, cached apart for each mix of food type, search
 * text and city.
 */
import { listRestaurants } from '../api/calls/restaurants';
import { discoveryReadOptions } from '../search/discoveryReads';

interface RestaurantChoices {
  foodType?: string;
  q?: string;
  cityId?: string;
}

export const restaurantsQuery = ({ foodType, q, cityId }: RestaurantChoices = {}) => ({
  queryKey: ['restaurants', foodType ?? null, q ?? null, cityId ?? null],
  // A reply without a list throws, so it counts as an error, not as no restaurants.
  queryFn: async () => {
    const reply = await listRestaurants({ foodType, q, cityId });
    if (Array.isArray(reply?.restaurants)) return reply;
    throw new Error('Could not load restaurants. Try again.');
  },
  staleTime: 30_000,
  ...discoveryReadOptions,
});
