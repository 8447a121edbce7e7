/*
 * Registers the Wholesale screen, whose code is imported only on load.
 */
import type { WholesaleScreens } from '../navigation/WholesaleScreen';

export const buyingScreens = {
  Wholesale: { load: async () => (await import('./Wholesale')).Wholesale },
} satisfies Partial<WholesaleScreens>;
