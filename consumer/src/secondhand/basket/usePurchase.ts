import { readResult } from '@marevo/ui/client';
import { arrivedAnyway, isOutcomeUnclear, longRequestKey } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { getUsedBasket, removeFromBasket } from '../../api/calls/usedBasket';
import { captureSessionGuard } from '../../api/clientSession';
import { failureText } from '../../api/serverMessage';
import { usedBasketQuery } from '../../cart/browseCart/browseBasket';
import { type Purchase, useUsedPurchaseWork } from '../../cart/placed/UsedPurchaseWork';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { orderDetailQuery } from '../../orders/detail/orderDetailQuery';
import { refreshAfterPurchase } from '../../orders/refreshAfterOrder';
import { READ_AHEAD_MS } from '../../shared/readAhead';
import type { UsedCheckout } from './useUsedCheckout';

/** Buys what the checkout shows, and changes the basket. */
export function usePurchase({ online, offer, lines, basket }: UsedCheckout) {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const [isSameSession] = useState(captureSessionGuard);
  const [removalFailure, setRemovalFailure] = useState<string>();
  const { work, running, held, failure, isUnclear } = useUsedPurchaseWork();
  const { work: orders } = useOrderWork();
  const isFree = running === undefined && held === undefined;

  const isSending = held !== undefined && running === 'pay' && failure === undefined;
  const isHere = lines.some(({ listing_id }) => held?.request.listingIds.includes(listing_id));

  const show = async (orderId: string) => {
    await orders.restore();
    refreshAfterPurchase(queries);
    const opens = isInFront();
    orders.follow({ orderId, isFromBasket: !opens });
    if (!opens) return;
    // The page of the order joins this read, which waits until the server shows the order.
    readResult(queries, { ...orderDetailQuery(orderId), gcTime: READ_AHEAD_MS }).catch(() => undefined);
    navigation.replace('OrderDetail', { orderId });
  };

  /** Opens the order of a purchase that got no answer. If there is none, it calls `goOn`. */
  const find = async (goOn?: () => void) => {
    const orderId = await work.findOrder(isSameSession);
    if (orderId === 'none') goOn?.();
    else if (orderId) await show(orderId);
  };
  const look = (goOn?: () => void) => void work.run('look', () => find(goOn));

  const send = (purchase: Purchase) =>
    void work.run('pay', async () => {
      const orderId = await work.send(purchase, isSameSession);
      if (orderId) await show(orderId);
      else if (purchase !== held) await find();
    });

  const lookAgain = useEffectEvent(look);
  // Looks when the page opens, and whenever the connection is back.
  useEffect(() => {
    if (online) lookAgain();
  }, [online]);

  const pay = () => {
    if (!offer) return;
    const { quote, ...request } = offer;
    send({
      request: {
        ...request,
        expectedTotal: String(quote.total),
        routeFingerprint: quote.routeFingerprint,
        clientRequestId: `${longRequestKey()}-attempt`,
      },
      titles: lines.flatMap(({ title }) => title ?? []),
    });
  };

  const remove = (listingId: string) =>
    void work.run(listingId, async () => {
      setRemovalFailure(undefined);
      const isGone = async () => !(await getUsedBasket()).items?.some(({ listing_id }) => listing_id === listingId);
      try {
        await removeFromBasket(listingId).catch((error) => arrivedAnyway(error, isGone, isOutcomeUnclear));
      } catch (error) {
        setRemovalFailure(failureText(error));
      }
      await queries.invalidateQueries({ queryKey: usedBasketQuery.queryKey });
    });

  return {
    running,
    /** The titles of other things that are still being bought. Until that is over, nothing here can be bought. */
    sendsOthers: isSending && !isHere ? held.titles.join(', ') : undefined,
    /** The basket and the choices can be changed. */
    isFree,
    removalFailure,
    remove,
    /** Absent as long as nothing can be bought. */
    pay: offer && isFree ? pay : undefined,
    /** A purchase that failed. If it `isUnclear`, there may be an order all the same. */
    unclear: held && failure ? { ...held, failure, isUnclear } : undefined,
    retry: held && isSameSession() ? () => send(held) : undefined,
    openOrders: () => navigation.navigate('Orders'),
    reviewAgain: () =>
      look(() => {
        void work.letGo();
        // All prices follow from the basket.
        void basket.refetch();
      }),
  };
}

export type UsedPurchase = ReturnType<typeof usePurchase>;
