import { cachedRead } from '@marevo/ui';
import { path, query } from '@marevo/ui/client';
import { get, post } from '../call';

// The orders of a shop's own customers. `filters` is the text that `orderFilterQuery` makes.

const after = (filters: string) => (filters ? `?${filters}` : '');

/** @public */
export const listOrders = () => cachedRead('orders', () => get('/merchants/orders'));

/**
 * Nothing of a search stays on the phone.
 * @public
 */
export const searchOrders = (filters: string) => (filters ? get(`/merchants/orders?${filters}`) : listOrders());

interface OrdersPage {
  /** A key of `ORDER_GROUPS`. */
  group?: string;
  limit?: number;
  cursor?: string;
  filters?: string;
}

/** @public */
export const listOrdersPage = ({ group, limit = 50, cursor, filters = '' }: OrdersPage) =>
  get(`/merchants/orders${query({ group, limit, cursor })}${filters && `&${filters}`}`);

/** @public */
export const orderCounts = (filters = '') =>
  cachedRead(`order-counts:${filters}`, () => get(`/merchants/orders/counts${after(filters)}`));

/** @public */
export const getOrderDetail = async (orderId: string) =>
  cachedRead(`order:${orderId}`, () => get(path`/merchants/orders/${orderId}`));

/** @public */
export const listDisputes = (filters = '') =>
  cachedRead(`disputes:${filters}`, () => get(`/merchants/disputes${after(filters)}`));

interface Acceptance {
  prepMinutes?: number;
  /** Accepts only this part of the order. */
  lineId?: string;
  /** Accepts an order that had run out or was refused, and names the version that the shop saw. */
  reaccept?: { expectedVersion?: number };
}

/** @public */
export const acceptOrder = async (orderId: string, { prepMinutes, lineId, reaccept }: Acceptance = {}) =>
  post(path`/merchants/orders/${orderId}/accept`, {
    ...(prepMinutes && { prepMinutes }),
    lineId,
    ...(reaccept && { reaccept: true, ...reaccept }),
  });

/**
 * Accepts one after the other. It never fails: what was refused comes back with the reason.
 * @public
 */
export async function acceptMany(
  orderIds: readonly string[],
  accept: (orderId: string) => Promise<unknown> = acceptOrder,
) {
  const succeeded: string[] = [];
  const failed: { orderId: string; error: string }[] = [];
  for (const orderId of orderIds) {
    try {
      await accept(orderId);
      succeeded.push(orderId);
    } catch (error) {
      failed.push({ orderId, error: error instanceof Error ? error.message : String(error) });
    }
  }
  return { succeeded, failed };
}

interface Refusal {
  reasonCode?: string;
  lineId?: string;
}

/** @public */
export const rejectOrder = async (orderId: string, { reasonCode = 'CANNOT_FULFILL', lineId }: Refusal = {}) =>
  post(path`/merchants/orders/${orderId}/reject`, { reasonCode, lineId });

/**
 * Gives back a part that the shop had accepted.
 * @public
 */
export const rejectAcceptedPart = async (orderId: string, lineId: string) =>
  post(path`/merchants/orders/${orderId}/reject`, { acceptedPart: true, lineId });

/**
 * Why a shop lets go of the delivery partner who was to carry an order.
 * @public
 */
export const RIDER_RELEASE_REASONS = [
  { value: 'ORDER_NOT_READY', label: 'Order not ready yet' },
  { value: 'RIDER_DID_NOT_ARRIVE', label: 'Delivery Partner did not arrive' },
  { value: 'RIDER_CONDUCT', label: 'Delivery Partner conduct' },
  { value: 'WRONG_VEHICLE_FOR_LOAD', label: 'Wrong vehicle for the load' },
  { value: 'OTHER', label: 'Other (say why)' },
] as const;
