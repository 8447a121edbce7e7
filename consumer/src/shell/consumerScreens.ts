import { assistantScreens } from '../assistant/screens';
import { businessScreens } from '../business/screens';
import { catalogueScreens } from '../catalogue/screens';
import { chatScreens } from '../chats/screens';
import { checkoutScreens } from '../checkout/screens';
import { discoveryScreens } from '../discovery/screens';
import { farmScreens } from '../farm/screens';
import { motorsPropertyScreens } from '../motorsProperty/screens';
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { orderScreens } from '../orders/screens';
import { paymentScreens } from '../payments/screens';
import { placeScreens } from '../places/screens';
import { productScreens } from '../product/screens';
import { professionalScreens } from '../professionals/screens';
import { profileScreens } from '../profile/screens';
import { restaurantScreens } from '../restaurants/screens';
import { secondhandScreens } from '../secondhand/screens';
import { sellingScreens } from '../selling/screens';
import { shellScreens } from './screens';

/** All screens, as their features register them. */
export const CONSUMER_SCREENS: ConsumerScreens = {
  ...assistantScreens,
  ...businessScreens,
  ...catalogueScreens,
  ...chatScreens,
  ...checkoutScreens,
  ...discoveryScreens,
  ...farmScreens,
  ...motorsPropertyScreens,
  ...shellScreens,
  ...orderScreens,
  ...paymentScreens,
  ...placeScreens,
  ...productScreens,
  ...professionalScreens,
  ...profileScreens,
  ...restaurantScreens,
  ...secondhandScreens,
  ...sellingScreens,
};
