import { useState } from 'react';
import type { DeliveryQuote } from '../records/checkout/deliveryQuote';

interface Asked {
  quote?: DeliveryQuote;
  cartKey: string;
  /** The way in which the order goes. */
  mode: string;
  /** Names where it goes. */
  place: string;
  isRefused: boolean;
  isReading: boolean;
}

/** What stays on screen while there is no newer answer. The total and the order never go by it. */
export function useShownQuotes({ quote, cartKey, mode, place, isRefused, isReading }: Asked) {
  const [held, hold] = useState({ quote, cartKey, mode, place });
  if (quote && held.quote !== quote) hold({ quote, cartKey, mode, place });
  const heldIf = (fits: boolean) => (fits ? held.quote : undefined);
  const lastQuote = quote ?? heldIf(held.cartKey === cartKey);
  return {
    /** The last answer for the same cart. */
    lastQuote,
    /** Whatever the cart and the way were. */
    anyQuote: quote ?? held.quote,
    /**
     * For the options: what is refused was chosen by those of the answer before, and is changed by them. Those of another
     * cart keep their room until this one has its own.
     */
    optionsQuote: isRefused ? heldIf(held.mode === mode) : (lastQuote ?? heldIf(isReading)),
    /** They are those of another place or cart, and nobody knows yet what can be had now. */
    areOptionsOld: !quote && !isRefused && (held.cartKey !== cartKey || held.mode !== mode || held.place !== place),
  };
}
