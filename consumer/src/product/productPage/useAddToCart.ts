import type { CustomizationValue } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import { recordSponsoredClick } from '../../api/calls/advertising';
import { additionProblem, addOffer } from '../../cart/addOffer';
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import type { ProductPageAction } from './productPageState';

interface Addition {
  offer: MerchantOffer;
  quantity: number;
  choices: CustomizationValue;
}

/** Puts an offer into the customer's cart. `adding` is the offer that is on its way there. */
export function useAddToCart(dispatch: Dispatch<ProductPageAction>) {
  const queries = useQueryClient();
  const { running: adding, run } = useOneAction();

  const addToCart = ({ offer, quantity, choices }: Addition) => {
    const { merchant_product_id: offerId, sponsored, paid_placement_id } = offer;
    return run(offerId, async () => {
      dispatch({ type: 'addStarted' });
      if (sponsored && paid_placement_id) recordSponsoredClick(paid_placement_id);
      try {
        await addOffer(queries, {
          merchant_product_id: offerId,
          quantity,
          ...(Object.keys(choices).length > 0 && { customization: choices }),
        });
      } catch (error) {
        return dispatch({ type: 'failed', text: additionProblem(error, 'Could not add that item to your cart.') });
      }
      dispatch({ type: 'added', offerId });
    });
  };

  return { addToCart, adding };
}
