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

/** The word for a unit within a sentence, or `otherwise` for goods without one. */
export const tradeUnitText = (unit: string | null | undefined, otherwise: string): string =>
  unit ? codeWords(unit) : otherwise;

/** The word for a unit in texts about a shop's goods. Without a unit, they are sold as they stand in its stock. */
export const unitLabel = (unit: string | null | undefined) => tradeUnitText(unit, 'stock item');
