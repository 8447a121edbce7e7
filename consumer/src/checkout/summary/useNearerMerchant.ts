import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { addCartItem, removeCartItem } from '../../api/calls/cart';
import { cartQuery } from '../../cart/cartQuery';
import type { NearerAlternative } from '../model/deliveryQuote';

/** Takes an item from another merchant. The new one is added first, so a failure on the way loses nothing. */
export function useNearerMerchant() {
  const queries = useQueryClient();
  const { busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();
  const switchTo = ({ current_merchant_product_id, alternative_merchant_product_id, quantity }: NearerAlternative) =>
    run('switch', async () => {
      setProblem(undefined);
      try {
        await addCartItem({ merchant_product_id: alternative_merchant_product_id, quantity });
        await removeCartItem({ merchantProductId: current_merchant_product_id });
      } catch {
        setProblem('We could not confirm this change. Check your cart before continuing.');
      }
      await queries.invalidateQueries({ queryKey: cartQuery.queryKey });
    });
  return { busy, problem, switchTo };
}
