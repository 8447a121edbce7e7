import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useReducer, useState } from 'react';
import { useGoneFromCart } from '../../cart/changes/useGoneFromCart';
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
  const [state, dispatch] = useReducer(productPageState, params, ({ merchantProductId, quantity }) =>
    startState(merchantProductId, quantity),
  );

  const isTurning = reads.shownId !== params.productId;
  const [shownParams, setShownParams] = useState(params);
  // Sizes and colours may be offers of one product. Then the page stays, and only its offer changes.
  if (!isTurning && params !== shownParams) {
    setShownParams(params);
    const { merchantProductId: offerId, quantity } = params;
    if (offerId && offerId !== state.selectedId) dispatch({ type: 'variantChosen', offerId, quantity });
  }

  // Chosen once: a later read must not move the page to another shop.
  const first =
    reads.view.show === 'product' && !state.selectedId && defaultOffer(reads.view.offers, params.cancelledId);
  if (first) dispatch({ type: 'offerFound', offerId: first.merchant_product_id });

  const name = reads.view.show === 'product' ? reads.view.record.product.name : undefined;
  const forgetAddition = useCallback(() => dispatch({ type: 'additionPast' }), []);
  useGoneFromCart(state.addedId, forgetAddition);
  // A customer who comes back later may want one more, and needs "Add to cart" again.
  useFocusEffect(useCallback(() => forgetAddition, [forgetAddition]));

  return {
    ...reads,
    /** The size or colour that was chosen last, while it is still being read. */
    chosenId: isTurning ? params.merchantProductId : undefined,
    isTurning,
    /** The other options that the tap on a size or colour has changed. That tap has not chosen another shop's offer. */
    lostFor: (offerId: string) => (offerId === params.merchantProductId ? params.lost : undefined),
    state,
    dispatch,
    ...useAddToCart({ ...params, name }, dispatch),
    ...useSaveForLater(params.productId, dispatch),
    ...useAskAboutThis(dispatch),
  };
}

export type ProductPageModel = ReturnType<typeof useProductPage>;
