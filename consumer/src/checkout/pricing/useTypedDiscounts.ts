import { useKeptForm, useOfKeptForm } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { accountKey } from '../../api/clientSession';
import { cartQuery } from '../../cart/cartQuery';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { unappliedDiscount } from './discounts';

const NOTHING_TYPED = { code: '', points: '' };

/** What stands in the fields for a promo code and for points. */
export type TypedDiscounts = typeof NOTHING_TYPED;

/** What was typed belongs to one cart. */
function useFormKey() {
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  return [accountKey(`discounts ${cart?.cart?.cart_id}`)];
}

export const useTypedDiscounts = () => useKeptForm(useFormKey(), NOTHING_TYPED);

/** Draws the checkout again only if there is something else to say, and not for each letter. */
export const useUnappliedDiscount = (pricing?: CartPricing) =>
  useOfKeptForm(useFormKey(), NOTHING_TYPED, (typed) => unappliedDiscount(typed, pricing));
