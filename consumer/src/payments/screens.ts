import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';

export const paymentScreens = {
  Rewards: { load: comingLater },
} satisfies Partial<ConsumerScreens>;
