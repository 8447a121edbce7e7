/** Names that the owner may still change. Every text takes them from here. */
export const BRAND_NAMES = {
  pickupPartnersApp: 'DUVO Rodidaru',
  pickupPartner: 'VEZU Zezuver',
  /** Inside a sentence. */
  aPickupPartner: 'VEZU zezuver',
  pickupPartners: 'DUVO rodidaru',
} as const;
