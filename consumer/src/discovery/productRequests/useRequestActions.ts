import { errorMessage } from '@marevo/ui';
import { arrivedAnyway, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  acceptRequestOffer,
  cancelProductRequest,
  createProductRequest,
  declineRequestOffer,
  listProductRequests,
  type ProductRequest,
} from '../../api/calls/productRequests';
import { cartQuery } from '../../cart/cartQuery';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { productRequestsQuery } from './productRequestQueries';
import { newRequest, type RequestForm } from './requestForm';
import { isOpenOffer } from './requestWords';

interface Said {
  /** The request or offer that it is about; none: the form. */
  at?: string;
  tone: 'alert' | 'success';
  text: string;
}

interface Change {
  at?: string;
  send: () => Promise<unknown>;
  /** Whether the list shows that it was done, for when the answer was lost. */
  isDone: (requests: readonly ProductRequest[]) => boolean;
  /** Said when the error has no words of its own. */
  problem: string;
  onDone?: () => void;
}

/** What the customer does with requests and offers. One of each kind runs at a time. */
export function useRequestActions() {
  const queries = useQueryClient();
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsInFront();
  const sender = useOneAction();
  const canceller = useOneAction();
  const answerer = useOneAction();
  const [said, setSaid] = useState<Said>();

  /** Answers whether the change was made. The list is then up to date. */
  const make = async ({ at, send, isDone, problem, onDone }: Change): Promise<boolean> => {
    const look = async () => isDone((await listProductRequests()).requests);
    let isMade = true;
    setSaid(undefined);
    try {
      await send().catch((error) => arrivedAnyway(error, look, isOutcomeOpen));
      onDone?.();
    } catch (error) {
      isMade = false;
      setSaid({ at, tone: 'alert', text: errorMessage(error, problem) });
    }
    await queries.invalidateQueries(productRequestsQuery);
    return isMade;
  };

  const send = (form: RequestForm, onSent: () => void) =>
    void sender.run('send', () => {
      const request = newRequest(form);
      const known = queries.getQueryData(productRequestsQuery.queryKey)?.requests.map(({ request_id }) => request_id);
      return make({
        send: () => createProductRequest(request),
        isDone: (requests) =>
          requests.some(
            ({ request_id, product_name }) =>
              product_name === request.productName && known?.includes(request_id) === false,
          ),
        problem: 'Could not send the request.',
        onDone: () => {
          setSaid({ tone: 'success', text: 'Your request was sent to merchants. It is not an order.' });
          onSent();
        },
      });
    });

  const cancel = (requestId: string) =>
    void canceller.run(requestId, () =>
      make({
        at: requestId,
        send: () => cancelProductRequest(requestId),
        isDone: (requests) => requests.every(({ request_id, can_cancel }) => request_id !== requestId || !can_cancel),
        problem: 'Could not cancel the request.',
      }),
    );

  const decline = (offerId: string) =>
    void answerer.run(`decline ${offerId}`, () =>
      make({
        at: offerId,
        send: () => declineRequestOffer(offerId),
        isDone: (requests) => !requests.some(({ offers }) => offers.some(isOpenOfferOf(offerId))),
        problem: 'Could not decline the offer.',
      }),
    );

  const accept = (offerId: string) =>
    void answerer.run(`accept ${offerId}`, async () => {
      const isAccepted = await make({
        at: offerId,
        send: () => acceptRequestOffer(offerId),
        isDone: (requests) =>
          requests.some(
            ({ status, offers }) =>
              status === 'FULFILLED' && offers.some((offer) => offer.offer_id === offerId && !isOpenOffer(offer)),
          ),
        problem: 'Could not accept the offer.',
      });
      if (!isAccepted) return;
      void queries.invalidateQueries({ queryKey: cartQuery.queryKey });
      if (isInFront()) navigation.navigate('Cart');
    });

  return {
    said,
    send,
    sending: sender.busy,
    cancel,
    /** The request that is being cancelled. */
    cancelling: canceller.running,
    accept,
    decline,
    /** "accept" or "decline", and the id of the offer. */
    answering: answerer.running,
  };
}

const isOpenOfferOf = (offerId: string) => (offer: ProductRequest['offers'][number]) =>
  offer.offer_id === offerId && isOpenOffer(offer);

export type RequestActions = ReturnType<typeof useRequestActions>;
