/*
 * Chooses the ready replies for a thread from fixed tables, without asking the server. A thread
 * that is not open gets none. The checks run from the narrowest case to the widest, so their order
 * decides when several fit.
 */
import type { HumanChatThread } from '@marevo/ui';
import {
  ABOUT_ORDER,
  ABOUT_PRODUCT,
  FOOD_TO_CUSTOMER,
  FOOD_TO_RIDER,
  type QuickReplies,
  TO_BUSINESS,
  TO_CUSTOMER,
  TO_OFFICER,
  TO_PICKUP_POINT,
  TO_RIDER,
  TO_SUPPORT,
} from './replyTables';

/** What a shop answers with one tap, by the thread that it writes in. */
export function merchantQuickReplies(thread: HumanChatThread): QuickReplies {
  const { access, kind, counterpart_type, parcel_context, order_id, product_context } = thread;
  if (access !== 'OPEN') return [];
  // A parcel thread with somebody other than a rider or pickup point gives an empty list here, and
  // the kind of the thread decides instead.
  const aboutParcel = parcel_context ? parcelQuickReplies(counterpart_type) : [];
  if (aboutParcel.length > 0) return aboutParcel;
  if (kind === 'PARTNER_SUPPORT' || kind === 'PARTNER_OFFICER') return supportQuickReplies(kind);
  if (kind === 'WHOLESALE_ORDER') return TO_BUSINESS;
  if (kind !== 'CUSTOMER_MERCHANT') return [];
  // A thread with both an order and a product gets the order replies, followed by the general
  // ones.
  if (order_id) return [...ABOUT_ORDER, ...TO_CUSTOMER];
  return product_context ? [...ABOUT_PRODUCT, ...TO_CUSTOMER] : TO_CUSTOMER;
}

/** What a restaurant answers with one tap. */
export function foodQuickReplies(thread: HumanChatThread): QuickReplies {
  if (thread.access !== 'OPEN') return [];
  if (thread.counterpart_type === 'RIDER' && thread.parcel_context) return FOOD_TO_RIDER;
  // Support, officers, pickup points and other businesses get the same replies as for a shop.
  return thread.kind === 'CUSTOMER_MERCHANT' ? FOOD_TO_CUSTOMER : merchantQuickReplies(thread);
}

function parcelQuickReplies(counterpart: string): QuickReplies {
  if (counterpart === 'RIDER') return TO_RIDER;
  return counterpart === 'FACILITY' ? TO_PICKUP_POINT : [];
}

const supportQuickReplies = (kind: string) => (kind === 'PARTNER_OFFICER' ? TO_OFFICER : TO_SUPPORT);
