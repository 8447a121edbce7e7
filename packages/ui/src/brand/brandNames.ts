/** Names that the owner may still change. Every text takes them from here. */
export const BRAND_NAMES = {
  pickupPartnersApp: 'DUVO Rodidaru',
  pickupPartner: 'VEZU Zezuver',
  pickupPartners: 'DUVO rodidaru',
} as const;
