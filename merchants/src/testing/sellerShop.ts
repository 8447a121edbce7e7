import type { SellerShop, WholesaleSellerProfile } from '../records/SellerProfile';

/** A shop that may sell wholesale, with no rules of its own. */
export const sellerShop = (change: Partial<WholesaleSellerProfile> = {}): SellerShop => ({
  profile: {
    status: 'ACTIVE',
    version: 1,
    business_description: null,
    selling_terms: null,
    min_order_value: null,
    free_delivery: {
      offered: false,
      min_order_value: null,
      city_ids: [],
      pudo_station_ids: [],
      relationship_only: false,
      terms: null,
    },
    pays_marevo_delivery: false,
    decision_reason: null,
    ...change,
  },
  business: { business_name: 'Kisenyi Phones', logo_url: null, banner_url: null, area: 'Kisenyi', city: 'Kampala' },
});
