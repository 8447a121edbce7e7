/*
 * Adds the payer's choices to the general order payment: the method, another phone number and
 * whether a waiting payment is being changed. The ways to pay come from the summary's networks and
 * a separate query for card brands. Paying tests the choice again on a fresh summary through the
 * callbacks given to payment.pay.
 */
import { type CardBrand, isCardBrand } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getCardBrands } from '../../api/calls/paymentMethods';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { foodMoney } from '../foodMoney';
import { isPaymentPending as isWaiting } from '../orderPaymentStates';
import { useOrderPayment } from '../useOrderPayment';
import { foodPaymentMethods } from './foodPaymentMethods';
import { ORDER_CARD_TEXTS } from './orderCardTexts';

/**
 * Used by both useQuery and fetchQuery, so a reading made while paying also updates the list on
 * screen. The key has no order id: the brands are the same for each order.
 */
const cardBrandsQuery = { queryKey: ['food-payment-card-brands'], queryFn: getCardBrands, retry: false };

/** What the payment card shows, and what its payer has chosen. */
export function useFoodPayment(orderId: string, startsChanging = false) {
  const queries = useQueryClient();
  const assisted = useOptionalAuth()?.assisted === true;
  const payment = useOrderPayment(orderId, { texts: ORDER_CARD_TEXTS, isWaiting });
  const { summary, online, locked, isUnclear } = payment;
  const brands = useQuery({ ...cardBrandsQuery, enabled: online });
  const [method, choose] = useState<string>();
  const [isChanging, setChanging] = useState(startsChanging);
  const [otherNumber, setOtherNumber] = useState('');

  // Cards are offered only once the brands were read, and never to an assisted customer.
  const methods = foodPaymentMethods(summary, assisted || !brands.isSuccess ? [] : brands.data);
  /** Beside a payment that waits, another one may begin only after "Change how I pay". */
  const takesPayment = (fresh: OrderPaymentSummary) =>
    !fresh.paid && (fresh.can_pay || (isChanging && isWaiting(fresh) && fresh.can_change_method));

  /**
   * A card brand may have gone since it was chosen, so the brands are read again. The fresh summary names the networks.
   */
  const isOffered = async (fresh: OrderPaymentSummary) => {
    const offersCards = !assisted && isCardBrand(method ?? '');
    // If the brands can't be read, a chosen card counts as not offered, while a mobile network is
    // still judged by the fresh summary.
    const offered = offersCards ? await queries.fetchQuery(cardBrandsQuery).catch((): CardBrand[] => []) : [];
    return foodPaymentMethods(fresh, offered).includes(method ?? '');
  };

  const pay = async () => {
    if (!summary || !method) return;
    const msisdn = assisted ? '' : otherNumber.trim();
    // amount is the sum on screen at the tap.
    await payment.pay({
      amount: summary.amount_due,
      mayPay: takesPayment,
      isOffered,
      by: isCardBrand(method) ? { card: method } : { provider: method, ...(msisdn && { msisdn }) },
      onStart: () => setChanging(false),
    });
  };

  const check = async () => {
    // Not awaited: a slow list of brands must not hold up the payment check.
    void brands.refetch();
    await payment.check();
  };

  // The spread comes first so that pay and check below replace those of useOrderPayment.
  return {
    ...payment,
    assisted,
    cardsUnknown: brands.isError,
    takesPayment: summary !== undefined && takesPayment(summary),
    canPay:
      !locked &&
      !isUnclear &&
      method !== undefined &&
      methods.includes(method) &&
      (foodMoney(summary?.amount_due) ?? 0) > 0,
    methods,
    method,
    choose,
    isChanging,
    setChanging,
    otherNumber,
    setOtherNumber,
    pay,
    check,
  };
}

export type FoodPaymentState = ReturnType<typeof useFoodPayment>;
