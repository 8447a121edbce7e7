import { useState } from 'react';
import type { DeliveryQuote } from './model/deliveryQuote';

/** The last answer for the same place and cart, as long as there is no newer one. */
export function useHeldQuote(quote: DeliveryQuote | undefined, owner: string): DeliveryQuote | undefined {
  const [held, hold] = useState({ owner, quote });
  const isNew = held.owner !== owner || (quote !== undefined && held.quote !== quote);
  if (isNew) hold({ owner, quote });
  return isNew ? quote : held.quote;
}
