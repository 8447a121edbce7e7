import { formatDateTime, serverNow } from '@marevo/ui';
import { queryOptions } from '@tanstack/react-query';
import { getNonPhysicalItems } from '../../api/calls/orders';
import type { NonPhysicalItem, NonPhysicalOrderItems } from '../../records/orders/nonPhysicalItems';
import { CLOSED_LINE_STATES, type OrderRecord, type PurchasedItem } from '../../records/orders/orderRecord';

export const nonPhysicalQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-non-physical', orderId], queryFn: () => getNonPhysicalItems(orderId) });

/** Such as "Service · booked · 24 Dec 2026, 10:00 · Kampala Road". */
export const nonPhysicalLine = ({ kind, state, scheduled_for, location_note }: NonPhysicalItem): string =>
  [
    kind === 'DIGITAL' ? 'Digital item' : 'Service',
    state.toLowerCase(),
    scheduled_for && formatDateTime(scheduled_for),
    location_note,
  ]
    .filter(Boolean)
    .join(' · ');

const isCode = ({ kind }: NonPhysicalItem) => kind === 'DIGITAL';

/**
 * Only codes were bought, such as airtime: nobody hands anything over. As long as that isn't known, it counts as false.
 */
export const isOnlyCodes = (record?: OrderRecord | null, bought?: NonPhysicalOrderItems | null): boolean =>
  isAllOf(record, bought?.items) && bought?.items?.every(isCode) === true;

/** A service was bought, such as a repair, and nothing that is brought. */
export const isOnlyWork = (record: OrderRecord, bought?: NonPhysicalOrderItems | null): boolean =>
  isAllOf(record, bought?.items) && !isOnlyCodes(record, bought);

/** Something of it is still to be brought or collected. */
export const hasGoodsToCome = ({ lines }: OrderRecord): boolean =>
  lines.some(({ fulfillmentGroup, line_state }) => fulfillmentGroup && !CLOSED_LINE_STATES.has(line_state));

function isAllOf(record?: OrderRecord | null, items?: readonly NonPhysicalItem[] | null): boolean {
  if (!record || hasGoodsToCome(record)) return false;
  const cancelled = record.lines.filter(({ fulfillmentGroup }) => fulfillmentGroup);
  const isToCome = ({ order_line_id: id }: PurchasedItem) =>
    cancelled.every(({ order_line_id }) => order_line_id !== id);
  const things = record.purchased_items?.filter(isToCome).length ?? 0;
  return things > 0 && items?.length === things;
}

/** A code of a paid order waits on its page. */
export const hasCodeToOpen = (bought?: NonPhysicalOrderItems | null): boolean =>
  bought?.paid === true && bought.items?.some((item) => isCode(item) && item.can_open) === true;

/** The services of a paid order that are still to come. */
export const appointmentsAhead = (
  bought?: NonPhysicalOrderItems | null,
  now = serverNow(),
): readonly NonPhysicalItem[] =>
  (bought?.paid &&
    bought.items?.filter(
      ({ state, scheduled_for }) => !CLOSED_LINE_STATES.has(state) && Date.parse(scheduled_for ?? '') > now,
    )) ||
  [];

const DAY_MS = 24 * 60 * 60_000;

/** Whether a service still needs its PIN: the shop asks for it after the work, some time after that was to begin. */
export const isWorkAwaited = (bought?: NonPhysicalOrderItems | null): boolean =>
  appointmentsAhead(bought, serverNow() - DAY_MS).length > 0;
