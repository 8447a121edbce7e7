/*
 * Registers the DeepLink screen, whose module is imported only when `load` runs.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';

export const shellScreens = {
  DeepLink: { load: async () => (await import('./deepLink/DeepLink')).DeepLink },
} satisfies Partial<ConsumerScreens>;
