import type { WholesaleCategoryLevel } from '../../records/WholesaleOffer';

type Category = WholesaleCategoryLevel['children'][number];

const FEW = 9;

/** The categories to show of a level: a few of those with goods, or all, those with goods first. */
export function categoryTiles(children: readonly Category[], showAll: boolean) {
  const withGoods = children.filter(({ offer_count }) => offer_count > 0);
  const without = children.filter(({ offer_count }) => !(offer_count > 0));
  const few = withGoods.slice(0, FEW);
  return { tiles: showAll ? [...withGoods, ...without] : few, hasMore: children.length > few.length };
}
