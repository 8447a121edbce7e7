import { ApiError } from '@marevo/ui/client';
import { useQuery } from '@tanstack/react-query';
import { createRfqs } from '../../api/calls/priceRequests';
import type { MerchantPriceRequest } from '../../records/PriceRequest';
import type { WholesaleOfferReview } from '../../records/WholesaleOffer';
import { useBuyer } from '../../session/useBuyer';
import { useCardWrites } from '../../session/useCardWrites';
import { priceRequestsQuery } from '../../shared/priceRequestsQuery';

/**
 * Asks a shop for another price. After a lost answer the list of requests tells whether it has arrived: `isOpen` reads it,
 * so that an earlier request in the same words is known.
 */
export function useNewPriceRequest({ offer, quote, supplier }: WholesaleOfferReview, isOpen: boolean) {
  const { key } = useBuyer();
  const query = useQuery({ ...priceRequestsQuery('BUYER', key), enabled: isOpen });
  const { write, failureOf } = useCardWrites({ record: ['new price request', offer.merchant_product_id], query });

  const send = (note: string) => {
    const line = { merchant_product_id: offer.merchant_product_id, quantity: quote.quantity };
    const known = query.data?.rfqs.map(({ rfq_id }) => rfq_id);
    const isIt = (one: MerchantPriceRequest) =>
      one.other_party === supplier.business_name &&
      (one.note ?? '') === note &&
      one.lines.some(
        ({ merchant_product_id, quantity }) =>
          merchant_product_id === line.merchant_product_id && quantity === line.quantity,
      );
    return write({
      name: 'ask',
      sends: [supplier.merchant_id, line, note],
      send: async () => {
        const { created, refused } = await createRfqs({
          seller_merchant_ids: [supplier.merchant_id],
          lines: [line],
          note: note || undefined,
        });
        if (created.length > 0) return created;
        throw new ApiError(422, refused[0]?.reason ?? 'Could not ask for a different price.');
      },
      isDone: ({ rfqs }) => known && rfqs.some((one) => !known.includes(one.rfq_id) && isIt(one)),
      isFinal: true,
    });
  };
  return { send, failure: failureOf('ask') };
}
