import { ApiError } from '@marevo/ui/client';
import { DECIDE_AGAIN, emptyIfRefused, type RecordQuery } from '@marevo/ui/writes';
import { acceptSale, deliverSale, dispatchSale, rejectSale } from '../../api/calls/sales';
import type { PurchaseOrderLifecycle, WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useCardWrites } from '../../session/useCardWrites';

/** The read of a sale that stands on screen. */
export type SaleQuery = RecordQuery<{ detail: WholesalePurchaseOrder }>;

const CALLED_OFF: readonly PurchaseOrderLifecycle[] = ['REJECTED', 'CANCELLED', 'ORDER_CANCELLED'];
const ARRIVED: readonly PurchaseOrderLifecycle[] = ['DELIVERED', 'COMPLETED'];

interface SaleWrite {
  name: 'decide' | 'dispatch' | 'deliver';
  sends: string;
  send: () => Promise<unknown>;
  isDone: (now: WholesalePurchaseOrder) => boolean;
  failureText?: string;
}

/**
 * What a shop answers to an order and does with its goods. Each change holds only for the order as it stands on screen.
 */
export function useSaleWrites(po: WholesalePurchaseOrder, query: SaleQuery) {
  const { purchase_order_id: id, version, can_reaccept: reaccept = false } = po;
  const { write, ...work } = useCardWrites({
    record: ['po', id],
    query,
    alsoChanges: ['my-pos', 'sales', 'orders', 'warehouse'],
  });
  const change = ({ isDone, ...rest }: SaleWrite) =>
    write({
      ...rest,
      isDone: ({ detail }) => detail.version !== version && isDone(detail),
      isAsSeen: ({ detail }) => detail.version === version,
      changedText: DECIDE_AGAIN,
    });
  const decide = (decision: Pick<SaleWrite, 'sends' | 'send' | 'isDone'>) =>
    change({ name: 'decide', failureText: 'Could not save. Try again.', ...decision });

  return {
    ...work,
    accept: () =>
      decide({
        sends: 'accept',
        send: () => acceptSale(id, { expected_version: version, reaccept }),
        // An order whose payment time has passed still has the status "ACCEPTED", but can be accepted again.
        isDone: ({ status, can_reaccept }) => status === 'ACCEPTED' && !can_reaccept,
      }),
    acceptAndPayDelivery: () =>
      decide({
        sends: 'accept and pay delivery',
        send: () => acceptSale(id, { expected_version: version, pay_delivery: true }),
        isDone: ({ status, delivery }) => status === 'ACCEPTED' && delivery.fee_payer === 'WHOLESALER',
      }),
    reject: () =>
      decide({
        sends: 'reject',
        send: () => rejectSale(id, { expected_version: version }),
        isDone: ({ lifecycle }) => CALLED_OFF.includes(lifecycle),
      }),
    noteSent: () =>
      change({
        name: 'dispatch',
        sends: 'sent',
        send: () => dispatchSale(id),
        isDone: ({ lifecycle, delivery }) => lifecycle === 'DISPATCHED' || !!delivery.dispatched_at,
      }),
    deliver: (pin: string, onRefused: () => void) =>
      change({
        name: 'deliver',
        sends: pin,
        send: () => emptyIfRefused(deliver(id, pin), onRefused),
        isDone: ({ lifecycle }) => ARRIVED.includes(lifecycle),
      }),
  };
}

async function deliver(id: string, pin: string) {
  const { pin_result } = await deliverSale(id, pin);
  // Treats a wrong PIN like any refusal: the order is read again, and the reason stays although its version has
  // changed.
  if (pin_result?.result !== 'SUCCESS') throw new ApiError(422, 'The PIN was not accepted.');
}
