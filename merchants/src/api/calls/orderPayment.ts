/*
 * Pays for a wholesale purchase order by mobile money or by card. Both ways post to the same
 * `/pay` address and differ only in the body; `checkPurchaseOrderPayment` can follow for an
 * order's payment status.
 */
import { cardPaymentBody } from '@marevo/ui';
import { path } from '@marevo/ui/client';
import { harmless, withRecord } from '@marevo/ui/writes';
import type { CardPayment, MobilePayment, PaymentAnswer, WholesalePaymentMethods } from '../../records/OrderPayment';
import { getLive, post } from '../call';

export const wholesalePaymentMethods = () =>
  getLive<WholesalePaymentMethods>('/merchants/wholesale/payment-methods/available');

export const payPurchaseOrder = async (
  id: string,
  { msisdn, provider, expected_total, expected_version }: MobilePayment,
) =>
  withRecord(
    post<PaymentAnswer>(path`/merchants/wholesale/purchase-orders/${id}/pay`, {
      msisdn,
      provider,
      expected_total,
      expected_version,
    }),
  );

/**
 * `cardBrand` itself isn't sent, only what `cardPaymentBody` makes of it. The other fields are
 * spread last and win over equal names.
 */
export const payPurchaseOrderByCard = async (id: string, { cardBrand, ...seen }: CardPayment) =>
  withRecord(
    post<PaymentAnswer>(path`/merchants/wholesale/purchase-orders/${id}/pay`, {
      ...cardPaymentBody(cardBrand),
      ...seen,
    }),
  );

/** Lets the server ask the provider once more. */
export const checkPurchaseOrderPayment = async (id: string) =>
  harmless(post(path`/merchants/wholesale/purchase-orders/${id}/payment-status`));
