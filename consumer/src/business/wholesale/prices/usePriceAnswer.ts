/*
 * Turns an answer to a price request into a write, bound to the quote on screen. It gives the
 * shared write hook the call to send and the tests that compare freshly read requests with this
 * answer. The hook's other results pass through unchanged.
 */
import { DECIDE_AGAIN, type SentForm } from '@marevo/ui/writes';
import { changeBusinessPrice } from '../../../api/calls/businessWholesale';
import type { BusinessPriceRequest } from '../../../records/business/wholesale';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { useBusinessWrites } from '../../page/useBusinessWrites';
import { type PriceAnswer, showsAnswer, type TypedPrices } from './priceRequestRules';
import type { usePriceRequests } from './usePriceRequests';

interface Answered {
  request: BusinessPriceRequest;
  query: ReturnType<typeof usePriceRequests>;
}

interface NewAnswer {
  action: PriceAnswer['action'];
  prices?: TypedPrices;
  form?: SentForm;
  close: () => void;
}

/** Answers the latest price of a request, or takes the request back. */
export function usePriceAnswer({ request, query }: Answered) {
  const { businessId } = useOpenBusiness();
  const { rfq_id: requestId, status, quotes } = request;
  const { write, ...work } = useBusinessWrites({ record: `price request ${requestId}`, query });
  const latest = quotes.at(-1);
  const quoteId = latest?.quote_id ?? null;

  const answer = ({ action, prices, form, close }: NewAnswer) => {
    // Quantities come from the quote; only the price is the user's. Undefined when there is no
    // quote.
    const lines = latest?.lines.map(({ merchant_product_id, quantity }) => ({
      merchant_product_id,
      quantity,
      unit_price: prices?.[merchant_product_id] ?? '',
    }));
    return write({
      name: action,
      sends: lines,
      form,
      close,
      // Names the quote that the user saw, or null if there was none. Spreading `false` adds
      // nothing, so lines are sent for a counter price only.
      send: () =>
        changeBusinessPrice(
          businessId,
          { requestId, action },
          { expected_quote_id: quoteId, ...(action === 'counter' && { lines }) },
        ),
      isDone: ({ rfqs }) =>
        rfqs.some((one) => one.rfq_id === requestId && showsAnswer(one, { action, quoteId, prices })),
      // True while both the status and the latest quote id are what this render showed. A request
      // that is gone gives false.
      isAsSeen: ({ rfqs }) => {
        const now = rfqs.find(({ rfq_id }) => rfq_id === requestId);
        return now?.status === status && (now.quotes.at(-1)?.quote_id ?? null) === quoteId;
      },
      isFinal: true,
      changedText: action === 'counter' ? undefined : DECIDE_AGAIN,
    });
  };
  return { ...work, answer };
}
