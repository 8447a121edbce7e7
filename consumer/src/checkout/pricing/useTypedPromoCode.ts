import { useQuery } from '@tanstack/react-query';
import { cartQuery } from '../../cart/cartQuery';
import { useCustomerForm } from '../../shared/useCustomerForm';

/** What stands in the field for a promo code. It belongs to the cart. */
export function useTypedPromoCode() {
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  return useCustomerForm(`promo code ${cart?.cart?.cart_id}`, { code: '' });
}
