import type { BusinessAsset } from '../../records/businessAsset';
import { money } from '../wholesale/offers';

/** The whole months between two days such as 2026-12-04. */
function monthsBetween(start: string, end: string): number {
  const monthOf = (day: string) => Number(day.slice(0, 4)) * 12 + Number(day.slice(5, 7));
  return monthOf(end) - monthOf(start) - (end.slice(8) < start.slice(8) ? 1 : 0);
}

/** A thing loses the same amount in each month of its life, until only its residual value is left. */
export function depreciation(
  { cost, life, residual, acquiredOn, depreciationStart }: BusinessAsset['asset'],
  today: string,
) {
  if (!life || !cost) return null;
  const start = depreciationStart ?? acquiredOn ?? today;
  const months = Math.min(Math.max(monthsBetween(start, today), 0), life);
  const lost = (Math.max(Number(cost) - Number(residual ?? 0), 0) * months) / life;
  return { book: money(Number(cost) - lost), lost: money(lost) };
}
