import { useNetworkStatus } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { useOneAction } from '@marevo/ui/writes';
import { useIsFocused } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useReducer, useState } from 'react';
import { getMeLive } from '../api/calls/business';
import { getOfferReview } from '../api/calls/offers';
import { sessionRevision } from '../api/clientSession';
import type { MerchantMe } from '../records/MerchantMe';
import type { WholesaleOfferReview } from '../records/WholesaleOffer';
import { type MerchantSession, useAuth } from '../session/MerchantAuthContext';
import { changeOffer } from './offerState';
import { offerQuantities } from './quantity/offerQuantities';

const CHECK_BUYER_MS = 60_000;

/** The offer at the chosen quantity, and whether this buyer may order it. */
export function useOffer(offerId: string) {
  const { session, assistedDiscovery } = useAuth();
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const queries = useQueryClient();
  const [state, change] = useReducer(changeOffer, {});
  const action = useOneAction();

  const key = [session?.merchantId, sessionRevision()] as const;
  const isConnected = online && session !== null;
  const enabled = isConnected && isInFront;
  const { quantity } = state;
  const reviewKey = ['wholesale-offer', ...key, offerId, quantity];
  const answer = useQuery({ queryKey: reviewKey, queryFn: () => getOfferReview(offerId, quantity), enabled });
  const buyer = useQuery({
    queryKey: ['wholesale-offer-permissions', ...key],
    queryFn: getMeLive,
    enabled,
    refetchInterval: CHECK_BUYER_MS,
  });

  // The earlier quantity stays on screen until the new one is priced, and if the shop refuses the new one.
  const [last, setLast] = useState<WholesaleOfferReview>();
  if (answer.data && answer.data !== last) setLast(answer.data);
  const review = answer.data ?? last;

  const isAnswered = enabled && answer.isSuccess && !answer.isFetching;
  const isCurrent = isAnswered && (quantity === undefined || quantity === answer.data.quote.quantity);
  // Quick taps go on from the quantity whose price is on its way.
  const unpriced = enabled && answer.isFetching ? quantity : undefined;
  const quantities = review && offerQuantities(review, unpriced);
  const busy = !isCurrent || action.busy;
  // An agent looks and prices; only the business's own buyers put goods into its cart here.
  const mayBuy = !assistedDiscovery && isAllowed(buyer.data, session);
  return {
    isConnected,
    session,
    key,
    state,
    change,
    answer,
    buyer,
    action,
    isCurrent,
    busy,
    /** Stays true if the server priced another quantity than the chosen one, so that the buyer can choose again. */
    mayChoose: (isAnswered || unpriced !== undefined) && !action.busy,
    mayBuy,
    /** The buyer may order, save or ask about the quantity on screen now. */
    mayAct: mayBuy && buyer.isSuccess && !busy && state.typed === undefined && !quantities?.problem && !state.saved,
    /** Shows the shop's new terms. */
    replaceReview: (fresh: WholesaleOfferReview) => queries.setQueryData(reviewKey, fresh),
    shown: review && quantities && { review, quantities, unit: tradeUnitText(review.offer.trade_unit, 'stock item') },
  };
}

const isAllowed = (me: MerchantMe | undefined, session: MerchantSession | null) =>
  me !== undefined &&
  me.merchantId === session?.merchantId &&
  me.permissions.includes('purchasing.place') &&
  me.capabilities.features.includes('procurement.place');

type Offer = ReturnType<typeof useOffer>;

/**
 * What the parts of the page get, once the offer is known. `offer`: the state of the page, and what the buyer may do.
 * `review`: the server's answer for the chosen quantity, with the record of the offer in `review.offer`.
 */
export type OfferPartProps = { offer: Omit<Offer, 'shown'> } & NonNullable<Offer['shown']>;
