import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { allOf, mayHaveId, mayHaveOneOf } from '../navigation/params/paramRules';

export const sellingScreens = {
  Sell: {
    load: async () => (await import('./Sell')).Sell,
    ids: ['presentation'],
    accepts: mayHaveOneOf('presentation', 'MOTORS'),
  },
  SellListing: {
    load: async () => (await import('./SellListing')).SellListing,
    ids: ['listingId', 'presentation'],
    accepts: allOf(mayHaveId('listingId'), mayHaveOneOf('presentation', 'MOTORS')),
  },
} satisfies Partial<ConsumerScreens>;
