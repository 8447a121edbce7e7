import type { MerchantPermission } from '../../records/MerchantMe';

/** What the merchant's home offers to do at once. Without a list of features, permissions decide about selling. */
export const quickActionsFor = (permissions: readonly MerchantPermission[], features?: readonly string[]) => ({
  addProduct: permissions.includes('products.manage'),
  withdraw: permissions.includes('settlements.trigger'),
  batchWaybills: permissions.includes('orders.view'),
  sell: features?.includes('pos') ?? (permissions.includes('pos.sell') || permissions.includes('orders.manage')),
  buyWholesale: features?.includes('procurement.view') ?? false,
});
