/*
 * Sends one side's answers to a price request: agree, give a price, prepare the order or close the
 * request. Every answer goes through `act`, which wraps it for the shared `write` with checks
 * against the list: whether the answer has already taken effect, and whether the request is still
 * as the user saw it. Once an answer is through, the form closes, and a buyer with an order goes
 * on to it.
 */
import { serverNow } from '@marevo/ui';
import { DECIDE_AGAIN, holds, type RecordQuery, type SentForm, type ShownIn } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import {
  acceptRfq,
  type CounterOffer,
  counterRfq,
  declineRfq,
  orderFromRfq,
  quoteRfq,
  sellerAcceptRfq,
  withdrawRfq,
} from '../api/calls/priceRequests';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';
import type { MerchantPriceRequest, PriceQuote } from '../records/PriceRequest';
import { useCardWrites } from '../session/useCardWrites';
import { priceDigits } from '../shared/priceInCents';
import { linesOf, priceText, type TypedPrices } from './requestPrices';
import { type RequestSide, requestVersion } from './requestState';

export interface RequestWritesOptions {
  request: MerchantPriceRequest;
  side: RequestSide;
  /** The list that the request is from. */
  query: RecordQuery<{ rfqs: MerchantPriceRequest[] }>;
}

/**
 * One answer as `act` takes it. `isDone` looks at a single request; `act` turns it into a check of
 * the whole list.
 */
interface RequestWrite {
  name: 'agree' | 'order' | 'close' | 'price';
  sends: unknown;
  send: () => Promise<unknown>;
  /**
   * Has to recognise this very answer in the list, as it decides the outcome when the reply was
   * lost. A check that is too loose would take a colleague's answer for the user's own.
   */
  isDone: (now: MerchantPriceRequest) => boolean;
  form?: SentForm;
  /** Closes the form or question that this was sent from. */
  close?: () => void;
}

/** What the other side reads with a price. */
export interface PriceAnswer {
  prices: TypedPrices;
  /**
   * Counts for a shop's price only, where it sets valid_until; a buyer's price is sent without it.
   */
  days: number;
  message: string;
}

const DAY_MS = 86_400_000;

/**
 * Reads from a quote the parts that were sent, so that `holds` can compare the two.
 */
const SHOWN: ShownIn<PriceQuote, CounterOffer> = {
  expected_quote_id: null,
  // Leaves out names, photos and units, which a quote's lines carry but an answer does not.
  lines: ({ lines }) =>
    lines.map(({ merchant_product_id, quantity, unit_price }) => ({ merchant_product_id, quantity, unit_price })),
  terms: ({ terms }) => terms,
};

/** The answers of one side to a request. Each names the price that its user saw. */
export function useRequestWrites({ request, side, query }: RequestWritesOptions) {
  const { rfq_id: id } = request;
  // The latest quote at this render, or null when nobody has given a price. The answers below keep
  // this value, so a quote that arrives later cannot slip in under the user's decision.
  const seenQuote = request.quotes.at(-1)?.quote_id ?? null;
  const isBuyer = side === 'BUYER';
  const navigation = useNavigation<WholesaleNavigation>();
  const { write, ...work } = useCardWrites({ record: ['rfq', id], query, alsoChanges: ['my-pos'] });

  const seeOrder = (orderId: string) => navigation.push('PurchaseOrder', { id: orderId, side: 'BUYER' });

  const act = ({ isDone, close, ...action }: RequestWrite) => {
    // After a lost answer, the list tells which order was prepared.
    let now: MerchantPriceRequest | undefined;
    // Remembers the request as last found, for `close` below. It becomes undefined when the
    // request has left the list, and then neither check can hold.
    const find = (rfqs: MerchantPriceRequest[]) => {
      now = rfqs.find(({ rfq_id }) => rfq_id === id);
      return now;
    };
    return write({
      ...action,
      isDone: ({ rfqs }) => {
        const found = find(rfqs);
        return !!found && isDone(found);
      },
      // Compares status and latest quote with those on the user's screen. A move from 'OPEN none'
      // to 'COUNTERED q1' means that the user has to decide again.
      isAsSeen: ({ rfqs }) => {
        const found = find(rfqs);
        return !!found && requestVersion(found) === requestVersion(request);
      },
      changedText: DECIDE_AGAIN,
      isFinal: true,
      close: (answer) => {
        close?.();
        // The reply comes first; the list fills in when the reply names no order or was lost.
        const orderId = orderIn(answer) ?? now?.purchase_order_id;
        // Goes to the order only while this screen is in front, so that a late answer does not
        // pull a buyer away from another screen.
        if (isBuyer && orderId && navigation.isFocused()) seeOrder(orderId);
      },
    });
  };

  // Sends every line, also those that the user left alone: priceText then gives the latest price.
  // The quantities are those of the latest quote.
  const sendPrice = (form: SentForm & { values: PriceAnswer }, close: () => void) => {
    const { prices, days, message } = form.values;
    const lines = linesOf(request).map((line) => ({
      merchant_product_id: line.merchant_product_id,
      quantity: line.quantity,
      unit_price: priceDigits(priceText(line, prices)),
    }));
    const answer = { expected_quote_id: seenQuote, lines, terms: message.trim() || undefined };
    return act({
      name: 'price',
      sends: [answer, days],
      form,
      close,
      // The expiry is counted from serverNow() and not from the device's clock, the same clock
      // that isExpired reads.
      send: () =>
        isBuyer
          ? counterRfq(id, answer)
          : quoteRfq(id, { ...answer, valid_until: new Date(serverNow() + days * DAY_MS).toISOString() }),
      // The quote must be newer than the one seen and from the user's side. That alone could be a
      // colleague's, so lines and terms have to match as well.
      isDone: ({ quotes }) => {
        const latest = quotes.at(-1);
        const isOwn = latest?.quote_id !== seenQuote && latest?.by === (isBuyer ? 'BUYER' : 'SUPPLIER');
        // Compares the trimmed message itself, whereas the answer sent turns a blank one into
        // undefined.
        return isOwn && holds(latest, { ...answer, terms: message.trim() }, SHOWN);
      },
    });
  };

  return {
    ...work,
    seeOrder,
    sendPrice,
    agree: () =>
      act({
        name: 'agree',
        sends: seenQuote,
        send: () => (isBuyer ? acceptRfq : sellerAcceptRfq)(id, seenQuote),
        // The status alone is not enough, since an agreement on another quote would also read
        // ACCEPTED.
        isDone: ({ status, quotes }) => status === 'ACCEPTED' && quotes.at(-1)?.quote_id === seenQuote,
      }),
    prepareOrder: () =>
      act({
        name: 'order',
        sends: 'order',
        send: () => orderFromRfq(id),
        // Any order on the request counts, whoever of the business prepared it, so a second one is
        // not asked for.
        isDone: (now) => !!now.purchase_order_id,
      }),
    close: () =>
      act({
        name: 'close',
        sends: 'close',
        send: () => (isBuyer ? withdrawRfq : declineRfq)(id, seenQuote),
        // Each side closes with its own status, so a request that the other side closed does not
        // count as this answer done.
        isDone: ({ status }) => status === (isBuyer ? 'WITHDRAWN' : 'DECLINED'),
      }),
  };
}

/** The order that an answer to the buyer names, if it names one. */
const orderIn = (answer: unknown) => (answer as { purchase_order_id?: string | null } | undefined)?.purchase_order_id;
