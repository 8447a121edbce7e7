import type { OrderState } from '@marevo/ui';
import type { OrderPackage } from '../../records/orders/orderPackages';
import type { OrderLine } from '../../records/orders/orderRecord';
import type { OrderTracking } from '../../records/orders/orderTracking';
import { orderStateText } from '../../texts/orderTexts';
import { arrivalText } from '../../texts/windowText';
import { farmGoodsStatus } from '../farmGoods';
import { healthLineLabel } from '../healthGoods';
import type { OrderView } from './orderView';

/** How far the part of an order is that one shop sends. */
export interface ShopNews {
  id: string;
  shop: string;
  state: string;
  /** When it should come; only for what was paid and is still to be brought. */
  time?: string;
}

/** Somebody has yet to bring it. */
const TO_COME: ReadonlySet<string> = new Set([
  'NEW',
  'MERCHANT_NOTIFIED',
  'MERCHANT_ACCEPTED',
  'PREPARING',
  'READY',
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
  'PICKED_UP',
  'OUT_FOR_DELIVERY',
  'REDELIVERY_SCHEDULED',
] satisfies OrderState[]);

/** One entry for each shop, or part of its goods, that stands apart from the others; else one for all. */
export function shopNews(
  view: OrderView,
  tracking?: OrderTracking | null,
  packages?: readonly OrderPackage[],
): ShopNews[] {
  const { lines } = view.record;
  const news = lines.map((line) => ({
    id: line.order_line_id,
    shop: line.merchant?.business_name ?? `Merchant ${line.merchant_id}`,
    state: stateWords(view, line.line_state, view.healthLineIds.has(line.order_line_id)),
    time: timeOf(line, { view, tracking, packages }),
  }));
  const [first] = news;
  return news.every(({ state, time }) => state === first?.state && time === first.time) ? news.slice(0, 1) : news;
}

/** A state in the words that fit the goods. No shop begins before the payment. */
export function stateWords({ isFarm, isUnpaid }: OrderView, state: string, isHealth: boolean): string {
  const words = !isUnpaid && ((isFarm && farmGoodsStatus(state)) || (isHealth && healthLineLabel(state)));
  return words || orderStateText(state);
}

interface Told {
  view: OrderView;
  tracking?: OrderTracking | null;
  packages?: readonly OrderPackage[];
}

function timeOf({ line_state, merchant }: OrderLine, { view, tracking, packages }: Told): string | undefined {
  const { record } = view;
  if (record.payment?.state !== 'PAID' || !TO_COME.has(line_state) || !Array.isArray(tracking?.parcels)) {
    return undefined;
  }
  const isOnlyShop = record.lines.length === 1;
  const isFromShop = (one: { merchant?: string | null }) =>
    one.merchant ? one.merchant === merchant?.business_name : isOnlyShop;
  const sent = packages?.filter(isFromShop) ?? [];
  // What its pickup point keeps back has come there: when that was to be says nothing any more.
  if (sent.length > 0 && sent.every(({ status }) => status === 'HELD_AT_STATION')) return undefined;
  const parcel = tracking.parcels.find((one) => !one.finished && isFromShop(one));
  const { earliest, latest } = parcel?.estimate ?? {};
  // What came late and was not handed over comes again: the old time says nothing of the next one.
  const isPast = parcel?.late && line_state === 'REDELIVERY_SCHEDULED';
  if (!earliest || !latest || isPast) return undefined;
  return `Estimated: ${arrivalText({ earliest, latest })}${parcel?.late ? ' · late' : ''}`;
}
