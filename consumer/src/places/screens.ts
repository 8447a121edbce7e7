/*
 * Registers the saved places screen, importing its code on demand.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';

export const placeScreens = {
  SavedLocations: { load: async () => (await import('./SavedLocations')).SavedLocations },
} satisfies Partial<ConsumerScreens>;
