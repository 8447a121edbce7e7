/*
 * Shows the topmost categories of one sales channel as tiles, with a search above them. The tree
 * is read only while online, but categories read earlier stay on screen when the connection drops.
 * With neither connection nor categories, the offline catalogue takes over. Search results and
 * tiles open a category by the same function, so both lead to the same place.
 */
import { CategorySearch, EmptyState, failureOf, LoadError, Section, TOKENS, useNetworkStatus } from '@marevo/ui';
import { CataloguePhoto, Tile, TilePlaceholders, TileRows } from '@marevo/ui/catalogue';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import type { CatalogueNode } from '../../records/CatalogueTree';
import { canConfirmDiscoveryEmpty, readableDiscoveryData } from '../../search/discoveryAnswer';
import { OTHER_MARKETS, OTHER_MARKETS_THAN_SHOP } from '../../texts/otherMarkets';
import { catalogueTreeQuery } from '../tree/treeQueries';
import { type CategoryScope, categoryTarget } from './categoryTarget';
import { OfflineCatalogue } from './OfflineCatalogue';

/** What the shops sell, by category. */
export const CatalogueHome = () => <CategoryGrid channel="B2C" />;

/** The topmost categories of a sales channel, with a search over all of them. */
export function CategoryGrid(scope: CategoryScope) {
  const { channel } = scope;
  const navigation = useNavigation<ConsumerNavigation>();
  const { online } = useNetworkStatus();
  // Offline this waits: once the connection is back, the categories are read at once.
  const tree = useQuery({ ...catalogueTreeQuery(channel), enabled: online });
  // No readable data also gives an empty list, so an empty list alone does not mean that the
  // channel has no categories.
  const roots = readableDiscoveryData(tree)?.categories ?? [];
  // Stands after the hooks, which must run on every render. The key discards the state of the
  // offline catalogue when the channel changes.
  if (!online && roots.length === 0) return <OfflineCatalogue key={channel} channel={channel} />;

  const reload = () => void tree.refetch();
  const open = (node: CatalogueNode) => openScreen(navigation, categoryTarget(scope, node));
  // A failed reload leaves the known tiles in place and shows the error in compact form above
  // them. The empty state waits for `canConfirmDiscoveryEmpty`, so that loading or failing is not
  // reported as an empty catalogue.
  return (
    <Section title={channel === 'B2C' ? 'Shop by category' : 'Second Hand categories'}>
      {online && tree.isError && (
        <LoadError {...failureOf(tree)} title="Couldn't load categories" compact={roots.length > 0} />
      )}
      {roots.length === 0 && canConfirmDiscoveryEmpty(online, tree) && (
        <EmptyState
          compact
          title="No categories available"
          description="Try again later."
          action={{ label: 'Refresh', onPress: reload }}
        />
      )}
      {roots.length > 0 && (
        <CategorySearch
          elsewhere={channel === 'B2C' ? OTHER_MARKETS_THAN_SHOP : OTHER_MARKETS}
          roots={roots}
          onSelect={open}
          renderPicture={(node) => <CataloguePhoto node={node} style={styles.hit} />}
        />
      )}
      {tree.isLoading && <TilePlaceholders count={9} />}
      <TileRows>
        {roots.map((node) => (
          <Tile key={node.id} node={node} shop={channel === 'B2C'} onPress={() => open(node)} />
        ))}
      </TileRows>
    </Section>
  );
}

const styles = StyleSheet.create({ hit: { width: 64, height: 64, borderRadius: TOKENS.radius.md } });
