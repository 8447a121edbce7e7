import { stateOf } from '../server/World';

/** A shop that a business asked to be its regular buyer. */
interface RegularShop {
  businessId: string;
  shopId: string;
}

export const regularShopsIn = stateOf<RegularShop[]>(() => []);
