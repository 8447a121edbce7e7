import { useState } from 'react';
import type { DeliveryQuote } from '../records/checkout/deliveryQuote';

interface Asked {
  quote?: DeliveryQuote;
  cartKey: string;
  /** The way in which the order goes. */
  mode: string;
  /** Names the place to which the order goes. */
  place: string;
  isRefused: boolean;
  isReading: boolean;
}

/**
 * The prices and options that stay on screen while there is no newer answer. The total and the order never go by them.
 */
export function useShownQuotes({ quote, cartKey, mode, place, isRefused, isReading }: Asked) {
  const [held, hold] = useState({ quote, cartKey, mode, place });
  if (quote && held.quote !== quote) hold({ quote, cartKey, mode, place });
  const heldIf = (fits: boolean) => (fits ? held.quote : undefined);
  const lastQuote = quote ?? heldIf(held.cartKey === cartKey);
  return {
    /** The last answer for the same cart. */
    lastQuote,
    /** The last answer for any cart and any way to get the order. */
    anyQuote: quote ?? held.quote,
    /**
     * What the delivery options are drawn from. After a refusal, the answer before: the refused option was chosen from
     * it, and can be changed there. While a new cart has no answer, the options of the last one hold their room.
     */
    optionsQuote: isRefused ? heldIf(held.mode === mode) : (lastQuote ?? heldIf(isReading)),
    /** The options are those of another place or cart, and nobody knows yet what can be had now. */
    areOptionsOld: !quote && !isRefused && (held.cartKey !== cartKey || held.mode !== mode || held.place !== place),
  };
}
