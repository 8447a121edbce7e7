import type { OrderState } from '@marevo/ui';
import type { OrderPackage } from '../../records/orders/orderPackages';
import type { OrderPickup } from '../../records/orders/orderPickup';
import type { OrderLine } from '../../records/orders/orderRecord';
import type { OrderTracking } from '../../records/orders/orderTracking';
import { orderStateText, orderStateTone } from '../../texts/orderTexts';
import { farmGoodsStatus } from '../farmGoods';
import { healthLineLabel } from '../healthGoods';
import { orderPhase } from '../orderPhase';
import type { OrderView } from './orderView';
import { earliest, isExpected, type PartNews, partNews } from './partNews';

/** How far the part of an order is that one shop sends. */
export interface ShopNews extends PartNews {
  id: string;
  shop: string;
  state: string;
  /** It was cancelled, or something went wrong. */
  isOff: boolean;
  /** How many lines are kept free for its news, which are read later than its state. */
  room: number;
}

/** One entry for each shop, or part of its goods, if they differ; otherwise one for all. */
export function shopNews(
  view: OrderView,
  tracking?: OrderTracking | null,
  packages?: readonly OrderPackage[] | null,
  isToBeCancelled = (_line: OrderLine) => false,
  pickups?: readonly OrderPickup[] | null,
): ShopNews[] {
  const isPaid = view.record.payment?.state === 'PAID';
  const lines = [...view.record.lines].sort((a, b) => Number(isOver(a)) - Number(isOver(b)));
  const news = lines.map((line) => ({
    id: line.order_line_id,
    shop: line.merchant?.business_name ?? `Merchant ${line.merchant_id}`,
    state: stateWords(view, line.line_state, view.healthLineIds.has(line.order_line_id)),
    isOff: orderStateTone(line.line_state) === 'alert',
    room: isPaid ? roomFor(line.line_state) : 0,
    ...(isPaid &&
      partNews(line, {
        isOnlyOne: lines.length === 1,
        // What has arrived, or is cancelled, waits for no decision.
        isToBeCancelled: !isOver(line) && isToBeCancelled(line),
        tracking,
        packages,
        pickups,
      })),
  }));
  // State and words must both differ: two states may share their words, and medicines have others for the same state.
  const isApart = ({ line_state }: OrderLine, index: number) =>
    line_state !== lines[0]?.line_state && news[index]?.state !== news[0]?.state;
  if (lines.some(isApart)) return news;
  // A problem concerns its own shop alone, so the other shops are named beside it.
  const telling = news.some(({ why }) => why) ? news : news.filter(({ time }) => time);
  const first = telling[0] ?? news[0];
  if (!first || telling.some(({ time, why }) => time !== first.time || why !== first.why)) return telling;
  return [{ ...first, until: earliest(telling.map(({ until }) => until)) }];
}

const isOver = ({ line_state }: OrderLine) => orderPhase(line_state) === 'past';

const NOT_MET: ReadonlySet<string> = new Set(['DELIVERY_FAILED', 'REDELIVERY_SCHEDULED'] satisfies OrderState[]);

function roomFor(state: string): number {
  if (NOT_MET.has(state)) return 3;
  return isExpected(state) ? 1 : 0;
}

/** A state in the words that fit the goods. Unpaid orders have the general ones: no shop begins before the payment. */
export function stateWords({ isFarm, isUnpaid }: OrderView, state: string, isHealth: boolean): string {
  const words = !isUnpaid && ((isFarm && farmGoodsStatus(state)) || (isHealth && healthLineLabel(state)));
  return words || orderStateText(state);
}
