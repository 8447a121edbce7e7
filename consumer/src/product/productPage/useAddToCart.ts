import type { CustomizationValue } from '@marevo/ui';
import { useKeptAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { type Dispatch, useEffect, useRef } from 'react';
import { recordSponsoredClick } from '../../api/calls/advertising';
import { accountKey } from '../../api/clientSession';
import { additionProblem, addOffer } from '../../cart/changes/addOffer';
import { useNoteAddition } from '../../cart/changes/missingGoods';
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import { withVariant } from '../../texts/withVariant';
import { variantOf } from '../offerDetails/listingVariants';
import type { ProductPageAction } from './productPageState';

interface AddedProduct {
  productId: string;
  /** The offer that the page was opened for, such as one size. */
  merchantProductId?: string;
  /** Left out until it is known. */
  name?: string;
}

interface Addition {
  offer: MerchantOffer;
  quantity: number;
  choices: CustomizationValue;
}

/** Puts an offer into the customer's cart. `adding` is the offer that is on its way there. */
export function useAddToCart(
  { productId, merchantProductId, name = 'your last item' }: AddedProduct,
  dispatch: Dispatch<ProductPageAction>,
) {
  const queries = useQueryClient();
  const { running: adding, run } = useKeptAction(accountKey(`add ${productId}`));
  const noteAddition = useNoteAddition();
  // Another size may have been chosen before the answer: its page must not tell what became of this one.
  const page = `${productId} ${merchantProductId}`;
  const chosen = useRef(page);
  useEffect(() => {
    chosen.current = page;
  }, [page]);

  const addToCart = ({ offer, quantity, choices }: Addition) => {
    const { merchant_product_id: offerId, sponsored, paid_placement_id } = offer;
    const what = withVariant(name, variantOf(queries, offerId));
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
        const text = additionProblem(error, 'Could not add that item to your cart.');
        const isLeft = chosen.current !== page;
        noteAddition(what, text, offerId, isLeft);
        return isLeft ? undefined : dispatch({ type: 'failed', text });
      }
      noteAddition(what, undefined, offerId);
      dispatch({ type: 'added', offerId });
    });
  };

  return { addToCart, adding };
}
