import type { ConsumerVerticalKey } from './consumerVerticalContract';
import { VERTICALS, type VerticalEntry } from './verticals';

/** The order in which home and browse show the marketplaces. */
export const HOME_VERTICAL_ORDER: readonly ConsumerVerticalKey[] = [
  'SHOP',
  'EATS',
  'MARKET',
  'HEALTH',
  'FARM',
  'BUILD',
  'MOTORS',
  'PROPERTY',
];

const DESCRIPTION: Record<ConsumerVerticalKey, string> = {
  SHOP: 'Buy everyday goods',
  MARKET: 'Buy and sell second-hand goods',
  EATS: 'Order food from restaurants',
  MOTORS: 'Find vehicles and spare parts',
  PROPERTY: 'Find land and houses for sale',
  BUILD: 'Buy building materials and hardware',
  HEALTH: 'Buy medicines and health products',
  FARM: 'Buy farm produce and supplies',
};

const ROW_LENGTH = 4;

interface HomeVertical {
  vertical: VerticalEntry;
  description: string;
}

/** The tiles of home, row by row. */
export function homeVerticalRows(): HomeVertical[][] {
  const tiles = HOME_VERTICAL_ORDER.flatMap((key) =>
    VERTICALS.filter((vertical) => vertical.key === key).map((vertical) => ({
      vertical,
      description: DESCRIPTION[key],
    })),
  );
  const rows = Math.ceil(tiles.length / ROW_LENGTH);
  return Array.from({ length: rows }, (_, row) => tiles.slice(row * ROW_LENGTH, (row + 1) * ROW_LENGTH));
}
