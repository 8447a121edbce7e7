/*
 * Turns the category level that was read into tiles, with a path above them and a search by
 * category name beside them. Tiles, path and search all end in the same categoryChosen action, and
 * the new categoryId makes useSectorGoods read the next level. Whether the extra panels are open
 * is kept in the shared browser state, not here.
 */
import { Button, CategorySearch, failureOf, LoadError, Stack, ThemedText } from '@marevo/ui';
import { Tile, TilePlaceholders, TileRows } from '@marevo/ui/catalogue';
import type { UseQueryResult } from '@tanstack/react-query';
import type { BrowserPart } from './BrowserPart';
import { categoryTiles } from './browserState';
import { CategoryPath } from './CategoryPath';
import { CategoryTools } from './CategoryTools';

/** Leads down the categories one level at a time, or straight to one by its name. */
export function CategoryChoice({ state, dispatch, goods, kind }: BrowserPart) {
  const { categoryId, root, open } = state;
  const { tree, level, usualIds, isReady } = goods;
  // Without usual categories the switch has no effect: all categories stay on offer and a note
  // says so, instead of an empty list.
  const showsUsual = kind === 'ALL' && open.usualOnly === true && usualIds.length > 0;
  // These feed only the search by name. Spare parts keep the single branch at which the buyer
  // starts, so the search cannot lead out of it.
  const roots = (tree.data?.categories ?? []).filter(({ id }) =>
    kind === 'PARTS' ? id === root : !showsUsual || usualIds.includes(id),
  );
  const children = level.data?.children ?? [];
  // Only the top level is narrowed. Further down, the children have ids of their own, so comparing
  // them with the usual ids could hide them all.
  const offered =
    showsUsual && !categoryId && tree.data ? children.filter(({ id }) => usualIds.includes(id)) : children;
  // With 12 children, 10 of them with goods, few holds 9 and others holds 3: the tenth with goods,
  // then the 2 empty ones.
  const { few, others } = categoryTiles(offered);
  const choose = (id?: string) => dispatch({ type: 'categoryChosen', id });
  return (
    <Stack gap={3}>
      <CategoryTools state={state} dispatch={dispatch} goods={goods} kind={kind} />
      {kind !== 'HEALTH' && open.categorySearch && roots.length > 0 && (
        <CategorySearch roots={roots} onSelect={({ id }) => choose(id)} />
      )}
      {kind === 'ALL' && open.usualOnly && usualIds.length === 0 && (
        <ThemedText variant="bodySmall" tone="muted">
          All categories are available. You can choose favourites in Business categories if you want.
        </ThemedText>
      )}
      {isReady && <ReadFailure query={tree} />}
      {isReady && <ReadFailure query={level} />}
      {categoryId && <CategoryPath kind={kind} level={level.data} onChoose={choose} />}
      {level.isLoading && <TilePlaceholders count={6} label="Finding categories…" />}
      <Tiles nodes={few} onChoose={choose} />
      {others.length > 0 && (
        <Button
          variant="secondary"
          block
          expanded={open.allTiles === true}
          onPress={() => dispatch({ type: 'toggled', panel: 'allTiles' })}
        >
          {open.allTiles ? 'Show fewer categories' : 'See all categories'}
        </Button>
      )}
      {open.allTiles && <Tiles nodes={others} onChoose={choose} />}
    </Stack>
  );
}

interface TilesProps {
  nodes: ReturnType<typeof categoryTiles>['few'];
  onChoose: (id: string) => void;
}

/**
 * Gives false for an empty list, which React draws as nothing, so no empty rows are left behind.
 */
const Tiles = ({ nodes, onChoose }: TilesProps) =>
  nodes.length > 0 && (
    <TileRows>
      {nodes.map((node) => (
        <Tile
          key={node.id}
          node={node}
          role="button"
          emptyNote={node.offer_count > 0 ? undefined : 'No listed goods'}
          onPress={() => onChoose(node.id)}
        />
      ))}
    </TileRows>
  );

/**
 * Used for the tree and the level separately, so if one fails, what the other has read is still
 * shown.
 */
const ReadFailure = ({ query }: { query: UseQueryResult }) =>
  query.isError && <LoadError compact {...failureOf(query)} />;
