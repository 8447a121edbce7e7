import { countOf, formatDateTime, formatUgx } from '@marevo/ui';

type Amount = number | string | null;

/** Why an offer is recommended, or what speaks against it. Each code reads its own values. */
export interface OfferReason {
  code: string;
  data?: {
    confirmed_at?: string | null;
    opens_at?: string | null;
    n?: number | null;
    delivery_fee?: Amount;
    compared_with_fee?: Amount;
    lowest_fee?: Amount;
    difference?: Amount;
  } | null;
}

/** The text of a reason; null for one that this app does not know. */
export function reasonText({ code, data: known }: OfferReason): string | null {
  const data = known ?? {};
  switch (code) {
    case 'AVAILABLE_CONFIRMED': {
      const confirmed = shortDate(data.confirmed_at);
      return `Merchant confirmed it is available${confirmed && ` (${confirmed})`}`;
    }
    case 'SELLER_OPEN':
      return 'Merchant is open now';
    case 'SAME_WARD':
      return 'Merchant is in your ward';
    case 'LOWEST_PRICE_OF_N':
      return data.n ? `Lowest price of ${countOf(data.n, 'merchant')}` : 'Lowest price found';
    case 'LOWER_FEE_THAN_ALTERNATIVE':
      return data.delivery_fee != null && data.compared_with_fee != null
        ? `Delivery ${formatUgx(data.delivery_fee)}, lower than ${formatUgx(data.compared_with_fee)} elsewhere`
        : 'Lower delivery fee than the alternative';
    case 'USUAL_MERCHANT':
      return 'A merchant you have bought from before';
    default:
      return null;
  }
}

/** The text of what speaks against an offer; null for something that this app does not know. */
export function tradeOffText({ code, data: known }: OfferReason): string | null {
  const data = known ?? {};
  switch (code) {
    case 'SELLER_CLOSED_UNTIL': {
      const opens = shortDate(data.opens_at);
      return opens ? `Merchant is closed until ${opens}` : 'Merchant is closed right now';
    }
    case 'AVAILABILITY_STALE':
      return 'Availability was not confirmed recently';
    case 'HIGHER_PRICE_THAN_BEST':
      return data.difference != null
        ? `${formatUgx(data.difference)} more than the lowest price`
        : 'Higher price than the lowest found';
    case 'HIGHER_DELIVERY_FEE':
      return data.delivery_fee != null && data.lowest_fee != null
        ? `Delivery ${formatUgx(data.delivery_fee)}, the lowest is ${formatUgx(data.lowest_fee)}`
        : 'Higher delivery fee than the lowest';
    case 'DIFFERENT_CITY':
      return 'Merchant is in a different city';
    default:
      return null;
  }
}

/** What delivery costs, as far as an offer's reasons and trade-offs tell. */
export function deliveryFeeFrom(reasons: OfferReason[]): number | null {
  const fees = reasons.map(({ data }) => data?.delivery_fee);
  return fees.find((fee): fee is number => typeof fee === 'number') ?? null;
}

/** A time such as "5 Sept, 09:05", without the year since it is always near; empty for none. */
const shortDate = (date: string | null | undefined) =>
  date && !Number.isNaN(Date.parse(date)) ? formatDateTime(date).replace(/ \d+,/, ',') : '';
