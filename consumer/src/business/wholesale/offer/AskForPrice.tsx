/*
 * Adds the button that asks for a price on the open offer. The request goes through the same
 * useAskPrices as that of a whole list, here with a single line.
 */
import { AnswerAlert, Button } from '@marevo/ui';
import type { Dispatch } from 'react';
import type { BusinessOfferDetail } from '../../../records/business/wholesale';
import { useAskPrices } from '../useAskPrices';
import type { WholesaleEvent } from '../wholesaleState';
import type { OfferPrice } from './useOfferPrice';

interface AskForPriceProps {
  detail: BusinessOfferDetail;
  price: OfferPrice;
  dispatch: Dispatch<WholesaleEvent>;
}

/** Asks the wholesaler for a better price for this quantity. */
export function AskForPrice({ detail, price, dispatch }: AskForPriceProps) {
  const { wholesale_offer_id } = detail.offer;
  const { busy, problem, ask } = useAskPrices(`offer ${wholesale_offer_id}`, dispatch);
  // The quantity sent is that of the quote, so the button waits until the field and the quote
  // agree.
  return (
    <>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <Button
        block
        loading={busy}
        disabled={price.isReading || !price.isPriced}
        onPress={() => void ask([{ wholesale_offer_id, quantity: detail.quote.quantity }])}
      >
        Ask for a price
      </Button>
    </>
  );
}
