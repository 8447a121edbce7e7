/*
 * Turns a merchant's trust record into sentences ready to show, with wording for figures that are
 * missing.
 */
import type { MerchantTrust } from '../../records/goods/shops';

const counted = (count: number, thing: string) => `${count} ${thing}${count === 1 ? '' : 's'}`;

/**
 * The fixed time zone gives the same month on every device: 31 January, 22:30 UTC, is already
 * February in Kampala.
 */
const MONTH = new Intl.DateTimeFormat(undefined, { month: 'long', year: 'numeric', timeZone: 'Africa/Kampala' });

export const ratingLine = ({ rating: { count, average } }: MerchantTrust): string =>
  count === 0 ? 'No store ratings yet' : `Store rating ${average} out of 5 from ${counted(count, 'rating')}`;

/** Orders, fulfilment and what the verification means. */
export function trustLines(trust: MerchantTrust): string[] {
  const { completed_orders, selling_on_marevo_since: since, fulfilment, verification } = trust;
  const { orders_fulfilled_percent: percent, window_days } = fulfilment;
  const start = new Date(since ?? '');
  // A missing or unreadable date has NaN as its time. It must be caught first, since formatting it
  // would throw.
  const sellingSince = Number.isNaN(start.getTime()) ? '' : ` · on Marevo since ${MONTH.format(start)}`;
  // Only null or undefined means there is no rate; 0 is shown as "0%".
  return [
    counted(completed_orders, 'completed order') + sellingSince,
    percent == null
      ? 'Not enough recent orders to show a fulfilment rate yet.'
      : `${percent}% of orders fulfilled in the last ${window_days} days`,
    verification.meaning,
  ];
}
