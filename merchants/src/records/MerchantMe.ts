/** What a business may do. */
export interface MerchantCapabilities {
  version: number;
  merchantId: string;
  classification: string;
  operatingModels: string[];
  primaryModel: string | null;
  businessCapabilities: string[];
  denied: unknown[];
  /** Such as "procurement.view". */
  features: string[];
  restrictions: unknown[];
  notices: unknown[];
  /** The business's own words for its goods and its orders. */
  labels: { products: string; orders: string };
  /** What the business does with property; only such a business has any. */
  propertyRoles?: string[] | null;
  /** What the business does with vehicles; only such a business has any. */
  motorsRoles?: string[] | null;
  motorsMoneyAvailable?: boolean;
  propertyMoneyAvailable?: boolean;
}

/** What the member at the device may do for the business. */
export type MerchantPermission =
  | 'purchasing.view'
  | 'purchasing.place'
  | 'purchasing.pay'
  | 'purchasing.receive'
  | 'purchasing.approve'
  | 'wholesale.manage'
  | 'wholesale.orders'
  | 'orders.view'
  | 'orders.manage'
  | 'products.manage'
  | 'settlements.view'
  | 'settlements.trigger'
  | 'users.manage'
  | 'pos.sell';

/** The business's own record. */
export interface MerchantMe {
  merchantId: string;
  capabilities: MerchantCapabilities;
  permissions: MerchantPermission[];
}
