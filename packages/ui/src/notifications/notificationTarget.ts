import { type DeepLinkObjectType, isDeepLinkObjectType } from './deepLinkObjectTypes';

export interface NotificationTarget {
  type: DeepLinkObjectType;
  id: string;
  /** The object itself, or a conversation about it. */
  open: 'detail' | 'conversation';
  /** Only for products and chats, whose notifications the server wants to hear about again. */
  notificationId?: string;
}

const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** Where a tapped notification leads, from its data as it came; null when it leads nowhere. */
export function parseNotificationTarget(data?: Record<string, unknown> | null): NotificationTarget | null {
  const { target, notificationId, order_id: orderId } = data ?? {};
  const { type, id, open } = (target ?? {}) as Record<string, unknown>;
  if (isDeepLinkObjectType(type) && isFilled(id)) {
    const named = (type === 'PRODUCT' || type === 'CHAT_THREAD') && isFilled(notificationId);
    return { type, id, open: open === 'conversation' ? open : 'detail', ...(named && { notificationId }) };
  }
  // Orders had notifications before there were targets.
  return isFilled(orderId) ? { type: 'ORDER', id: orderId, open: 'detail' } : null;
}

/**
 * The path inside the app that leads to a target.
 * @public
 */
export const deepLinkPath = ({ type, id, open }: Pick<NotificationTarget, 'type' | 'id' | 'open'>): string =>
  `/open/${type}/${encodeURIComponent(id)}${open === 'conversation' ? '/conversation' : ''}`;
