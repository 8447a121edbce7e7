import type { MerchantOffer } from '../../records/goods/merchantOffer';

type Test = (offer: MerchantOffer) => boolean;

const isAvailable: Test = ({ availability_status }) => availability_status === 'AVAILABLE';
const mayBeAvailable: Test = ({ availability_status }) => availability_status !== 'UNAVAILABLE';
const isUnpaid: Test = ({ sponsored }) => !sponsored;

/** The offer that no shop paid for and that is in stock. */
export const isBestMatch: Test = (offer) => isUnpaid(offer) && isAvailable(offer);

const PREFERENCES: Test[] = [
  isBestMatch,
  (offer) => isUnpaid(offer) && mayBeAvailable(offer),
  isAvailable,
  mayBeAvailable,
  () => true,
];

/** The offer to show before the buyer has chosen: a sponsored one only when no other can be had. */
export function defaultOffer(offers: readonly MerchantOffer[]): MerchantOffer | undefined {
  const preferred = PREFERENCES.find((test) => offers.some(test));
  return preferred && offers.find(preferred);
}
