import { businessFavourites } from '../../api/calls/businessMarket';
import { useBusinessQuery } from '../page/useBusinessQuery';

/** What the business keeps for later. */
export const useFavourites = (isWanted = true) =>
  useBusinessQuery({ name: ['favourites'], read: businessFavourites, isWanted });
