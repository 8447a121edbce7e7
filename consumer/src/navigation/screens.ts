/*
 * Registers DeepLink, whose module is imported only when `load` runs.
 */
import type { ConsumerScreens } from './ConsumerScreen';

export const navigationScreens = {
  DeepLink: { load: async () => (await import('./deepLink/DeepLink')).DeepLink },
} satisfies Partial<ConsumerScreens>;
