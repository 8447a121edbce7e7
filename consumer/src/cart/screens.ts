import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';

export const cartScreens = {
  Cart: { load: comingLater },
} satisfies Partial<ConsumerScreens>;
