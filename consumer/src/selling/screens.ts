/*
 * Describes the two selling screens for navigation: `load` imports a screen's module when it is
 * called, and `accepts` names the rules for the params it may be opened with.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { allOf, mayHaveId, mayHaveOneOf } from '../navigation/params/paramRules';

export const sellingScreens = {
  Sell: {
    load: async () => (await import('./Sell')).Sell,
    ids: ['presentation'],
    accepts: allOf(mayHaveOneOf('presentation', 'MOTORS'), mayHaveOneOf('section', 'EARNINGS')),
  },
  SellListing: {
    load: async () => (await import('./SellListing')).SellListing,
    ids: ['listingId', 'presentation'],
    accepts: allOf(mayHaveId('listingId'), mayHaveOneOf('presentation', 'MOTORS')),
  },
} satisfies Partial<ConsumerScreens>;
