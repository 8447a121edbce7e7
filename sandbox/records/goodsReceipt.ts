import { stateOf } from '../server/World';

/** One count of goods that arrived. */
export interface GoodsReceipt {
  id: string;
  number: string;
  /** The client's key for this count: if it is sent again, nothing is counted twice. */
  key: string;
  orderId: string;
  at: string;
  lines: CountedLine[];
}

export interface CountedLine {
  id: string;
  /** The line of the order that was counted. */
  lineId: string;
  accepted: number;
  damaged: number;
  rejected: number;
  missing: number;
  excess: number;
  /** When the accepted goods were added to the buyer's own stock. */
  postedAt: string | null;
}

/** Newest first. */
export const goodsReceiptsIn = stateOf<GoodsReceipt[]>(() => []);
