import { Button, CategorySearch, LoadError, Row, Stack, ThemedText } from '@marevo/ui';
import { Tile, TilePlaceholders, TileRows } from '@marevo/ui/catalogue';
import { useMerchantNavigation } from '../../navigation/MerchantNavigation';
import type { BrowserPart } from './BrowserPart';
import { CategoryPath } from './CategoryPath';
import { categoryTiles } from './categoryTiles';

/** Leads down the categories, one level at a time, or straight to one by its name. Away while words are searched. */
export function CategoryChoice({ state, dispatch, goods, kind }: BrowserPart) {
  const merchant = useMerchantNavigation();
  const { typed, categoryId, open } = state;
  const { tree, level, usualIds, isAssisted, isReady } = goods;
  const isSearched = typed !== '';
  const showsUsual = kind === 'ALL' && open.usualOnly && usualIds.length > 0;
  const roots = (tree.data?.categories ?? []).filter(({ id }) =>
    kind === 'PARTS' ? id === state.root : !showsUsual || usualIds.includes(id),
  );
  const choose = (id?: string) => dispatch({ type: 'categoryChosen', id });

  const children = level.data?.children ?? [];
  const isTop = !categoryId && showsUsual && tree.data;
  const offered = isTop ? children.filter(({ id }) => roots.some((root) => root.id === id)) : children;
  const { tiles, hasMore } = categoryTiles(offered, open.allTiles === true);
  return (
    <Stack gap={3}>
      {!isSearched && (
        <Row wrap gap={2}>
          <ThemedText variant="heading">Choose goods</ThemedText>
          {kind === 'ALL' && usualIds.length > 0 && (
            <Button size="sm" variant="secondary" onPress={() => dispatch({ type: 'toggled', panel: 'usualOnly' })}>
              {open.usualOnly ? 'All categories' : 'My usual categories'}
            </Button>
          )}
          {kind !== 'HEALTH' && (
            <Button
              size="sm"
              variant="secondary"
              expanded={open.categorySearch === true}
              onPress={() => dispatch({ type: 'toggled', panel: 'categorySearch' })}
            >
              {open.categorySearch ? 'Close category search' : 'Find category'}
            </Button>
          )}
          {kind === 'ALL' && !isAssisted && open.categorySearch && (
            <Button
              size="sm"
              variant="secondary"
              onPress={() => merchant.open('BusinessCategories', { tab: 'buying' })}
            >
              Choose usual categories
            </Button>
          )}
        </Row>
      )}
      {!isSearched && kind !== 'HEALTH' && open.categorySearch && roots.length > 0 && (
        <CategorySearch roots={roots} onSelect={({ id }) => choose(id)} />
      )}
      {kind === 'ALL' && open.usualOnly && usualIds.length === 0 && (
        <ThemedText variant="bodySmall" tone="muted">
          All categories are available. You can choose favourites in Business categories if you want.
        </ThemedText>
      )}
      {[tree, level].map(
        (query, place) =>
          isReady &&
          query.isError && (
            <LoadError
              key={['tree', 'level'][place]}
              compact
              error={query.error}
              onRetry={query.refetch}
              retrying={query.isFetching}
            />
          ),
      )}
      {categoryId && <CategoryPath kind={kind} level={level.data} onChoose={choose} />}
      {!isSearched && level.isLoading && <TilePlaceholders count={6} label="Finding categories…" />}
      {!isSearched && tiles.length > 0 && (
        <TileRows>
          {tiles.map((node) => (
            <Tile
              key={node.id}
              node={node}
              role="button"
              emptyNote={node.offer_count > 0 ? undefined : 'No listed goods'}
              onPress={() => choose(node.id)}
            />
          ))}
        </TileRows>
      )}
      {!isSearched && hasMore && (
        <Button variant="secondary" block onPress={() => dispatch({ type: 'toggled', panel: 'allTiles' })}>
          {open.allTiles ? 'Show fewer categories' : 'See all categories'}
        </Button>
      )}
    </Stack>
  );
}
