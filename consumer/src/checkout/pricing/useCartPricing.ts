import { useQuery } from '@tanstack/react-query';
import { getCartPricing, getCartPricingLive } from '../../api/calls/cart';

/** The prices of all carts stand below this key: with it, they are asked for again. */
export const CART_PRICES = ['cart-pricing'] as const;

export const cartPricingKey = (cartKey: string) => [...CART_PRICES, cartKey] as const;

interface CartPricingOptions {
  enabled: boolean;
  /** Never from a kept copy. */
  live?: boolean;
}

/** What the cart costs before its delivery. The key names the cart's content, so each content has its own price. */
export const useCartPricing = (cartKey: string, { enabled, live = false }: CartPricingOptions) =>
  useQuery({
    queryKey: cartPricingKey(cartKey),
    queryFn: live ? getCartPricingLive : getCartPricing,
    enabled,
    retry: false,
  });
