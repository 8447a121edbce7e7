import { Button, Card, LoadError, Row, Skeleton, Stack, ThemedText, TOKENS, useNetworkStatus } from '@marevo/ui';
import { type CatalogueNode, CategoryPicture } from '@marevo/ui/catalogue';
import { useQuery } from '@tanstack/react-query';
import { Pressable, StyleSheet } from 'react-native';
import { catalogueTreeQuery } from '../../catalogue/tree/treeQueries';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';

interface CategoryCardProps {
  presentation: ConsumerVerticalKey;
  /** The categories opened one below the other. */
  path: readonly CatalogueNode[];
  onDrill: (path: readonly CatalogueNode[]) => void;
  /** Without a category: all goods. */
  onChoose: (category?: CatalogueNode) => void;
}

/** Leads through the categories of a marketplace to the one whose goods are shown. */
export function CategoryCard({ presentation, path, onDrill, onChoose }: CategoryCardProps) {
  const { online } = useNetworkStatus();
  const tree = useQuery(catalogueTreeQuery('B2C', presentation));
  const roots = tree.data?.categories;
  const last = path.at(-1);
  const open = (node: CatalogueNode) => (node.children.length > 0 ? onDrill([...path, node]) : onChoose(node));
  return (
    <Card testID="listings-categories">
      <Stack gap={3}>
        {tree.isError && (
          <LoadError
            compact
            title="Couldn't load categories"
            error={tree.error}
            onRetry={() => tree.refetch({ cancelRefetch: false })}
            retrying={tree.isFetching}
          />
        )}
        {(!online || tree.fetchStatus === 'paused') && <ThemedText tone="muted">Waiting for a connection.</ThemedText>}
        {tree.isLoading && <Skeleton height={100} radius={TOKENS.radius.md} />}
        <Button variant="secondary" size="sm" onPress={() => onChoose()}>
          All products
        </Button>
        {last && (
          <Row wrap gap={2}>
            <Button variant="secondary" size="sm" icon="arrow-left" onPress={() => onDrill(path.slice(0, -1))}>
              Back to categories
            </Button>
            <Button size="sm" onPress={() => onChoose(last)}>
              {`Shop all in ${last.name}`}
            </Button>
          </Row>
        )}
        <Row wrap gap={2} align="flex-start">
          {(last?.children ?? roots ?? []).map((node) => (
            <CategoryTile key={node.id} node={node} onPress={() => open(node)} />
          ))}
        </Row>
      </Stack>
    </Card>
  );
}

function CategoryTile({ node, onPress }: { node: CatalogueNode; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={node.name} onPress={onPress} style={styles.tile}>
      <CategoryPicture node={node} style={styles.picture} />
      <ThemedText variant="bodySmall" style={styles.name}>
        {node.name}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { width: '30%', flexGrow: 1, maxWidth: 160, gap: 6, alignItems: 'center' },
  picture: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
  name: { textAlign: 'center' },
});
