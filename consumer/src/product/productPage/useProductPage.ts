import { useReducer, useState } from 'react';
import { useGoneFromCart } from '../../cart/useGoneFromCart';
import type { ConsumerRouteParams } from '../../navigation/routes';
import { defaultOffer } from './defaultOffer';
import { productPageState, startState } from './productPageState';
import { useAddToCart } from './useAddToCart';
import { useAskAboutThis } from './useAskAboutThis';
import type { useProductReads } from './useProductReads';
import { useSaveForLater } from './useSaveForLater';

/** All that the page knows and can do. What the buyer has set stays, whatever happens to a later read. */
export function useProductPage(
  params: ConsumerRouteParams['ProductDetail'],
  reads: ReturnType<typeof useProductReads>,
) {
  const [isVariant] = useState(params.quantity !== undefined);
  const [state, dispatch] = useReducer(productPageState, params, ({ merchantProductId, quantity }) =>
    startState(merchantProductId, quantity),
  );

  // Chosen once: a later read must not move the page to another shop.
  const first = reads.view.show === 'product' && !state.selectedId && defaultOffer(reads.view.offers);
  if (first) dispatch({ type: 'offerFound', offerId: first.merchant_product_id });

  const name = reads.view.show === 'product' ? reads.view.record.product.name : undefined;
  useGoneFromCart(state.addedId, () => dispatch({ type: 'leftCart' }));

  return {
    ...reads,
    /** It was opened as another size or colour. */
    isVariant,
    /** The size or colour that was chosen last, also while it is still being read. */
    chosenId: params.merchantProductId,
    isTurning: reads.shownId !== params.productId,
    state,
    dispatch,
    ...useAddToCart({ productId: params.productId, name }, dispatch),
    ...useSaveForLater(params.productId, dispatch),
    ...useAskAboutThis(dispatch),
  };
}

export type ProductPageModel = ReturnType<typeof useProductPage>;
