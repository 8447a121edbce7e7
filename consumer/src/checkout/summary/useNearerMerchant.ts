import { errorMessage, SessionChangedError, warnIfLeftDuring } from '@marevo/ui';
import { arrivedAnyway, perOwner, useKeptAction } from '@marevo/ui/writes';
import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { addCartItem, getCartLive, removeCartItem } from '../../api/calls/cart';
import { accountKey, captureSessionGuard } from '../../api/clientSession';
import { piecesOf } from '../../cart/changes/addOffer';
import { cartWork } from '../../cart/changes/CartWork';
import { isAdditionUnclear } from '../../cart/changes/isAdditionUnclear';
import { useNoteAddition } from '../../cart/changes/missingGoods';
import { waitingWrite } from '../../cart/changes/waitingWrite';
import type { NearerAlternative } from '../../records/checkout/deliveryQuote';

const UNCLEAR = 'We could not confirm this change. Check your cart before continuing.';

/**
 * By cart and offer: how many pieces the cart holds once a switch that was begun has arrived. It outlives the checkout.
 */
const begun = new Map<string, number>();

/** By the same key: the first version of the cart that shows the last switch. Older ones hold what was taken out. */
const changes = perOwner((_: QueryClient, _key) => ({ shownFrom: 0 }));

/** Takes an item from another merchant. The new one is added first, so a failure on the way loses nothing. */
async function change(queries: QueryClient, alternative: NearerAlternative): Promise<string | undefined> {
  const { current_merchant_product_id: current, alternative_merchant_product_id: offerId, quantity } = alternative;
  const isSameSession = captureSessionGuard();
  const cart = await warnIfLeftDuring(getCartLive());
  const { cart_id, version = 0 } = cart.cart ?? {};
  const key = `${cart_id} ${offerId}`;
  const last = changes(queries, key);
  if (piecesOf(current, cart) === 0 || version < last.shownFrom) return;
  const pieces = piecesOf(offerId, cart);
  // Goes out even if the user leaves the shop meanwhile: otherwise both items would stay in the cart.
  const removal = waitingWrite(() => removeCartItem({ merchantProductId: current }));
  // A try whose answer was lost may have added it.
  const isAdded = pieces >= (begun.get(key) ?? Number.POSITIVE_INFINITY);
  if (!isAdded) {
    const wanted = pieces + quantity;
    const hasArrived = async () => isSameSession() && piecesOf(offerId, await getCartLive()) >= wanted;
    begun.set(key, wanted);
    try {
      const adding = addCartItem({ merchant_product_id: offerId, quantity });
      await adding.catch((error) => arrivedAnyway(error, hasArrived, isAdditionUnclear));
    } catch (error) {
      removal.giveUp();
      if (isAdditionUnclear(error)) return UNCLEAR;
      begun.delete(key);
      // If the user has left the shop meanwhile, the old item went out of the cart all the same.
      return isSameSession() ? errorMessage(error) : UNCLEAR;
    }
  }
  try {
    await removal.send();
  } catch {
    return UNCLEAR;
  }
  begun.delete(key);
  // Adding one item and removing the other have each raised the version by one.
  last.shownFrom = version + 2;
}

export function useNearerMerchant() {
  const queries = useQueryClient();
  const { busy, run } = useKeptAction(accountKey('nearer merchant'));
  const noteAddition = useNoteAddition();
  const [problem, setProblem] = useState<string>();

  const switchTo = (alternative: NearerAlternative, name: string) =>
    run('switch', async () => {
      setProblem(undefined);
      const failure = await cartWork(queries)
        .add(() => change(queries, alternative), {
          action: 'switch',
          isIn: (failure) => failure === undefined,
          holdsIt: (now) => piecesOf(alternative.current_merchant_product_id, now) === 0,
          offerId: alternative.alternative_merchant_product_id,
        })
        // The session ended before anything was sent: the cart is as it was.
        .catch((error) => (error instanceof SessionChangedError ? undefined : errorMessage(error)));
      setProblem(failure);
      noteAddition(`${name} from the nearer merchant`, failure);
    });

  return { busy, problem, switchTo };
}

export type NearerMerchant = ReturnType<typeof useNearerMerchant>;
