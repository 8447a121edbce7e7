/*
 * Decides what a building tile is called and where it leads.
 */
import type { CatalogueNode } from '../../records/CatalogueTree';
import type { CategoryTileDestination, TilePlace } from '../groupHome/GroupMarketplace';
import { isStrictLeaf } from '../tree/strictTree';

/** Shorter or plainer than the server's names. */
const BUILD_LABELS: Record<string, string> = {
  'build-cement-sand-bricks': 'Cement, Sand & Bricks',
  'build-roofing': 'Roofing',
  'build-bathroom-kitchen-fittings': 'Bathroom & Kitchen',
  'build-home-improvements': 'Home Improvements',
  'steel-and-iron-bars--reinforcement-bars': 'Steel Bars',
  'cement-sand--aggregates-and-stones': 'Stones & Gravel',
  'iron-sheets-roofing--tiles-roofing': 'Roofing Tiles',
  'safety-and-ppe--helmets-and-hi-vis': 'Helmets & Safety Vests',
};

/**
 * The own-key check keeps an id such as 'constructor' from finding something inherited by the
 * object.
 */
export const buildLabel = ({ id, name }: Pick<CatalogueNode, 'id' | 'name'>): string =>
  (Object.hasOwn(BUILD_LABELS, id) && BUILD_LABELS[id]) || name;

/** Where a tile leads. A group of one category opens its goods at once. */
export function buildDestination(node: CatalogueNode, { inGroup, live }: TilePlace): CategoryTileDestination {
  const [only, ...others] = node.children;
  // Within a group the tile stands for itself. Outside, a live group with one child stands for
  // that child; with two children, with none, or without live data it opens as a group.
  const target = inGroup ? node : live && others.length === 0 ? only : undefined;
  if (!target) return { kind: 'group', groupId: node.id };
  // Goods are opened only for a leaf from live data; otherwise the tile leads to 'connect'.
  return live && isStrictLeaf(target)
    ? { kind: 'listings', categoryId: target.id, title: buildLabel(target) }
    : { kind: 'connect' };
}
