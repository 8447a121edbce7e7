import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId } from '../navigation/params/paramRules';

export const secondhandScreens = {
  Used: { load: comingLater },
  UsedListing: { load: comingLater, accepts: needsId('listingId') },
  UsedCheckout: { load: comingLater },
  C2cChat: { load: comingLater, accepts: needsId('threadId') },
} satisfies Partial<ConsumerScreens>;
