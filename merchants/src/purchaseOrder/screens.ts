/*
 * Registers the purchase order screen, whose module is imported only when `load` runs.
 */
import type { WholesaleScreens } from '../navigation/WholesaleScreen';

export const purchaseOrderScreens = {
  PurchaseOrder: { load: async () => (await import('./PurchaseOrder')).PurchaseOrder },
} satisfies Partial<WholesaleScreens>;
