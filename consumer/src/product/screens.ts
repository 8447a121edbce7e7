import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId, paramsOf } from '../navigation/params/paramRules';
import { healthNavigationEnabled } from '../verticals/activeVerticals';

const validProductParams = (params: unknown) =>
  needsId('productId')(params) && (paramsOf(params).presentation !== 'HEALTH' || healthNavigationEnabled());

export const productScreens = {
  ProductDetail: { load: comingLater, ids: ['productId'], accepts: validProductParams },
  Store: { load: comingLater, ids: ['merchantId'], accepts: needsId('merchantId') },
} satisfies Partial<ConsumerScreens>;
