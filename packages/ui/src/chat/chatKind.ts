/*
 * Gives each kind of counterpart its display name and its avatar kind. Both tables are full
 * records over `ChatKind`, so a newly added kind fails type checking until both have an entry.
 */
import { BRAND_NAMES } from '../brand/brandNames';
import type { AvatarKind } from './conversation/avatarKind';

/** Who is on the other side of a conversation. */
export type ChatKind = 'CUSTOMER' | 'MERCHANT' | 'RIDER' | 'FACILITY' | 'SUPPORT' | 'AGENT';

export const CHAT_KIND_LABEL: Record<ChatKind, string> = {
  CUSTOMER: 'Customer',
  MERCHANT: 'Merchant',
  RIDER: 'Delivery Partner',
  FACILITY: BRAND_NAMES.pickupPartner,
  SUPPORT: 'Support',
  AGENT: 'Agent network',
};

/**
 * Customers and agents share one avatar kind, so a chat kind can't be worked out from its avatar.
 */
export const CHAT_AVATAR_KIND: Record<ChatKind, AvatarKind> = {
  CUSTOMER: 'customer',
  MERCHANT: 'merchant',
  RIDER: 'rider',
  FACILITY: 'pudo',
  SUPPORT: 'support',
  AGENT: 'customer',
};
