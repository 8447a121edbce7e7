import type { MerchantCapabilities } from '../records/MerchantMe';

type Access = Pick<MerchantCapabilities, 'features' | 'operatingModels'>;

/** Which sides of wholesale a business may open. With `setup`, it may ask for the right to sell. */
export function wholesaleAccess(capabilities: Access | null) {
  const { features, operatingModels } = capabilities ?? { features: [], operatingModels: [] };
  const sell = features.includes('wholesale.supply.orders') || features.includes('wholesale.supply.manage');
  return {
    buy: features.includes('procurement.view'),
    sell,
    setup: !sell && features.includes('wholesale.apply') && !operatingModels.includes('WHOLESALE_SUPPLIER'),
  };
}

export type WholesaleSide = 'BUY' | 'SELL' | 'APPLICATION' | 'NONE';

/** The side to open. A business that buys and sells opens on buying unless it asks for the other. */
export function wholesaleExperience(capabilities: Access | null, asked: 'BUY' | 'SELL' = 'BUY'): WholesaleSide {
  const { buy, sell, setup } = wholesaleAccess(capabilities);
  if (asked === 'BUY' && buy) return 'BUY';
  if (sell) return 'SELL';
  if (setup) return 'APPLICATION';
  return buy ? 'BUY' : 'NONE';
}
