export type ConsumerCommerceDomain =
  /** Goods from businesses. */
  | 'GOODS_ORDER'
  /** Goods from individuals. */
  | 'C2C_ORDER'
  | 'RESTAURANT_ORDER'
  /** Vehicles, land and buildings, sold through a deal. */
  | 'ASSET_DEAL'
  | 'FARM_ORDER';

/** One way in which a vertical sells. */
export interface ConsumerCommercePath {
  domain: ConsumerCommerceDomain;
  catalogueChannel: 'B2C' | 'C2C' | null;
  /** What a merchant must be able to sell. */
  merchantCapability: 'GOODS' | 'RESTAURANT' | 'MOTORS' | 'PROPERTY' | null;
  status: 'ACTIVE' | 'STAGED';
  /** The vertical shows a goods catalogue of its own. */
  goodsPresentation?: 'SCOPED';
  intent: string;
}

export type ConsumerVerticalKey = 'SHOP' | 'MARKET' | 'EATS' | 'MOTORS' | 'PROPERTY' | 'BUILD' | 'HEALTH' | 'FARM';

export interface ConsumerVertical {
  key: ConsumerVerticalKey;
  name: string;
  status: 'ACTIVE' | 'STAGED';
  commerce: readonly ConsumerCommercePath[];
}

const goods = (intent: string): ConsumerCommercePath => ({
  domain: 'GOODS_ORDER',
  catalogueChannel: 'B2C',
  merchantCapability: 'GOODS',
  status: 'ACTIVE',
  goodsPresentation: 'SCOPED',
  intent,
});

const personalSales = (intent: string): ConsumerCommercePath => ({
  domain: 'C2C_ORDER',
  catalogueChannel: 'C2C',
  merchantCapability: null,
  status: 'ACTIVE',
  intent,
});

const deals = (merchantCapability: 'MOTORS' | 'PROPERTY', intent: string): ConsumerCommercePath => ({
  domain: 'ASSET_DEAL',
  catalogueChannel: null,
  merchantCapability,
  status: 'ACTIVE',
  intent,
});

/** The marketplaces of the consumer side, and what each may sell. */
export const CONSUMER_VERTICAL_CONTRACT: readonly ConsumerVertical[] = [
  {
    key: 'SHOP',
    name: 'Marevo Shop',
    status: 'ACTIVE',
    commerce: [
      goods(
        'new general merchandise, excluding categories assigned to Restaurant, Health, Farm, Build, Motors and Property',
      ),
    ],
  },
  {
    key: 'MARKET',
    name: 'Marevo Second Hand',
    status: 'ACTIVE',
    commerce: [
      personalSales(
        'general personal sales, used or new, excluding categories assigned to Restaurant, Health, Farm, Build, Motors and Property',
      ),
    ],
  },
  {
    key: 'EATS',
    name: 'Marevo Restaurant',
    status: 'ACTIVE',
    commerce: [
      {
        domain: 'RESTAURANT_ORDER',
        catalogueChannel: null,
        merchantCapability: 'RESTAURANT',
        status: 'ACTIVE',
        intent: 'restaurant meals',
      },
    ],
  },
  {
    key: 'MOTORS',
    name: 'Marevo Motors',
    status: 'ACTIVE',
    commerce: [
      deals('MOTORS', 'complete vehicles for sale'),
      goods('automotive and motorcycle parts sold by businesses'),
      personalSales('automotive and motorcycle parts sold by individuals, new or used'),
    ],
  },
  {
    key: 'PROPERTY',
    name: 'Marevo Property',
    status: 'ACTIVE',
    commerce: [deals('PROPERTY', 'land or buildings for sale')],
  },
  {
    key: 'BUILD',
    name: 'Marevo Build',
    status: 'ACTIVE',
    commerce: [goods('construction materials, hardware, electrical supplies and building equipment')],
  },
  {
    key: 'HEALTH',
    name: 'Marevo Health',
    status: 'ACTIVE',
    commerce: [goods('medicines, medical supplies and healthcare products')],
  },
  {
    key: 'FARM',
    name: 'Marevo Farm',
    status: 'ACTIVE',
    commerce: [
      goods('agricultural goods supplied by approved merchants'),
      {
        domain: 'FARM_ORDER',
        catalogueChannel: null,
        merchantCapability: null,
        status: 'STAGED',
        intent: 'quantity-aware produce and animal offers supplied by approved individual or business merchants',
      },
    ],
  },
];
