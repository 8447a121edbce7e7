import { errorMessage, isCardBrand, isPayingNumber, openCardCheckout, otherNetworkHint } from '@marevo/ui';
import { readResult } from '@marevo/ui/client';
import { paymentWork, useIsMounted } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState, useSyncExternalStore } from 'react';
import {
  checkPurchaseOrderPayment,
  payPurchaseOrder,
  payPurchaseOrderByCard,
  wholesalePaymentMethods,
} from '../../api/calls/orderPayment';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useMyPermissions } from '../../session/capabilities';
import { useAuth } from '../../session/MerchantAuthContext';
import { useBuyer } from '../../session/useBuyer';
import { useSessionCheck } from '../../session/useSessionCheck';
import type { SeenOrder } from '../readOrder';
import { useOrderArrival } from '../useOrderArrival';
import type { BuyerActionsProps } from './BuyerActions';
import { isPaymentUnderWay, type PaymentMethod, waysToPay } from './orderPayment';
import { useMayBePaying } from './useMayBePaying';

const textOf = (error: unknown) => errorMessage(error, 'Something went wrong');

/**
 * Pays an order, once. From the moment a payment goes out until the server was asked about it, no other can begin; that
 * holds for as long as the app runs, also on a screen that is opened anew.
 */
export function useBuyerPayment({ order, onRefresh, disabled }: BuyerActionsProps) {
  const { purchase_order_id: id, version, total, lifecycle, payment_review } = order;
  const { assistedDiscovery = false } = useAuth();
  const { key } = useBuyer();
  const mayPay = useMyPermissions()?.includes('purchasing.pay') ?? false;
  const requireSession = useSessionCheck();
  const ifArrived = useOrderArrival(id);
  const isMounted = useIsMounted();
  const queries = useQueryClient();
  const work = paymentWork(id);
  const { running } = useSyncExternalStore(work.subscribe, work.getView);
  const isWaiting = useMayBePaying(order);
  const [method, setMethod] = useState<PaymentMethod>();
  const [number, setNumber] = useState('');
  const [reviewed, setReviewed] = useState<string>();
  const [payFailure, setPayFailure] = useState<string>();
  const [checkFailure, setCheckFailure] = useState<string>();
  const [isChecked, setChecked] = useState(false);
  const [hasPageFailed, setHasPageFailed] = useState(false);
  // The payment is still under way. When it ends later, the page must not move away from what the user reads.
  if (isChecked && isWaiting && !disabled) setChecked(false);

  const methods = useQuery({
    queryKey: ['wholesale-payment-methods', ...key],
    queryFn: wholesalePaymentMethods,
    enabled: !disabled && lifecycle === 'AWAITING_PAYMENT' && mayPay,
    retry: false,
    // Read again whenever the card is shown, but not with each look at the order.
    staleTime: Number.POSITIVE_INFINITY,
    refetchOnMount: 'always',
  });
  const { offered, isAboveLimit } = waysToPay(order, methods.data);
  const busy = disabled || running !== undefined || methods.isFetching || methods.isError;
  const approval = payment_review?.approval;
  const chosen = method && offered.includes(method) ? method : undefined;
  const isNumberReady = assistedDiscovery || (chosen && isCardBrand(chosen)) || isPayingNumber(number);
  const canPay =
    !busy && !isWaiting && approval?.can_submit === true && Number(total) > 0 && !!chosen && !!isNumberReady;
  // What the buyer agrees to pay. If any of this changes, they are asked again.
  const review = [version, total, method, number].join(' ');

  const openPage = async (address?: string | null) => {
    // A buyer who has left the order can open the payment page from there later.
    if (isMounted()) setHasPageFailed(!(await openCardCheckout(address)));
  };

  const hasFailed = (seen: WholesalePurchaseOrder) => seen.order?.payment?.state === 'FAILED';
  const isKnown = (fresh: WholesalePurchaseOrder) =>
    isPaymentUnderWay(fresh) || fresh.order?.paid === true || (hasFailed(fresh) && !hasFailed(order));
  const hasArrived = (error: unknown) => ifArrived(error, isKnown);

  /** Whether the order, read again, shows a payment. */
  const readPayment = async () => {
    await onRefresh();
    const reads = queries.getQueriesData<SeenOrder>({ queryKey: ['po', id] });
    return reads.some(([, seen]) => seen && isKnown(seen.detail));
  };

  const send = async () => {
    requireSession('Check the current order before paying.');
    if (!canPay || !total || work.getView().isUnclear) throw new Error('Check the current order before paying.');
    const seen = { expected_total: total, expected_version: version };
    work.noteSent();
    if (!isCardBrand(chosen))
      return payPurchaseOrder(id, { msisdn: number, provider: chosen, ...seen }).catch(hasArrived);
    const answer = await payPurchaseOrderByCard(id, { cardBrand: chosen, ...seen }).catch(hasArrived);
    // After a lost answer, the buyer opens the payment page from the order, once that was read again.
    if (answer && answer.state !== 'PAID') await openPage(answer.checkout_url);
  };

  return {
    order,
    mayPay,
    approval,
    methods,
    offered,
    isAboveLimit,
    disabled,
    busy,
    isWaiting,
    running,
    /** A payment is on its way, or may be: the buyer can't begin another before this one is checked. */
    isFollowed: isWaiting || running === 'pay' || running === 'check',
    /** The user has checked the payment here, and none is under way any more. */
    isChecked,
    payFailure,
    checkFailure,
    hasPageFailed,

    chosen,
    choose: (wanted: PaymentMethod) => {
      setMethod(wanted);
      setReviewed(undefined);
    },
    /** For an agent, the customer pays, and the server knows their number. */
    asksNumber: !assistedDiscovery && chosen !== undefined && !isCardBrand(chosen),
    payer: assistedDiscovery ? 'customer mobile money' : number,
    networkHint: assistedDiscovery && chosen ? otherNetworkHint(chosen, offered) : undefined,
    number,
    typeNumber: (text: string) => {
      setNumber(text);
      setReviewed(undefined);
    },

    canPay,
    isReviewed: reviewed === review,
    reviewPayment: (isAsked: boolean) => setReviewed(isAsked ? review : undefined),

    pay: () =>
      work.run('pay', async () => {
        setPayFailure(undefined);
        setCheckFailure(undefined);
        setChecked(false);
        setHasPageFailed(false);
        let isTaken = false;
        try {
          await send();
          isTaken = true;
        } catch (error) {
          setPayFailure(textOf(error));
        }
        setReviewed(undefined);
        // Until the order shows the payment, a check would find none, and the page would offer to pay again.
        await (isTaken
          ? readResult(queries, { queryKey: ['po-payment', id], queryFn: readPayment }, Boolean)
          : onRefresh());
      }),

    /** Has the server ask the provider what became of the payment. */
    check: () =>
      work.run('check', async () => {
        setPayFailure(undefined);
        setCheckFailure(undefined);
        setReviewed(undefined);
        try {
          requireSession('Check the current order.');
          if (mayPay) await checkPurchaseOrderPayment(id);
          if (mayPay) work.noteChecked();
        } catch (error) {
          work.noteSent();
          setCheckFailure(textOf(error));
        }
        await Promise.all([onRefresh(), mayPay && methods.refetch()]);
        setChecked(true);
      }),

    /** Goes back to the page of a card payment that was begun. */
    continueCard: () => work.run('card', () => openPage(payment_review?.checkout_url)),

    /** Runs what else can be done with the order: never while a payment is on its way. */
    run: work.run.bind(work),
  };
}

export type BuyerPayment = ReturnType<typeof useBuyerPayment>;
