/*
 * Maps the offer detail screen to a loader that imports it on demand.
 */
import type { WholesaleScreens } from '../navigation/WholesaleScreen';

export const offerScreens = {
  WholesaleOfferDetail: { load: async () => (await import('./WholesaleOfferDetail')).WholesaleOfferDetail },
} satisfies Partial<WholesaleScreens>;
