import type { ConsumerScreens } from '../navigation/ConsumerScreen';

export const checkoutScreens = {
  Checkout: { load: async () => (await import('./Checkout')).Checkout },
} satisfies Partial<ConsumerScreens>;
