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
}

/** What stays on screen while there is no newer answer. The total and the order never go by it. */
export function useHeldQuote({ quote, cartKey, mode, place, isRefused }: Asked) {
  const [held, hold] = useState({ quote, cartKey, mode, place });
  if (quote && held.quote !== quote) hold({ quote, cartKey, mode, place });
  const lastQuote = quote ?? (held.cartKey === cartKey ? held.quote : undefined);
  return {
    /** The last answer for the same cart. */
    lastQuote,
    /** Whatever the cart and the way were. */
    anyQuote: quote ?? held.quote,
    /** For the options: what is refused was chosen by those of the answer before, and is changed by them. */
    heldQuote: isRefused ? (held.mode === mode ? held.quote : undefined) : lastQuote,
    /** They are those of another place, and nobody knows yet what can be had at this one. */
    areOptionsOld: !quote && !isRefused && (held.mode !== mode || held.place !== place),
  };
}
