import { stateOf } from '../server/World';

/** What a shop packed of a wholesale order. */
export interface Shipment {
  id: string;
  orderId: string;
  /** Grows with every change. */
  version: number;
  status: 'PICKING' | 'PACKED' | 'STAGED' | 'DISPATCHED' | 'CANCELLED';
  packages: number | null;
  lines: { lineId: string; quantity: number }[];
}

/** Oldest first. */
export const shipmentsIn = stateOf<Shipment[]>(() => []);
