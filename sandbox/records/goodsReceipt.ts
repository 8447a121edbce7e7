import { stateOf } from '../server/World';

/** One count of goods that arrived. */
export interface GoodsReceipt {
  id: string;
  number: string;
  /** By which the client that made it knows it, when it sends the same count again. */
  key: string;
  orderId: string;
  at: string;
  lines: CountedLine[];
}

export interface CountedLine {
  id: string;
  /** Of the order. */
  lineId: string;
  accepted: number;
  damaged: number;
  rejected: number;
  missing: number;
  excess: number;
  /** When its good goods were added to the buyer's own stock. */
  postedAt: string | null;
}

/** Newest first. */
export const goodsReceiptsIn = stateOf<GoodsReceipt[]>(() => []);
