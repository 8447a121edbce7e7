/*
 * Holds the chosen method, mobile number and card brand, and derives from them what `pay` can be
 * given. The review itself is kept outside, in the order's `asked`, as a text that must still
 * match.
 */
import { type CardBrand, isPayingNumber } from '@marevo/ui';
import { useState } from 'react';
import type { BusinessOrder, BusinessOrderPayment } from '../../../records/business/orders';
import type { OpenOrder, WayToPay } from '../useBusinessOrder';

/** How the user wants to pay an order. If the choice or the order changes, the user must review it again. */
export function usePaymentChoice(
  { version, total }: BusinessOrder,
  { providers, cardAvailable }: BusinessOrderPayment,
  { asked, ask }: Pick<OpenOrder, 'asked' | 'ask'>,
) {
  const [wanted, setWanted] = useState<string>();
  const [number, setNumber] = useState('');
  const [brand, setBrand] = useState<CardBrand>('VISA');
  const methods = [...providers, ...(cardAvailable ? ['CARD'] : [])];
  // Checked on each draw: a method that is no longer offered counts as not chosen, but comes back
  // if it is offered again.
  const method = wanted && methods.includes(wanted) ? wanted : undefined;
  const isCard = method === 'CARD';
  const isReady = isCard || (!!method && isPayingNumber(number));
  const way: WayToPay = isCard ? { provider: 'CARD', cardBrand: brand } : { provider: method ?? '', msisdn: number };
  // Changing the card brand, for example, gives another text, so `asked` no longer matches and
  // `isReviewed` turns false without any reset.
  const review = JSON.stringify([version, total, way]);
  return {
    methods,
    method,
    choose: setWanted,
    isCard,
    brand,
    chooseBrand: setBrand,
    number,
    typeNumber: setNumber,
    way: isReady ? way : undefined,
    isReviewed: isReady && asked === review,
    review: (isAsked: boolean) => ask(isAsked ? review : undefined),
  };
}
