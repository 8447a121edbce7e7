/*
 * Lets the navigation load the cart screen's code only on demand.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';

export const cartScreens = {
  Cart: { load: async () => (await import('./Cart')).CartScreen },
} satisfies Partial<ConsumerScreens>;
