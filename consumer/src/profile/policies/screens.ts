/*
 * Maps each policy screen's name to a loader that imports the screen's module when it is called.
 */
import type { ConsumerScreens } from '../../navigation/ConsumerScreen';

export const policyScreens = {
  PrivacySecurity: { load: async () => (await import('./privacy/PrivacySecurity0155')).PrivacySecurity0155 },
  TermsPolicies: { load: async () => (await import('./terms/TermsPolicies')).TermsPolicies },
} satisfies Partial<ConsumerScreens>;
