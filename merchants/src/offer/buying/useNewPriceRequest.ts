import { ApiError } from '@marevo/ui/client';
import { addedSince, holds, type SentForm, type ShownIn } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { createRfqs, type NewPriceRequest } from '../../api/calls/priceRequests';
import type { MerchantPriceRequest } from '../../records/PriceRequest';
import type { WholesaleOfferReview } from '../../records/WholesaleOffer';
import { useBuyer } from '../../session/useBuyer';
import { useCardWrites } from '../../session/useCardWrites';
import { priceRequestsQuery } from '../../shared/priceRequestsQuery';

const SHOWN: ShownIn<MerchantPriceRequest, NewPriceRequest> = {
  // The record has only the shop's name, which `isDone` compares.
  seller_merchant_ids: null,
  lines: ({ lines }) => lines.map(({ merchant_product_id, quantity }) => ({ merchant_product_id, quantity })),
  note: ({ note }) => note,
};

/**
 * Asks a shop for another price. After a lost answer, the list of requests tells whether it has arrived. While
 * `isOpen`, that list is read, so that an earlier request in the same words is not taken for the new one.
 */
export function useNewPriceRequest({ offer, quote, supplier }: WholesaleOfferReview, isOpen: boolean) {
  const { key } = useBuyer();
  const query = useQuery({ ...priceRequestsQuery('BUYER', key), enabled: isOpen });
  const { write, busy, failureOf, isDone } = useCardWrites({
    record: ['new price request', offer.merchant_product_id],
    query,
  });

  const send = (note: string, form: SentForm) => {
    const isAdded = addedSince(query.data?.rfqs, ({ rfq_id }) => rfq_id);
    const request = {
      seller_merchant_ids: [supplier.merchant_id],
      lines: [{ merchant_product_id: offer.merchant_product_id, quantity: quote.quantity }],
      note,
    };
    return write({
      name: 'ask',
      sends: request,
      form,
      send: async () => {
        const { created, refused } = await createRfqs({ ...request, note: note || undefined });
        if (created.length > 0) return created;
        throw new ApiError(422, refused[0]?.reason ?? 'Could not ask for a different price.');
      },
      isDone: ({ rfqs }) =>
        isAdded(rfqs, (one) => one.other_party === supplier.business_name && holds(one, request, SHOWN)),
      isFinal: true,
    });
  };
  return { send, busy, failure: failureOf('ask'), isSent: isDone('ask') };
}
