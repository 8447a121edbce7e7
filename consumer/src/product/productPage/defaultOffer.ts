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

/**
 * The offer to show before the buyer has chosen: a sponsored one only when no other can be had, and what its shop has
 * just cancelled (`cancelledId`) only when it is the only one.
 */
export function defaultOffer(offers: readonly MerchantOffer[], cancelledId?: string): MerchantOffer | undefined {
  const others = offers.filter(({ merchant_product_id }) => merchant_product_id !== cancelledId);
  const shown = others.length > 0 ? others : offers;
  const preferred = PREFERENCES.find((test) => shown.some(test));
  return preferred && shown.find(preferred);
}
