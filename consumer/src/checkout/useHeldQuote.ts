import { useState } from 'react';
import type { DeliveryQuote } from '../records/checkout/deliveryQuote';

interface Asked {
  quote?: DeliveryQuote;
  /** Names the place and the cart. */
  owner: string;
  isRefused: boolean;
}

/** The last answer for the same place and cart, as long as there is no newer one. */
export function useHeldQuote({ quote, owner, isRefused }: Asked): DeliveryQuote | undefined {
  const [held, hold] = useState({ owner, quote });
  if (quote && held.quote !== quote) hold({ owner, quote });
  // What can't be had at a new place was chosen at the last one, and is changed by the options from there.
  return quote ?? (held.owner === owner || isRefused ? held.quote : undefined);
}
