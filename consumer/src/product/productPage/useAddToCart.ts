import type { CustomizationValue } from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import { recordSponsoredClick } from '../../api/calls/advertising';
import { addCartItem, type ConsumerCart } from '../../api/calls/cart';
import { isOutcomeOpen } from '../../api/isOutcomeOpen';
import { serverMessage } from '../../api/serverMessage';
import { cartQuery } from '../../cart/cartQuery';
import type { MerchantOffer } from '../merchantOffer';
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
      const before = piecesOf(offerId, queries.getQueryData(cartQuery.queryKey));
      const isInCart = async () => {
        const cart = await queries.fetchQuery({ ...cartQuery, staleTime: 0 });
        return before !== undefined && piecesOf(offerId, cart) === before + quantity;
      };
      try {
        await addCartItem({
          merchant_product_id: offerId,
          quantity,
          ...(Object.keys(choices).length > 0 && { customization: choices }),
        }).catch((error) => arrivedAnyway(error, isInCart, isOutcomeOpen));
      } catch (error) {
        return dispatch({ type: 'failed', text: additionProblem(error) });
      }
      dispatch({ type: 'added', offerId });
      void queries.invalidateQueries({ queryKey: cartQuery.queryKey });
    });
  };

  return { addToCart, adding };
}

/** Undefined while nobody knows what the cart holds. */
const piecesOf = (offerId: string, cart: ConsumerCart | undefined): number | undefined =>
  cart && (cart.items ?? []).reduce((sum, item) => sum + (item.merchant_product_id === offerId ? item.quantity : 0), 0);

const additionProblem = (error: unknown): string =>
  isOutcomeOpen(error)
    ? 'We could not confirm the addition. Check your cart before adding more.'
    : serverMessage(error, 'Could not add that item to your cart.');
