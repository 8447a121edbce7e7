/*
 * Runs buying, messaging and reporting for one listing, one at a time, and keeps the last failure
 * for the page to show. Each of them goes through act, which clears the old failure, awaits the
 * call and turns a thrown error into text. Buying and messaging then move on to their own screens
 * if this page is still in front.
 */
import { readResult } from '@marevo/ui/client';
import { arrivedAnyway, isDefiniteRefusal, isOutcomeUnclear, useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { openUsedChat, reportUsed } from '../../api/calls/secondhand';
import { addToBasket, getUsedBasket, type UsedBasket } from '../../api/calls/usedBasket';
import { failureText } from '../../api/serverMessage';
import { usedBasketQuery } from '../../cart/browseCart/browseBasket';
import { refreshChats } from '../../chats/chatsQuery';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { READ_AHEAD_MS } from '../../shared/readAhead';

/** What a buyer does on the page of a thing, one at a time. `onRefused`: the server has refused one of them. */
export function useUsedListingActions(listingId: string, onRefused: () => void) {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { running, busy, run } = useOneAction();
  const [failure, setFailure] = useState<string>();
  const [isReported, setReported] = useState(false);

  const act = (name: 'buy' | 'chat' | 'report', action: () => Promise<void>) =>
    void run(name, async () => {
      setFailure(undefined);
      try {
        await action();
      } catch (error) {
        setFailure(failureText(error));
        // An unclear failure, such as a lost answer, does not get here: it says nothing certain
        // about the listing.
        if (isDefiniteRefusal(error)) onRefused();
      }
    });

  const buy = () =>
    act('buy', async () => {
      const isIn = ({ items }: UsedBasket) => items?.some(({ listing_id }) => listing_id === listingId) === true;
      const findBasket = async () => {
        const now = await getUsedBasket();
        return isIn(now) && now;
      };
      // A lost answer does not prove that the add failed, so the error goes along with a basket
      // read that gives the basket if the listing is in it and false if not. If this still
      // rejects, act shows the failure and nothing below runs.
      const basket = await addToBasket(listingId).catch((error) => arrivedAnyway(error, findBasket, isOutcomeUnclear));
      // An answer without the listing stays out of the cache, or the checkout would start from a
      // basket that lacks the thing just added.
      if (isIn(basket)) queries.setQueryData(usedBasketQuery.queryKey, basket);
      // The server's basket may be a moment behind. The checkout joins this read, which waits until the thing is in it.
      readResult(queries, { ...usedBasketQuery, gcTime: READ_AHEAD_MS }, isIn).catch(() => undefined);
      // The buyer may have left during the awaits, and navigating then would pull them off another
      // screen.
      if (isInFront()) navigation.navigate('UsedCheckout', { listingId });
    });

  const ask = () =>
    act('chat', async () => {
      const { thread_id: threadId } = await openUsedChat(listingId);
      refreshChats(queries);
      if (isInFront()) navigation.navigate('C2cChat', { threadId });
    });

  const report = () =>
    act('report', async () => {
      await reportUsed({ subjectType: 'LISTING', subjectId: listingId, reason: 'SUSPICIOUS' });
      setReported(true);
    });

  return { running, busy, failure, isReported, buy, ask, report };
}

export type UsedListingActions = ReturnType<typeof useUsedListingActions>;
