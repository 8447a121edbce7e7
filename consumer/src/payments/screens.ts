/*
 * Maps the rewards route to a loader that imports its screen on demand.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';

export const paymentScreens = {
  Rewards: { load: async () => (await import('./rewards/Rewards')).Rewards },
} satisfies Partial<ConsumerScreens>;
