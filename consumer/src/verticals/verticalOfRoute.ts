import type { ConsumerRoute } from '../navigation/routes';
import { CONSUMER_VERTICAL_CONTRACT, type ConsumerVerticalKey } from './consumerVerticalContract';

interface VerticalParams {
  vertical?: unknown;
  presentation?: unknown;
  channel?: unknown;
}

type Rule = ConsumerVerticalKey | ((params: VerticalParams) => ConsumerVerticalKey | null);

const KEYS = CONSUMER_VERTICAL_CONTRACT.map(({ key }) => key);

const oneOf = (keys: ConsumerVerticalKey[], value: unknown) => keys.find((key) => key === value) ?? null;

const assetVertical: Rule = ({ vertical }) => oneOf(['PROPERTY', 'MOTORS'], vertical);

const RULES: Partial<Record<ConsumerRoute, Rule>> = {
  BrowseHub: ({ vertical }) => oneOf(KEYS, vertical) ?? 'SHOP',
  BrowseResults: ({ vertical }) => oneOf(KEYS, vertical),
  Build: 'BUILD',
  Health: 'HEALTH',
  Farm: 'FARM',
  FarmProductDetail: 'FARM',
  FarmCart: 'FARM',
  FarmAssistant: 'FARM',
  Listings: ({ presentation }) => oneOf(['FARM', 'MOTORS', 'HEALTH', 'BUILD'], presentation) ?? 'SHOP',
  Browse: ({ presentation }) => oneOf(['MOTORS', 'BUILD'], presentation) ?? 'SHOP',
  ProductDetail: ({ presentation }) => oneOf(['FARM', 'HEALTH'], presentation) ?? 'SHOP',
  Store: 'SHOP',
  Cart: 'SHOP',
  Category: ({ channel }) => (channel === 'C2C' ? 'MARKET' : 'SHOP'),
  Used: ({ presentation }) => (presentation === 'MOTORS' ? 'MOTORS' : 'MARKET'),
  UsedListing: 'MARKET',
  UsedCheckout: 'MARKET',
  Sell: 'MARKET',
  SellListing: 'MARKET',
  C2cChat: 'MARKET',
  WantedAlerts: 'MARKET',
  Restaurants: 'EATS',
  RestaurantMenu: 'EATS',
  AssetWorkspace: assetVertical,
  AssetMarket: assetVertical,
  AssetListing: assetVertical,
  AssetCompare: assetVertical,
  AssetChecklist: assetVertical,
  AssetSell: assetVertical,
  AssetProfessionals: assetVertical,
  AssetAssistant: assetVertical,
  ProfessionalProfile: assetVertical,
};

/** The marketplace that a screen belongs to, if it belongs to one. */
export function verticalOfRoute(route: ConsumerRoute, params?: object): ConsumerVerticalKey | null {
  const rule = RULES[route];
  return typeof rule === 'function' ? rule(params ?? {}) : (rule ?? null);
}
