import { addedSince, type SentForm, useRecordWork } from '@marevo/ui/writes';
import { queryOptions, useQueryClient } from '@tanstack/react-query';
import { answerAssetOffer, getAssetOffers, makeAssetOffer } from '../../api/calls/assetOffers';
import { accountKey, getCustomerScope } from '../../api/clientSession';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { AssetOffer, AssetOfferAction, AssetOfferContext, AssetOfferPage } from '../../records/assets/AssetOffer';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { DEAL_LISTS, readAfterConflict } from '../assetQueries';

const CHANGED = 'This has changed meanwhile.';

const STATE_AFTER: Record<AssetOfferAction, string> = {
  ACCEPT: 'ACCEPTED',
  COUNTER: 'COUNTERED',
  REJECT: 'REJECTED',
  WITHDRAW: 'WITHDRAWN',
};

interface OffersAsked {
  vertical: AssetVertical;
  /** Without one, the viewer's offers on all listings. */
  listingId?: string;
  offset: number;
}

export const offersQuery = ({ vertical, listingId, offset }: OffersAsked) =>
  queryOptions({
    queryKey: ['asset-offers-live', getCustomerScope(), vertical, listingId ?? null, offset],
    queryFn: () => getAssetOffers(vertical, { offset, listingId }),
  });

/** The offers, and what is sent about them: one thing at a time, and each is followed by a read. */
export function useOffers({ vertical, listingId, offset }: OffersAsked) {
  const queries = useQueryClient();
  const list = usePolledQuery(offersQuery({ vertical, listingId, offset }));
  // Only the first page shows whether a new offer has arrived: on older pages, another offer could be taken for it.
  const work = useRecordWork(accountKey(`offers ${vertical} ${listingId ?? ''}`), offset === 0 ? list : undefined);

  const make = (onListing: string, { amount, context, form, close }: NewOffer) => {
    const isAdded = addedSince(list.data?.offers, ({ offer_id }) => offer_id);
    return work.write({
      name: 'make',
      sends: amount,
      form,
      send: ({ key }) =>
        makeAssetOffer(onListing, { amount, requestId: key, context }).catch(readAfterConflict(queries, onListing)),
      read: list.readNow,
      // If the list doesn't show the offer, it can be sent again: the server knows it by its key, and takes it once.
      isDone: ({ offers }) => isAdded(offers, (one) => isOwn(one) && Number(one.amount) === Number(amount)) === true,
      isFinal: true,
      isAsSeen: (now) => contextKey(now.context) === contextKey(context),
      close,
      changedText: CHANGED,
    });
  };

  const answer = (offer: AssetOffer, { action, amount, form, close }: OfferAnswer) => {
    const known = list.data?.offers?.map(({ offer_id }) => offer_id);
    return work.write({
      name: offerAnswer(offer),
      sends: { action, amount },
      form,
      send: () => answerAssetOffer(offer, action, amount).catch(readAfterConflict(queries, offer.listing_id)),
      read: list.readNow,
      isDone: ({ offers }) =>
        find(offers, offer)?.state === STATE_AFTER[action] &&
        (action !== 'COUNTER' ||
          !!offers?.some((one) => Number(one.amount) === Number(amount) && !known?.includes(one.offer_id))),
      isFinal: true,
      onDone: () => {
        // A new deal has begun: the lists of deals are forgotten, so that nobody is shown them without it.
        if (action === 'ACCEPT') for (const queryKey of DEAL_LISTS) void queries.resetQueries({ queryKey });
      },
      isAsSeen: ({ offers }) => {
        const now = find(offers, offer);
        return now?.state === offer.state && now.amount === offer.amount && now.currency === offer.currency;
      },
      close,
      changedText: CHANGED,
    });
  };

  return { list, work, make, answer };
}

interface NewOffer {
  amount: string;
  context: AssetOfferContext;
  form: SentForm;
  /** Closes the review, so that the next offer can be made. */
  close: () => void;
}

interface OfferAnswer {
  action: AssetOfferAction;
  /** The other price of a "COUNTER". */
  amount?: string;
  form: SentForm;
  /** Closes the question about the answer. */
  close: () => void;
}

/** The name under which an answer to an offer goes out. */
export const offerAnswer = ({ offer_id }: AssetOffer) => `answer ${offer_id}`;

/** All that a buyer decides by. */
export const contextKey = (context: AssetOfferContext | null | undefined): string =>
  JSON.stringify([context?.askingPrice, context?.currency, context?.negotiable]);

const isOwn = ({ role, from_party }: AssetOffer) => role === 'BUYER' && from_party === 'BUYER';

const find = (offers: AssetOfferPage['offers'], { offer_id }: AssetOffer) =>
  offers?.find((one) => one.offer_id === offer_id);
