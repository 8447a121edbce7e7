/*
 * Cuts sections and offers into rows of up to three items, each row with a key of its own. A
 * titled section puts a heading row before its tiles.
 */
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { type BrowseNode, nodeKey } from '../browseNodes/browseNode';
import type { BrowseSection } from '../browseNodes/categorySections';

/** The right side is one list of rows, so that only those near the screen are drawn. */
export type PaneRow =
  { key: string; title: string } | { key: string; nodes: BrowseNode[] } | { key: string; offers: DiscoveryOffer[] };

export const PER_ROW = 3;

/**
 * Seven items give rows that start at 0, 3 and 6, with 3, 3 and 1 items. No row is empty, so both
 * callers can build a key from its first item.
 */
const inRows = <Item>(items: readonly Item[]): [Item, ...Item[]][] =>
  items.flatMap((first, place) => (place % PER_ROW === 0 ? [[first, ...items.slice(place + 1, place + PER_ROW)]] : []));

/**
 * The section's place is part of the key, because the same category may stand in two sections.
 */
export const sectionRows = (sections: readonly BrowseSection[]): PaneRow[] =>
  sections.flatMap(({ title, nodes }, place) => [
    ...(title ? [{ key: `title ${place}`, title }] : []),
    ...inRows(nodes).map((row) => ({ key: `${place} ${nodeKey(row[0])}`, nodes: row })),
  ]);

export const offerRows = (offers: readonly DiscoveryOffer[]): PaneRow[] =>
  inRows(offers).map((row) => ({ key: `offer ${row[0].id}`, offers: row }));
