import type { ConsumerVerticalKey } from './consumerVerticalContract';

/** What a marketplace is called on tiles and tabs. */
export const HOME_LABELS: Record<ConsumerVerticalKey, string> = {
  SHOP: 'Shop',
  EATS: 'Restaurant',
  MARKET: 'Second Hand',
  HEALTH: 'Health',
  FARM: 'Farm',
  BUILD: 'Build',
  MOTORS: 'Motors',
  PROPERTY: 'Property',
};
