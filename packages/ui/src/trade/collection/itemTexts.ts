import { codeWords } from '../../format/codeText';
import { formatNumber } from '../../format/formatUgx';
import { unitLabel } from '../tradeUnits';
import type { CollectionItem } from './collectionPage';

/** How current the stock on screen is. */
export type StockSeen = 'now' | 'before' | 'unknown';

const UNKNOWN = 'Stock not known';

const joined = (parts: readonly (string | number | null | undefined | false)[], by: string) =>
  parts.filter(Boolean).join(by);

function counted(count: number, unit: string): string {
  const isOne = count === 1 || unit === 'kg';
  return `${formatNumber(count)} ${isOne ? unit : unit === 'box' ? 'boxes' : `${unit}s`}`;
}

/** What is left, such as "12 boxes left". */
export function stockText({ availableSellingUnits: left, tradeUnit }: CollectionItem, seen: StockSeen): string {
  if (left === undefined || left === null || seen === 'unknown') return UNKNOWN;
  const text = left === 0 ? 'Sold out' : `${counted(left, unitLabel(tradeUnit))} left`;
  return seen === 'before' ? `Last check: ${text}` : text;
}

/** What else is known of the item, in one line. An empty text if there is nothing. */
export function detailsText(item: CollectionItem, isSimple: boolean): string {
  const { variant, vehicle, kind, section, category, location, areaSqm, moq, tradeUnit, unitsPerTradeUnit } = item;
  if (isSimple) {
    const pack = (unitsPerTradeUnit ?? 0) > 1 && `${unitsPerTradeUnit} items in one ${unitLabel(tradeUnit)}`;
    return joined([variant, pack], ' · ');
  }
  const parts = [
    variant,
    vehicle ? joined([vehicle.make, vehicle.model, vehicle.year], ' ') : kind && codeWords(kind),
    section,
    category,
    location,
    areaSqm && `${formatNumber(areaSqm)} m²`,
    moq && joined(['MOQ', moq, tradeUnit && codeWords(tradeUnit)], ' '),
  ];
  return joined(parts, ' · ');
}

/** The words on the item's badge. Without a status they are empty, except in a plain stock list. */
export function statusText(status: string | null | undefined, isSimple: boolean): string {
  if (!isSimple) return codeWords(status ?? '');
  if (status === 'HIDDEN_BY_MAREVO') return 'Hidden by Marevo';
  return status === 'ENABLED' ? 'Wholesale on' : 'Wholesale off';
}
