/*
 * Merges the part types of the B2C and C2C catalogue trees into one row of tiles and shows the
 * children of one chosen type below it. A press in the upper row reports the type and makes it the
 * top, while the panel stays open. A press in the lower row or on "All spare parts" reports the
 * choice and closes the panel. The two trees load and fail separately, so types from one can be
 * chosen while the other is missing.
 */
import { Button, failureOf, IntoView, LoadError, Stack } from '@marevo/ui';
import { Tile, TilePlaceholders, TileRows } from '@marevo/ui/catalogue';
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { partsTreeQuery } from '../../catalogue/tree/treeQueries';
import type { CatalogueNode } from '../../records/CatalogueTree';
import { readableDiscoveryData } from '../../search/discoveryAnswer';
import { onceEach, typesBelow } from './typesBelow';

interface PartTypesProps {
  /** The type whose own types are shown. */
  topId?: string;
  onTop: (id: string) => void;
  /** Gets no id for all parts. */
  onChoose: (categoryId?: string) => void;
  onClose: () => void;
}

/** The types of parts, from the catalogues of shops and of people. */
export function PartTypes({ topId, onTop, onChoose, onClose }: PartTypesProps) {
  const shops = useQuery(partsTreeQuery('B2C'));
  const people = useQuery(partsTreeQuery('C2C'));
  // Shops must come before people: `onceEach` keeps the last node of an id. Duplicates stay in
  // this list because `typesBelow` needs both nodes of an id to gather the children from both
  // trees.
  const types = [shops, people].flatMap((tree) => readableDiscoveryData(tree)?.categories ?? []);
  const choose = (categoryId?: string) => {
    onChoose(categoryId);
    onClose();
  };
  return (
    <Stack>
      <Button variant="secondary" size="sm" onPress={() => choose()}>
        All spare parts
      </Button>
      <TreeError tree={shops} />
      <TreeError tree={people} />
      {(shops.isLoading || people.isLoading) && <TilePlaceholders count={6} />}
      <Types
        nodes={onceEach(types)}
        onPress={(id) => {
          // Does not go through `choose`, which would close the panel before a narrower type could
          // be picked.
          onChoose(id);
          onTop(id);
        }}
      />
      {topId !== undefined && (
        <IntoView key={topId}>
          <Stack>
            <Button size="sm" onPress={onClose}>
              See all in this part type
            </Button>
            <Types nodes={typesBelow(types, topId)} onPress={choose} />
          </Stack>
        </IntoView>
      )}
    </Stack>
  );
}

/**
 * Data that is still readable after a failure is passed on as a flag, since its tiles stay on
 * screen beside the error.
 */
const TreeError = ({ tree }: { tree: UseQueryResult }) =>
  tree.isError && <LoadError compact {...failureOf(tree, readableDiscoveryData(tree) !== undefined)} />;

const Types = ({ nodes, onPress }: { nodes: readonly CatalogueNode[]; onPress: (id: string) => void }) => (
  <TileRows>
    {nodes.map((node) => (
      <Tile key={node.id} shop role="button" node={node} onPress={() => onPress(node.id)} />
    ))}
  </TileRows>
);
