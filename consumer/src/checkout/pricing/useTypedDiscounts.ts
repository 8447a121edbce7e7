import { useQuery } from '@tanstack/react-query';
import { cartQuery } from '../../cart/cartQuery';
import { useCustomerForm } from '../../shared/useCustomerForm';

const NOTHING_TYPED = { code: '', points: '' };

/** What stands in the fields for a promo code and for points. */
export type TypedDiscounts = typeof NOTHING_TYPED;

/** They belong to the cart. */
export function useTypedDiscounts() {
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  return useCustomerForm(`discounts ${cart?.cart?.cart_id}`, NOTHING_TYPED);
}
