import { errorMessage } from '@marevo/ui';
import { isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { addCartItem, removeCartItem } from '../../api/calls/cart';
import { cartQuery } from '../../cart/cartQuery';
import type { NearerAlternative } from '../../records/checkout/deliveryQuote';

const UNCLEAR = 'We could not confirm this change. Check your cart before continuing.';

/** Takes an item from another merchant. The new one is added first, so a failure on the way loses nothing. */
export function useNearerMerchant() {
  const queries = useQueryClient();
  const { busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();

  const change = async (alternative: NearerAlternative) => {
    const { current_merchant_product_id, alternative_merchant_product_id, quantity } = alternative;
    try {
      await addCartItem({ merchant_product_id: alternative_merchant_product_id, quantity });
    } catch (error) {
      return isOutcomeOpen(error) ? UNCLEAR : errorMessage(error);
    }
    try {
      await removeCartItem({ merchantProductId: current_merchant_product_id });
    } catch {
      return UNCLEAR;
    }
  };

  const switchTo = (alternative: NearerAlternative) =>
    run('switch', async () => {
      setProblem(undefined);
      setProblem(await change(alternative));
      await queries.invalidateQueries({ queryKey: cartQuery.queryKey });
    });

  return { busy, problem, switchTo };
}

export type NearerMerchant = ReturnType<typeof useNearerMerchant>;
