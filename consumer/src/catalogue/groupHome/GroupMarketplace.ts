import type { ScreenTarget } from '../../navigation/openScreen';
import type { CatalogueNode } from '../../records/CatalogueTree';
import type { buildTreeQuery, healthTreeQuery } from '../tree/treeQueries';

/** A marketplace whose home shows groups of categories, and what tells it apart from the others. */
export interface GroupMarketplace {
  route: 'Build' | 'Health';
  presentation: 'BUILD' | 'HEALTH';
  title: string;
  isEnabled: () => boolean;
  treeQuery: typeof buildTreeQuery | typeof healthTreeQuery;
  /** Shown while the server's groups are not at hand. */
  builtInGroups: readonly CatalogueNode[];
  inOrder: (groups: readonly CatalogueNode[]) => readonly CatalogueNode[];
  labelOf: (node: CatalogueNode) => string;
  /** What screen readers call a tile. */
  spokenLabelOf: (node: CatalogueNode) => string;
  destinationOf: (node: CatalogueNode, place: TilePlace) => CategoryTileDestination;
  searchTarget: (q: string) => ScreenTarget;
  texts: {
    searchLabel: string;
    searchPlaceholder: string;
    allCategories: string;
    failed: string;
    empty: string;
  };
}

/** Where a tile of the Build or the Health home leads. "connect": nowhere, until the server's categories are there. */
export type CategoryTileDestination =
  { kind: 'group'; groupId: string } | { kind: 'listings'; categoryId: string; title: string } | { kind: 'connect' };

export interface TilePlace {
  /** On the page of a group, and not on the marketplace's home. */
  inGroup: boolean;
  /** The server's categories are on screen, and the phone is online. */
  live: boolean;
}
