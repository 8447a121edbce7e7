import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId } from '../navigation/params/paramRules';

export const secondhandScreens = {
  Used: { load: comingLater },
  UsedListing: { load: comingLater, ids: ['listingId'], accepts: needsId('listingId') },
  UsedCheckout: { load: comingLater, ids: ['listingId'] },
  C2cChat: { load: comingLater, ids: ['threadId'], accepts: needsId('threadId') },
} satisfies Partial<ConsumerScreens>;
