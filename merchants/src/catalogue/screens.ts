/*
 * Hands navigation a loader that imports the catalogue screen when called.
 */
import type { WholesaleScreens } from '../navigation/WholesaleScreen';

export const catalogueScreens = {
  WholesalerCatalogue: { load: async () => (await import('./WholesalerCatalogue')).WholesalerCatalogue },
} satisfies Partial<WholesaleScreens>;
