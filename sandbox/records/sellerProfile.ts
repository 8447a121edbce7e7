import { stateOf } from '../server/World';

/** Somebody who may sell own things. */
export interface SellerProfile {
  customerId: string;
  /** The version of the terms that was accepted last. */
  termsId: string;
}

/** By customer. */
export const sellerProfilesIn = stateOf(() => new Map<string, SellerProfile>());
