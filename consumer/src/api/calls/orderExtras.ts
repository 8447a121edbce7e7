import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { OrderGift, OrderRewards, ReorderPreview, ReorderResult } from '../../records/orders/orderExtras';
import { get, post } from '../call';

export const getGift = async (orderId: string) => get<OrderGift>(path`/consumer/orders/${orderId}/gift`);

/** The points that an order earned or used. */
export const getOrderRewards = async (orderId: string) => get<OrderRewards>(path`/consumer/orders/${orderId}/rewards`);

/** An order's items as they are sold today. */
export const getReorderPreview = async (orderId: string) =>
  get<ReorderPreview>(path`/consumer/orders/${orderId}/reorder`);

/** Puts items of an earlier order into the cart: all that are still sold, unless some are named. */
export const reorderToCart = async (orderId: string, body: { itemKeys?: string[] } = {}) =>
  withRecord(post<ReorderResult>(path`/consumer/orders/${orderId}/reorder`, body));

export const isPrescriptionNeeded = async (orderId: string) =>
  get<{ needed: boolean }>(path`/consumer/orders/${orderId}/prescription-needed`);

/** Returns how many photos the order has now. */
export const addPrescriptionPhoto = async (orderId: string, base64: string) =>
  withRecord(post<{ photos: number }>(path`/consumer/orders/${orderId}/prescription`, { file: base64 }));
