/*
 * Lists for each marketplace the queries that load its categories, all typed to one result so that
 * a caller can run them alike. Food types are fetched here and turned into categories without
 * children; the other queries come from the catalogue. The order within a list counts for callers
 * that read results by position, and an empty list means that nothing is fetched.
 */
import type { UseQueryOptions } from '@tanstack/react-query';
import { getBrowseFoodTypes } from '../../api/calls/browse';
import {
  buildTreeQuery,
  catalogueTreeQuery,
  healthTreeQuery,
  partsTreeQuery,
  TREE_FRESH_MS,
} from '../../catalogue/tree/treeQueries';
import type { CatalogueNode } from '../../records/CatalogueTree';
import type { FoodType } from '../../records/restaurants/restaurantRecord';
import { discoveryReadOptions } from '../../search/discoveryReads';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';

type TreeRead = UseQueryOptions<{ categories: CatalogueNode[] }>;

/** A kind of food in the form of a category. */
export const foodNode = ({ category_id, name, image_url, image_fallback_url }: FoodType): CatalogueNode => ({
  id: category_id,
  name,
  image_url,
  image_fallback_url,
  image_category_id: category_id,
  children: [],
});

/**
 * The shared options are spread last, so they win over a setting of the same name above them.
 */
const foodRead: TreeRead = {
  queryKey: ['browse-tree', 'EATS', 'food-types'],
  queryFn: async () => {
    const { categories } = await getBrowseFoodTypes();
    // A reply without a list has to fail here, or the map below would break on it. An empty list
    // passes and gives no categories.
    if (!Array.isArray(categories)) throw new Error('Food categories unavailable.');
    return { categories: categories.map(foodNode) };
  },
  staleTime: TREE_FRESH_MS,
  ...discoveryReadOptions,
};

/** The reads that bring the categories of a marketplace. */
export const TREE_READS: Record<ConsumerVerticalKey, readonly TreeRead[]> = {
  SHOP: [catalogueTreeQuery('B2C', 'SHOP') as TreeRead],
  MARKET: [catalogueTreeQuery('C2C', 'MARKET') as TreeRead],
  HEALTH: [healthTreeQuery as TreeRead],
  BUILD: [buildTreeQuery as TreeRead],
  FARM: [catalogueTreeQuery('B2C', 'FARM') as TreeRead],
  EATS: [foodRead],
  // The parts of shops, then those of people.
  MOTORS: [partsTreeQuery('B2C') as TreeRead, partsTreeQuery('C2C') as TreeRead],
  PROPERTY: [],
};
