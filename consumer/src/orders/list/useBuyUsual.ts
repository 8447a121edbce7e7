import { warnIfLeftDuring } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getListingOffer } from '../../api/calls/listings';
import type { PurchaseHistory } from '../../api/calls/orders';
import { getProductDetail } from '../../api/calls/products';
import { captureSessionGuard } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';
import { additionProblem, addOfferNow } from '../../cart/changes/addOffer';
import { cartWork } from '../../cart/changes/CartWork';
import { isAdditionUnclear } from '../../cart/changes/isAdditionUnclear';
import { useNoteAddition } from '../../cart/changes/missingGoods';
import { useGoneFromCart } from '../../cart/changes/useGoneFromCart';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { hasChoices } from '../../records/goods/offerTypeRecord';
import type { ProductDetailRecord } from '../../records/goods/productDetail';

type Usual = NonNullable<PurchaseHistory['usual']>;

/** The offer that the customer usually buys. The shop may have listed it anew, under another id. */
export function usualOffer(product: Pick<ProductDetailRecord, 'merchants'> | undefined, usual: Usual) {
  const offers = product?.merchants?.filter(({ merchant_id }) => merchant_id === usual.merchant_id);
  return offers?.find(({ merchant_product_id }) => merchant_product_id === usual.merchant_product_id) ?? offers?.[0];
}

type Outcome =
  | { state: 'none' }
  | { state: 'added'; offerId: string }
  /** `mayBeIn`: the answer was lost, and the item may be in the cart. */
  | { state: 'failed'; problem: string; mayBeIn?: boolean };

const USUAL = 'the usual purchase';
const NOT_ADDED = 'Could not add that item right now.';
const GONE = 'That item is no longer available from your usual seller — try searching for it instead.';
const TO_CHOOSE = 'It is not in the cart yet. Tap "Buy again" in your orders, and choose on its page what you want.';

/**
 * Puts what the customer usually buys into the cart, at today's price. Health products are reviewed on their page, and
 * goods with choices, such as the size of a cake, are chosen there.
 */
export function useBuyUsual() {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const noteAddition = useNoteAddition();
  const { busy, run } = useOneAction();
  const [outcome, setOutcome] = useState<Outcome>({ state: 'none' });
  useGoneFromCart(outcome.state === 'added' ? outcome.offerId : undefined, () => setOutcome({ state: 'none' }));

  const buy = async (usual: Usual, offerId: string): Promise<Outcome> => {
    const { product_id: productId, merchant_id: merchantId } = usual;
    const isSameSession = captureSessionGuard();
    const [product, type] = await warnIfLeftDuring(
      Promise.all([
        getProductDetail(productId).catch((error) => serverMessage(error, NOT_ADDED)),
        // If nobody can tell whether it has choices, it is added: the server refuses what lacks one.
        getListingOffer(offerId).catch(() => null),
      ]),
    );
    // The agent may have left meanwhile: the item would go into the cart of the next customer.
    if (!isSameSession()) return { state: 'failed', problem: NOT_ADDED };
    if (typeof product === 'string') return { state: 'failed', problem: product };
    const isHealth = Boolean(product.health_detail);
    const offer = usualOffer(product, usual);
    if (!isHealth && (!offer || offer.availability_status === 'UNAVAILABLE')) return { state: 'failed', problem: GONE };
    const { merchant_product_id: merchantProductId } = offer ?? usual;
    if (isHealth || hasChoices(type)) {
      if (!isInFront()) return { state: 'failed', problem: TO_CHOOSE };
      const page = { productId, merchantId, merchantProductId, ...(isHealth && { presentation: 'HEALTH' }) };
      navigation.navigate('ProductDetail', page);
      return { state: 'none' };
    }
    try {
      await addOfferNow(queries, { merchant_product_id: merchantProductId, quantity: 1 });
    } catch (error) {
      return { state: 'failed', problem: additionProblem(error, NOT_ADDED), mayBeIn: isAdditionUnclear(error) };
    }
    return { state: 'added', offerId: merchantProductId };
  };

  return {
    busy,
    outcome,
    /** `offerId`: the id of today's offer. Its line in the cart takes no taps until the cart shows what was added. */
    buy: (usual: Usual, offerId = usual.merchant_product_id) =>
      void run('buy', async () => {
        const isIn = (end: Outcome) => end.state === 'added' || (end.state === 'failed' && end.mayBeIn === true);
        const bought = await cartWork(queries).add(() => buy(usual, offerId), { isIn, offerId });
        noteAddition(USUAL, bought.state === 'failed' ? bought.problem : undefined);
        setOutcome(bought);
      }),
  };
}
