/*
 * Configures the general group page for building supplies and opens it at the group named in the
 * route, if there is one. Tiles, labels and destinations come from the build helpers, while the
 * layout is left to `GroupHome`.
 */
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { buildNavigationEnabled } from '../../verticals/activeVerticals';
import { GroupHome } from '../groupHome/GroupHome';
import type { GroupMarketplace } from '../groupHome/GroupMarketplace';
import { buildTreeQuery } from '../tree/treeQueries';
import { BUILD_CATALOGUE_PREVIEW } from './buildGroups';
import { buildDestination, buildLabel } from './buildTiles';

const BUILD: GroupMarketplace = {
  route: 'Build',
  presentation: 'BUILD',
  title: 'Marevo Build',
  isEnabled: buildNavigationEnabled,
  treeQuery: buildTreeQuery,
  builtInGroups: BUILD_CATALOGUE_PREVIEW,
  // Keeps the groups in the order in which they arrive.
  inOrder: (groups) => groups,
  labelOf: buildLabel,
  // Speaks the full name even where the tile shows a shorter one, such as 'Roofing'.
  spokenLabelOf: ({ name }) => name,
  destinationOf: buildDestination,
  searchTarget: (q) => ({ route: 'Browse', params: { q, presentation: 'BUILD' } }),
  texts: {
    searchLabel: 'Search building supplies',
    searchPlaceholder: 'Cement, iron sheets…',
    allCategories: 'All building categories',
    failed: 'Could not load building supplies.',
    empty: 'No building categories available right now.',
  },
};

/** Building supplies by category. */
export function Build({ route, navigation }: ConsumerScreenProps<'Build'>) {
  return <GroupHome marketplace={BUILD} groupId={route.params?.groupId} navigation={navigation} />;
}
