/*
 * Lists the product and store screens with their ids, a check of their params, and a loader that
 * imports the screen's code only when it is called.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId, paramsOf } from '../navigation/params/paramRules';
import { healthNavigationEnabled } from '../verticals/activeVerticals';

/**
 * A product needs its id, and one with the presentation HEALTH also needs health navigation to be
 * enabled.
 */
const validProductParams = (params: unknown) =>
  needsId('productId')(params) && (paramsOf(params).presentation !== 'HEALTH' || healthNavigationEnabled());

export const productScreens = {
  ProductDetail: {
    load: async () => (await import('./productPage/ProductDetail')).ProductDetail,
    ids: ['productId', 'merchantId', 'merchantProductId'],
    accepts: validProductParams,
  },
  Store: {
    load: async () => (await import('./store/Store')).Store,
    ids: ['merchantId'],
    accepts: needsId('merchantId'),
  },
} satisfies Partial<ConsumerScreens>;
