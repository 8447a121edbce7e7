import type { ReturnCase } from '../returnRecords';

export interface StatusProps {
  orderId: string;
  r: ReturnCase;
  /** The return may have changed: resolves when it has been read again. */
  onChanged: () => Promise<unknown>;
}
