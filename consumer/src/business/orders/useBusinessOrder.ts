import { openCardCheckout } from '@marevo/ui';
import { readResult } from '@marevo/ui/client';
import { paymentWork, type RecordWrite } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState, useSyncExternalStore } from 'react';
import {
  actBusinessOrder,
  type BusinessOrderAction,
  readBusinessOrder,
  resumeBusinessCard,
} from '../../api/calls/businessOrders';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { OfBusiness } from '../../records/business/marketplace';
import type { BusinessOrder } from '../../records/business/orders';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { businessKey, ofThisBusiness, useBusinessQuery } from '../page/useBusinessQuery';
import { useBusinessWrites } from '../page/useBusinessWrites';

interface OrderStep
  extends BusinessOrderAction,
    Partial<Pick<RecordWrite<BusinessOrder, unknown>, 'sends' | 'form' | 'isDone' | 'isFinal' | 'isAsSeen' | 'close'>> {
  /** Tells which button spins, and where the outcome is shown. The action, if left out. */
  name?: string;
  onDone?: () => void;
  /** Gets the failure of the call. The order may show that the step was done all the same. */
  onFailure?: (error: unknown) => void;
}

/** How a payment is made: by card, or by mobile money from this number. */
export type WayToPay = { provider: 'CARD'; cardBrand: string } | { provider: string; msisdn: string };

interface OfOrder extends OfBusiness {
  id: string;
}

const isPaymentKnown = ({ paid, payment }: BusinessOrder) =>
  paid || (!!payment && !payment.canPay && (payment.canCheck || payment.canResumeCard));

/** One order of the business, and all that is done about it, one step at a time. */
export function useBusinessOrder(orderId: string) {
  const { businessId } = useOpenBusiness();
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const [pin, setPin] = useState<string>();
  const [asked, ask] = useState<string>();
  const payment = paymentWork(`business-order:${businessId}:${orderId}`);
  const { isUnclear, running: paying } = useSyncExternalStore(payment.subscribe, payment.getView);

  const ofThisOrder = <Answer extends OfOrder>(answer: Answer): Answer => {
    if (ofThisBusiness(businessId, answer).id !== orderId) throw new Error('Order changed.');
    return answer;
  };
  const send = async <Answer extends OfOrder = BusinessOrder>(action: BusinessOrderAction) =>
    ofThisOrder(await actBusinessOrder<Answer>(businessId, orderId, action));

  const name = ['order', orderId];
  const queryKey = businessKey(businessId, ...name);
  const readNewest = async () => ofThisOrder(await readBusinessOrder(businessId, orderId));
  const query = useBusinessQuery({
    name,
    read: async () => {
      // Only a read that began after the payment ended can tell what became of it.
      const mayBePaid = payment.getView().isUnclear;
      const order = await readNewest();
      if (mayBePaid) {
        payment.noteChecked();
        work.forgetOutcome();
      }
      return order;
    },
  });
  const { write, busy, ...work } = useBusinessWrites({ record: `order ${orderId}`, query, alsoChanges: ['orders'] });

  const step = (
    {
      name: called,
      action,
      body,
      onDone,
      onFailure,
      sends = { action, body },
      isDone = () => false,
      ...more
    }: OrderStep,
    call = () => send({ action, body }),
  ) =>
    write({
      name: called ?? action,
      sends,
      send: () =>
        call().catch((error) => {
          onFailure?.(error);
          throw error;
        }),
      isDone,
      ...more,
      changedText: 'This order has changed meanwhile. Check it again.',
      onDone: (order) => {
        // Shows the answered order at once: reading it again may fail.
        if (order) queries.setQueryData(queryKey, order);
        onDone?.();
      },
    });

  return {
    ...work,
    query,
    /** Something is on its way: nothing else begins. */
    busy: busy || paying !== undefined,
    step,
    /** The step that the user is asked to confirm, one at a time. */
    asked,
    ask,

    /** A payment may have gone through: no other begins before the order was read again. */
    isPaymentUnclear: isUnclear,
    pay: ({ version, total }: BusinessOrder, way: WayToPay) =>
      payment.run('pay', async () => {
        if (payment.getView().isUnclear) return;
        const pay = { action: 'pay', body: { version, total, ...way } };
        const isTaken = await step(
          {
            ...pay,
            sends: way,
            isDone: (now) => isPaymentKnown(now) || 'unknown',
            // If the first payment arrived, another way to pay must not pay a second time.
            isFinal: true,
            isAsSeen: (now) => now.version === version && now.total === total && now.payment?.canPay === true,
          },
          () => payment.pay(() => send(pay)),
        );
        // The order on screen may be a moment old, and would offer to pay once more.
        const read = queries.getQueryData<BusinessOrder>(queryKey);
        // A payment that failed at once shows only as a newer version of the order.
        const shows = (now: BusinessOrder) => isPaymentKnown(now) || Number(now.version) > Number(version);
        if (!isTaken || !read || shows(read)) return;
        const isShown = await readResult(queries, { queryKey, queryFn: readNewest }, shows).then(
          ({ shows }) => shows,
          () => false,
        );
        if (!isShown) payment.noteSent();
      }),

    /** Goes back to the page of a card payment that was begun. */
    continueCard: () =>
      write({
        name: 'card',
        sends: 'CONTINUE',
        send: async () => {
          const page = await resumeBusinessCard(businessId, orderId);
          if (!page) throw new Error('Card page unavailable. Check payment.');
          if (isInFront() && !(await openCardCheckout(page.checkout_url)))
            throw new Error('Could not open card page. Check payment.');
          return page;
        },
        isDone: () => false,
      }),

    /** Shown until the next step begins. */
    pin: work.isDone('pin') ? pin : undefined,
    getPin: () =>
      write({
        name: 'pin',
        sends: 'PIN',
        send: () => send<OfOrder & { pin: string }>({ action: 'pin' }),
        isDone: () => false,
        onDone: (answer) => setPin(answer?.pin),
      }),
  };
}

export type OpenOrder = ReturnType<typeof useBusinessOrder>;

/** What each part of an order's page gets. */
export interface OrderPartProps {
  order: BusinessOrder;
  open: OpenOrder;
}

/** Whether the server offers to do anything about the order, with real or simulated money. */
export const takesActions = ({ testActions, liveActions }: BusinessOrder): boolean => testActions || liveActions;
