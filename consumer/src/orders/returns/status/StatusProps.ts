import type { ReturnCase } from '../../../records/orders/returnRecords';

export interface StatusProps {
  orderId: string;
  r: ReturnCase;
  /** What goes back: names the buttons of several returns. */
  product?: string;
  /** Nobody can request a return of it any more. */
  isTimeOver: boolean;
  /** The return may have changed: resolves when it has been read again. */
  onChanged: () => Promise<unknown>;
  /** The customer has cancelled the return, which may go from the page with that. */
  onCancelled: () => void;
}
