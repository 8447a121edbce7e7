import { PAGE, type SellerCollectionPage } from './collectionPage';
import type { CollectionState } from './collectionState';

interface Seen {
  state: CollectionState;
  /** The page that was asked for, once it is there. */
  page?: SellerCollectionPage;
  contextKey: string;
  isSimple: boolean;
}

/** Which parts of the list stand on the screen. */
export function collectionView({ state, page, contextKey, isSimple }: Seen) {
  const { typed, status, showsAll, isChoosing, offset } = state;
  const tiles = page?.tiles ?? [];
  const isUnfiltered = typed.trim() === '' && status === 'all';
  const isBrowsing = isSimple && !isChoosing;
  const coversAll = page !== undefined && tiles.reduce((sum, { count }) => sum + count, 0) === page.total;
  /** Whether the list begins with categories in place of items. */
  const leadsByTiles = (contextKey === 'STORE' || (isBrowsing && coversAll)) && tiles.length > 0 && isUnfiltered;
  return {
    tiles: !isSimple || (isBrowsing && isUnfiltered && !showsAll) ? tiles : [],
    leadsByTiles,
    isTileView: leadsByTiles && !showsAll,
    pages: Math.max(1, Math.ceil((page?.total ?? 0) / PAGE)),
    current: Math.floor(offset / PAGE) + 1,
  };
}

/** Where the page begins, or the last page if this one lies behind the end of the list. */
export function offsetWithin(offset: number, total: number): number {
  return offset > 0 && offset >= total ? Math.max(0, Math.floor((total - 1) / PAGE) * PAGE) : offset;
}
