import type { IconName } from '@marevo/ui';
import type { ScreenTarget } from '../navigation/openScreen';
import { ACTIVE_CONSUMER_VERTICALS } from './activeVerticals';
import type { ConsumerVerticalKey } from './consumerVerticalContract';

/** How a vertical shows itself. Its own entry screen is the `route`. */
type VerticalTile = ScreenTarget & {
  icon: IconName;
  positioning: string;
  description: string;
  shortcuts: (ScreenTarget & { label: string; testID: string })[];
};

export type VerticalEntry = VerticalTile & { key: ConsumerVerticalKey; name: string };

const TILES: Record<ConsumerVerticalKey, VerticalTile> = {
  SHOP: {
    icon: 'store',
    route: 'Browse',
    positioning: 'Buy new items from stores',
    description:
      'New products from stores on Marevo: compare offers, pay in the app and get it delivered or collect it at a pickup point.',
    shortcuts: [{ label: 'All categories', route: 'Browse', testID: 'vertical-shop-categories' }],
  },
  MARKET: {
    icon: 'recycle',
    route: 'Used',
    positioning: 'Buy or sell items with other people',
    description:
      'New and used items sold by individuals, not businesses. Chat with the seller, pay in the app and collect at a pickup point.',
    shortcuts: [
      { label: 'Sell an item', route: 'Sell', testID: 'vertical-market-sell' },
      { label: 'Used only', route: 'Used', params: { condition: 'USED' }, testID: 'vertical-market-used' },
      { label: 'New only', route: 'Used', params: { condition: 'NEW' }, testID: 'vertical-market-new' },
    ],
  },
  EATS: {
    icon: 'restaurant',
    route: 'Restaurants',
    positioning: 'Order food from restaurants',
    description: 'Restaurants near you with their menus, opening hours and meal options.',
    shortcuts: [{ label: 'All restaurants', route: 'Restaurants', testID: 'vertical-eats-restaurants' }],
  },
  MOTORS: {
    icon: 'category-auto',
    route: 'AssetMarket',
    params: { vertical: 'MOTORS' },
    positioning: 'Vehicles and spare parts',
    description: 'Find vehicles for sale, or browse spare parts from shops and personal sellers.',
    shortcuts: [
      { label: 'Sell a vehicle', route: 'AssetSell', params: { vertical: 'MOTORS' }, testID: 'vertical-motors-sell' },
    ],
  },
  PROPERTY: {
    icon: 'building',
    route: 'AssetMarket',
    params: { vertical: 'PROPERTY' },
    positioning: 'Find houses and land for sale',
    description:
      'Land, houses, apartments and commercial property for sale. Ask the owner or agent, book a viewing and make an offer.',
    shortcuts: [
      {
        label: 'Sell a property',
        route: 'AssetSell',
        params: { vertical: 'PROPERTY' },
        testID: 'vertical-property-sell',
      },
    ],
  },
  BUILD: {
    icon: 'category-tools',
    route: 'Build',
    positioning: 'Buy things for building',
    description: 'Cement, iron sheets, tools and other building supplies.',
    shortcuts: [],
  },
  HEALTH: {
    icon: 'category-health',
    route: 'Health',
    positioning: 'Buy medicines and health products',
    description: 'Medicines, medical equipment and health supplies.',
    shortcuts: [],
  },
  FARM: {
    icon: 'category-food',
    route: 'Farm',
    positioning: 'Buy farm produce and supplies',
    description: 'Find published farm produce and agricultural supplies from approved merchants.',
    shortcuts: [],
  },
};

export const VERTICALS: VerticalEntry[] = ACTIVE_CONSUMER_VERTICALS.map(({ key, name }) => ({
  key,
  name,
  ...TILES[key],
}));

/** @public */
export const homeVerticals = (_params?: unknown): VerticalEntry[] => VERTICALS;
