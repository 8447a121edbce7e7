import { stateOf } from '../server/World';
import { numberFrom } from './idOf';
import { newId } from './newId';

export interface WholesaleOrderLine {
  id: string;
  offerId: string;
  quantity: number;
}

/** Money that goes back to the buyer. */
export interface WholesaleRefund {
  id: string;
  amount: number;
  /** Asked for; agreed to by Marevo, or not; there. */
  status: 'REQUESTED' | 'PROCESSING' | 'REJECTED' | 'PAID';
  reason: string;
}

/** What a business buys from one shop. */
export interface WholesaleOrder {
  id: string;
  number: string;
  /** By which the client that made it knows it, when it sends the same order again. */
  operationId: string | null;
  businessId: string;
  shopId: string;
  /** Grows with every change. */
  version: number;
  lifecycle: string;
  lines: WholesaleOrderLine[];
  /** What its shop's stock has given for it. */
  reserved: Omit<WholesaleOrderLine, 'id'>[];
  /** The prices of one trade unit by line, once the order is sent; a draft has today's. */
  agreed: Record<string, number> | null;
  destination: { type: 'PUDO_STATION' | 'MERCHANT_LOCATION'; id: string | null } | null;
  deliveryMode: 'MAREVO_DELIVERY' | 'WHOLESALER_FREE_DELIVERY' | null;
  vehicle: string | null;
  /** The shop took over the fee of Marevo's delivery. */
  shopPaysDelivery: boolean;
  /** When the shop sent the goods itself. */
  dispatchedAt: string | null;
  /** The price request from which it was made: its prices stay. */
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

export function wholesaleOrder(fields: Partial<WholesaleOrder> = {}): WholesaleOrder {
  const id = newId('po');
  return {
    id,
    number: `PO-${numberFrom(id)}`,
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
