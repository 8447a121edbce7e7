import { codeWords } from '../format/codeText';

/** The units in which shops sell wholesale, in the order in which they are offered. */
export const TRADE_UNITS = [
  'PIECE',
  'PAIR',
  'SET',
  'DOZEN',
  'SACK',
  'CRATE',
  'CARTON',
  'BALE',
  'BUNDLE',
  'TRAY',
  'JERRYCAN',
  'ROLL',
  'METRE',
  'KG',
  'LITRE',
  'BAG',
  'BOX',
  'SHEET',
  'TONNE',
] as const;

export type TradeUnit = (typeof TRADE_UNITS)[number];

/** The word for a unit within a sentence. What to call goods without one, each place says in its own words. */
export const tradeUnitText = (unit: string | null | undefined, otherwise: string): string =>
  unit ? codeWords(unit) : otherwise;

/** The same where a shop speaks of its goods: without a unit they are sold as they stand in its stock. */
export const unitLabel = (unit: string | null | undefined) => tradeUnitText(unit, 'stock item');
