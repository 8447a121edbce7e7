import type { ConsumerScreens } from './ConsumerScreen';
import { comingLater } from './comingLater';

export const navigationScreens = {
  DeepLink: { load: comingLater },
} satisfies Partial<ConsumerScreens>;
