import { stateOf } from '../server/World';

/** A customer's report of a problem with one line of an order. */
export interface Dispute {
  id: string;
  number: string;
  orderId: string;
  lineId: string;
  type: string;
  description: string;
  evidence: string[];
  replies: string[];
  openedAt: string;
  /** What the office wants to know from the customer. */
  question?: string;
  /** What the office decided. */
  resolution?: string;
  /** The money that the customer gets back by that decision. */
  refund?: number;
}

/** Newest first. */
export const disputesIn = stateOf<Dispute[]>(() => []);

let opened = 3_100;

export function dispute(fields: Pick<Dispute, 'orderId' | 'lineId' | 'type' | 'openedAt'> & Partial<Dispute>): Dispute {
  const number = `MRV-C${++opened}`;
  return { id: number.replace('MRV-C', 'case-'), number, description: '', evidence: [], replies: [], ...fields };
}
