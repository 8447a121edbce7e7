import type { DeliveryMode } from '../model/checkoutChoices';

const MODES: readonly DeliveryMode[] = ['DOOR', 'PUDO', 'MERCHANT', 'PUDO_TRANSFER'];

interface Offer {
  chosen: DeliveryMode;
  /** Some items come from another city. */
  isInterCity: boolean;
  /** Food shows only the two usual ways at first. */
  isShort: boolean;
}

export const shownModes = ({ chosen, isInterCity, isShort }: Offer): DeliveryMode[] =>
  MODES.filter((mode) => {
    if (mode === chosen) return true;
    if (mode === 'PUDO_TRANSFER' && !isInterCity) return false;
    return !isShort || mode === 'DOOR' || mode === 'MERCHANT';
  });
