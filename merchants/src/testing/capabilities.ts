import type { MerchantCapabilities } from '../records/MerchantMe';

/** A shop that sells its own goods, with no features. */
export const capabilities = (change: Partial<MerchantCapabilities> = {}): MerchantCapabilities => ({
  version: 1,
  merchantId: 'm1',
  classification: 'CLASSIFIED',
  operatingModels: ['RETAIL'],
  primaryModel: 'RETAIL',
  businessCapabilities: [],
  denied: [],
  features: [],
  restrictions: [],
  notices: [],
  labels: { products: 'Stock', orders: 'Sales' },
  ...change,
});
