import { buyingQuantityProblem, type QuantityLimits } from '@marevo/ui/trade';
import { useState } from 'react';
import { wholesaleDetail } from '../../../api/calls/businessWholesale';
import type { BusinessOfferDetail } from '../../../records/business/wholesale';
import { useBusinessQuery } from '../../page/useBusinessQuery';
import type { OpenOffer } from '../wholesaleState';

export const quantityLimits = ({ offer, availability }: BusinessOfferDetail): QuantityLimits => ({
  minimum: offer.minimum_valid_quantity,
  multiple: offer.order_multiple,
  stock: availability.available_trade_units,
});

/** An offer with its price for one quantity. While another quantity is priced, or can't be, the last price stays. */
export function useOfferPrice({ offerId, quantity }: OpenOffer) {
  const [asked, setAsked] = useState(quantity);
  const [typed, setTyped] = useState<string>();
  const query = useBusinessQuery({
    name: ['wholesale-offer', offerId, asked ?? 'smallest'],
    read: (businessId) => wholesaleDetail(businessId, offerId, asked),
  });
  const [shown, setShown] = useState(query.data);
  if (query.data && query.data !== shown) setShown(query.data);

  const text = typed ?? String(query.data?.quote.quantity ?? asked ?? '');
  const problem = shown && buyingQuantityProblem(text, quantityLimits(shown));
  const check = (wanted: number) => {
    setTyped(undefined);
    if (wanted === asked) void query.refetch();
    else setAsked(wanted);
  };
  return {
    detail: shown,
    error: query.isFetching ? undefined : query.error,
    isReading: query.isFetching,
    readAgain: () => void query.refetch(),
    text,
    type: setTyped,
    /** Why the typed quantity can't be bought. */
    problem,
    /** Whether the price on screen is for the quantity in the field. */
    isPriced: !problem && query.data !== undefined && text === String(query.data.quote.quantity),
    check,
  };
}

export type OfferPrice = ReturnType<typeof useOfferPrice>;
