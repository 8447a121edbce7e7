import { getOfflineStorage, offlineEncryptionStatus, scopedKey } from '@marevo/ui';
import type { DirectOrderDraft } from '../../records/DirectOrderDraft';

/** Business data stays on the phone only where it is sealed. */
const mayKeep = () => ['ENCRYPTED', 'PLAINTEXT_MIGRATION_PENDING'].includes(offlineEncryptionStatus());

/**
 * Keeps an order to one shop on the phone, from before it is sent until the server has it. It belongs to the account
 * that is signed in now.
 */
export function keptOrder(buyerId: string, shopId: string) {
  const key = scopedKey('direct_wholesale_draft', `${buyerId}:${shopId}`);
  return {
    key,
    read: async (): Promise<DirectOrderDraft | null> => {
      const text = mayKeep() ? await getOfflineStorage().getItem(key) : null;
      return text ? readOrder(text, shopId) : null;
    },
    write: async (order: DirectOrderDraft): Promise<void> => {
      if (mayKeep()) await getOfflineStorage().setItem(key, JSON.stringify(order));
    },
    remove: async (): Promise<void> => {
      if (mayKeep()) await getOfflineStorage().removeItem(key);
    },
  };
}

/** Refuses an order of another shop or without its identifier: sent again, it could be made twice. */
function readOrder(text: string, shopId: string): DirectOrderDraft {
  const order: Partial<DirectOrderDraft> | null = JSON.parse(text);
  const { seller_merchant_id, operation_id, lines } = order ?? {};
  if (seller_merchant_id !== shopId || !operation_id || !Array.isArray(lines) || lines.length === 0) {
    throw new Error('Could not verify your earlier order. Contact Marevo Support.');
  }
  return order as DirectOrderDraft;
}
