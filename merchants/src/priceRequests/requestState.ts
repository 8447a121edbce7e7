import { serverNow } from '@marevo/ui';
import type { MerchantPriceRequest, PriceQuote } from '../records/PriceRequest';

export type RequestSide = 'BUYER' | 'SELLER';

const UNDECIDED = ['OPEN', 'QUOTED', 'COUNTERED'];

/** The words for each status: the buyer's, then the shop's. */
const LABELS: Record<string, readonly [string, string]> = {
  OPEN: ['Waiting for shop', 'New request'],
  QUOTED: ['Shop sent a price', 'Waiting for buyer'],
  COUNTERED: ['Waiting for shop', 'Buyer sent a price'],
  WITHDRAWN: ['Request cancelled', 'Request cancelled'],
  DECLINED: ['Shop declined', 'Shop declined'],
};

const isExpired = (quote: PriceQuote | undefined) =>
  quote !== undefined && !(Date.parse(quote.valid_until) > serverNow());

/** Where a request stands, in the words of one side. */
export function requestLabel(request: MerchantPriceRequest, side: RequestSide): string {
  const { status, purchase_order_id } = request;
  const latest = request.quotes.at(-1);
  if (purchase_order_id) return 'Order prepared';
  if (status === 'ACCEPTED') return isExpired(latest) ? 'Agreed price expired' : 'Price agreed';
  if (UNDECIDED.includes(status) && latest?.status === 'EXPIRED') return 'Price expired';
  return LABELS[status]?.[side === 'BUYER' ? 0 : 1] ?? 'Closed';
}

/** What one side can do about a request now. Whether its member may do so is up to the caller. */
export function requestSteps(request: MerchantPriceRequest, side: RequestSide) {
  const { status, purchase_order_id, can_accept } = request;
  const latest = request.quotes.at(-1);
  const isBuyer = side === 'BUYER';
  const isOpen = UNDECIDED.includes(status);
  const holds = !isExpired(latest);
  return {
    seeOrder: isBuyer && !!purchase_order_id,
    prepareOrder: isBuyer && !purchase_order_id && status === 'ACCEPTED' && holds,
    agree: can_accept && holds,
    // The buyer can only answer a price of the shop, and only while that price holds.
    price: isOpen && (!isBuyer || (status === 'QUOTED' && latest?.by === 'SUPPLIER' && holds)),
    close: isOpen,
  };
}

/** Changes with each answer of either side, so that nobody agrees to a price that they have not seen. */
export const requestVersion = ({ status, quotes }: MerchantPriceRequest) =>
  `${status} ${quotes.at(-1)?.quote_id ?? 'none'}`;

/** The requests under way, those that wait for this side first, and all others. */
export function requestGroups(requests: readonly MerchantPriceRequest[], side: RequestSide) {
  const isCurrent = ({ status, purchase_order_id }: MerchantPriceRequest) =>
    UNDECIDED.includes(status) || (status === 'ACCEPTED' && !purchase_order_id);
  const waits = ({ can_accept, status }: MerchantPriceRequest) =>
    can_accept || (side === 'SELLER' && status === 'OPEN') ? 0 : 1;
  return {
    current: requests.filter(isCurrent).sort((one, other) => waits(one) - waits(other)),
    past: requests.filter((one) => !isCurrent(one)),
  };
}
