import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';

export const checkoutScreens = {
  Checkout: { load: comingLater },
} satisfies Partial<ConsumerScreens>;
