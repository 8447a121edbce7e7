import { useState } from 'react';
import { isAssistedCommerce } from '../../../api/clientSession';
import type { Deal } from '../useDeal';

/** How the buyer wants to pay. It is kept while the panel is closed, but must then be reviewed again. */
export function useDealPaymentChoice({ offer, record, ready }: Deal) {
  const assisted = isAssistedCommerce();
  const [method, setMethod] = useState('');
  const [number, setNumber] = useState('');
  const [reviewed, setReviewed] = useState<string>();
  const methods = offer.payInApp?.methods ?? [];
  const isMobileMoney = method !== '' && method !== 'CARD';
  // Exactly what the buyer agrees to. If any of it changes, the buyer is asked anew.
  const review = JSON.stringify([record.version, offer.agreedPrice, offer.currency, method, number]);
  return {
    methods,
    method,
    choose: (wanted: string) => {
      setMethod(wanted);
      setReviewed(undefined);
    },
    /** An agent has the customer pay, whose number the server knows. */
    asksCustomer: isMobileMoney && assisted,
    asksNumber: isMobileMoney && !assisted,
    number,
    typeNumber: (text: string) => {
      setNumber(text);
      setReviewed(undefined);
    },
    canReview: ready && methods.includes(method) && (!isMobileMoney || assisted || number.trim() !== ''),
    isReviewed: reviewed === review,
    review: () => setReviewed(review),
    forgetReview: () => setReviewed(undefined),
    way: { rail: method, msisdn: assisted ? undefined : number },
  };
}

export type PaymentChoice = ReturnType<typeof useDealPaymentChoice>;
