import type { OrderState } from '@marevo/ui';
import type { OrderPackage } from '../../records/orders/orderPackages';
import type { OrderLine } from '../../records/orders/orderRecord';
import type { OrderTracking, TrackedParcel } from '../../records/orders/orderTracking';
import { joined } from '../../texts/joined';
import { orderStateText } from '../../texts/orderTexts';
import { arrivalText } from '../../texts/windowText';
import { addressBeside } from '../addressBeside';
import { farmGoodsStatus } from '../farmGoods';
import { healthLineLabel } from '../healthGoods';
import type { OrderView } from './orderView';

/** How far the part of an order is that one shop sends. */
export interface ShopNews {
  id: string;
  shop: string;
  state: string;
  /** Where it waits for the customer, or when it should come; only for what was paid. */
  time?: string;
  /** Why it comes later than was said. */
  why?: string;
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
  const news: ShopNews[] = lines.map((line) => ({
    id: line.order_line_id,
    shop: line.merchant?.business_name ?? `Merchant ${line.merchant_id}`,
    state: stateWords(view, line.line_state, view.healthLineIds.has(line.order_line_id)),
    ...timeOf(line, { view, tracking, packages }),
  }));
  const [first] = news;
  const isLikeFirst = ({ state, time, why }: ShopNews) =>
    state === first?.state && time === first.time && why === first.why;
  return news.every(isLikeFirst) ? news.slice(0, 1) : news;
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

function timeOf(line: OrderLine, { view, tracking, packages }: Told): Pick<ShopNews, 'time' | 'why'> {
  const { line_state, merchant, fulfillmentGroup } = line;
  const { record } = view;
  const shop = merchant?.business_name;
  if (record.payment?.state !== 'PAID') return {};
  // Of what is brought, it says where the rider fetches it.
  const address = fulfillmentGroup?.type === 'PICKUP' && fulfillmentGroup.pickup_address;
  if (line_state === 'READY_FOR_PICKUP' && address) {
    return { time: `Collect at ${joined([shop, addressBeside(shop, address)], ', ')}` };
  }
  if (!TO_COME.has(line_state)) return {};
  const isFromShop = (one: { merchant?: string | null }) =>
    one.merchant ? one.merchant === shop : record.lines.length === 1;
  const sent = packages?.filter(isFromShop) ?? [];
  const underWay = sent.filter(isUnderWay);
  // When it was to come says nothing of what is there.
  if (sent.length > 0 && underWay.length === 0) return {};
  const delay = underWay.find(({ tracking: told }) => told?.delay)?.tracking?.delay;
  const newTime = arrivalText(delay?.updated_estimate) || underWay.map(changedTime).find(Boolean);
  const parcel = tracking?.parcels?.find((one) => !one.finished && isFromShop(one));
  return { time: newTime ? `New estimate: ${newTime}` : firstTime(line_state, parcel), why: delay?.reason };
}

/** Neither handed over, nor at its pickup point, be it kept back there or not. */
const isUnderWay = ({ status, collection, estimate }: OrderPackage) =>
  status !== 'HELD_AT_STATION' && !collection && !estimate?.actual_at;

function changedTime({ estimate }: OrderPackage): string | undefined {
  const now = arrivalText(estimate?.current);
  return now === arrivalText(estimate?.at_checkout) ? undefined : now;
}

function firstTime(state: string, { estimate, late }: Partial<TrackedParcel> = {}): string | undefined {
  // What came late and was not handed over comes again: the old time says nothing of the next one.
  const isPast = late && state === 'REDELIVERY_SCHEDULED';
  if (!estimate?.earliest || !estimate.latest || isPast) return undefined;
  return `Estimated: ${arrivalText(estimate)}${late ? ' · late' : ''}`;
}
