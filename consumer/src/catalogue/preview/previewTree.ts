import { PARTS_ROOT } from '@marevo/ui/trade';
import type { CatalogueChannel, CatalogueNode } from '../../records/CatalogueTree';
import { buildNavigationEnabled } from '../../verticals/activeVerticals';
import { CATALOGUE_PREVIEW_ROWS } from './cataloguePreviewRows';
import { cutCategoryIds } from './cutCategoryIds';

/** "GENERAL": what shops and people sell, without the goods that have a marketplace of their own. */
type PreviewPresentation = 'GENERAL' | 'MOTORS';

const trees = new Map<string, readonly CatalogueNode[]>();

/** Stands in for the server's categories while they are not at hand. Each tree is made when it is first needed. */
export function previewTree(
  channel: CatalogueChannel,
  presentation: PreviewPresentation = 'GENERAL',
): readonly CatalogueNode[] {
  const key = `${channel} ${presentation}`;
  const tree = trees.get(key) ?? makeTree(channel, presentation);
  trees.set(key, tree);
  return tree;
}

function makeTree(channel: CatalogueChannel, presentation: PreviewPresentation): CatalogueNode[] {
  const roots = wholeTree(channel);
  const isMotors = ({ id }: CatalogueNode) => id === PARTS_ROOT;
  if (presentation === 'MOTORS') {
    const motors = roots.filter(isMotors);
    const parts = motors.flatMap(({ children }) => children);
    return parts.length > 0 ? parts : motors;
  }
  const general = roots.filter((root) => !isMotors(root));
  return buildNavigationEnabled() ? without(cutCategoryIds(), general) : general;
}

function wholeTree(channel: CatalogueChannel): CatalogueNode[] {
  const visible = visibleCategoryIds(CATALOGUE_PREVIEW_ROWS, {
    id: (row) => row.id,
    parent: (row) => row.parent,
    include: (row) => row.channels.includes(channel),
  });
  const rows = CATALOGUE_PREVIEW_ROWS.filter(({ id }) => visible.has(id));
  const nodes = new Map<string, CatalogueNode>(rows.map(({ id, name }) => [id, { id, name, children: [] }]));
  const roots: CatalogueNode[] = [];
  for (const { id, parent } of rows) {
    const siblings = parent === null ? roots : nodes.get(parent)?.children;
    const node = nodes.get(id);
    if (node) siblings?.push(node);
  }
  return roots;
}

/** Drops the categories with all below them, and parents that are left with nothing. */
const without = (cut: ReadonlySet<string>, nodes: readonly CatalogueNode[]): CatalogueNode[] =>
  nodes.flatMap((node) => {
    if (cut.has(node.id)) return [];
    const children = without(cut, node.children);
    return children.length > 0 || node.children.length === 0 ? [{ ...node, children }] : [];
  });

interface Rules<Item> {
  id: (item: Item) => string;
  parent: (item: Item) => string | null;
  /** Whether the item itself is wanted. */
  include: (item: Item) => boolean;
}

/** A preview shows no more levels than this. */
const LEVELS = 3;

/** The wanted items with all above them, wanted or not. What lies deeper, or leads to no topmost item, is left out. */
export function visibleCategoryIds<Item>(items: readonly Item[], { id, parent, include }: Rules<Item>): Set<string> {
  const parents = new Map(items.map((item) => [id(item), parent(item)]));
  const visible = new Set<string>();
  for (const item of items.filter(include)) {
    for (const above of wayUp(id(item), parents)) visible.add(above);
  }
  return visible;
}

function wayUp(start: string, parents: ReadonlyMap<string, string | null>): string[] {
  const way: string[] = [];
  let id: string | null | undefined = start;
  while (typeof id === 'string' && way.length < LEVELS) {
    way.push(id);
    id = parents.get(id);
  }
  // Not null: there is more above, or the parent is missing.
  return id === null ? way : [];
}
