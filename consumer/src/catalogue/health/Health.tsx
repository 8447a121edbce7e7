/*
 * Describes the Health marketplace to the shared GroupHome: which tree to read, which groups stand
 * in for it, how they are ordered and labelled, and where tiles and searches lead. The screen
 * itself only hands on the group id from its route.
 */
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { healthNavigationEnabled } from '../../verticals/activeVerticals';
import { GroupHome } from '../groupHome/GroupHome';
import type { GroupMarketplace } from '../groupHome/GroupMarketplace';
import { healthTreeQuery } from '../tree/treeQueries';
import { HEALTH_CATALOGUE_PREVIEW, orderHealthGroups } from './healthGroups';
import { healthDestination, healthLabel } from './healthTiles';

const HEALTH: GroupMarketplace = {
  route: 'Health',
  presentation: 'HEALTH',
  title: 'Marevo Health',
  isEnabled: healthNavigationEnabled,
  treeQuery: healthTreeQuery,
  builtInGroups: HEALTH_CATALOGUE_PREVIEW,
  inOrder: orderHealthGroups,
  labelOf: healthLabel,
  spokenLabelOf: healthLabel,
  destinationOf: healthDestination,
  // A search opens the same Listings screen as a category tile, with q in place of the category.
  searchTarget: (q) => ({ route: 'Listings', params: { q, presentation: 'HEALTH' } }),
  texts: {
    searchLabel: 'Search medicines and health products',
    searchPlaceholder: 'Name on the pack',
    allCategories: 'All health categories',
    failed: 'Could not load health categories.',
    empty: 'No health categories available right now.',
  },
};

/** Medicines and health products by category. */
export function Health({ route, navigation }: ConsumerScreenProps<'Health'>) {
  // Opened without params, the screen has no group id and is the marketplace's home.
  return <GroupHome marketplace={HEALTH} groupId={route.params?.groupId} navigation={navigation} />;
}
