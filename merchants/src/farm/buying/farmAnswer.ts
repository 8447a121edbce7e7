import { FARM_PAGE } from '../../api/calls/farmBuying';
import type { SearchScope } from '../../records/WholesaleOffer';
import { recordOf } from '../strictFields';

/** What was asked for. An answer to any other question is refused whole. */
export interface FarmQuestion {
  businessId: string;
  scope: SearchScope;
}

/** The answer for this buyer and area. A buyer without a city is shown all areas. */
export function farmAnswer(answer: unknown, { businessId, scope }: FarmQuestion) {
  const record = recordOf(answer);
  if (!businessId || record?.presentation !== 'FARM' || record.buyer_merchant_id !== businessId) return null;
  const isWidened = scope === 'local' && record.scope === 'all' && record.buyer_city === null;
  if (record.scope !== scope && !isWidened) return null;
  return { record, scope: isWidened ? ('all' as const) : scope };
}

/**
 * Whether an answer with this many rows is the page that begins at `offset`, and names the right start of the next
 * page.
 */
export function isPageAt({ offset: given, next_offset: next }: Record<string, unknown>, offset: number, rows: number) {
  return given === offset && rows <= FARM_PAGE && (next === null || (rows > 0 && next === offset + rows));
}
