/*
 * Sends, cancels, accepts and declines, and reports what came of it as one message for the place
 * where the customer tapped. A new request goes through the customer's writes, which know the
 * form. The other changes go through make, which sends, checks the list if the outcome is unclear,
 * and reads the list again. Each action therefore brings its own isDone, a test of how the list
 * looks once it has worked.
 */
import { errorMessage } from '@marevo/ui';
import { addedSince, arrivedAnyway, holds, isOutcomeUnclear, useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  acceptRequestOffer,
  cancelProductRequest,
  createProductRequest,
  declineRequestOffer,
  listProductRequests,
  type NewProductRequest,
  type ProductRequest,
} from '../../api/calls/productRequests';
import { cartWork, surelyIn } from '../../cart/changes/CartWork';
import { useNoteAddition } from '../../cart/changes/missingGoods';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { CustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { productRequestsQuery } from './productRequestQueries';
import { newRequest, type RequestForm } from './requestForm';
import { isOpenOffer } from './requestWords';

interface Said {
  /** The request or offer that the message is about. Left out if it is about the form. */
  at?: string;
  tone: 'alert' | 'success';
  text: string;
}

/**
 * One cancel, accept or decline, described so that make can run it without knowing which it is.
 */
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
  const noteAddition = useNoteAddition();
  // Has the same key as the list on the screen, so both see the same cached requests.
  const requests = useQuery(productRequestsQuery);
  const { write, busy, failureOf } = useCustomerWrites({
    record: 'product requests',
    query: requests,
    failureText: 'Could not send the request.',
  });
  // Apart from answerer, so that cancelling a request and answering an offer do not share one
  // running state.
  const canceller = useOneAction();
  const answerer = useOneAction();
  const [said, setSaid] = useState<Said>();

  /** Makes a change, and reads the list again. Returns why the change failed, if it did. */
  const make = async ({ at, send, isDone, problem, onDone }: Change): Promise<string | undefined> => {
    // Asks the server directly, since the cached list may date from before the change.
    const look = async () => isDone((await listProductRequests()).requests);
    let text: string | undefined;
    setSaid(undefined);
    try {
      // A lost answer is not yet a failure: if the list shows the change, the work goes on as if
      // the answer had come. A refusal such as a 409 ends in the catch below.
      await send().catch((error) => arrivedAnyway(error, look, isOutcomeUnclear));
      onDone?.();
    } catch (error) {
      text = errorMessage(error, problem);
      setSaid({ at, tone: 'alert', text });
    }
    // Runs after failures too, because a refusal often means that the list on the screen is out of
    // date. It is awaited, so callers go on after this step.
    await queries.invalidateQueries(productRequestsQuery);
    return text;
  };

  const send = (form: CustomerForm<RequestForm>, onSent: () => void) => {
    // Built once, so that what is sent and what is later looked for in the list are the same.
    const request = newRequest(form.values);
    // Remembers which requests exist before the send. Without it, an older request for the same
    // thing could pass for the new one.
    const isAdded = addedSince(requests.data?.requests, ({ request_id }) => request_id);
    setSaid(undefined);
    void write({
      name: 'send',
      sends: request,
      form,
      send: () => createProductRequest(request),
      isDone: ({ requests: now }) => isAdded(now, (one) => isLike(one, request)),
      isFinal: true,
      // Has no at, which places the message at the form.
      onDone: () => setSaid({ tone: 'success', text: 'Your request was sent to merchants. It is not an order.' }),
      close: onSent,
    });
  };

  const cancel = (requestId: string) =>
    void canceller.run(requestId, () =>
      make({
        at: requestId,
        send: () => cancelProductRequest(requestId),
        // Also true when the request is no longer in the list at all. Other requests do not count.
        isDone: (requests) => requests.every(({ request_id, can_cancel }) => request_id !== requestId || !can_cancel),
        problem: 'Could not cancel the request.',
      }),
    );

  // The key names the verb and the offer, and RequestOffer compares against exactly this text to
  // mark its button.
  const decline = (offerId: string) =>
    void answerer.run(`decline ${offerId}`, () =>
      make({
        at: offerId,
        send: () => declineRequestOffer(offerId),
        // An offer that has vanished counts as declined, since nothing is left to answer.
        isDone: (requests) => !requests.some(({ offers }) => offers.some(isOpenOfferOf(offerId))),
        problem: 'Could not decline the offer.',
      }),
    );

  const accept = ({ offer_id: offerId, product_name: name }: ProductRequest['offers'][number]) =>
    void answerer.run(`accept ${offerId}`, async () => {
      const refusal = await make({
        at: offerId,
        send: () => cartWork(queries).add(() => acceptRequestOffer(offerId), { isIn: surelyIn }),
        // Stricter than for declining: a missing offer proves nothing here. The request must be
        // FULFILLED and still hold this offer with a status other than SUBMITTED.
        isDone: (requests) =>
          requests.some(
            ({ status, offers }) =>
              status === 'FULFILLED' && offers.some((offer) => offer.offer_id === offerId && !isOpenOffer(offer)),
          ),
        problem: 'Could not accept the offer.',
      });
      // Called after success and failure alike. An undefined refusal means that the offer was
      // accepted.
      noteAddition(name, refusal);
      // Asked after the waiting is over, so a customer who has meanwhile gone elsewhere is not
      // pulled to the cart.
      if (!refusal && isInFront()) navigation.navigate('Cart');
    });

  const problem = failureOf('send');
  // Also without at, so a failed send is told at the form. It takes precedence over said in the
  // result.
  const failure: Said | undefined = problem === undefined ? undefined : { tone: 'alert', text: problem };
  return {
    said: failure ?? said,
    send,
    sending: busy,
    cancel,
    /** The request that is being cancelled. */
    cancelling: canceller.running,
    accept,
    decline,
    /** "accept" or "decline", and the id of the offer. */
    answering: answerer.running,
  };
}

/**
 * Pairs each field of the sent request with its reader in a listed one. categoryId has null in
 * place of a reader. In the tests, name "Fan", quantity 1 and budget 90000 match a listed "Fan", 1
 * and "90000.00".
 */
const isLike = (one: ProductRequest, request: NewProductRequest) =>
  holds(one, request, {
    productName: ({ product_name }) => product_name,
    categoryId: null,
    brand: ({ brand }) => brand,
    description: ({ description }) => description,
    quantity: ({ quantity }) => quantity,
    budgetMax: ({ budget_max }) => budget_max,
  });

/**
 * Takes the id first and returns the test, so that it can be handed straight to some.
 */
const isOpenOfferOf = (offerId: string) => (offer: ProductRequest['offers'][number]) =>
  offer.offer_id === offerId && isOpenOffer(offer);

/**
 * Derived from the hook, so the components' props follow whatever it returns.
 */
export type RequestActions = ReturnType<typeof useRequestActions>;
