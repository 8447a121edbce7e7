import { stateOf } from '../server/World';
import { idOf } from './idOf';

export interface WholesaleOrderLine {
  id: string;
  offerId: string;
  quantity: number;
}

/** Money that goes back to the buyer. */
export interface WholesaleRefund {
  id: string;
  amount: number;
  /** The refund was asked for; Marevo has agreed, or refused; the money has arrived. */
  status: 'REQUESTED' | 'PROCESSING' | 'REJECTED' | 'PAID';
  reason: string;
}

/** What a business buys from one shop. */
export interface WholesaleOrder {
  id: string;
  number: string;
  /** The client's key for this order: if it is sent again, there is no second order. */
  operationId: string | null;
  businessId: string;
  shopId: string;
  /** Grows with every change. */
  version: number;
  lifecycle: string;
  lines: WholesaleOrderLine[];
  /** What was taken out of the shop's stock for the order. */
  reserved: Omit<WholesaleOrderLine, 'id'>[];
  /** The price of one trade unit by line, fixed when the order is sent. A draft has today's prices. */
  agreed: Record<string, number> | null;
  destination: { type: 'PUDO_STATION' | 'MERCHANT_LOCATION'; id: string | null } | null;
  deliveryMode: 'MAREVO_DELIVERY' | 'WHOLESALER_FREE_DELIVERY' | null;
  vehicle: string | null;
  /** The shop pays for Marevo's delivery in place of the buyer. */
  shopPaysDelivery: boolean;
  /** When the shop sent the goods itself. */
  dispatchedAt: string | null;
  /** The price request from which the order was made. Its agreed prices stay. */
  priceRequestId: string | null;
  costCentre: string | null;
  submittedAt: string | null;
  rejectionReason: string | null;
  payment: { state: string; provider: string } | null;
  paid: boolean;
  refunds: WholesaleRefund[];
  needsAttention: boolean;
  pin: string | null;
  /** Null until its goods are counted. */
  receiptStatus: string | null;
  approval: { status: string; approved_total: string; note: string | null } | null;
  history: { at: string; action: string; note: string | null }[];
}

/** Newest first. */
export const wholesaleOrdersIn = stateOf<WholesaleOrder[]>(() => []);

/** Begins where no customer's order will come. */
let placed = 620_000;

export function wholesaleOrder({ number = `PO-${++placed}`, ...fields }: Partial<WholesaleOrder> = {}): WholesaleOrder {
  return {
    id: idOf(number),
    number,
    operationId: null,
    businessId: 'customer',
    shopId: 'owino',
    version: 1,
    lifecycle: 'DRAFT',
    lines: [],
    reserved: [],
    agreed: null,
    destination: null,
    deliveryMode: null,
    vehicle: null,
    shopPaysDelivery: false,
    dispatchedAt: null,
    priceRequestId: null,
    costCentre: null,
    submittedAt: null,
    rejectionReason: null,
    payment: null,
    paid: false,
    refunds: [],
    needsAttention: false,
    pin: null,
    receiptStatus: null,
    approval: null,
    history: [],
    ...fields,
  };
}
