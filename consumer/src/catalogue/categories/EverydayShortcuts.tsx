/*
 * Draws a section of shortcut tiles for a fixed list of category ids, looked up in a B2C category
 * tree. With a connection the tree comes from the query and a tile opens the goods in Listings;
 * without one the tree is the built-in preview, and a tile opens the Category page, as no goods
 * can be listed.
 */
import { Section, ThemedText, useNetworkStatus } from '@marevo/ui';
import { Tile, TileRows } from '@marevo/ui/catalogue';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { readableDiscoveryData } from '../../search/discoveryAnswer';
import { EVERYDAY_IDS, findNodes } from '../preview/findNodes';
import { previewTree } from '../preview/previewTree';
import { catalogueTreeQuery } from '../tree/treeQueries';

/** The categories that people buy from most often. */
export function EverydayShortcuts() {
  const navigation = useNavigation<ConsumerNavigation>();
  const { online } = useNetworkStatus();
  // Without a connection the query is off, and the next line doesn't look at its data either, even
  // if some is cached.
  const tree = useQuery({ ...catalogueTreeQuery('B2C'), enabled: online });
  const roots = online ? readableDiscoveryData(tree)?.categories : previewTree('B2C');
  const nodes = findNodes(roots ?? [], EVERYDAY_IDS);
  // The title goes too, so no empty section stands there while the tree is unread.
  if (nodes.length === 0) return null;
  return (
    <Section title="Everyday shopping">
      <TileRows>
        {nodes.map((node) =>
          online ? (
            <Tile
              key={node.id}
              node={node}
              shop
              onPress={() => navigation.navigate('Listings', { categoryId: node.id, title: node.name })}
            />
          ) : (
            <Tile
              key={node.id}
              node={node}
              shop
              role="button"
              onPress={() => navigation.navigate('Category', { nodeId: node.id, channel: 'B2C' })}
            />
          ),
        )}
      </TileRows>
      {!online && (
        <ThemedText variant="caption" tone="muted">
          Connect to check products and prices.
        </ThemedText>
      )}
    </Section>
  );
}
