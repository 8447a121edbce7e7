import { queryOptions } from '@tanstack/react-query';
import { browseListings } from '../../api/calls/listings';
import { searchUsed } from '../../api/calls/secondhand';
import { discoveryReadOptions } from '../../search/discoveryReads';
import type { TownChoice } from '../../search/towns/townChoice';

/** How many parts from shops, and from people, the screen shows; the rest stands behind "More parts". */
export const SHOWN_PARTS = 4;

export interface PartsSearch {
  q: string;
  /** A type of parts. Left out for all types. */
  categoryId?: string;
  cityId: TownChoice;
}

export const shopPartsQuery = ({ q, categoryId: category, cityId: city_id }: PartsSearch) =>
  queryOptions({
    queryKey: ['motors-parts-shops', q, category, city_id],
    queryFn: () => browseListings({ presentation: 'MOTORS', q, category, city_id, limit: String(SHOWN_PARTS) }),
    ...discoveryReadOptions,
  });

export const peoplePartsQuery = ({ q, categoryId, cityId }: PartsSearch) =>
  queryOptions({
    queryKey: ['motors-parts-people', q, categoryId, cityId],
    queryFn: () => searchUsed({ presentation: 'MOTORS', q, categoryId, cityId, limit: SHOWN_PARTS }),
    ...discoveryReadOptions,
  });
