/*
 * Walks down a category tree that the owner keeps as a path. Opening a category with children
 * reports a longer path, going back a shorter one, and the tiles follow the last entry. Choosing
 * is separate: it reports the category whose goods are wanted, or none for all of them. Loading,
 * failure and lost connection only add to the card, so "All products" can be pressed in any of
 * these states.
 */
import {
  Button,
  Card,
  CategorySearch,
  failureOf,
  LoadError,
  Row,
  Skeleton,
  Stack,
  ThemedText,
  TOKENS,
  useNetworkStatus,
} from '@marevo/ui';
import { type CatalogueNode, CataloguePhoto, Tile, TileRows } from '@marevo/ui/catalogue';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { catalogueTreeQuery } from '../../catalogue/tree/treeQueries';
import { readableDiscoveryData } from '../../search/discoveryAnswer';
import { OTHER_MARKETS, OTHER_MARKETS_THAN_SHOP } from '../../texts/otherMarkets';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';

interface CategoryCardProps {
  presentation: ConsumerVerticalKey;
  /** The categories opened one below the other. */
  path: readonly CatalogueNode[];
  /**
   * Receives the whole new path and not just the step, so the owner can store it as it comes.
   */
  onDrill: (path: readonly CatalogueNode[]) => void;
  /** Called without a category to show all goods. */
  onChoose: (category?: CatalogueNode) => void;
}

/** Leads through the categories of a marketplace to the one whose goods are shown. */
export function CategoryCard({ presentation, path, onDrill, onChoose }: CategoryCardProps) {
  const { online } = useNetworkStatus();
  // A paused query isn't loading, so a missing connection shows its text without the skeleton.
  const tree = useQuery(catalogueTreeQuery('B2C', presentation));
  // Until there is a readable tree this is empty, which leaves out the search and the tiles.
  const roots = readableDiscoveryData(tree)?.categories ?? [];
  // Undefined at the top, where the tiles show the roots and there is no way back.
  const last = path.at(-1);
  // A category without children has nothing to open and is chosen at once. The search doesn't use
  // this: it chooses what was found, even if that has children.
  const open = (node: CatalogueNode) => (node.children.length > 0 ? onDrill([...path, node]) : onChoose(node));
  return (
    <Card testID="listings-categories">
      <Stack gap={3}>
        {tree.isError && <LoadError compact {...failureOf(tree)} title="Couldn't load categories" />}
        {(!online || tree.fetchStatus === 'paused') && <ThemedText tone="muted">Waiting for a connection.</ThemedText>}
        {tree.isLoading && <Skeleton height={100} radius={TOKENS.radius.md} />}
        <Button variant="secondary" size="sm" onPress={() => onChoose()}>
          All products
        </Button>
        {roots.length > 0 && (
          <CategorySearch
            elsewhere={presentation === 'SHOP' ? OTHER_MARKETS_THAN_SHOP : OTHER_MARKETS}
            roots={roots}
            onSelect={(node) => onChoose(node)}
            renderPicture={(node) => <CataloguePhoto node={node} style={styles.hit} />}
          />
        )}
        {last && (
          <Row gap={2} evenButtons>
            <Button variant="secondary" size="sm" icon="arrow-left" onPress={() => onDrill(path.slice(0, -1))}>
              Back to categories
            </Button>
            <Button size="sm" onPress={() => onChoose(last)}>
              {`Shop all in ${last.name}`}
            </Button>
          </Row>
        )}
        <TileRows>
          {(last?.children ?? roots).map((node) => (
            <Tile key={node.id} node={node} role="button" shop onPress={() => open(node)} />
          ))}
        </TileRows>
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ hit: { width: 64, height: 64, borderRadius: TOKENS.radius.md } });
