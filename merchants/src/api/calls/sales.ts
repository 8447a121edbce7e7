import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import type { WarehouseSheet } from '../../records/Warehouse';
import { getLive, post } from '../call';

// The purchase orders that a shop receives.

/**
 * One page of the shop's queue; `query` is written as in an address.
 * @public
 */
export const listSalesPage = (query: string) => getLive(`/merchants/wholesale/sales?queue=1&${query}`);

export const getSale = async (id: string) => getLive<WholesalePurchaseOrder>(path`/merchants/wholesale/sales/${id}`);

interface Acceptance {
  expected_version: number;
  /** The shop pays for Marevo's delivery. */
  pay_delivery?: boolean;
  /** Set if the server lets the shop accept this order once more. */
  reaccept?: boolean;
}

export const acceptSale = async (
  id: string,
  { expected_version, pay_delivery = false, reaccept = false }: Acceptance,
) => post(path`/merchants/wholesale/sales/${id}/accept`, { expected_version, pay_delivery, reaccept });

interface Rejection {
  reason?: string;
  expected_version: number;
}

export const rejectSale = async (id: string, { reason = 'Cannot supply this order', expected_version }: Rejection) =>
  post(path`/merchants/wholesale/sales/${id}/reject`, { reason, expected_version });

export const dispatchSale = async (id: string) => post(path`/merchants/wholesale/sales/${id}/dispatch`);

/** Confirms the handover with the buyer's PIN. */
export const deliverSale = async (id: string, pin: string) =>
  withRecord(post<{ pin_result?: { result?: string } }>(path`/merchants/wholesale/sales/${id}/deliver`, { pin }));

/** What to pick and pack. */
export const warehouseSheet = async (id: string) =>
  getLive<WarehouseSheet>(path`/merchants/wholesale/sales/${id}/warehouse`);

interface NewShipment {
  lines: { po_line_id: string; quantity: number }[];
  package_count: number;
  expected_po_version: number;
}

export const createShipment = async (id: string, shipment: NewShipment) =>
  post(path`/merchants/wholesale/sales/${id}/shipments`, { ...shipment, packed: true });

interface ShipmentChange {
  action: 'PACKED' | 'CANCEL' | 'DISPATCHED';
  /** Only for "PACKED". */
  package_count?: number;
  version: number;
}

export const updateShipment = async (id: string, shipmentId: string, change: ShipmentChange) =>
  post(path`/merchants/wholesale/sales/${id}/shipments/${shipmentId}`, change);
