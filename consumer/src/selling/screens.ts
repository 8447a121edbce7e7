import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { allOf, mayHaveId, mayHaveOneOf } from '../navigation/params/paramRules';

export const sellingScreens = {
  Sell: { load: comingLater, accepts: mayHaveOneOf('presentation', 'MOTORS') },
  SellListing: {
    load: comingLater,
    ids: ['listingId'],
    accepts: allOf(mayHaveId('listingId'), mayHaveOneOf('presentation', 'MOTORS')),
  },
} satisfies Partial<ConsumerScreens>;
