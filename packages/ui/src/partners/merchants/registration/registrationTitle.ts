import { individualFarmOnly, locationsOf, restaurantOnly, retailOnly } from '../draftReaders';
import type { RegistrationDraft } from '../RegistrationDraft';
import { stepTitle } from '../registrationSteps';

/** A restaurant, an individual farmer and a single shop are asked in plain words, and asked for less. */
export type RegistrationVariant = 'restaurant' | 'farm' | 'shop' | 'general';

export function variantOf(draft: RegistrationDraft): RegistrationVariant {
  if (restaurantOnly(draft)) return 'restaurant';
  if (individualFarmOnly(draft)) return 'farm';
  return retailOnly(draft) && locationsOf(draft).length === 1 ? 'shop' : 'general';
}

const PLAIN = { 2: 'What do you sell?', 4: 'How will you receive money?', 5: 'Send to Marevo' };

const TITLES: Record<RegistrationVariant, Record<number, string>> = {
  restaurant: { ...PLAIN, 1: 'Your restaurant', 3: 'Where do you cook?' },
  farm: { ...PLAIN, 1: 'Your farm', 3: 'Where is your farm?' },
  shop: { ...PLAIN, 1: 'Your business', 3: 'Where is your shop?' },
  general: {},
};

export const registrationTitle = (draft: RegistrationDraft, step: number): string =>
  TITLES[variantOf(draft)][step] ?? stepTitle[step - 1] ?? '';
