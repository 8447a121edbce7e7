/*
 * Maps each second-hand route to a screen that is imported when it is first loaded, and to the
 * parameters it takes.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId } from '../navigation/params/paramRules';

/**
 * satisfies checks the entries against ConsumerScreens yet keeps their exact types.
 */
export const secondhandScreens = {
  Used: {
    load: async () => (await import('./search/UsedContent')).UsedContent,
    ids: ['q', 'cityId', 'categoryId', 'title', 'condition', 'maxPrice', 'presentation'],
  },
  UsedListing: {
    load: async () => (await import('./item/UsedListingContent')).UsedListingContent,
    ids: ['listingId'],
    accepts: needsId('listingId'),
  },
  UsedCheckout: {
    // There is no accepts rule here, because "My basket" opens the checkout without a listingId
    // while a purchase passes one.
    load: async () => (await import('./basket/UsedCheckoutContent')).UsedCheckoutContent,
    ids: ['listingId'],
  },
  C2cChat: {
    load: async () => (await import('./chat/PersonalItemChat')).PersonalItemChat,
    ids: ['threadId'],
    accepts: needsId('threadId'),
  },
} satisfies Partial<ConsumerScreens>;
