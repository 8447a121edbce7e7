import { formatTime, formatUgx, type IconName, serverNow } from '@marevo/ui';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import type { CartKind } from '../../cart/cartKind';
import type { DeliveryQuote, MerchantShare } from '../../records/checkout/deliveryQuote';
import { joined } from '../../texts/joined';
import { arrivalText } from '../../texts/windowText';
import type { DeliveryMode } from '../model/checkoutChoices';
import { customerPays } from '../model/customerPays';
import type { Nearby } from '../usePlaces';

export const MODE_ICONS: Record<DeliveryMode, IconName> = {
  DOOR: 'truck',
  PUDO: 'warehouse',
  MERCHANT: 'store',
  PUDO_TRANSFER: 'warehouse',
};

export const MODE_LABELS: Record<DeliveryMode, Record<CartKind, string>> = {
  DOOR: {
    food: 'Bring my food',
    parts: 'Bring to me',
    health: 'Bring to me',
    build: 'Deliver to my door',
    plain: 'Deliver to my door',
  },
  PUDO: {
    food: 'Collect at a pickup point',
    parts: 'Collect at a pickup point near me',
    health: 'Collect at a pickup point',
    build: 'Collect at a pickup point',
    plain: 'Deliver to a PUDO near me',
  },
  MERCHANT: {
    food: 'I will collect',
    parts: 'Collect from the shop',
    health: 'Collect from the shop',
    build: 'Collect from the store',
    plain: 'Collect from the store',
  },
  PUDO_TRANSFER: {
    food: 'Collect at a pickup point',
    parts: 'Collect items from another city',
    health: 'Collect from a pickup point in my city',
    build: 'Collect at the Marevo PUDO',
    plain: 'Collect at the Marevo PUDO',
  },
};

/** The price of one way to get the order, which is asked for even if another way is chosen. */
interface Price {
  data?: DeliveryQuote;
  isFetching: boolean;
  isError: boolean;
  error?: unknown;
}

interface Prices {
  kind: CartKind;
  online: boolean;
  door: Price;
  pickup: Price;
  nearby: Nearby;
  /** The merchant's own team brings the order to the door, at a price of its own. */
  byMerchant?: boolean;
  /** Another pickup point may take what the chosen one refuses. */
  hasOtherPoints?: boolean;
  /** Some items come from another city. */
  isInterCity?: boolean;
  /** The shops that sell the order. */
  shops?: readonly MerchantShare[];
}

const CHECK_PRICE = 'Check delivery price';
const CALCULATING = 'Calculating…';

const REFUSED = 'Not available for this order';

/** What the customer pays for this way; nothing if that is not known. */
export function costOf({ data }: Pick<Price, 'data'>, byMerchant = false): number | undefined {
  const offer = byMerchant ? data?.merchant_provided_delivery : undefined;
  return offer?.available ? Number(offer.delivery_total ?? 0) : data && customerPays(data.delivery_total, data);
}

const priceOr = (price: Price, notAsked: string, { refused = REFUSED, byMerchant = false } = {}) => {
  const { isFetching, isError, error } = price;
  const cost = costOf(price, byMerchant);
  if (cost !== undefined) return formatUgx(cost);
  if (isFetching) return CALCULATING;
  if (isDefiniteRefusal(error)) return refused;
  return isError ? CHECK_PRICE : notAsked;
};

function doorHint({ kind, online, door, nearby, byMerchant }: Prices): string {
  // While the saved places are still being read, nobody is asked to choose one.
  const isFinding = nearby === 'finding';
  switch (kind) {
    case 'food':
    case 'parts':
      if (!online || door.isFetching || door.isError) return CHECK_PRICE;
      return priceOr(door, isFinding ? CHECK_PRICE : 'Choose your place', { byMerchant });
    case 'plain':
      return `Fastest · ${priceOr(door, isFinding ? CALCULATING : 'Choose where to deliver to see the fee', { byMerchant })}`;
    default:
      return priceOr(door, isFinding ? CALCULATING : 'Choose where to deliver', { byMerchant });
  }
}

const NO_PICKUP_PRICE: Record<Nearby, string> = {
  finding: CALCULATING,
  placeMissing: 'Choose a place to see the pickup points near it',
  failed: 'Choose a pickup point',
  none: 'No PUDO near you yet',
  listed: 'Choose a pickup point',
};

/** Pickup points are open from 8 to 20: what is ordered after 16, or before 4, may not be there within four hours. */
function mayTakeLonger(): boolean {
  const time = formatTime(serverNow());
  return time >= '16:00' || time < '04:00';
}

function pickupHint({ kind, door, pickup, nearby, byMerchant, hasOtherPoints, isInterCity }: Prices): string {
  const refused = hasOtherPoints ? 'Choose another pickup point' : REFUSED;
  const service = pickup.data?.service_options?.find((one) => one.service === 'STANDARD');
  const time = arrivalText(service?.estimate);
  const estimated = time && `Estimated: ${time}`;
  if (kind !== 'plain') return joined([priceOr(pickup, 'Choose a pickup point', { refused }), estimated], ' · ');
  // If a shop pays the delivery, both ways may cost nothing.
  const isCheaper = (costOf(pickup) ?? 0) < (costOf(door, byMerchant) ?? Number.POSITIVE_INFINITY);
  const sameDay = `${isCheaper ? 'Cheaper, same' : 'Same'} day (usually 1 to 4 hours)`;
  const praise = estimated || isInterCity || mayTakeLonger() ? isCheaper && 'Cheaper' : sameDay;
  return joined([praise, priceOr(pickup, NO_PICKUP_PRICE[nearby], { refused }), estimated], ' · ');
}

/** The shops in another city than the customer. */
export const farShops = (shops: readonly MerchantShare[]) =>
  shops.filter(({ merchant_city, from_another_city }) => merchant_city && from_another_city);

function merchantHint({ kind, shops = [] }: Prices): string {
  const far = farShops(shops);
  const cities = [...new Set(far.map(({ merchant_city }) => merchant_city))].join(', ');
  const where = cities && `${far.length < shops.length ? 'Partly in' : 'In'} ${cities}`;
  return [where, 'No delivery fee', kind !== 'food' && formatUgx(0)].filter(Boolean).join(' · ');
}

/** What one way of getting the order costs, or what is missing to know its price. */
export function modeHint(mode: DeliveryMode, prices: Prices): string {
  switch (mode) {
    case 'DOOR':
      return doorHint(prices);
    case 'PUDO':
      return pickupHint(prices);
    case 'MERCHANT':
      return merchantHint(prices);
    case 'PUDO_TRANSFER':
      return prices.kind === 'food' ? 'Check availability' : 'For items from another city';
  }
}

const FROM_ANOTHER_CITY = 'This part comes from another city through Marevo PUDOs';

const FAR_SHOP: Record<DeliveryMode, string> = {
  DOOR: `${FROM_ANOTHER_CITY}; its estimate includes the trip between cities.`,
  PUDO: `${FROM_ANOTHER_CITY}.`,
  PUDO_TRANSFER: `${FROM_ANOTHER_CITY}.`,
  MERCHANT: 'You collect its goods there.',
};

/** Where a shop in another city is, and what that means for this way. */
export const farShopText = ({ merchant, merchant_city }: MerchantShare, mode: DeliveryMode): string =>
  `${merchant} is in ${merchant_city}. ${FAR_SHOP[mode]}`;
